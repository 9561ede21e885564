/*
 * Renders one referral bonus as a card with its date, asset and amount. The asset is looked up by
 * the bonus's currency id and drawn with its icon and name, while the other two rows are plain
 * text.
 */
import { CoinIcon, KeyValue } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useUnSafeSearchCurrencyById } from '#/data/markets/currencies';
import { useText } from '#/data/ui/useText';
import { SvCard } from '#/kit';
import type { ReferralBonus } from '#/models/referral';
import { GlobalStyles } from '#/theme/globalStyles';
import { toPlainText } from '#/utils/mathLib';

const TYPE = { variant: 'subtitle2-regular' } as const;
/**
 * Extends TYPE for dates and amounts, which have to read left to right even in a right-to-left
 * layout.
 */
const NUMBER = { ...TYPE, ltr: true } as const;

export const BonusListItem = ({ bonus }: { bonus: ReferralBonus }) => {
  const text = useText({ namespace: 'referrals' });
  // Null for an unknown currency: with a default, the amount would be shown in the wrong unit.
  const currency = useUnSafeSearchCurrencyById(bonus.currencyId);
  // An amount that isn't a number is passed on as it came. Numbers go through toPlainText, since
  // JavaScript's own conversion would write 0.0000001 as 1e-7.
  const amount = typeof bonus.amount === 'number' ? toPlainText(bonus.amount) : bonus.amount;
  return (
    <SvCard variant="outlined" style={GlobalStyles.gp2}>
      <KeyValue
        gap={0}
        label={text('bonusSection.date')}
        labelProps={TYPE}
        value={bonus.date()}
        valueProps={NUMBER}
      />
      <KeyValue
        gap={0}
        label={text('bonusSection.asset')}
        labelProps={TYPE}
        value={EMPTY_STRING}
        valueProps={TYPE}
        valueComponent={
          currency && (
            <CoinIcon
              currency={currency}
              size={16}
              inline
              showName
              showSymbol={false}
              nameTextProps={TYPE}
            />
          )
        }
      />
      <KeyValue
        gap={0}
        label={text('bonusSection.bonus')}
        labelProps={TYPE}
        value={amount}
        valueProps={NUMBER}
      />
    </SvCard>
  );
};
