import BottomSheet, { BottomSheetView, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import VirtualizedLists from '@react-native/virtualized-lists';
import {
  type ComponentType,
  createContext,
  Fragment,
  type PropsWithChildren,
  type ReactNode,
  use,
  useCallback,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Dimensions,
  findNodeHandle,
  Keyboard,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { onBackPress } from '#/platform/backButton';
import { TopLayer } from '#/platform/topLayer';
import { GlobalStyles, SHEET_SHADOW } from '#/theme/globalStyles';
import { handedDown } from '#/utils/handedDown';
import { SheetEdge, useContextBridge } from './contextBridge';

export type SheetPanelProps = {
  /** Absent: as high as its content. */
  snapPoints?: (number | string)[];
  /** What a screen reader calls the sheet. */
  label?: string;
  background: string;
  draggable: boolean;
  enableHandlePanningGesture?: boolean;
  enableContentPanningGesture?: boolean;
  isOnModal?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Turns on once, and the sheet slides out. */
  closing: boolean;
  onBack: () => void;
  onPressBeside: () => void;
  /** Let go so far down that it has to leave. */
  onDraggedOut: () => void;
  onGone: () => void;
};

type PutSheet = (id: string, sheet: ReactNode) => void;
const SheetLayer = createContext<PutSheet>(() => {});
const IsLowest = createContext(true);

/** The app and, above it, its sheets in the order of their opening. */
export const SheetProvider = ({ children }: PropsWithChildren) => {
  const [sheets, setSheets] = useState<ReadonlyMap<string, ReactNode>>(new Map());
  const putSheet = useCallback<PutSheet>((id, sheet) => {
    setSheets((current) => {
      const next = new Map(current);
      if (sheet) next.set(id, sheet);
      else next.delete(id);
      return next;
    });
  }, []);
  return (
    <SheetLayer value={putSheet}>
      <SheetEdge>{children}</SheetEdge>
      {[...sheets].map(([id, sheet], place) => (
        <IsLowest key={id} value={place === 0}>
          {sheet}
        </IsLowest>
      ))}
    </SheetLayer>
  );
};

// The package's types leave it out.
const { VirtualizedListContextResetter } = VirtualizedLists as unknown as {
  VirtualizedListContextResetter: ComponentType<{ children: ReactNode }>;
};

const DARK = 'rgba(0, 0, 0, 0.5)';
/** Android's gestures reach through what has no colour at all. */
const CLEAR = '#00000001';
/** Only a drag up or down is the sheet's; rows inside it are moved sideways. */
const DRAG_RANGE: [number, number] = [-8, 8];

/** The host only makes room for the keyboard when it is told which field opened it. */
const KeyboardFollower = () => {
  const { animatedKeyboardState } = useBottomSheetInternal();
  useEffect(() => {
    const setTarget = (target: number | undefined) =>
      animatedKeyboardState.set((state) => ({ ...state, target }));
    const prefix = Platform.OS === 'ios' ? 'keyboardWill' : 'keyboardDid';
    const showing = Keyboard.addListener(`${prefix}Show`, () =>
      setTarget(findNodeHandle(TextInput.State.currentlyFocusedInput() as never) ?? undefined),
    );
    const hiding = Keyboard.addListener(`${prefix}Hide`, () => setTarget(undefined));
    return () => {
      showing.remove();
      hiding.remove();
    };
  }, [animatedKeyboardState]);
  return null;
};

/** Lies on a cover that fills the window and takes every touch. */
const Sheet = ({
  snapPoints,
  background,
  draggable,
  enableContentPanningGesture = true,
  isOnModal,
  children,
  closing,
  onBack,
  onPressBeside,
  onDraggedOut,
  onGone,
}: SheetPanelProps) => {
  const sheet = useRef<BottomSheet>(null);
  // From -1, out of sight, to 0.
  const place = useSharedValue(-1);
  const fade = useAnimatedStyle(() => ({ opacity: place.get() + 1 }));
  // Until it is measured, a sheet without it is as high as all that it holds.
  const container = useSharedValue({
    height: Dimensions.get('window').height,
    offset: { top: 0, bottom: 0, left: 0, right: 0 },
  });

  // Told as it starts to leave: an iPhone's slide ends long after the sheet is out of sight.
  const onAnimate = useCallback(
    (_from: number, to: number) => {
      if (to === -1) onDraggedOut();
    },
    [onDraggedOut],
  );

  useLayoutEffect(() => {
    if (closing) {
      // One that has not moved yet would not hear it.
      if (place.get() === -1) onGone();
      else sheet.current?.forceClose();
      return;
    }
    return onBackPress(() => {
      onBack();
      return true;
    });
  }, [closing, place, onBack, onGone]);

  const Layer = isOnModal ? TopLayer : Fragment;
  return (
    <Layer>
      <View
        accessibilityViewIsModal
        // A sheet without a header has no other way out for a screen reader.
        onAccessibilityEscape={onBack}
        // A sheet on its way out takes no more presses, and lets none through.
        pointerEvents={closing ? 'box-only' : 'auto'}
        style={[StyleSheet.absoluteFill, { backgroundColor: CLEAR }]}
      >
        <Pressable accessible={false} onPress={onPressBeside} style={StyleSheet.absoluteFill}>
          {use(IsLowest) ? (
            <Animated.View style={[GlobalStyles.flex1, { backgroundColor: DARK }, fade]} />
          ) : null}
        </Pressable>
        <BottomSheet
          ref={sheet}
          snapPoints={snapPoints}
          enableDynamicSizing={!snapPoints}
          containerLayoutState={container}
          animatedIndex={place}
          handleComponent={null}
          style={SHEET_SHADOW}
          backgroundStyle={{ backgroundColor: background }}
          keyboardBlurBehavior="restore"
          enablePanDownToClose
          enableContentPanningGesture={draggable && enableContentPanningGesture}
          activeOffsetY={DRAG_RANGE}
          accessible={false}
          onAnimate={onAnimate}
          onClose={onGone}
        >
          <KeyboardFollower />
          {children}
        </BottomSheet>
      </View>
    </Layer>
  );
};

/** Stands where the sheet's owner stands; the sheet itself is drawn above the app. */
export const SheetPanel = ({
  children,
  contentStyle,
  label,
  isOnModal,
  ...sheetProps
}: SheetPanelProps) => {
  const id = useId();
  const [isUnderModal] = useState(handedDown.isUnderModal);
  const putSheet = use(SheetLayer);
  const { scout, carry, ready } = useContextBridge();
  const Content = sheetProps.snapPoints ? View : BottomSheetView;

  useLayoutEffect(() => {
    if (!ready) return;
    putSheet(
      id,
      <Sheet {...sheetProps} isOnModal={isOnModal ?? isUnderModal}>
        {carry(
          <VirtualizedListContextResetter>
            <Content
              accessibilityLabel={label}
              style={[sheetProps.snapPoints && GlobalStyles.flex1, contentStyle]}
            >
              {children}
            </Content>
          </VirtualizedListContextResetter>,
        )}
      </Sheet>,
    );
  });
  useLayoutEffect(() => {
    // The keyboard of the page below would lie over the sheet.
    Keyboard.dismiss();
    return () => putSheet(id, null);
  }, [id, putSheet]);

  return scout;
};
