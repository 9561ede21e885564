/*
 * Builds the settings page from sections of small row components. Each row reads its own
 * preference through a hook, so the sections and the screen hold no settings and pass none down. A
 * setting with two states is flipped in place by a SwitchItem. One with more to choose from is a
 * PageItem, which shows a short text and navigates to the page where the setting is changed.
 */
import {
  useAppThemePrefs,
  useDefaultChartPrefs,
  useDefaultTabPrefs,
  useHapticFeedbackPrefs,
  useOrderConfirmationPrefs,
  useUseEnNumberPrefs,
} from '#/data/app/preferences';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvListSection, SvScrollView, SvView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { PageItem, SwitchItem } from './rows';
import { SettingsUpdateView } from './SettingsUpdateView';
import { SettingsVersionView } from './SettingsVersionView';

const SettingsThemeItem = () => {
  const text = useText({ namespace: 'settings' });
  // The switch is on while the theme is dark. `togglePref` gets no new value from SwitchItem, so
  // it has to flip the current one.
  const { isDark, togglePref } = useAppThemePrefs();
  return <SwitchItem title={text('theme')} value={isDark} onToggle={togglePref} />;
};

const SettingsLangItem = () => {
  const text = useText({ namespace: 'settings' });
  const { navigate } = useAppNavigation();
  // The same key is looked up twice: in 'settings' for the row's title and in the common texts for
  // its value. The value is therefore not read from the language preference here.
  return (
    <PageItem
      title={text('lang')}
      value={text('lang', { isCommon: true })}
      onPress={() => navigate('LANGUAGES')}
    />
  );
};

const SettingsUseEnNumberItem = () => {
  const text = useText({ namespace: 'settings' });
  // `pref` is already a boolean, so it goes to the switch unchanged.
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

const SettingsDefaultTabItem = () => {
  const text = useText({ namespace: 'settings' });
  const { navigate } = useAppNavigation();
  // The stored values are uppercase and the common text keys lowercase, so 'MARKETS' shows the
  // text 'markets'. The `string` annotation drops the narrower type that the preference may have.
  const nameKey: string = useDefaultTabPrefs().pref.toLowerCase();
  return (
    <PageItem
      title={text('default')}
      value={text(nameKey, { isCommon: true })}
      onPress={() => navigate('DEFAULT_TAB')}
    />
  );
};

const SettingsDefaultChartItem = () => {
  const text = useText({ namespace: 'settings' });
  const { navigate } = useAppNavigation();
  // Unlike the default tab, the stored value is itself the text key in 'settings', so it needs no
  // conversion.
  const { pref } = useDefaultChartPrefs();
  return (
    <PageItem
      title={text('defaultChart')}
      value={text(pref)}
      onPress={() => navigate('DEFAULT_CHART')}
    />
  );
};

const SettingsHapticFeedbackItem = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useHapticFeedbackPrefs();
  return <SwitchItem title={text('hapticFeedback')} value={pref} onToggle={togglePref} />;
};

const SettingsUXView = () => {
  const text = useText({ namespace: 'settings' });
  return (
    <SvListSection title={text('ux')}>
      <SettingsDefaultTabItem />
      <SettingsDefaultChartItem />
      <SettingsHapticFeedbackItem />
    </SvListSection>
  );
};

const SettingsOrderConfirmationItem = () => {
  // OrderTypeList takes the titles of the order types from 'trade', so that namespace is needed
  // here besides 'settings'.
  const text = useText({ namespace: ['settings', 'trade'] });
  const { navigate } = useAppNavigation();
  const { LIMIT, MARKET } = useOrderConfirmationPrefs().pref;
  // A flag that is off leaves false in the array, and the filter removes it before the join. With
  // only LIMIT on, the row shows the 'limit' text alone; with both on, the two texts joined by
  // '-'; with none, an empty value.
  const confirmed = [LIMIT && text('limit'), MARKET && text('market')].filter(Boolean);
  return (
    <PageItem
      title={text('orderConfirm')}
      value={confirmed.join('-')}
      onPress={() => navigate('ORDER_CONFIRMATION')}
    />
  );
};

const SettingsTradeNotificationsView = () => {
  const text = useText({ namespace: 'settings' });
  return (
    <SvListSection title={text('notification')}>
      <SettingsOrderConfirmationItem />
    </SvListSection>
  );
};

/**
 * The spacing between the sections comes from the gap style here, so a new section needs no margin
 * of its own.
 */
const SettingsView = () => (
  <SvView style={[GlobalStyles.pt4, GlobalStyles.gp4]}>
    <SettingsUIView />
    <SettingsUXView />
    <SettingsTradeNotificationsView />
    <SettingsVersionView />
    <SettingsUpdateView />
  </SvView>
);

export const SettingsScreen = () => (
  <ScreenWrapper fullScreen>
    <SvScrollView fullscreen bottomSafe>
      <SettingsView />
    </SvScrollView>
  </ScreenWrapper>
);
