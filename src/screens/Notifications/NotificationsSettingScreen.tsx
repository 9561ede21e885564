/*
 * Draws a titled page around a single accordion. Nothing is loaded or saved, and no state is held
 * here.
 */
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvCard, SvText } from '#/kit';
import { ScreenWrapper } from '#/layouts';

/** Placeholder for future settings. No page links to this screen. */
const NotificationSettingList = () => (
  <SvCard fullscreen>
    <SvAccordion headerSlot={<SvText>hi</SvText>}>
      <SvText>hi</SvText>
    </SvAccordion>
  </SvCard>
);

/**
 * Only the title goes through the translations; the accordion's text is the same in every
 * language.
 */
const NotificationsSettingView = () => {
  const text = useText({ namespace: 'notifications' });
  return (
    <SvCard fullscreen>
      <SvText>{text('setting.title')}</SvText>
      <NotificationSettingList />
    </SvCard>
  );
};

export const NotificationsSettingScreen = () => (
  <ScreenWrapper fullScreen>
    <NotificationsSettingView />
  </ScreenWrapper>
);
