/*
 * Builds the app's sheet: a `SheetHost` filled with a header, the children and a spacer that
 * follows the bottom inset and the keyboard. The owner holds the `open` flag, which counts only
 * while the `InChosenTab` context is true; the combined value drives both the host and Android's
 * status bar. The user's wish to close reaches the owner through `onClose`, whether it comes from
 * the host, the close icon or the notice button. Props that `SvModal` doesn't name itself go
 * straight to the host.
 */
import { type ComponentProps, type ReactNode, use, useEffect, useMemo } from 'react';
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { usePlatform, useSafeArea } from '#/data/ui/window';
import { setStatusBar } from '#/platform/systemBars';
import { BASE_RADIUS, GlobalStyles } from '#/theme/globalStyles';
import { useIconLabel } from './iconLabels';
import { InChosenTab } from './inChosenTab';
import { SvButton2 } from './SvButton2';
import { SvIconButton } from './SvIconButton';
import { SvText } from './SvText';
import { SvView } from './SvView';
import { InSheet } from './sheet/inSheet';
import { SheetHost, type SheetHostOptions } from './sheet/SheetHost';

/**
 * Extra touch area on each side of the close icon: 24 points plus twice 10 makes 44.
 */
const CLOSE_TOUCH_MARGIN = 10;
const LEAST_SPACE = 16;
const SPACER_MS = 20;

type ModalHeaderProps = {
  title?: string;
  titleSlot?: ReactNode;
  headerExtraSlot?: ReactNode;
  dismissible?: boolean;
  onClose?: () => void;
  headerStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
};

/**
 * `titleSlot` takes the place of the text title. The close button needs both `dismissible` and
 * `onClose`, so leaving out the callback is enough to hide it.
 */
const ModalHeader = ({
  title,
  titleSlot,
  headerExtraSlot,
  dismissible = true,
  onClose,
  headerStyle,
  titleContainerStyle,
}: ModalHeaderProps) => {
  const closeLabel = useIconLabel('close');
  return (
    // Marks the area by which the sheet can be dragged in browsers.
    <View {...{ dataSet: { sheetHeader: 'true' } }} style={[GlobalStyles.p4, headerStyle]}>
      <SvView
        style={[
          GlobalStyles.flexRowBetween,
          Boolean(headerExtraSlot) && GlobalStyles.mb4,
          titleContainerStyle,
        ]}
      >
        {titleSlot || (
          <SvText
            role="heading"
            variant="subtitle1-bold"
            color="textTitle"
            style={GlobalStyles.flexShrink}
          >
            {title}
          </SvText>
        )}
        {dismissible && onClose ? (
          <SvIconButton
            icon="close"
            size={24}
            variant="simple"
            edge="end"
            hitSlop={CLOSE_TOUCH_MARGIN}
            aria-label={closeLabel}
            onPress={() => onClose()}
          />
        ) : null}
      </SvView>
      {headerExtraSlot}
    </View>
  );
};

/** Space below the body: the bottom inset, but 16 points if that is less or a keyboard is open. */
const Spacer = () => {
  // An inset of 34 gives a spacer of 34, an inset of 0 one of 16.
  const safeBottom = Math.max(useSafeArea().safeBottom, LEAST_SPACE);
  const { isAndroid } = usePlatform();
  const height = useSharedValue(safeBottom);

  useEffect(() => {
    // `useSharedValue` takes its argument on the first render only, so a later change of the
    // inset, after a rotation for example, has to be written here.
    height.value = safeBottom;
    const moveTo = (target: number) => () => {
      height.value = withTiming(target, { duration: SPACER_MS });
    };
    // Android doesn't send the `keyboardWill` events, so there the spacer moves once the keyboard
    // has finished moving.
    const prefix = isAndroid ? 'keyboardDid' : 'keyboardWill';
    const showing = Keyboard.addListener(`${prefix}Show`, moveTo(LEAST_SPACE));
    const hiding = Keyboard.addListener(`${prefix}Hide`, moveTo(safeBottom));
    // Both listeners hold the inset of their own run. Left in place after a change, the old ones
    // would animate the spacer to a height that no longer applies.
    return () => {
      showing.remove();
      hiding.remove();
    };
  }, [height, isAndroid, safeBottom]);

  const style = useAnimatedStyle(() => ({ height: height.value }));
  return <Animated.View pointerEvents="none" style={style} />;
};

type ModalWrapperProps = { children?: ReactNode; containerStyle?: StyleProp<ViewStyle> };

/**
 * The spacer is laid out after the children in the same container, so it takes up room below them
 * and doesn't cover them.
 */
const ModalWrapper = ({ children, containerStyle }: ModalWrapperProps) => (
  <SvView style={containerStyle}>
    {children}
    <Spacer />
  </SvView>
);

/** Sets Android's status bar when a sheet opens or closes. Only the `style` has an effect there. */
const useStatusBarOf = (open: boolean) => {
  const { colors, appTheme } = useAppTheme();
  const { isAndroid } = usePlatform();
  const { surface } = colors;
  useEffect(() => {
    // The effect also runs for a mounted sheet that is closed, which then sets the surface colour.
    // The style depends on the theme alone: dark content for `LIGHT`, light content for anything
    // else.
    if (!isAndroid) return;
    setStatusBar({
      color: open ? 'transparent' : surface,
      style: appTheme === 'LIGHT' ? 'dark-content' : 'light-content',
    });
  }, [open, isAndroid, surface, appTheme]);
};

