/*
 * Joins the trading layout, the isolated-margin state and the chart into one tab. The route's side
 * and pair go down through two providers, and the inner view reads the positions back from the
 * inner one. What it shows depends on the login: the form alone for a guest, or the list with the
 * form as its header.
 */
import type { MaterialTopTabScreenProps } from '@react-navigation/material-top-tabs';
import { AccountType } from '#/constants/enums';
import type { TradeTabParamList } from '#/constants/routes';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { SvView } from '#/kit';
import { FormScrollView, TabScreenLayout } from '#/layouts';
import { TradeLayoutChartView } from '#/screens/Trade/TradeLayout/TradeLayoutChartView';
import { TradeLayoutProvider } from '#/screens/Trade/TradeLayout/TradeLayoutContext';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  IsolatedMarginProvider,
  useIsolatedMarginContext,
} from './Positions/IsolatedMarginContext';
import { IsolatedMarginListHeader } from './Positions/IsolatedMarginListHeader';
import { IsolatedMarginListView } from './Positions/IsolatedMarginListView';

/**
 * Separate from the screen because the context hook must run below IsolatedMarginProvider, which
 * the screen itself renders.
 */
const TradeIsolatedMarginView = () => {
  const { positionsData } = useIsolatedMarginContext();
  // The hook is called on every render, before either return, so the order of hooks stays the same
  // when the user logs in or out.
  if (!useIsLoggedIn()) {
    return (
      <FormScrollView>
        <IsolatedMarginListHeader />
      </FormScrollView>
    );
  }
  // The header is passed as a component, not an element, and the list gets the fields of
  // positionsData as its props.
  return (
    <SvView style={GlobalStyles.flex1}>
      <IsolatedMarginListView Header={IsolatedMarginListHeader} {...positionsData} />
    </SvView>
  );
};

type TradeIsolatedMarginScreenProps = MaterialTopTabScreenProps<
  TradeTabParamList,
  'TRADE_ISOLATED_MARGIN'
>;

/** The isolated-margin page: a form that opens a leveraged position, and the list of positions. */
export const TradeIsolatedMarginScreen = ({ route }: TradeIsolatedMarginScreenProps) => {
  // The tab can be opened without params; side and pairId are then undefined.
  const { side, pairId } = route.params ?? {};
  return (
    <TabScreenLayout>
      <TradeLayoutProvider side={side} pairId={pairId} accountType={AccountType.ISOLATED_MARGIN}>
        <IsolatedMarginProvider pairId={pairId}>
          <TradeIsolatedMarginView />
          <TradeLayoutChartView side="down" />
        </IsolatedMarginProvider>
      </TradeLayoutProvider>
    </TabScreenLayout>
  );
};
