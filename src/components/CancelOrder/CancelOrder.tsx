import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvIconButton, SvView } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { afterInteractions } from '#/platform/scheduler';
import { useOneAtATime } from '#/utils/secondTap';

type CancelOrderProps = {
  variant?: 'button' | 'text-button' | 'icon';
  buttonProps?: Omit<SvButton2Props, 'onPress' | 'children'>;
  style?: StyleProp<ViewStyle>;
  /** Sends the request and refreshes the lists. */
  onCancel?: () => unknown;
};

export const CancelOrder = ({
  variant = 'button',
  buttonProps,
  style,
  onCancel,
}: CancelOrderProps) => {
  const text = useText();
  const press = useOneAtATime(async () => {
    await new Promise<void>((resolve) => afterInteractions(resolve));
    await onCancel?.();
  });

  if (variant === 'icon') {
    return <SvIconButton icon="delete" style={style} onPress={() => void press()} />;
  }
  return (
    <SvView style={[{ alignItems: 'center' }, style]}>
      <SvButton2
        variant="outlined"
        color="secondary"
        size="xsm"
        withPaddingX
        {...buttonProps}
        onPress={() => void press()}
      >
        {text(variant === 'text-button' ? 'buttons.cancel' : 'buttons.cancelOrder')}
      </SvButton2>
    </SvView>
  );
};
