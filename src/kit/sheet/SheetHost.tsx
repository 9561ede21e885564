import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetModalProvider,
  BottomSheetView,
  useBottomSheetInternal,
} from '@gorhom/bottom-sheet';
import VirtualizedLists from '@react-native/virtualized-lists';
import {
  type ComponentType,
  type PropsWithChildren,
  type ReactNode,
  type RefObject,
  useCallback,
  useEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import {
  BackHandler,
  findNodeHandle,
  Keyboard,
  type NativeEventSubscription,
  Platform,
  type StyleProp,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { TopLayer } from '#/platform/topLayer';
import { GlobalStyles, SHEET_SHADOW } from '#/theme/globalStyles';
import { handedDown } from '#/utils/handedDown';
import { useStandsStill } from '#/utils/secondTap';
import { SheetEdge, useContextBridge } from './contextBridge';

export const SheetProvider = ({ children }: PropsWithChildren) => (
  <BottomSheetModalProvider>
    <SheetEdge>{children}</SheetEdge>
  </BottomSheetModalProvider>
);

/** Options of the phone's sheet host; browsers heed the gesture switches. */
export type SheetHostOptions = Partial<Omit<BottomSheetModalProps, 'children' | 'snapPoints'>>;

export type SheetHostProps = SheetHostOptions & {
  open: boolean;
  /** Absent: as high as its content. */
  snapPoints?: (number | string)[];
  /** What a screen reader calls the sheet. */
  label?: string;
  background: string;
  dismissible: boolean;
  backdropCloses: boolean;
  draggable: boolean;
  isOnModal: boolean;
  /** The user has closed the sheet. */
  onUserDismiss?: () => void;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const NO_HANDLE = { height: 0, padding: 0 };
const NO_INDICATOR = { height: 0 };
// The package's types leave it out.
const { VirtualizedListContextResetter } = VirtualizedLists as unknown as {
  VirtualizedListContextResetter: ComponentType<{ children: ReactNode }>;
};

const DARK = 'rgba(0, 0, 0, 0.5)';
/** Phones touch through what can't be seen, and Android draws no background that is all transparent. */
const CLEAR = '#00000001';
/** Only a drag up or down is the sheet's; rows inside it are moved sideways. */
const DRAG_RANGE: [number, number] = [-8, 8];

/** The backdrops that are there, the lowest first: it alone darkens the app. */
const backdrops: symbol[] = [];
const watchers = new Set<() => void>();
const tell = () => {
  for (const watcher of watchers) watcher();
};
const watch = (watcher: () => void) => {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
};

const useIsLowest = (): boolean => {
  const own = useRef(Symbol('backdrop')).current;
  useEffect(() => {
    backdrops.push(own);
    tell();
    return () => {
      backdrops.splice(backdrops.indexOf(own), 1);
      tell();
    };
  }, [own]);
  return useSyncExternalStore(watch, () => backdrops[0] === own);
};

const ModalBackdrop = ({
  disable,
  style,
  ...backdropProps
}: BottomSheetBackdropProps & { disable: boolean }) => {
  // The second tap of a double tap lands here while the sheet slides in. It must not close the sheet,
  // so the sheet is sent to where it is going anyway.
  const press = useStandsStill(true) ? 'close' : 0;
  return (
    <BottomSheetBackdrop
      {...backdropProps}
      style={[style, { backgroundColor: useIsLowest() ? DARK : CLEAR }]}
      opacity={1}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior={disable ? 'none' : press}
    />
  );
};

/** While a sheet is shown the back press is its own, also when it may not be closed. */
const useBottomSheetBackHandler = (
  sheet: RefObject<Pick<BottomSheetModal, 'dismiss'> | null>,
  dismissible: boolean,
) => {
  const subscription = useRef<NativeEventSubscription | null>(null);
  const mayClose = useRef(dismissible);
  mayClose.current = dismissible;

  const release = useCallback(() => {
    subscription.current?.remove();
    subscription.current = null;
  }, []);
  useEffect(() => release, [release]);

  const handleSheetPositionChange = useCallback(
    (index: number) => {
      if (index < 0) {
        release();
      } else if (!subscription.current) {
        subscription.current = BackHandler.addEventListener('hardwareBackPress', () => {
          // What the loading overlay covers waits for its answer.
          if (mayClose.current && !handedDown.isLoading()) sheet.current?.dismiss();
          return true;
        });
      }
    },
    [release, sheet],
  );
  return { handleSheetPositionChange };
};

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

const WhileDrawn = ({ flag, onDrawn }: { flag: RefObject<boolean>; onDrawn: () => void }) => {
  useEffect(() => {
    flag.current = true;
    onDrawn();
    return () => {
      flag.current = false;
    };
  }, [flag, onDrawn]);
  return null;
};

export const SheetHost = ({
  open,
  snapPoints,
  label,
  background,
  dismissible,
  backdropCloses,
  draggable,
  isOnModal,
  onUserDismiss,
  contentStyle,
  children,
  onChange,
  ...hostOptions
}: SheetHostProps) => {
  const sheet = useRef<BottomSheetModal>(null);
  const wanted = useRef(open);
  wanted.current = open;
  const presented = useRef(false);
  const closedByOwner = useRef(false);
  const isDrawn = useRef(false);
  const isLeaving = useRef(false);
  const leave = useCallback(() => {
    // Asked once, a sheet that has not stood yet may wait for ever, unseen; asked again, it is gone.
    for (let times = 0; times < 2; times += 1) {
      if (isLeaving.current && isDrawn.current) sheet.current?.dismiss();
    }
  }, []);
  const handle = useRef({
    dismiss: () => {
      isLeaving.current = true;
      leave();
    },
  });
  const { scout, carry, ready } = useContextBridge();
  const { handleSheetPositionChange } = useBottomSheetBackHandler(handle, dismissible);

  const present = useCallback(() => {
    presented.current = true;
    closedByOwner.current = false;
    isLeaving.current = false;
    sheet.current?.present();
    // The host itself tells of the sheet only once it stands.
    handleSheetPositionChange(0);
  }, [handleSheetPositionChange]);

  useEffect(() => {
    if (!ready) return;
    if (open) {
      // One that is still closing is opened anew once it is gone.
      if (!presented.current) present();
    } else if (presented.current && !closedByOwner.current) {
      closedByOwner.current = true;
      handle.current.dismiss();
    }
  }, [open, ready, present]);

  const handleDismiss = () => {
    handleSheetPositionChange(-1);
    presented.current = false;
    isLeaving.current = false;
    if (!wanted.current) return;
    if (closedByOwner.current) present();
    else onUserDismiss?.();
  };

  const renderBackdrop = useCallback(
    (backdropProps: BottomSheetBackdropProps) => (
      <ModalBackdrop {...backdropProps} disable={!backdropCloses} />
    ),
    [backdropCloses],
  );

  const Content = snapPoints ? View : BottomSheetView;

  return (
    <>
      {open || ready ? scout : null}
      <BottomSheetModal
        ref={sheet}
        stackBehavior="push"
        index={0}
        snapPoints={snapPoints}
        enableDynamicSizing={!snapPoints}
        handleStyle={NO_HANDLE}
        handleIndicatorStyle={NO_INDICATOR}
        style={SHEET_SHADOW}
        backgroundStyle={{ backgroundColor: background }}
        keyboardBlurBehavior="restore"
        enableHandlePanningGesture={draggable}
        enableContentPanningGesture={draggable}
        activeOffsetY={DRAG_RANGE}
        backdropComponent={renderBackdrop}
        containerComponent={isOnModal ? TopLayer : undefined}
        accessible={false}
        {...hostOptions}
        onDismiss={handleDismiss}
        onChange={(index, position, type) => {
          handleSheetPositionChange(index);
          if (index >= 0) leave();
          onChange?.(index, position, type);
        }}
      >
        <KeyboardFollower />
        <WhileDrawn flag={isDrawn} onDrawn={leave} />
        {carry(
          <VirtualizedListContextResetter>
            <Content
              accessibilityViewIsModal
              accessibilityLabel={label}
              // A sheet on its way out takes no more presses.
              pointerEvents={open ? 'auto' : 'none'}
              style={[snapPoints && GlobalStyles.flex1, contentStyle]}
            >
              {children}
            </Content>
          </VirtualizedListContextResetter>,
        )}
      </BottomSheetModal>
    </>
  );
};
