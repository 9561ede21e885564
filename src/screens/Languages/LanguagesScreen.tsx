/*
 * Lets the user pick the app language from a list of two. The stored preference decides which row
 * is checked, and there is no local selection state.
 */
import { useAppLangPrefs } from '#/data/device/preferences';
import { useText } from '#/data/device/useText';
import { SvListItem, SvRadioButton } from '#/kit';
import { CardLayout, ScreenWrapper } from '#/layouts';

const LANGUAGES = [
  { key: 'fa', lang: 'FA' },
  { key: 'en', lang: 'EN' },
] as const;

const LanguagesView = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useAppLangPrefs();
  const choose = (lang: string) => {
    // togglePref takes no target language, so pressing the current one must do nothing: with 'FA'
    // set, a toggle would switch to the other. This works for exactly two languages.
    if (lang !== pref) togglePref();
  };
  return (
    <CardLayout>
      {LANGUAGES.map(({ key, lang }) => (
        <SvListItem
          key={key}
          title={text(key)}
          textColor="textPrimary"
          right={
            <SvRadioButton
              checked={lang === pref}
              color={lang === pref ? 'primary' : 'textSecondary'}
              onPress={() => choose(lang)}
            />
          }
          onPress={() => choose(lang)}
        />
      ))}
    </CardLayout>
  );
};

export const LanguagesScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <LanguagesView />
  </ScreenWrapper>
);
