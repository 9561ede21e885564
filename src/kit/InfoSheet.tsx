/*
 * Shows explanations behind a small trigger, in a bottom sheet or a tooltip. `InfoSheet` picks
 * between the two, `InfoBottomSheet` owns the open state and builds the sheet's content, and
 * `IconModal` renders the trigger beside the modal and is controlled from outside. A press on the
 * trigger sets the state to open, which comes back down as the `open` prop.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { GlobalStyles } from '#/theme/globalStyles';
import { SvIconButton } from './SvIconButton';
import { SvModal } from './SvModal';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { SvTooltip } from './SvTooltip';
import { SvView } from './SvView';

/**
 * Extends the touch area around a custom trigger, which may be as small as a line of text.
 */
const TOUCH_MARGIN = 14;

type IconButtonProps = ComponentProps<typeof SvIconButton>;
type SheetProps = Pick<
  ComponentProps<typeof SvModal>,
  'title' | 'titleSlot' | 'points' | 'withNoticeButton' | 'noticeButtonProps' | 'children'
>;

type IconModalProps = SheetProps &
  Pick<IconButtonProps, 'icon' | 'iconColor' | 'edge' | 'size'> & {
    open: boolean;
    onOpen?: () => void;
    onClose?: () => void;
    /**
     * Replaces the icon button. `IconModal` does not attach `onOpen` to it, so the caller must
     * make it pressable, as `InfoBottomSheet` does.
     */
    openComponent?: ReactNode;
  };

/** An icon button and the sheet that it opens. */
export const IconModal = ({
  open,
  onOpen,
  onClose,
  icon,
  iconColor,
  edge,
  size = 20,
  openComponent,
  points,
  withNoticeButton,
  ...sheetProps
}: IconModalProps) => (
  <>
    {openComponent || (
      <SvIconButton
        icon={icon}
        iconColor={iconColor}
        edge={edge}
        size={size}
        onPress={() => onOpen?.()}
      />
    )}
    <SvModal
      {...sheetProps}
      open={open}
      onClose={onClose}
      points={points}
      enableDynamicSizing={!points}
      withNoticeButton={withNoticeButton}
      containerStyle={withNoticeButton && GlobalStyles.px4}
    />
  </>
);

/**
 * `open` and the callbacks are left out, because the component manages them itself.
 */
export type InfoBottomSheetProps = Pick<SheetProps, 'title' | 'titleSlot' | 'points' | 'children'> &
  Pick<IconButtonProps, 'iconColor' | 'edge' | 'size'> & {
    description?: string;
    openComponent?: ReactNode;
    withNoticeButton?: boolean;
  };

/**
 * Without an `openComponent` the trigger passed on is empty, and `IconModal` falls back to its
 * "info" icon. If `points` are missing, the sheet takes the height of its content.
 */
export const InfoBottomSheet = ({
  description,
  children,
  openComponent,
  ...iconModalProps
}: InfoBottomSheetProps) => {
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <IconModal
      {...iconModalProps}
      icon="info"
      open={open}
      onOpen={onOpen}
      onClose={onClose}
      noticeButtonProps={{ variant: 'outlined', color: 'secondary' }}
      openComponent={
        openComponent && (
          <SvPressable hitSlop={TOUCH_MARGIN} onPress={onOpen}>
            {openComponent}
          </SvPressable>
        )
      }
    >
      <SvView>
        {description ? (
          <SvText variant="body2-regular" style={GlobalStyles.mb4}>
            {description}
          </SvText>
        ) : null}
        {children}
      </SvView>
    </IconModal>
  );
};

export type InfoSheetProps = {
  info?: string;
  title?: string;
  /**
   * The value "tooltip" selects the tooltip; any other value, or none, gives the sheet.
   */
  infoType?: string;
  /**
   * The sheet falls back to an icon without this, but the tooltip gets it as its child with no
   * fallback.
   */
  OpenSlot?: ReactNode;
  /**
   * Spread last, so it can override the title, the description, the icon size of 16 and the notice
   * button. The tooltip ignores it, as it does `title`.
   */
  IconProps?: Partial<InfoBottomSheetProps>;
};

/** Explains a field or a value, in a tooltip or in a sheet. */
export const InfoSheet = ({ info, title, infoType, OpenSlot, IconProps }: InfoSheetProps) =>
  infoType === 'tooltip' ? (
    <SvTooltip title={info ?? ''}>{OpenSlot}</SvTooltip>
  ) : (
    <InfoBottomSheet
      description={info}
      size={16}
      title={title}
      openComponent={OpenSlot}
      withNoticeButton
      {...IconProps}
    />
  );
