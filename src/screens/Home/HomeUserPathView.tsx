/*
 * Shows a stepper with one card per step: verification, first deposit, first trade. The step names
 * tie everything together, as they select the image, the translation keys and the navigation
 * target. HomeUserPathView decides which verification applies and whether its button is active,
 * and the cards only draw that decision.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { ArrowButton } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { useKYC } from '#/data/person/useKYC';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCard, SvImage, SvStepper, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const { BASE_AUTHENTICATE, FIRST_DEPOSIT, FIRST_TRADE } = IMAGE_SRC.USER_PATH;

/**
 * The keys define UserPathStep, so a new step starts here. The compiler then demands a road for it
 * in useOpenStep, while its title, description and action texts must be added to the translations
 * by hand.
 */
const STEP_IMAGES = {
  baseAuthenticate: BASE_AUTHENTICATE,
  legalAuthenticate: BASE_AUTHENTICATE,
  firstDeposit: FIRST_DEPOSIT,
  firstTrade: FIRST_TRADE,
};

type UserPathStep = keyof typeof STEP_IMAGES;

const useOpenStep = () => {
  const { navigate, navigateTradeScreen } = useAppNavigation();
  // The targets are wrapped in functions so that nothing navigates until a step is opened.
  const roads: Record<UserPathStep, () => void> = {
    baseAuthenticate: () => navigate('AUTHENTICATION_BASE', {}),
    legalAuthenticate: () => navigate('AUTHENTICATION_LEGAL'),
    firstDeposit: () => navigate('DEPOSIT', { screen: 'RIAL_DEPOSIT', tab: 'RIAL_DEPOSIT' }),
    firstTrade: () => navigateTradeScreen(),
  };
  return (step: UserPathStep) => roads[step]();
};

/**
 * An inactive card keeps its title and description, but its button is disabled and shows the
 * common waiting text instead of the step's own action.
 */
const UserPathStepCard = ({ step, active }: { step: UserPathStep; active: boolean }) => {
  const text = useText({ namespace: 'home' });
  const openStep = useOpenStep();
  return (
    <SvCard variant="outlined" style={GlobalStyles.gp3}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp3]}>
        <SvView style={[GlobalStyles.flex, GlobalStyles.gp2]}>
          <SvText variant="subtitle1-medium" color="textTitle">
            {text(`userPath.${step}.title`)}
          </SvText>
          <SvText variant="caption-medium" color="textSecondary">
            {text(`userPath.${step}.description`)}
          </SvText>
        </SvView>
        <SvImage source={STEP_IMAGES[step]} width={92} height={100} />
      </SvView>
      <ArrowButton
        size="md"
        variant="contained"
        color="primary"
        edge={undefined}
        disabled={!active}
        onPress={() => openStep(step)}
      >
        {text(active ? `userPath.${step}.action` : 'userPath.waiting')}
      </ArrowButton>
    </SvCard>
  );
};

/** Shows unverified users the steps to their first trade. Only the verification can be opened. */
export const HomeUserPathView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const text = useText({ namespace: 'home' });
  const { kycStatus } = useKYC();
  const { user } = useUser();
  // A status that is not loaded yet also ends here, so the path does not flash up for users who
  // turn out to be verified. The hooks above must run before this return.
  if (!kycStatus?.isNotAuthenticated()) return null;

  // Until the user is loaded, isLegal is undefined and the base verification is assumed.
  const current: UserPathStep = user?.isLegal ? 'legalAuthenticate' : 'baseAuthenticate';
  // Legal users have their own review status; for the others the KYC status tells. For a legal
  // user with legalStatus PENDING, the current step is legalAuthenticate but no card is active, so
  // all three buttons show the waiting text.
  const isUnderReview = user?.isLegal ? user.legalStatus === 'PENDING' : kycStatus.pending;
  const steps: UserPathStep[] = [current, 'firstDeposit', 'firstTrade'];
  return (
    <SvCard topRounded bottomRounded roundSize="lg" style={style}>
      <SvStepper
        activeStep={current}
        items={steps.map((step) => ({
          key: step,
          title: text(`userPath.${step}.title`),
          component: <UserPathStepCard step={step} active={step === current && !isUnderReview} />,
        }))}
      />
    </SvCard>
  );
};
