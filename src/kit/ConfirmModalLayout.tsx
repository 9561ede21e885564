/*
 * Lays out the body of a confirmation dialog: the content above and the cancel and confirm actions
 * below. Both actions can be replaced by slots, and the layout holds no open state of its own. A
 * press on the built-in confirm button passes through a guard against repeated presses, closes
 * through `onCancel`, and reports to `onConfirm` one frame later.
 */
import type { ComponentProps, ReactNode, Ref } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import { useText } from '#/data/ui/useText';
import { GlobalStyles } from '#/theme/globalStyles';
import { useOneAtATime } from '#/utils/secondTap';
import { SvButton2 } from './SvButton2';
import { SvView } from './SvView';

type ButtonProps = Partial<ComponentProps<typeof SvButton2>>;

export type ConfirmModalLayoutProps = {
  ref?: Ref<View>;
  children?: ReactNode;
  onConfirm?: () => void;
  onCancel?: () => void;
  confirmText?: string;
  cancelText?: string;
  confirmDisable?: boolean;
  cancelDisable?: boolean;
  confirmButtonProps?: ButtonProps;
  cancelButtonProps?: ButtonProps;
  /**
   * Replaces the built-in button and gets none of its behaviour: a slot must close the dialog and
   * block double presses itself.
   */
  confirmSlot?: ReactNode;
  cancelSlot?: ReactNode;
  /**
   * Hides `confirmSlot` as well.
   */
  hideConfirmButton?: boolean;
  /**
   * Closing means calling `onCancel`, so that callback also runs on a confirmation unless this is
   * false.
   */
  closeOnConfirm?: boolean;
  enableVerticalActions?: boolean;
  confirmFocus?: boolean;
  enableDynamicSizing?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

const EQUAL_SHARE: ViewStyle = { flex: 1 };

export const ConfirmModalLayout = ({
  ref,
  children,
  onConfirm,
  onCancel,
  confirmText,
  cancelText,
  confirmDisable = false,
  cancelDisable = false,
  confirmButtonProps,
  cancelButtonProps,
  confirmSlot,
  cancelSlot,
  hideConfirmButton = false,
  closeOnConfirm = true,
  enableVerticalActions = false,
  confirmFocus = false,
  enableDynamicSizing = false,
  style,
  contentStyle,
}: ConfirmModalLayoutProps) => {
  const t = useText();
  // With dynamic sizing the content sets the height; flex would tie it to the parent's instead.
  const fill = !enableDynamicSizing && GlobalStyles.flex1;
  // Side by side, the buttons split the row equally; stacked, they keep their own height.
  const share = !enableVerticalActions && EQUAL_SHARE;
  // The wider confirm button needs a neighbour, so without a cancel action it keeps the normal
  // share.
  const wideConfirm = confirmFocus && Boolean(onCancel || cancelSlot);

  /** Closes the sheet, then calls `onConfirm` in the next frame. Presses until then are ignored. */
  const confirm = useOneAtATime(async () => {
    // Closing comes first, and the awaited frame separates it from whatever `onConfirm` starts,
    // such as opening another sheet.
    if (closeOnConfirm) onCancel?.();
    await new Promise(requestAnimationFrame);
    onConfirm?.();
  });

  // No button is drawn without `onCancel`. The spread comes first, so the variant, colour,
  // disabled state and handler set here win over `cancelButtonProps`, while its style is merged.
  const cancelButton = onCancel ? (
    <SvButton2
      {...cancelButtonProps}
      variant="outlined"
      color="secondary"
      disabled={cancelDisable}
      style={[cancelButtonProps?.style, share]}
      onPress={() => onCancel()}
    >
      {cancelText || t('buttons.cancel1', { isCommon: true })}
    </SvButton2>
  ) : null;

  // A `disabled` or `onPress` in `confirmButtonProps` has no effect; use `confirmDisable` and
  // `onConfirm`.
  const confirmButton = (
    <SvButton2
      {...confirmButtonProps}
      disabled={confirmDisable}
      style={[confirmButtonProps?.style, wideConfirm ? GlobalStyles.w60 : share]}
      onPress={confirm}
    >
      {confirmText || t('buttons.confirm', { isCommon: true })}
    </SvButton2>
  );

  // Cancel is the first child, so the reversed column places confirm on top when the actions are
  // stacked.
  return (
    <SvView ref={ref} style={[GlobalStyles.gp4, GlobalStyles.px4, fill, style]}>
      <SvView style={[fill, contentStyle]}>{children}</SvView>
      <SvView
        style={
          enableVerticalActions
            ? [GlobalStyles.flexColReverse, GlobalStyles.gp3]
            : [GlobalStyles.flexRow, GlobalStyles.gp4]
        }
      >
        {cancelSlot || cancelButton}
        {hideConfirmButton ? null : confirmSlot || confirmButton}
      </SvView>
    </SvView>
  );
};
