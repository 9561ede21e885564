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
import { injected } from '#/utils/injected';
import { SheetEdge, useContextBridge } from './contextBridge';

export type SheetPanelProps = {
  /** By default the sheet is as high as its content. */
  snapPoints?: (number | string)[];
  /** Accessible name of the sheet. */
  label?: string;
  background: string;
  draggable: boolean;
  enableHandlePanningGesture?: boolean;
  enableContentPanningGesture?: boolean;
  isOnModal?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Changes to true once, and the sheet slides out. */
  closing: boolean;
  onBack: () => void;
  onPressBeside: () => void;
  /** Called when the sheet is dragged down far enough to close. */
  onDraggedOut: () => void;
  onGone: () => void;
};

type PutSheet = (id: string, sheet: ReactNode) => void;
const SheetLayer = createContext<PutSheet>(() => {});
const IsLowest = createContext(true);

/** Renders the app and, above it, the open sheets in the order in which they were opened. */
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

// Missing from the package's types.
const { VirtualizedListContextResetter } = VirtualizedLists as unknown as {
  VirtualizedListContextResetter: ComponentType<{ children: ReactNode }>;
};

const DARK = 'rgba(0, 0, 0, 0.5)';
/** Not fully transparent: Android would pass gestures through to the app below. */
const CLEAR = '#00000001';
/** Points of vertical movement that start a drag. Horizontal drags go to the rows inside. */
const DRAG_RANGE: [number, number] = [-8, 8];

/** Tells the sheet which field is focused: otherwise it makes no room for the keyboard. */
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

/** Renders the sheet on a cover that fills the window and takes all touches. */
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
  // From -1 (hidden) to 0 (open).
  const place = useSharedValue(-1);
  const fade = useAnimatedStyle(() => ({ opacity: place.get() + 1 }));
  // The window's height is used until the container is measured. Without a height, the sheet would
  // first be as high as its whole content.
  const container = useSharedValue({
    height: Dimensions.get('window').height,
    offset: { top: 0, bottom: 0, left: 0, right: 0 },
  });

  // Called as the slide starts: on iPhones it ends long after the sheet is off the screen.
  const onAnimate = useCallback(
    (_from: number, to: number) => {
      if (to === -1) onDraggedOut();
    },
    [onDraggedOut],
  );

  useLayoutEffect(() => {
    if (closing) {
      // Before its first layout a sheet ignores `forceClose`, so it is removed at once.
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
        // On iPhones the only way for a screen reader to close a sheet without a header.
        onAccessibilityEscape={onBack}
        // A closing sheet ignores presses, but keeps them from reaching the app below.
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

/** A placeholder in the owner's tree: `SheetProvider` renders the sheet itself above the app. */
export const SheetPanel = ({
  children,
  contentStyle,
  label,
  isOnModal,
  ...sheetProps
}: SheetPanelProps) => {
  const id = useId();
  const [isUnderModal] = useState(injected.isUnderModal);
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
    // The keyboard of the page below would cover the sheet.
    Keyboard.dismiss();
    return () => putSheet(id, null);
  }, [id, putSheet]);

  return scout;
};
