/*
 * Lets the user pick one of two charts by connecting the stored preference to ChoiceList.
 * `togglePref` receives the pressed value instead of flipping the current one. SettingsScreen uses
 * the same values as text keys.
 */
import { useDefaultChartPrefs } from '#/data/app/preferences';
import { useText } from '#/data/ui/useText';
import { ScreenWrapper } from '#/layouts';
import { ChoiceList } from './ChoiceList';

const DefaultChartView = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useDefaultChartPrefs();
  return (
    <ChoiceList
      description={text('defaultChartDesc')}
      choices={[
        { value: 'trendora', title: text('trendora') },
        { value: 'tradingview', title: text('tradingview') },
      ]}
      chosen={pref}
      onChoose={togglePref}
    />
  );
};

export const DefaultChartScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <DefaultChartView />
  </ScreenWrapper>
);
