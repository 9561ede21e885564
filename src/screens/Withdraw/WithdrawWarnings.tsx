/*
 * Lists the warnings for the withdrawal at hand: a heading, the tips of the network, a row for the
 * contract if the selected network has one, and fixed rows for the kind of currency. It keeps no
 * state of its own; the withdraw context decides what is shown. For rial, a button that opens a
 * web page ends the list.
 */
import { NetworkTips, NextIcon } from '#/components';
import { COMMISSION_URL } from '#/constants/env';
import { useText } from '#/data/ui/useText';
import { SvText, SvTextButton, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { WarningRow } from './WarningRow';
import { useWithdrawContext } from './WithdrawProvider';

/**
 * The numbers are names of warnings for `WarningRow`, in the order of display. Every value of
 * `cryptoWithdrawType` needs a key, because the rows are mapped without a check for undefined.
 * Only row 4 gets an anchor.
 */
const ROWS = { crypto: [6, 2, 4], gold: [10], rial: [4] } as const;

/** General warnings, and those of the selected network. */
export const WithdrawWarnings = () => {
  const text = useText({ namespace: 'withdraw' });
  const { cryptoWithdrawType, networkTips, networkTipsLoading, selectedNetwork } =
    useWithdrawContext();
  const isRial = cryptoWithdrawType === 'rial';
  return (
    <SvView style={GlobalStyles.gp1}>
      <SvText variant="body2-bold">{text(isRial ? 'warnings.d' : 'warnings.t')}</SvText>
      <NetworkTips loading={networkTipsLoading} networkTips={networkTips} />
      {selectedNetwork?.contract ? (
        <WarningRow name="contract" contract={selectedNetwork.contractStr} />
      ) : null}
      {ROWS[cryptoWithdrawType].map((name) => (
        <WarningRow key={name} name={name} anchor={name === 4 ? 'withdrawal-limit' : undefined} />
      ))}
      {isRial ? (
        <SvTextButton
          variant="textMain"
          label={text('cycleInfo')}
          style={GlobalStyles.alignSelfStart}
          onPress={() => void DeviceFunction.openLink(COMMISSION_URL('rial-settlement'))}
        >
          <NextIcon />
        </SvTextButton>
      ) : null}
    </SvView>
  );
};
