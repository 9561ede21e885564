import { useAppNavigation } from '#/data/device/navigation';
import { useAppThemePrefs, useUseEnNumberPrefs } from '#/data/device/preferences';
import { useText } from '#/data/device/useText';
import { SvListItem, SvListSection, SvScrollView, SvSwitch } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type SwitchItemProps = { title: string; value: boolean; onToggle: () => void };

const SwitchItem = ({ title, value, onToggle }: SwitchItemProps) => (
  <SvListItem
    title={title}
    textColor="textSecondary"
    right={<SvSwitch value={value} aria-label={title} onChange={onToggle} />}
    onPress={onToggle}
  />
);

const SettingsThemeItem = () => {
  const text = useText({ namespace: 'settings' });
  const { isDark, togglePref } = useAppThemePrefs();
  return <SwitchItem title={text('theme')} value={isDark} onToggle={togglePref} />;
};

const SettingsLangItem = () => {
  const text = useText({ namespace: 'settings' });
  const { navigate } = useAppNavigation();
  return (
    <SvListItem
      title={text('lang')}
      textColor="textSecondary"
      rightText={text('lang', { ns: 'common' })}
      onPress={() => navigate('LANGUAGES')}
    />
  );
};

const SettingsUseEnNumberItem = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useUseEnNumberPrefs();
  return <SwitchItem title={text('numLang')} value={pref} onToggle={togglePref} />;
};

const SettingsUIView = () => {
  const text = useText({ namespace: 'settings' });
  return (
    <SvListSection title={text('ui')}>
      <SettingsThemeItem />
      <SettingsLangItem />
      <SettingsUseEnNumberItem />
    </SvListSection>
  );
};

export const SettingsScreen = () => (
  <ScreenWrapper fullScreen>
    <SvScrollView fullscreen bottomSafe contentContainerStyle={GlobalStyles.pt4}>
      <SettingsUIView />
    </SvScrollView>
  </ScreenWrapper>
);
