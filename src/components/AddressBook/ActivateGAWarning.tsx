import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** Replaces an address list, or the button that saves an address, until the authenticator is on. */
export const ActivateGAWarning = ({ hintMessage }: { hintMessage: string }) => {
  const text = useText({ namespace: 'addresses' });
  const { navigate } = useAppNavigation();
  return (
    <SvView style={[GlobalStyles.w100, GlobalStyles.gp4]}>
      <SvHint variant="warning" textProps={{ variant: 'body2-regular' }}>
        {hintMessage}
      </SvHint>
      <SvButton2 fullWidth onPress={() => navigate('SECURITY')}>
        {text('activateGAButton')}
      </SvButton2>
    </SvView>
  );
};
