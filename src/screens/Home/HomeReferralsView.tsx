/*
 * Presents the user's default referral link in an accordion card. The header introduces referrals,
 * and the body offers the invite code, the link with a share action, and a button to the referral
 * screen.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { ArrowButton, CopyableValue } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useFocusReferralLinks } from '#/data/person/referral';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvCard, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const HomeReferralsView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const text = useText({ namespace: 'home' });
  const { navigate } = useAppNavigation();
  // Picks the first link flagged as default. While the list is undefined, or when no link carries
  // the flag, `link` is undefined and both values below fall back to EMPTY_STRING, so the card
  // keeps its layout and needs no loading state of its own.
  const link = useFocusReferralLinks().data?.find(({ isDefault }) => isDefault);
  return (
    <SvCard topRounded bottomRounded roundSize="lg" style={style}>
      <SvAccordion
        wrapperStyle={[GlobalStyles.w100, GlobalStyles.gp2]}
        headerSlot={
          <SvView style={[GlobalStyles.flex, GlobalStyles.gp1]}>
            <SvText variant="subtitle1-regular" color="textTitle">
              {text('referral.title')}
            </SvText>
            <SvText variant="body2-regular" color="textSecondary">
              {text('referral.descriptionMobile')}
            </SvText>
          </SvView>
        }
      >
        <CopyableValue label={text('referral.default')} value={link?.inviteCode ?? EMPTY_STRING} />
        <CopyableValue
          label={text('referral.link')}
          value={link?.url ?? EMPTY_STRING}
          action="share"
        />
        <ArrowButton
          size="sm"
          variant="link"
          color="primary"
          onPress={() => navigate('REFERRAL')}
          style={GlobalStyles.alignSelfEnd}
        >
          {text('referral.details')}
        </ArrowButton>
      </SvAccordion>
    </SvCard>
  );
};
