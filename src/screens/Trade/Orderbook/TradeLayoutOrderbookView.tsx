import { useIsFocused } from '@react-navigation/native';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AccountType } from '#/constants/enums';
import { SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';
import { OrderbookData } from './OrderbookData';
import { OrderbookHeader } from './OrderbookHeader';
import { OrderbookMarketPrice } from './OrderbookMarketPrice';
import { OrderbookViewSelect } from './OrderbookViewSelect';

type TradeLayoutOrderbookViewProps = {
  pair: Pair;
  accountType: AccountType;
  isCreditEnable: boolean;
  /** Shows both sides of the order book next to each other, above two order forms. */
  dualForm?: boolean;
  style?: StyleProp<ViewStyle>;
  onOrderbookClick: (price: number) => void;
};

/** The number of rows per side if both sides are shown. It fits the height of the order form. */
const rowCount = ({
  accountType,
  isCreditEnable,
  dualForm,
}: Pick<TradeLayoutOrderbookViewProps, 'accountType' | 'isCreditEnable' | 'dualForm'>) => {
  if (dualForm || accountType !== AccountType.CROSS_MARGIN) return 7;
  return isCreditEnable ? 10 : 8;
};

export const TradeLayoutOrderbookView = memo(
  ({ style, ...props }: TradeLayoutOrderbookViewProps) => {
    const { pair, dualForm, onOrderbookClick } = props;
    const isFocused = useIsFocused();
    const view = useAppSelector(PrefsSelectors.orderbookViewSelector);
    const isAll = view === 'all';

    return (
      <SvView testID="order-book" style={[GlobalStyles.gp2, style]}>
        {dualForm ? (
          <OrderbookMarketPrice pair={pair} dualForm onPress={onOrderbookClick} />
        ) : (
          <OrderbookViewSelect currentView={view} />
        )}
        <OrderbookHeader pair={pair} dualForm={dualForm} disableDivider={view === 'buy'} />
        <OrderbookData
          // Remounts for each market, so that the user can't press a price of the previous one.
          key={pair.pairId}
          {...props}
          isAll={isAll}
          showBuy={isAll || view === 'buy'}
          showSell={isAll || view === 'sell'}
          count={isAll ? rowCount(props) : undefined}
          isFocused={isFocused}
        />
      </SvView>
    );
  },
  (before, after) =>
    before.pair.pairId === after.pair.pairId &&
    (['accountType', 'isCreditEnable', 'dualForm'] as const).every(
      (name) => before[name] === after[name],
    ),
);
