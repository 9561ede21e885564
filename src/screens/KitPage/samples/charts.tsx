/*
 * Draws market charts with the app's own data instead of made-up prices. The outer component runs
 * the market jobs and provides a navigator; the inner one, its only screen, picks pairs from the
 * store and passes them to the charts.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { MarketChart } from '#/components';
import { usePair } from '#/data/markets/pairs';
import { useCurrenciesJob, useLastTradesJob, usePairsJob } from '#/jobs/marketJobs';
import { SvView } from '#/kit';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import { Sample } from '../Sample';

const Stack = createNativeStackNavigator();

const WIDTH = 358;

const ChartSamples = () => {
  const pairs = Object.values(useAppSelector(DictionarySelectors.pairsSelector));
  // Undefined while the store has no such pair, so the pair id below is optional.
  const box = pairs.find(({ cryptoBox }) => cryptoBox);
  // Pair 11 is left out because the first chart already shows it.
  const global = pairs.find(({ pairId, tvSymbol }) => pairId !== 11 && tvSymbol.trendora);
  return (
    <SvView style={GlobalStyles.gp4}>
      <Sample name="MarketChart">
        <MarketChart pair={usePair(11)} width={WIDTH} height={290} />
        <MarketChart pair={usePair(global?.pairId)} width={WIDTH} height={290} fullwidthTabs />
      </Sample>
      <Sample name="MarketChart of a savings box">
        <MarketChart pair={usePair(box?.pairId)} width={WIDTH} height={300} />
      </Sample>
    </SvView>
  );
};

/** The charts need a navigator, because they can open a full-screen page. */
export const Charts = () => {
  useCurrenciesJob();
  usePairsJob();
  useLastTradesJob();
  // The navigator fills its parent, and the page's scroll view gives no height to fill, so a fixed
  // one is needed.
  return (
    <SvView style={{ height: 1000 }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="CHARTS" component={ChartSamples} />
      </Stack.Navigator>
    </SvView>
  );
};
