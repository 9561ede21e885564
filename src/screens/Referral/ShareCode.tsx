import { useText } from '#/data/ui/useText';
import type { Referral } from '#/models/referral';
import { DeviceFunction } from '#/utils/deviceFunction';
import { LinkActionButton } from './LinkActionButton';

/** The invitation goes to friends in Persian, whatever language the inviter reads. */
const TITLE = 'دعوت';
const INVITATION = 'با استفاده از لینک زیر، با سورونا وارد دنیای ارزهای دیجیتال شو و کسب درآمد کن!';

export const ShareCode = ({ link }: { link?: Referral }) => {
  const text = useText({ namespace: 'referrals' });
  const share = () => {
    // Closing the share sheet is no failure to tell of.
    if (link) DeviceFunction.share(TITLE, `${INVITATION}\n${link.url}`, '').catch(() => undefined);
  };
  return (
    <LinkActionButton icon="share" title={text('linksSection.shareTooltip')} onPress={share} />
  );
};
