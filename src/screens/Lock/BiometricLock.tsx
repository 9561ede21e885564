/*
 * Shows the unlock screen's fingerprint button, with the user's identifier above it once the user
 * is loaded. It checks nothing itself: a press calls onUnlock, and the caller has to run the
 * biometric prompt and decide on the result.
 */
import { useUser } from '#/data/person/user';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvIconButton, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const BUTTON_SIZE = 80;

export const BiometricLock = ({ onUnlock }: { onUnlock: () => void }) => {
  const text = useText();
  const { colors } = useAppTheme();
  const { user } = useUser();
  // The radius is half the button size, 40 for 80, which makes the button a circle.
  return (
    <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp6]}>
      {user ? (
        <SvText variant="h3-bold" ltr forceEn={!user.hasPhone()}>
          {user.userSecureId()}
        </SvText>
      ) : null}
      <SvIconButton
        icon="fingerprint"
        size={48}
        color={colors.secondary}
        onPress={onUnlock}
        style={{ width: BUTTON_SIZE, height: BUTTON_SIZE, borderRadius: BUTTON_SIZE / 2 }}
      />
      <SvText textAlign="center">{text('messages.useBioAuth')}</SvText>
    </SvView>
  );
};
