import { CHAT_URL, CLUB_URL } from '#/constants/env';
import { SvCard, SvWebview } from '#/kit';
import { ScreenWrapper } from '#/layouts';

const ClubView = () => (
  <SvCard fullscreen disablePadding>
    <SvWebview url={CLUB_URL} />
  </SvCard>
);

/** A public page: it needs no sign-in, and the app sets no sign-in cookie for it. */
export const ClubScreen = () => (
  <ScreenWrapper fullScreen>
    <ClubView />
  </ScreenWrapper>
);

const SupportView = () => (
  <SvCard fullscreen disablePadding topRounded>
    <SvWebview url={CHAT_URL} />
  </SvCard>
);

export const SupportScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <SupportView />
  </ScreenWrapper>
);
