/*
 * Offers guests a button to the login and sign-up screen, which replaces the current screen
 * instead of being stacked on top of it.
 */
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard } from '#/kit';

export const GuestButton = () => {
  const text = useText({ namespace: 'auth' });
  const { replace } = useAppNavigation();
  return (
    <SvCard disablePadding topRounded bottomRounded bgColor="background">
      <SvButton2 size="sm" variant="text" onPress={() => replace('LOGIN_SIGNUP')}>
        {text('login-signup')}
      </SvButton2>
    </SvCard>
  );
};
