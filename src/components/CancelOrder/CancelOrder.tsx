/*
 * Offers a cancel control as an icon or as an outlined button with a shorter or longer label. It
 * asks for no confirmation: a press calls `onCancel` directly.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvIconButton, SvView } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';

type CancelOrderProps = {
  variant?: 'button' | 'text-button' | 'icon';
  /**
   * Has no effect on the 'icon' variant, which takes only `style`.
   */
  buttonProps?: Omit<SvButton2Props, 'onPress' | 'children'>;
  style?: StyleProp<ViewStyle>;
  /** Called at the moment of the press. Sends the request and refreshes the lists. */
  onCancel?: () => unknown;
};

export const CancelOrder = ({
  variant = 'button',
  buttonProps,
  style,
  onCancel,
}: CancelOrderProps) => {
  const text = useText();
  if (variant === 'icon') {
    // `onCancel` gets no press event, and its result is ignored here and in the button below, so a
    // promise it returns must handle its own failure.
    return <SvIconButton icon="delete" style={style} onPress={() => onCancel?.()} />;
  }
  return (
    <SvView style={[{ alignItems: 'center' }, style]}>
      <SvButton2
        variant="outlined"
        color="secondary"
        size="xsm"
        withPaddingX
        {...buttonProps}
        onPress={() => onCancel?.()}
      >
        {text(variant === 'text-button' ? 'buttons.cancel' : 'buttons.cancelOrder')}
      </SvButton2>
    </SvView>
  );
};
