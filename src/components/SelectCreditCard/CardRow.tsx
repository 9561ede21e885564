/*
 * Shows a bank card on one line: logo, name and, depending on the usage, a number. Without a card,
 * a muted placeholder takes its place.
 */
import { CreditCardImage } from '#/components/CreditCardImage/CreditCardImage';
import { useText } from '#/data/ui/useText';
import { SvDivider, SvText, SvView } from '#/kit';
import type { CreditCard } from '#/models/creditCard';
import { GlobalStyles } from '#/theme/globalStyles';

export type CardUsage = 'deposit' | 'withdraw';

/**
 * `usage` picks the number: the IBAN for a withdrawal, the card number for a deposit, and neither
 * if it is omitted.
 */
type CardRowProps = { card?: CreditCard | null; placeholder?: string; usage?: CardUsage };

/**
 * Caps the name beside an IBAN, which takes the rest of the row. Beside the shorter card number it
 * is the other way round: the name shrinks and the number keeps its width.
 */
const SHORT_NAME = { flexShrink: 0, maxWidth: '35%' } as const;

/** The selected card in its field. On narrow screens a long number shrinks instead of being cut. */
export const CardRow = ({ card, placeholder, usage }: CardRowProps) => {
  const text = useText({ namespace: 'cards' });
  if (!card) {
    return (
      <SvText color="textSecondary" numberOfLines={1} style={GlobalStyles.flexShrink}>
        {placeholder}
      </SvText>
    );
  }
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
      <CreditCardImage bankInfo={card.bankInfo} isVandar={card.isVandar} size={24} />
      <SvText
        numberOfLines={1}
        variant="body2-medium"
        style={usage === 'withdraw' ? SHORT_NAME : GlobalStyles.flexShrink}
      >
        {card.isVandar ? text('vandar') : card.bankName || card.bankNameBaseOnLang}
      </SvText>
      {usage ? (
        <>
          <SvDivider orientation="vertical" size={16} color="border2" />
          <SvText ltr fitView style={usage === 'withdraw' ? GlobalStyles.flex1 : { flexShrink: 0 }}>
            {usage === 'withdraw' ? card.sheba : card.cardNumberStr()}
          </SvText>
        </>
      ) : null}
    </SvView>
  );
};
