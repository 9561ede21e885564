/*
 * Shows a transfer's id on one line, with a copy button if there is an id and underlined as a link
 * if it can be opened. Whether it is a link depends on the kind of transfer, not on whether `link`
 * is filled in.
 */
import { CopyIconButton } from '#/components/CopyIconButton/CopyIconButton';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvPressable, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { openPaymentLink } from '#/utils/serverLink';

type TrackingCodeProps = {
  txid: string;
  /** The transaction's page in a block explorer, or the bank's receipt. */
  link?: string | null;
  inModal?: boolean;
  isCrypto?: boolean;
  exchangeType: 'deposit' | 'withdraw';
  maxWidth?: number;
};

/** The id of a transfer on the blockchain or at the bank, with a copy button. */
export const TrackingCode = ({
  txid,
  link,
  inModal,
  isCrypto,
  exchangeType,
  maxWidth = 275,
}: TrackingCodeProps) => {
  const { colors } = useAppTheme();
  // The id can be missing in two forms: as an empty string or as the placeholder text. Neither is
  // worth copying.
  const hasCode = txid !== '' && txid !== EMPTY_STRING;
  // On the blockchain an id is required for a link. At the bank the direction decides: a
  // withdrawal is pressable even without an id, because the link leads to its receipt, while a
  // deposit is plain text even with one.
  const isLinked = isCrypto ? hasCode : exchangeType === 'withdraw';
  const code = (
    <SvText
      ltr
      forceEn={isCrypto}
      variant={inModal ? 'subtitle2-regular' : 'body2-regular'}
      numberOfLines={1}
      ellipsizeMode="tail"
    >
      {txid || EMPTY_STRING}
    </SvText>
  );
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRowEnd, GlobalStyles.gp2]}>
      {hasCode ? <CopyIconButton text={txid} /> : null}
      {isLinked ? (
        <SvPressable
          touchable
          role="link"
          hitSlop={10}
          onPress={() => void openPaymentLink(link)}
          style={[
            GlobalStyles.flexShrink,
            { maxWidth, borderBottomWidth: 1, borderBottomColor: colors.textPrimary },
          ]}
        >
          {code}
        </SvPressable>
      ) : (
        <SvView style={[GlobalStyles.flexShrink, { maxWidth }]}>{code}</SvView>
      )}
    </SvView>
  );
};
