import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** Shown instead of the address lists and the submit button until the authenticator is enabled. */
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
