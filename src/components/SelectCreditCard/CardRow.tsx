import { CreditCardImage } from '#/components/CreditCardImage/CreditCardImage';
import { useText } from '#/data/device/useText';
import { SvDivider, SvText, SvView } from '#/kit';
import type { CreditCard } from '#/models/creditCard';
import { GlobalStyles } from '#/theme/globalStyles';

export type CardUsage = 'deposit' | 'withdraw';

type CardRowProps = { card?: CreditCard | null; placeholder?: string; usage?: CardUsage };

/** The chosen card in its field. */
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
      <SvText variant="body2-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
        {card.isVandar ? text('vandar') : card.bankName || card.bankNameBaseOnLang}
      </SvText>
      {usage ? (
        <>
          <SvDivider orientation="vertical" size={16} color="border2" />
          <SvText ltr numberOfLines={1} style={{ flexShrink: usage === 'withdraw' ? 1 : 0 }}>
            {usage === 'withdraw' ? card.sheba : card.cardNumberStr()}
          </SvText>
        </>
      ) : null}
    </SvView>
  );
};
