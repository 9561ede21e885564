/*
 * Shows a shimmer while the fund loads, then a button with the symbol and the balance. A press
 * hands the balance, the precision of the currency and `onChange` to `fillInBalance`, which
 * reports the amount to enter.
 */
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvShimmer, SvText, SvTextButton, SvView } from '#/kit';
import type { UserFund } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';
import { fillInBalance } from '#/utils/fillInBalance';

type AvailableFundProps = {
  /**
   * Null shows EMPTY_STRING in place of the balance and makes a press do nothing.
   */
  fund: UserFund | null;
  isLoading: boolean;
  onChange: (amount: string) => void;
};

/** The balance of a currency. Pressing it enters the whole balance as the amount. */
export const AvailableFund = ({ fund, isLoading, onChange }: AvailableFundProps) => {
  const text = useText();
  // The shimmer and the button are both 20 high, so the row doesn't jump when loading ends. `ltr`
  // keeps the symbol before the number in right-to-left languages.
  return (
    <SvView style={GlobalStyles.flexRowEnd}>
      {isLoading ? (
        <SvShimmer width={100} height={20} />
      ) : (
        <SvTextButton
          variant="textMain"
          label={`${text('fund')}: `}
          style={{ height: 20 }}
          onPress={() => {
            // There is no conversion rate for an amount of 0.
            if (fund?.available)
              fillInBalance(fund.available, fund.getCurrency.precision, onChange);
          }}
        >
          <SvText ltr variant="subtitle2-regular" color="textMain">
            {fund
              ? `${fund.getCurrency.symbol.toUpperCase()} ${fund.availableStr()}`
              : EMPTY_STRING}
          </SvText>
        </SvTextButton>
      )}
    </SvView>
  );
};
