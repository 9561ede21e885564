import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLatest } from '#/data/device/timing';
import { useText } from '#/data/device/useText';
import { SvButton2, SvIconButton, SvView } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { afterInteractions } from '#/platform/scheduler';

type CancelOrderProps = {
  variant?: 'button' | 'text-button' | 'icon';
  buttonProps?: Omit<SvButton2Props, 'onPress' | 'children'>;
  style?: StyleProp<ViewStyle>;
  /** Sends the request and refreshes the lists. */
  onCancel?: () => void;
};

export const CancelOrder = ({
  variant = 'button',
  buttonProps,
  style,
  onCancel,
}: CancelOrderProps) => {
  const text = useText();
  const latest = useLatest(onCancel);
  const isWaiting = useRef(false);

  /** A second press while the first one still waits must not cancel twice. */
  const press = () => {
    if (isWaiting.current) return;
    isWaiting.current = true;
    afterInteractions(() => {
      isWaiting.current = false;
      latest.current?.();
    });
  };

  if (variant === 'icon') {
    return <SvIconButton icon="delete" style={style} onPress={press} />;
  }
  return (
    <SvView style={[{ alignItems: 'center' }, style]}>
      <SvButton2
        variant="outlined"
        color="secondary"
        size="xsm"
        withPaddingX
        {...buttonProps}
        onPress={press}
      >
        {text(variant === 'text-button' ? 'buttons.cancel' : 'buttons.cancelOrder')}
      </SvButton2>
    </SvView>
  );
};
