/*
 * Lets the user pick the default tab from three values by connecting the stored preference to
 * ChoiceList. SettingsScreen turns the stored value into a text key by lowercasing it, 'HOME' to
 * 'home', so a new value needs a common text of that name.
 */
import { useDefaultTabPrefs } from '#/data/app/preferences';
import { useText } from '#/data/ui/useText';
import { ScreenWrapper } from '#/layouts';
import { ChoiceList } from './ChoiceList';

const DefaultTabView = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useDefaultTabPrefs();
  return (
    <ChoiceList
      description={text('defaultDesc')}
      choices={[
        { value: 'HOME', title: text('home', { isCommon: true }) },
        { value: 'MARKETS', title: text('markets', { isCommon: true }) },
        { value: 'WALLET', title: text('wallet', { isCommon: true }) },
      ]}
      chosen={pref}
      onChoose={togglePref}
    />
  );
};

export const DefaultTabScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <DefaultTabView />
  </ScreenWrapper>
);
