/*
 * Renders a card whose accordion shows who the user is in the header and the account details in
 * the body. Each part reads its own data through hooks instead of receiving it from the card, so a
 * part can fill in or disappear without the others knowing. The last part of the body leads to the
 * next verification level and removes itself once kycStatus reports completedKYC.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { AuthAccesses, AuthActionButton, CopyableValue, KeyValue, UserIcon } from '#/components';
import {
  useKYCLevel,
  useKYCStatusAuthLevelText,
  useKYCStatusIsNotAuthenticated,
  useUserName,
  useUserSId,
} from '#/data/person/kyc';
import { useKYC } from '#/data/person/useKYC';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvCard, SvDivider, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Compared strictly with videoResult.result. A truthiness check would not do, because a missing
 * result and 0 are both falsy, and only 0 should disable the button.
 */
const UNDER_REVIEW = 0;

const UserInfoMainView = () => {
  const text = useText({ namespace: 'home' });
  const name = useUserName();
  const isNotAuthenticated = useKYCStatusIsNotAuthenticated();
  return (
    <SvView style={[GlobalStyles.flex, GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
      <UserIcon size="sm" iconSize={20} />
      <SvText variant="body1-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
        {isNotAuthenticated ? text('notAuthenticated') : name}
      </SvText>
    </SvView>
  );
};

const UserInfoUserSId = () => {
  const text = useText({ namespace: 'home' });
  return <CopyableValue label={`${text('userId')}:`} value={useUserSId()} />;
};

/**
 * Shared by the label and the value so that both have the same size. The const assertion keeps the
 * variant a literal type instead of widening it to string.
 */
const SMALL = { variant: 'caption-regular' } as const;

const UserInfoAuthLevel = () => {
  const text = useText({ namespace: 'home' });
  // The label comes from the home namespace, but the level is looked up under kyc in common, so
  // each text that useKYCStatusAuthLevelText can return needs a key there.
  return (
    <KeyValue
      label={`${text('authLevel')}:`}
      value={text(`kyc.${useKYCStatusAuthLevelText()}`, { ns: 'common' })}
      labelProps={SMALL}
      valueProps={SMALL}
    />
  );
};

const UserInfoAuthLevelDetail = () => {
  const text = useText({ namespace: 'kyc' });
  const { kycStatus, videoResult } = useKYC({ checkPending: true });
  const { user } = useUser(true);
  // The level to show depends on both queries, so the id is undefined until kycStatus is there.
  // This hook has to stay above the early return, since React needs the same hooks in each render.
  const { kycLevel } = useKYCLevel(kycStatus?.nextLevelId(user?.isLegal));
  // A missing kycStatus does not end here: the heading is shown at once, and the accesses and the
  // button follow when their data arrives.
  if (kycStatus?.completedKYC) return null;
  return (
    <SvView style={GlobalStyles.gp3}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvText variant="caption-medium" color="textSecondary">
          {`${text('nextLevelAccessibility')}:`}
        </SvText>
        <SvDivider style={GlobalStyles.flex} />
      </SvView>
      {kycLevel ? <AuthAccesses accesses={kycLevel.accesses} levelId={kycLevel.id} /> : null}
      {kycStatus ? (
        <AuthActionButton
          enableStepName
          status={kycStatus}
          disabled={videoResult?.result === UNDER_REVIEW}
        />
      ) : null}
    </SvView>
  );
};

export const HomeUserInfoView = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <SvCard topRounded bottomRounded roundSize="lg" style={style}>
    <SvAccordion
      headerSlot={<UserInfoMainView />}
      wrapperStyle={[GlobalStyles.w100, GlobalStyles.gp3]}
    >
      <UserInfoUserSId />
      <UserInfoAuthLevel />
      <UserInfoAuthLevelDetail />
    </SvAccordion>
  </SvCard>
);
