/*
 * Shows the source and the destination of a transfer with a button between them that swaps the
 * two. It keeps no state: the accounts come in through `value`, and a press reports the swapped
 * pair through `onChange`.
 */
import { AccountType } from '#/constants/enums';
import { useText } from '#/data/ui/useText';
import { SvCard, SvDivider, SvIconButton, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TransferAccounts } from './TransferModalFormProvider';

/**
 * The template type accepts the enum's values as plain strings too.
 */
type AccountProps = { type: 'from' | 'to'; account: `${AccountType}` };

const Account = ({ type, account }: AccountProps) => {
  const text = useText({ namespace: 'margin' });
  // Any account other than MAIN is labelled as the margin account.
  const name = account === AccountType.MAIN ? 'spotAccount' : 'marginAccount';
  return (
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
      <SvText color="textSecondary">{`${text(`wallet.transfer.${type}`)}:`}</SvText>
      <SvText variant="body2-bold" color="textTitle">
        {text(`wallet.transfer.${name}`)}
      </SvText>
    </SvView>
  );
};

type AccountSwitcherProps = {
  value: TransferAccounts;
  onChange: (accounts: TransferAccounts) => void;
};

/**
 * Missing accounts default to a transfer from MAIN to CROSS_MARGIN. The swap uses these resolved
 * values, so `onChange` receives a complete pair: from an empty value, the first press gives
 * CROSS_MARGIN as the source and MAIN as the destination.
 */
export const AccountSwitcher = ({
  value: { sourceAccount = AccountType.MAIN, destinationAccount = AccountType.CROSS_MARGIN },
  onChange,
}: AccountSwitcherProps) => (
  <SvCard variant="outlined" disablePadding style={[GlobalStyles.px4, GlobalStyles.py3]}>
    <Account type="from" account={sourceAccount} />
    <SvView style={GlobalStyles.flexRowStart}>
      <SvDivider style={GlobalStyles.flex1} />
      <SvIconButton
        icon="swap_vert"
        variant="outlined"
        size={20}
        iconColor="title"
        style={{ width: 40, height: 40 }}
        onPress={() =>
          onChange({ sourceAccount: destinationAccount, destinationAccount: sourceAccount })
        }
      />
      <SvDivider style={{ minWidth: 24 }} />
    </SvView>
    <Account type="to" account={destinationAccount} />
  </SvCard>
);