export type SvModalProps = SheetHostOptions &
  Omit<ModalHeaderProps, 'dismissible'> & {
    open: boolean;
    /** Called when the user closes the sheet, but not when the app sets `open` to false. */
    onClose?: () => void;
    children?: ReactNode;
    /** Height in points, or a share of the window such as "90%". */
    points?: (number | string)[];
    fullScreen?: boolean;
    fullPin?: boolean;
    /** Makes the sheet as high as its content. */
    enableDynamicSizing?: boolean;
    noHeader?: boolean;
    dismissible?: boolean;
    /** A press on the backdrop closes the sheet. */
    enableDismissOnClose?: boolean;
    /** The backdrop and Back close the sheet without calling `onClose`; it can't be dragged. */
    disableCloseCallbackOnDismiss?: boolean;
    /**
     * Keeps `onClose` from the header, which hides the icon. The other ways to close aren't
     * affected.
     */
    disableCloseIcon?: boolean;
    /**
     * Adds a button below the children that calls `onClose`. `noticeButtonProps` is spread after
     * that handler, so an `onPress` in it replaces the closing.
     */
    withNoticeButton?: boolean;
    noticeButtonProps?: Partial<ComponentProps<typeof SvButton2>>;
    /** Renders the sheet above native modal screens; by default only if one is open. */
    isOnModal?: boolean;
    contentStyle?: StyleProp<ViewStyle>;
    containerStyle?: StyleProp<ViewStyle>;
  };

export const SvModal = ({
  open: isWanted,
  onClose,
  children,
  title,
  titleSlot,
  headerExtraSlot,
  points,
  fullScreen = false,
  fullPin = false,
  enableDynamicSizing = false,
  noHeader = false,
  dismissible = true,
  enableDismissOnClose = true,
  disableCloseCallbackOnDismiss = false,
  disableCloseIcon = false,
  withNoticeButton = false,
  noticeButtonProps,
  isOnModal,
  contentStyle,
  containerStyle,
  headerStyle,
  titleContainerStyle,
  ...hostOptions
}: SvModalProps) => {
  const { colors } = useAppTheme();
  const { top } = useSafeArea();
  const t = useText();
  // When the context turns false the sheet closes although its owner still wants it open, and it
  // opens again without the owner's help once the context is true.
  const open = use(InChosenTab) && isWanted;
  useStatusBarOf(open);

  // A caller may pass a new array on each render. Joined to a string such as "50%,90%" it compares
  // as equal, and the memo below keeps handing the host the same array.
  const pointList = points?.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `pointList` compares `points` by value
  const snapPoints = useMemo(() => {
    // Sizing by content comes first, so `points` and both flags are ignored with it. Otherwise
    // given `points` win, then `fullScreen` with 93%, then `fullPin` with 100%, and 25% is left if
    // none is set.
    if (enableDynamicSizing) return undefined;
    return points ?? [fullScreen ? '93%' : fullPin ? '100%' : '25%'];
  }, [enableDynamicSizing, pointList, fullScreen, fullPin]);
  // Stretches the body in a sheet of fixed height. When the content sets the height this is false,
  // which adds no style.
  const fill = !enableDynamicSizing && GlobalStyles.flex1;

  // `disableCloseCallbackOnDismiss` withholds `onClose` from the host but not from the close icon
  // or the notice button. A sheet that isn't dismissible ignores the backdrop whatever
  // `enableDismissOnClose` says. The top inset is added for `fullPin`, whose default height
  // reaches the upper edge of the window. `hostOptions` is spread last and wins over the props
  // above it where a key is the same.
  return (
    <SheetHost
      open={open}
      snapPoints={snapPoints}
      label={title}
      background={colors.surface}
      dismissible={dismissible}
      backdropCloses={enableDismissOnClose && dismissible}
      draggable={!disableCloseCallbackOnDismiss}
      isOnModal={isOnModal}
      onUserDismiss={disableCloseCallbackOnDismiss ? undefined : onClose}
      contentStyle={[fullPin && { paddingTop: top }, contentStyle]}
      {...hostOptions}
    >
      <SvView
        style={[
          fill,
          {
            backgroundColor: colors.surface,
            borderTopStartRadius: BASE_RADIUS * 4,
            borderTopEndRadius: BASE_RADIUS * 4,
          },
        ]}
      >
        {noHeader ? null : (
          <ModalHeader
            title={title}
            titleSlot={titleSlot}
            headerExtraSlot={headerExtraSlot}
            dismissible={dismissible}
            onClose={disableCloseIcon ? undefined : onClose}
            headerStyle={headerStyle}
            titleContainerStyle={titleContainerStyle}
          />
        )}
        <ModalWrapper containerStyle={[fill, containerStyle]}>
          <InSheet value>
            {children}
            {withNoticeButton ? (
              <SvButton2 onPress={() => onClose?.()} {...noticeButtonProps}>
                {t('buttons.gotIt', { isCommon: true })}
              </SvButton2>
            ) : null}
          </InSheet>
        </ModalWrapper>
      </SvView>
    </SheetHost>
  );
};
