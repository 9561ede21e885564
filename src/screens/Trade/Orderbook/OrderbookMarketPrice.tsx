/*
 * Shows the last trade price of a pair as a pressable row, coloured by the side of that trade, and
 * passes the number to `onPress`. In rial markets an approximate tether price is added.
 */
import { memo } from 'react';
import { ApproximateIcon } from '#/components';
import { EMPTY_STRING, TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import { usePairLastTradePriceWithType, useTetherPrice } from '#/data/markets/pairs';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvPressable, SvText, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';

type OrderbookMarketPriceProps = {
  pair: Pair;
  dualForm?: boolean;
  /**
   * Not part of the `memo` comparison: a new function alone doesn't render the row again, so the
   * one from the last render must stay valid.
   */
  onPress: (price: number) => void;
};

/**
 * Fixed, so that the row keeps its height with and without the tether price.
 */
const HEIGHT = 54;

/**
 * A component of its own because hooks can't be called conditionally: this way `useTetherPrice`
 * runs only where the tether price is shown.
 */
const InTether = ({ price }: { price: number }) => (
  <SvView ltr style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
    <ApproximateIcon variant="caption-regular" />
    <SvText ltr variant="caption-regular" color="textSecondary">
      {useTetherPrice(price)}
    </SvText>
  </SvView>
);

/** The price of the last trade. Pressing it enters the price in the order form. */
export const OrderbookMarketPrice = memo(
  ({ pair, dualForm, onPress }: OrderbookMarketPriceProps) => {
    const { colors } = useAppTheme();
    const { pairLastTradeType, pairLastTradePrice, pairLastTradePriceStr } =
      usePairLastTradePriceWithType(pair.pairId);
    // Any type other than 'BUY' gets the error colour and the falling icon.
    const isBuy = pairLastTradeType === 'BUY';
    const color = isBuy ? 'success' : 'error';
    // The tether price is left out while the last price is 0, and for the tether-rial pair, where
    // it would convert tether to itself.
    return (
      <SvPressable
        touchable
        testID="last-price"
        onPress={() => onPress(pairLastTradePrice)}
        style={[
          {
            height: HEIGHT,
            borderTopWidth: 1,
            borderBottomWidth: 1,
            borderColor: colors.divider,
            alignItems: 'center',
            justifyContent: 'center',
          },
          Boolean(dualForm) && [GlobalStyles.flexRow, GlobalStyles.gp3],
        ]}
      >
        <SvView
          ltr
          style={[
            GlobalStyles.alignItemsCenter,
            GlobalStyles.gp1,
            { maxWidth: '100%', flexShrink: 1 },
          ]}
        >
          <SvIcon name={isBuy ? 'trending_up' : 'trending_down'} size={20} color={colors[color]} />
          <SvText
            ltr
            fitView
            variant="subtitle1-semiBold"
            color={color}
            style={GlobalStyles.flexShrink}
          >
            {pairLastTradePrice ? pairLastTradePriceStr : EMPTY_STRING}
          </SvText>
        </SvView>
        {pairLastTradePrice && pair.isRialMarket() && pair.pairId !== TETHER_RIAL_PAIR_ID ? (
          <InTether price={pairLastTradePrice} />
        ) : null}
      </SvPressable>
    );
  },
  (before, after) => before.pair.pairId === after.pair.pairId && before.dualForm === after.dualForm,
);
