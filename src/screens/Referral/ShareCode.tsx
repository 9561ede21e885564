import { useText } from '#/data/ui/useText';
import type { Referral } from '#/models/referral';
import { DeviceFunction } from '#/utils/deviceFunction';
import { LinkActionButton } from './LinkActionButton';

/** The invitation is always in Persian, whatever the app's language. */
const TITLE = 'دعوت';
const INVITATION = 'با استفاده از لینک زیر، با سورونا وارد دنیای ارزهای دیجیتال شو و کسب درآمد کن!';

export const ShareCode = ({ link }: { link?: Referral }) => {
  const text = useText({ namespace: 'referrals' });
  const share = () => {
    // Errors are ignored: the user sees that no share sheet has opened.
    if (link) DeviceFunction.share(TITLE, `${INVITATION}\n${link.url}`, '').catch(() => undefined);
  };
  return (
    <LinkActionButton icon="share" title={text('linksSection.shareTooltip')} onPress={share} />
  );
};
