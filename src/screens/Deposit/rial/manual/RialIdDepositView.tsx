/*
 * Shows the values that the user enters in a bank's form to deposit with their own deposit id,
 * followed by hints, a guide and a tutorial video. The deposit id, its loading flag and its retry
 * callback come from the deposit context, which `Hints` reads as well. `RialIdDepositView` uses
 * them to choose between the loading state, the prompt to authenticate, the card of values and the
 * retry hint. The video is independent of all this and depends on whether the user has seen it.
 */
import { CopyIconButton, GuideAccordion, KeyValue, RetryHint, VideoTutorial } from '#/components';
import { STORAGE_ROUTES } from '#/constants/env';
import { useTutorialVideo } from '#/data/app/useTutorialVideo';
import { useUser } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvHint, SvText, SvView } from '#/kit';
import { EmptyList, ListLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import type { DepositID } from '#/models/depositId';
import { GlobalStyles } from '#/theme/globalStyles';
import { isolateDirection } from '#/utils/languageUtils';
import { useDepositRialContext } from '../DepositRialProvider';

/**
 * Without `as const`, `variant` would widen to `string` and lose its literal type.
 */
const HINT_TEXT = { variant: 'body2-regular' } as const;
/**
 * Shown for an empty value. The copy button is left out in that case, so the dashes cannot end up
 * in a bank's form.
 */
const NO_VALUE = '---';

type CardInfoItemProps = {
  /**
   * These are also the text keys in the 'deposit' namespace, so a new title needs a text of the
   * same name.
   */
  title: 'shebaDes' | 'accountDes' | 'payId';
  value: string;
  subText?: string;
};

/** A value that the user has to enter in the bank's form, with a button to copy it. */
const CardInfoItem = ({ title, value, subText }: CardInfoItemProps) => {
  const text = useText({ namespace: 'deposit' });
  return (
    <SvView style={GlobalStyles.gp1}>
      <KeyValue
        vertical
        yAlign="flex-start"
        label={text(title)}
        labelProps={{ variant: 'body2-medium' }}
        valueComponent={
          <SvView style={[GlobalStyles.w100, GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
            <SvText ltr variant="body2-medium" style={GlobalStyles.flexShrink}>
              {value || NO_VALUE}
            </SvText>
            {value ? <CopyIconButton text={value} /> : null}
          </SvView>
        }
      />
      {subText ? (
        <SvText variant="caption-regular" color="textSecondary">
          {subText}
        </SvText>
      ) : null}
    </SvView>
  );
};

/**
 * All three rows are drawn even if a value is empty, since `CardInfoItem` then shows `NO_VALUE`.
 * The owner's name has no row of its own and appears in the line below the account number.
 */
const Card = ({ depositId }: { depositId: DepositID }) => {
  const text = useText({ namespace: 'deposit' });
  const { destinationSheba, destinationDepositNumber, destinationOwnerName, payId } = depositId;
  return (
    <SvCard variant="outlined" style={GlobalStyles.gp4}>
      <CardInfoItem title="shebaDes" value={destinationSheba} />
      <CardInfoItem
        title="accountDes"
        value={destinationDepositNumber}
        subText={text('inTheName', { name: isolateDirection(destinationOwnerName) })}
      />
      <CardInfoItem title="payId" value={payId} />
    </SvCard>
  );
};

/**
 * The empty state of the list. It loads two namespaces because the message is looked up in
 * 'deposit' and the button label in 'kyc', which has to be named through `ns`.
 */
const NotVerified = () => {
  const text = useText({ namespace: ['deposit', 'kyc'] });
  const { navigate } = useAppNavigation();
  return (
    <SvView style={GlobalStyles.p4}>
      <EmptyList text={text('id.auth')} />
      <SvButton2 fullWidth onPress={() => navigate('AUTHENTICATION')}>
        {text('authentication', { ns: 'kyc' })}
      </SvButton2>
    </SvView>
  );
};

/**
 * The bold warning needs a verified deposit id, and `depositIdMin` is shown only if 'card-to-card'
 * is among the methods. The withdrawal hint has no condition. As the hints stand outside the
 * `ListLayout`, it is visible even while the deposit id is loading.
 */
const Hints = () => {
  const text = useText({ namespace: 'deposit' });
  const { methods, verifiedDepositId } = useDepositRialContext();
  return (
    <>
      {verifiedDepositId ? (
        <SvHint variant="warning" textProps={{ variant: 'body2-bold' }}>
          <RichText
            ns="deposit"
            i18nKey="requiredDepositId"
            components={[<SvText key="otherwise" variant="body2-regular" />]}
          />
        </SvHint>
      ) : null}
      {methods.includes('card-to-card') ? (
        <SvHint textProps={HINT_TEXT}>{text('depositIdMin')}</SvHint>
      ) : null}
      <SvHint textProps={HINT_TEXT}>
        <RichText
          ns="deposit"
          i18nKey="withdrawRestriction"
          components={[<SvText key="time" variant="body2-bold" />]}
        />
      </SvHint>
    </>
  );
};

/** In seconds. */
const VIDEO_DURATION = 16;

const TutorialVideo = () => {
  const { isSeen, onCheckVideo } = useTutorialVideo({ type: 'depositId' });
  // The video opens without a press as long as it has not been seen.
  const { open, onClose } = useOpenClose(!isSeen);
  return (
    <VideoTutorial
      open={open}
      showSeconds
      videoDuration={VIDEO_DURATION}
      videoSrc={STORAGE_ROUTES.depositId}
      onClose={() => {
        // Marks the video as seen, while `onClose` below hides the player that is open now.
        onCheckVideo();
        onClose();
      }}
    />
  );
};

/** Instructions for bank transfers with the user's own deposit id, which have no maximum amount. */
export const RialIdDepositView = () => {
  const text = useText({ namespace: 'deposit' });
  // The list counts as empty when `cellNumber` is missing, not when the deposit id is. Testing the
  // id instead would show the prompt to authenticate to a user whose id merely failed to load, and
  // hide the retry hint from them. A missing user is treated like one without a number.
  const { user } = useUser();
  const { verifiedDepositId, depositIdLoading, onRetryDepositId } = useDepositRialContext();
  return (
    <SvView style={GlobalStyles.gp4}>
      <ListLayout
        isLoading={depositIdLoading}
        isEmpty={!user?.cellNumber}
        emptyComponent={<NotVerified />}
      >
        {verifiedDepositId ? <Card depositId={verifiedDepositId} /> : null}
        {onRetryDepositId ? (
          <RetryHint message={text('notLoaded')} onRetry={onRetryDepositId} />
        ) : null}
      </ListLayout>
      <Hints />
      <GuideAccordion type="warnings" tab="rialId" count={5} />
      <TutorialVideo />
    </SvView>
  );
};
