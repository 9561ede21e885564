/*
 * Lets the user pick one of two languages by connecting the stored preference to ChoiceList. It
 * passes no description, so the list starts directly with the choices.
 */
import { useAppLangPrefs } from '#/data/app/preferences';
import { useText } from '#/data/ui/useText';
import { ScreenWrapper } from '#/layouts';
import { ChoiceList } from './ChoiceList';

const LanguagesView = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useAppLangPrefs();
  return (
    <ChoiceList
      choices={[
        { value: 'FA', title: text('fa') },
        { value: 'EN', title: text('en') },
      ]}
      chosen={pref}
      onChoose={togglePref}
    />
  );
};

export const LanguagesScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <LanguagesView />
  </ScreenWrapper>
);
