/*
 * Offers the layouts of the trade page as pictures and saves the choice in the preferences. In
 * both pickers a selector supplies the marked item, a press dispatches the new id, and onPress
 * then tells the parent, which can close its modal. The chart and form views read the same
 * preferences, so they change without any direct link to the pickers.
 */
import { ImageSelect, type ImageSelectItem } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import {
  type ChartPosition,
  PrefsSelectors,
  PrefsSlice,
  type SubmitOrderPosition,
} from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';

const { CHART_POSITION, SUBMIT_ORDER_POSITION } = IMAGE_SRC;

/**
 * Renames the keys to the lower-case ones that the src of an item uses.
 */
const pictures = ({ LIGHT, DARK }: { LIGHT: number; DARK: number }) => ({
  light: LIGHT,
  dark: DARK,
});

/**
 * TradeLayoutChartView compares these ids with its own side, so "none" matches neither place and
 * no chart is rendered.
 */
export const CHART_LAYOUT_ITEMS: ImageSelectItem<ChartPosition>[] = [
  { id: 'down', title: 'chartLayoutItem.bottom', src: pictures(CHART_POSITION.BOTTOM) },
  { id: 'up', title: 'chartLayoutItem.top', src: pictures(CHART_POSITION.TOP) },
  { id: 'none', title: 'chartLayoutItem.none', src: pictures(CHART_POSITION.NONE) },
];

/**
 * TradeLayoutFormView reads these ids: "start" and "end" set the order of form and order book in
 * the row, "same" shows both forms at once.
 */
export const SUBMIT_ORDER_LAYOUT_ITEMS: ImageSelectItem<SubmitOrderPosition>[] = [
  { id: 'start', title: 'submitOrderLayoutItem.start', src: pictures(SUBMIT_ORDER_POSITION.START) },
  { id: 'same', title: 'submitOrderLayoutItem.same', src: pictures(SUBMIT_ORDER_POSITION.SAME) },
  { id: 'end', title: 'submitOrderLayoutItem.end', src: pictures(SUBMIT_ORDER_POSITION.END) },
];

type PickerProps = { onPress: () => void };

export const ChartLayoutSelect = ({ onPress }: PickerProps) => {
  const text = useText();
  const dispatch = useAppDispatch();
  const chartPosition = useAppSelector(PrefsSelectors.chartPositionSelector);
  return (
    <SvView style={GlobalStyles.gp3}>
      <SvText variant="body1-medium">{text('chartLayout')}</SvText>
      <ImageSelect
        items={CHART_LAYOUT_ITEMS}
        value={chartPosition}
        onChange={(id) => {
          // An empty id saves nothing, but onPress still runs, so the modal closes either way.
          if (id) dispatch(PrefsSlice.changeChartPosition(id));
          onPress();
        }}
      />
    </SvView>
  );
};

export const SubmitOrderLayoutSelect = ({ onPress }: PickerProps) => {
  const text = useText();
  const dispatch = useAppDispatch();
  const position = useAppSelector(PrefsSelectors.submitOrderPositionSelector);
  const orderbookView = useAppSelector(PrefsSelectors.orderbookViewSelector);

  // Saves the position first and may then reset the order book view. For example, if that view is
  // not "all", choosing "same" dispatches two changes, but choosing "start" dispatches one and
  // leaves the view alone.
  const choose = (id: SubmitOrderPosition) => {
    if (id) dispatch(PrefsSlice.changeSubmitOrderPosition(id));
    // This layout has no `OrderbookViewSelect`, so the user couldn't show a hidden side of the
    // order book again.
    if (id === 'same' && orderbookView !== 'all') dispatch(PrefsSlice.changeOrderbookView('all'));
    onPress();
  };
  return (
    <SvView style={GlobalStyles.gp3}>
      <SvText variant="body1-medium">{text('submitOrderLayout')}</SvText>
      <ImageSelect
        followsDirection
        items={SUBMIT_ORDER_LAYOUT_ITEMS}
        value={position}
        onChange={choose}
      />
    </SvView>
  );
};
