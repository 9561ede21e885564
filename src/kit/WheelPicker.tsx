import { useCallback, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useLatest } from '#/data/ui/timing';
import type { WheelItem } from './dateWheels';
import { PartOfControl, SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { snapItem, snapWheel, useWheelKeys } from './wheelSnap';

export type WheelPickerProps = {
  label?: string;
  items: WheelItem[];
  value: number;
  /** Called when the wheel has stopped. */
  onChange: (value: number) => void;
  /** Called with each row that passes the middle, and when `value` changes. */
  onTurn: (value: number) => void;
  overlayStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const ROW = 40;
const ROWS_AROUND = 2;
/** Milliseconds without a scroll event after which the wheel counts as stopped. */
const REST = 120;

/** A wheel whose middle row is selected: by scrolling, by pressing a row or with the arrow keys. */
export const WheelPicker = ({
  label,
  items,
  value,
  onChange,
  onTurn,
  overlayStyle,
  textStyle,
}: WheelPickerProps) => {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const index = Math.max(
    0,
    items.findIndex((item) => item.value === value),
  );

  const turnTo = useCallback((row: number, animated: boolean) => {
    scroller.current?.scrollTo({ y: row * ROW, animated });
  }, []);

  // Another wheel can change the rows of this one: the month decides how many days there are.
  useEffect(() => {
    if (Math.round(offset.current / ROW) !== index) turnTo(index, false);
  }, [index, turnTo]);
  useEffect(() => () => clearTimeout(resting.current), []);

  const latestTurn = useLatest(onTurn);
  // If another wheel removes the first rows, this one can show a new value without a scroll event.
  useEffect(() => latestTurn.current(value), [value, latestTurn]);

  const itemInMiddle = () =>
    items[Math.min(items.length - 1, Math.max(0, Math.round(offset.current / ROW)))];

  const settle = () => {
    const item = itemInMiddle();
    if (item && item.value !== value) onChange(item.value);
  };
  const latestSettle = useLatest(settle);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
    const item = itemInMiddle();
    if (item) onTurn(item.value);
    clearTimeout(resting.current);
    resting.current = setTimeout(() => latestSettle.current(), REST);
  };

  const step = (rows: number) => {
    const item = items[index + rows];
    if (item) onChange(item.value);
  };
  const keys = useWheelKeys(step);

  return (
    <View
      {...keys}
      accessible
      role="spinbutton"
      aria-label={label}
      aria-valuemin={items[0]?.value}
      aria-valuemax={items.at(-1)?.value}
      aria-valuenow={value}
      aria-valuetext={items[index]?.label}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      style={{ flex: 1, height: ROW * (2 * ROWS_AROUND + 1) }}
    >
      <View
        pointerEvents="none"
        style={[
          { position: 'absolute', start: 0, end: 0, top: ROW * ROWS_AROUND, height: ROW },
          overlayStyle,
        ]}
      />
      <ScrollView
        ref={scroller}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        decelerationRate="fast"
        scrollEventThrottle={16}
        contentOffset={{ x: 0, y: index * ROW }}
        onLayout={() => turnTo(index, false)}
        onScroll={follow}
        style={snapWheel}
        contentContainerStyle={{ paddingVertical: ROW * ROWS_AROUND }}
      >
        <PartOfControl value>
          {items.map((item, row) => (
            <SvPressable
              key={item.value}
              onPress={() => turnTo(row, true)}
              style={[{ height: ROW, alignItems: 'center', justifyContent: 'center' }, snapItem]}
            >
              <SvText style={[textStyle, { opacity: row === index ? 1 : 0.4 }]}>
                {item.label}
              </SvText>
            </SvPressable>
          ))}
        </PartOfControl>
      </ScrollView>
    </View>
  );
};
