/*
 * Shows its children in a transparent modal, placed by the anchor's measured position in the
 * window. Opening takes several passes: a layout effect measures the anchor, and nothing is
 * rendered until `place` is known; then the content is laid out, `onLayout` stores its size, and
 * the position is computed again with that size. Outside presses and Back call `onClose`, after
 * which the owner has to turn `open` off.
 */
import { type ReactNode, type RefObject, use, useLayoutEffect, useState } from 'react';
import {
  Modal,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeArea } from '#/data/ui/window';
import { isRightToLeft } from '#/platform/layoutDirection';
import { useWindowSize } from '#/platform/windowSize';
import { useSettled } from '#/utils/secondTap';
import { InChosenTab } from './inChosenTab';
import { useBackPressOf } from './popoverBack';

type PopoverProps = {
  open: boolean;
  onClose: () => void;
  /** The view that the popover opens below or above. */
  anchor: RefObject<View | null>;
  role?: 'menu' | 'tooltip';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * In window coordinates: `top` is the anchor's lower edge, `room` its upper edge and so the height
 * above it, and `start` the distance from the leading side.
 */
type Place = { top: number; start: number; room: number };

const MARGIN = 8;

/** Opens below its anchor, or above it if there is no room. An outside press or Back closes it. */
export const Popover = ({
  open: isWanted,
  onClose,
  anchor,
  role,
  style,
  children,
}: PopoverProps) => {
  // In a tab that isn't chosen the popover counts as closed, even if its owner leaves `open` true.
  const open = use(InChosenTab) && isWanted;
  const window = useWindowDimensions();
  const bars = useSafeArea();
  // In a wide browser window the app is a centred column, and the popover stays inside it.
  const margin = MARGIN + (window.width - useWindowSize().width) / 2;
  const [place, setPlace] = useState<Place>();
  // A width of 0 means not measured yet; the content is kept invisible until then, so it isn't
  // seen jumping to its final position.
  const [size, setSize] = useState({ width: 0, height: 0 });

  const isSettled = useSettled(open);
  useBackPressOf(open, onClose);

  useLayoutEffect(() => {
    // Forgetting the place makes the next opening wait for a new measurement instead of appearing
    // where the anchor used to be.
    if (!open) {
      setPlace(undefined);
      return;
    }
    // In a right-to-left layout `start` counts from the right edge: in a window 400 wide, an
    // anchor at x 300 with width 60 gets 400 - 300 - 60 = 40.
    anchor.current?.measureInWindow((x, y, width, height) =>
      setPlace({
        top: y + height,
        start: isRightToLeft() ? window.width - x - width : x,
        room: y,
      }),
    );
  }, [open, anchor, window.width]);

  if (!open || !place) return null;
  // With a window height of 800 and a bottom bar of 34 the limit is 758. Content 100 high below an
  // anchor that spans 660 to 700 would end at 800, so it goes above, at 660 - 100 = 560.
  const fitsBelow = place.top + size.height <= window.height - bars.bottom - MARGIN;
  const top = fitsBelow ? place.top : Math.max(bars.top + MARGIN, place.room - size.height);
  // The outer `max` has the last word, so content too wide for the window still keeps its leading
  // margin.
  const start = Math.max(margin, Math.min(place.start, window.width - size.width - margin));
  return (
    <Modal transparent visible animationType="none" statusBarTranslucent onRequestClose={onClose}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={() => {
          if (isSettled) onClose();
        }}
        style={[StyleSheet.absoluteFill, { cursor: 'auto' }]}
      />
      <View
        role={role}
        onLayout={({ nativeEvent: { layout } }) =>
          setSize({ width: layout.width, height: layout.height })
        }
        style={[
          {
            position: 'absolute',
            top,
            start,
            maxWidth: window.width - 2 * margin,
            borderRadius: 4,
          },
          style,
          size.width === 0 && { opacity: 0 },
        ]}
      >
        {children}
      </View>
    </Modal>
  );
};
