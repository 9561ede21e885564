/*
 * Draws one entry of the card list: a title row with the delete button, then rows of labelled
 * values. `isVandar` decides its shape: a Vandar account gets a fixed title and its id, a bank
 * card gets the bank's name, the card number and the IBAN. The status row takes its icon, color
 * and text from the card model.
 */
import { CreditCardImage, KeyValue } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIcon, SvShimmer, SvText, SvView } from '#/kit';
import type { TextKey } from '#/locales';
import type { CreditCard } from '#/models/creditCard';
import { GlobalStyles } from '#/theme/globalStyles';
import { isolateDirection } from '#/utils/languageUtils';
import { CreditCardOperations } from './CreditCardOperations';

const CreditCardTitle = ({ creditCard }: { creditCard: CreditCard }) => {
  const text = useText({ namespace: 'cards' });
  // `bankName` comes first, and `bankNameBaseOnLang` steps in when it is missing or empty. The
  // name is isolated because it may be written in the opposite direction to the translated word
  // before it.
  const { bankInfo, isVandar, bankName, bankNameBaseOnLang } = creditCard;
  return (
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.flexShrink]}>
      <CreditCardImage bankInfo={bankInfo} isVandar={isVandar} />
      <SvText variant="body2-medium" style={GlobalStyles.flexShrink}>
        {isVandar
          ? text('vandar')
          : `${text('bank')} ${isolateDirection(bankName || bankNameBaseOnLang)}`}
      </SvText>
    </SvView>
  );
};

const Status = ({ creditCard }: { creditCard: CreditCard }) => {
  const text = useText({ namespace: 'cards' });
  const { colors } = useAppTheme();
  // The text key is put together at runtime, so status 2 looks up `status.2`. The cast hides this
  // from the type check: a new status id needs its own text in the `cards` namespace.
  const { statusId, statusIcon, statusIconColor } = creditCard;
  // Without an icon or a color nothing is drawn, and the row keeps only its label.
  // `statusIconColor` is a key of the theme colors, not a color value.
  if (!statusIcon || !statusIconColor) return null;
  return (
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
      <SvIcon name={statusIcon} size={20} color={colors[statusIconColor]} />
      <SvText color={statusIconColor}>{text(`status.${statusId}` as TextKey<'cards'>)}</SvText>
    </SvView>
  );
};

type CreditCardBoxProps = { creditCard: CreditCard; onRefresh: () => unknown };

/** A bank card or Vandar account of the user, with its verification status. */
export const CreditCardBox = ({ creditCard, onRefresh }: CreditCardBoxProps) => {
  const text = useText({ namespace: 'cards' });
  // The last number row reads `shebaStr()` in both cases; only its label changes between Vandar id
  // and IBAN. The card number row is left out for Vandar accounts.
  const { isVandar } = creditCard;
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp4}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <CreditCardTitle creditCard={creditCard} />
        <CreditCardOperations creditCard={creditCard} onRefresh={onRefresh} />
      </SvView>
      <SvView style={GlobalStyles.gp2}>
        {isVandar ? null : (
          <KeyValue
            label={text('cardNumber')}
            value={creditCard.cardNumberStr()}
            valueProps={{ ltr: true }}
          />
        )}
        <KeyValue
          label={text(isVandar ? 'vandarId' : 'shebaNumber')}
          value={creditCard.shebaStr()}
          valueProps={{ ltr: true }}
          // Lets the IBAN wrap below its label on narrow screens.
          style={{ flexWrap: 'wrap' }}
        />
        <KeyValue
          label={text('status', { isCommon: true })}
          valueComponent={<Status creditCard={creditCard} />}
        />
      </SvView>
    </SvCard>
  );
};

/**
 * One block of fixed height, which `CreditCardsView` passes to its layout as the loading
 * placeholder.
 */
export const CreditCardSkeleton = () => <SvShimmer width="100%" height={150} />;
