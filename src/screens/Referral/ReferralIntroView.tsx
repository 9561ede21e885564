/*
 * Offers two buttons side by side: one opens the referral terms as an external link, the other
 * opens a modal that explains the programme in numbered steps. The modal's open state lives in the
 * help component, so opening it doesn't involve the surrounding card.
 */
import { REFERRAL_URL } from '#/constants/env';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvModal, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { IconView } from './IconView';

/**
 * The order here is the order in the guide, and the numbers are derived from it: index 0 is shown
 * as "1.", index 2 as "3.". The icon name is also the React key, so a new step needs an icon of
 * its own. The const assertion keeps the titles and descriptions as literal translation keys.
 */
const STEPS = [
  { icon: 'link', title: 'introSection.link', description: 'introSection.linkDesc' },
  { icon: 'person_add', title: 'introSection.invite', description: 'introSection.inviteDesc' },
  { icon: 'database', title: 'introSection.earn', description: 'introSection.earnDesc' },
] as const;

/**
 * Used by both buttons; the shared flex style is what makes them divide the row between them.
 */
const BUTTON = {
  variant: 'outlined',
  size: 'sm',
  withPaddingX: true,
  style: GlobalStyles.flex1,
} as const;

const IntroHelp = () => {
  const text = useText({ namespace: 'referrals' });
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <>
      <SvButton2 {...BUTTON} onPress={onOpen}>
        {text('introSection.guide')}
      </SvButton2>
      <SvModal
        open={open}
        title={text('introSection.guideTitle')}
        enableDynamicSizing
        onClose={onClose}
      >
        <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.px4, GlobalStyles.gp6]}>
          {STEPS.map(({ icon, title, description }, index) => (
            <SvView key={icon} style={[GlobalStyles.flexColCenter, GlobalStyles.gp2]}>
              <IconView name={icon} />
              <SvText variant="body2-medium">{`${index + 1}. ${text(title)}`}</SvText>
              <SvText
                variant="subtitle2-regular"
                color="textSecondary"
                textAlign="center"
                style={{ maxWidth: '60%' }}
              >
                {text(description)}
              </SvText>
            </SvView>
          ))}
        </SvView>
      </SvModal>
    </>
  );
};

export const ReferralIntroView = () => {
  const text = useText({ namespace: 'referrals' });
  return (
    <SvCard topRounded style={[GlobalStyles.flexRow, GlobalStyles.gp4]}>
      <SvButton2 {...BUTTON} onPress={() => void DeviceFunction.openLink(REFERRAL_URL)}>
        {text('introSection.terms')}
      </SvButton2>
      <IntroHelp />
    </SvCard>
  );
};
