/*
 * Shows the button below a step of the authenticator setup. A press runs the caller's `onPress` if
 * there is one, and otherwise opens the next step.
 */
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvButton2, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Keyed by the current step: a press on step 1 opens `ENABLE_GA_SECOND`.
 */
const NEXT = { 1: 'ENABLE_GA_SECOND', 2: 'ENABLE_GA_THIRD' } as const;

type EnableGAFooterProps = {
  /**
   * Only 1 and 2 have a next screen; a later step needs its own `onPress`.
   */
  step: number;
  disabled?: boolean;
  /** Called instead of opening the next step. */
  onPress?: () => void;
};

export const EnableGAFooter = ({ step, disabled, onPress }: EnableGAFooterProps) => {
  const text = useText({ namespace: 'security' });
  const { navigate } = useAppNavigation();
  const { safeBottom } = useSafeArea();
  const press = () => {
    if (onPress) onPress();
    else if (step === 1 || step === 2) navigate(NEXT[step]);
  };
  return (
    <SvView style={[GlobalStyles.p4, { paddingBottom: 16 + safeBottom }]}>
      <SvButton2 disabled={disabled} onPress={press}>
        {text('gaSection.nextStep')}
      </SvButton2>
    </SvView>
  );
};
