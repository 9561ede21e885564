/*
 * Draws the round button below the camera with its label, for starting a recording or discarding
 * it. It keeps no state: the parent chooses the mode, blocks presses and handles them. The same
 * translated text serves as the visible label and as the name for screen readers.
 */
import { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvIcon } from '../SvIcon';
import { SvPressable } from '../SvPressable';
import { SvText } from '../SvText';

/**
 * The values are also translation keys in the "kyc" namespace, so a new mode needs a text there,
 * and an icon of its own: anything but "capture" gets the "retake" one.
 */
export type RecorderMode = 'capture' | 'retake';

type RecorderButtonProps = { type: RecorderMode; disabled: boolean; onPress: () => void };

export const RecorderButton = ({ type, disabled, onPress }: RecorderButtonProps) => {
  const t = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();
  return (
    <SvPressable
      aria-label={t(type)}
      disabled={disabled}
      onPress={onPress}
      style={{ alignItems: 'center', gap: 12 }}
    >
      <View
        style={{
          width: 56,
          height: 56,
          borderRadius: 28,
          borderWidth: 2,
          borderColor: disabled ? colors.border3 : colors.border1,
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        {type === 'capture' ? (
          <SvIcon name="fiber_manual_record_Fill" size={36} color={colors.error} />
        ) : (
          <SvIcon name="autorenew" size={36} iconColor={disabled ? 'disabled' : 'primary'} />
        )}
      </View>
      <SvText variant="body2-medium" color={disabled ? 'textDisabled' : 'textPrimary'}>
        {t(type)}
      </SvText>
    </SvPressable>
  );
};
