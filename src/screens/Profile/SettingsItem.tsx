/*
 * Renders the settings row that the logged-in and the guest profile share, so both show the same
 * update dot.
 */
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvIcon, SvListItem } from '#/kit';
import { CodePushSelectors } from '#/state/codePush';
import { useAppSelector } from '#/state/hooks';

/** The dot marks an update that is applied when the app is next launched. */
export const SettingsItem = () => {
  const text = useText();
  const { navigate } = useAppNavigation();
  // Just the 'waiting' state counts; in any other state the right side of the row stays empty.
  const isUpdateReady = useAppSelector(CodePushSelectors.codePushStateSelector) === 'waiting';
  return (
    <SvListItem
      title={text('profileTitle.settings')}
      leftIcon="settings"
      right={isUpdateReady ? <SvIcon name="circle_Fill" size={12} iconColor="main2" /> : undefined}
      onPress={() => navigate('SETTINGS')}
    />
  );
};
