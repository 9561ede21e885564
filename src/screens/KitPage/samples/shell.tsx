/*
 * Shows larger app pieces such as help, banner, login check, breadcrumbs, stepper, carousel dots,
 * guides, terms and an embedded page. Shell requests the banner on mount and reads it back from
 * the store. Steps, Dots, Asking and Page each keep their own state, so a change in one does not
 * render the others again.
 */
import { useEffect, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import {
  AppBanner,
  Breadcrumbs,
  CarouselPagination,
  Disclaimer,
  GuideAccordion,
  HelpModal,
  LoginChecker,
  ProductTerms,
  RefreshIconButton,
  StepperView,
  UserIcon,
  WebviewCard,
} from '#/components';
import { SvButton2, SvText, SvView } from '#/kit';
import { AppSelectors } from '#/state/app';
import { AppActions } from '#/state/dictionaryActions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { Sample } from '../Sample';

const PLACES = [{ label: 'آموزش' }, { label: 'ویدیوها' }, { label: 'پخش' }];
/**
 * The number of entries also sets where the step button wraps, so adding a step here needs no
 * change in Steps.
 */
const STEPS = [
  { key: 'phone', title: 'شماره موبایل' },
  { key: 'info', title: 'اطلاعات هویتی' },
  { key: 'documents', title: 'مدارک' },
];
const SLIDES = [0, 1, 2, 3];

/**
 * The stepper and the button write the same step. The button moves 0, 1, 2 and then back to 0
 * through the remainder by the list length, so the index stays within the routes.
 */
const Steps = () => {
  const [step, setStep] = useState(0);
  return (
    <Sample name="StepperView">
      <SvView style={{ height: 120 }}>
        <StepperView
          routes={STEPS}
          value={step}
          onChange={setStep}
          renderScene={({ route }) => <SvText textAlign="center">{route.title}</SvText>}
        />
      </SvView>
      <SvButton2 size="sm" testID="step" onPress={() => setStep((step + 1) % STEPS.length)}>
        +
      </SvButton2>
    </Sample>
  );
};

const Dots = () => {
  // A shared value changes without rendering the component, so both paginations follow one
  // animation while Dots itself stays still.
  const progress = useSharedValue(0);
  useEffect(() => {
    const timer = setInterval(() => {
      // Rounding makes each target a whole number even if the value is read between two slides:
      // 0.98 leads to 2, not 1.98. The 400 ms animation fits inside the 1500 ms interval. The
      // value is not wrapped here, so after index 3 it goes on to 4 and beyond.
      progress.set(withTiming(Math.round(progress.get()) + 1, { duration: 400 }));
    }, 1500);
    // Without this the interval would keep firing after the sample is unmounted.
    return () => clearInterval(timer);
  }, [progress]);
  return (
    <Sample name="CarouselPagination">
      <CarouselPagination list={SLIDES} progress={progress} />
      <CarouselPagination list={SLIDES} progress={progress} dotSize={5} />
    </Sample>
  );
};

/**
 * Disclaimer is mounted just while isAsking is true. Denying unmounts it, so the next press starts
 * with a fresh instance.
 */
const Asking = () => {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <Sample name="Disclaimer" row>
      <SvButton2 size="sm" testID="disclaimer" onPress={() => setIsAsking(true)}>
        cross-margin
      </SvButton2>
      {isAsking ? <Disclaimer product="cross-margin" onDeny={() => setIsAsking(false)} /> : null}
    </Sample>
  );
};

/**
 * The card is mounted on the first press and removed on the second, so opening the samples page
 * does not by itself create this web view.
 */
const Page = () => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Sample name="WebviewCard">
      <SvButton2 size="sm" testID="page" onPress={() => setIsOpen(!isOpen)}>
        app/commissions
      </SvButton2>
      {isOpen ? (
        <SvView style={{ height: 300 }}>
          <WebviewCard url="app/commissions" />
        </SvView>
      ) : null}
    </Sample>
  );
};

export const Shell = () => {
  const [loading, setLoading] = useState(false);
  const dispatch = useAppDispatch();
  // Compares with null strictly, so an undefined banner would count as known. AppBanner is held
  // back until the selector returns something other than null.
  const isBannerKnown = useAppSelector(AppSelectors.appBannerSelector) !== null;
  useEffect(() => {
    // Runs on mount, since dispatch keeps its identity for a given store. void marks the returned
    // value as deliberately not awaited; the result arrives through the selector above.
    void dispatch(AppActions.getAppBannerAction());
  }, [dispatch]);
  return (
    <>
      <Sample name="HelpModal, RefreshIconButton, UserIcon" row>
        <HelpModal />
        <RefreshIconButton loading={loading} onRefresh={() => setLoading(true)} />
        <UserIcon iconSize={20} />
        <UserIcon size="md" iconSize={28} />
      </Sample>
      <Sample name="AppBanner">{isBannerKnown && <AppBanner usage="banner" />}</Sample>
      <Sample name="LoginChecker">
        <LoginChecker showGuest>
          <SvText>LoginChecker</SvText>
        </LoginChecker>
      </Sample>
      <Sample name="Breadcrumbs">
        <Breadcrumbs items={PLACES} onSelect={() => undefined} />
      </Sample>
      <Steps />
      <Dots />
      <Sample name="GuideAccordion">
        <GuideAccordion type="guides" tab="crypto" count={3} openDefault />
        <GuideAccordion type="warnings" tab="rialId" count={5} listVariant="numeric" />
      </Sample>
      <Asking />
      <Sample name="ProductTerms">
        <ProductTerms product="cross-margin" />
        <ProductTerms product="ai" />
      </Sample>
      <Page />
    </>
  );
};
