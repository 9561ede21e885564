/*
 * Draws one radio button for each view of the order book and stores the chosen one in the
 * preferences. The current view comes in as a prop, so a press shows only after the store has
 * changed and the parent has rendered again.
 */
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvImage, SvPressable, SvView } from '#/kit';
import { useAppDispatch } from '#/state/hooks';
import { type OrderbookView, PrefsSlice } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';

const { ORDERBOOK_VIEW } = IMAGE_SRC;

/**
 * The order here is the order on the screen, and the first entry is also the fallback of
 * `OrderbookViewIcon`.
 */
const VIEWS = [
  { type: 'all', images: ORDERBOOK_VIEW.ALL, label: 'all' },
  { type: 'buy', images: ORDERBOOK_VIEW.BUY, label: 'buy' },
  { type: 'sell', images: ORDERBOOK_VIEW.SELL, label: 'sell' },
] as const;

type OrderbookViewIconProps = {
  type: OrderbookView;
  currentView: OrderbookView;
  onPress: (view: OrderbookView) => void;
};

const OrderbookViewIcon = ({ type, currentView, onPress }: OrderbookViewIconProps) => {
  const text = useText();
  // The fallback affects only the image and the label; `onPress` and the test id still get `type`.
  const view = VIEWS.find((one) => one.type === type) ?? VIEWS[0];
  const isCurrent = type === currentView;
  return (
    <SvPressable
      touchable
      role="radio"
      aria-checked={isCurrent}
      aria-label={text(view.label)}
      testID={`book-view-${type}`}
      hitSlop={{ top: 10, bottom: 6, left: 4, right: 4 }}
      onPress={() => onPress(type)}
    >
      <SvImage source={view.images[isCurrent ? 'ACTIVE' : 'INACTIVE']} size={24} />
    </SvPressable>
  );
};

/** Selects whether the order book shows both sides or only one. */
export const OrderbookViewSelect = ({ currentView }: { currentView: OrderbookView }) => {
  const dispatch = useAppDispatch();
  // Pressing the current view dispatches nothing, which avoids a needless store update.
  const choose = (view: OrderbookView) => {
    if (view !== currentView) dispatch(PrefsSlice.changeOrderbookView(view));
  };
  return (
    <SvView role="radiogroup" style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
      {VIEWS.map(({ type }) => (
        <OrderbookViewIcon key={type} type={type} currentView={currentView} onPress={choose} />
      ))}
    </SvView>
  );
};
