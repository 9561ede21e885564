/*
 * Assembles the order form from nested providers: the form state lies outermost, because the trade
 * context inside it reads and writes the fields, and the views take their data from that context.
 * The container's comparison looks at the `pairId` rather than the pair object, so a new object
 * for the same market doesn't render the form again.
 */
import { memo, type PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type TradeContextProps, TradeContextProvider } from './TradeContext';
import { TradeFormMarketOrderNoticeView } from './TradeFormMarketOrderNoticeView';
import { TradeFormOrderFormView } from './TradeFormOrderFormView';
import { TradeFormProvider } from './TradeFormProvider';

export const TradeProvider = ({ children, ...props }: PropsWithChildren<TradeContextProps>) => (
  <TradeFormProvider>
    <TradeContextProvider {...props}>{children}</TradeContextProvider>
  </TradeFormProvider>
);

type TradeFormContainerProps = TradeContextProps & { style?: StyleProp<ViewStyle> };

/** The order form for one side of a market. */
export const TradeFormContainer = memo(
  ({ style, ...props }: TradeFormContainerProps) => (
    <TradeProvider {...props}>
      <TradeFormOrderFormView style={style} />
      <TradeFormMarketOrderNoticeView />
    </TradeProvider>
  ),
  (before, after) =>
    before.pair.pairId === after.pair.pairId &&
    (['side', 'type', 'accountType', 'isCreditEnable', 'style'] as const).every(
      (name) => before[name] === after[name],
    ),
);
