/*
 * Shows the trade page for the cross-margin account. The route's parameters are passed twice:
 * spread into props, and as one object in arrival, by which the provider recognizes a repeated
 * navigation.
 */
import type { MaterialTopTabScreenProps } from '@react-navigation/material-top-tabs';
import { AccountType } from '#/constants/enums';
import type { TradeTabParamList } from '#/constants/routes';
import { TabScreenLayout } from '#/layouts';
import { TradeLayout } from './TradeLayout/TradeLayout';

type TradeMarginScreenProps = MaterialTopTabScreenProps<TradeTabParamList, 'TRADE_MARGIN'>;

export const TradeMarginScreen = ({ route }: TradeMarginScreenProps) => (
  <TabScreenLayout>
    <TradeLayout {...route.params} arrival={route.params} accountType={AccountType.CROSS_MARGIN} />
  </TabScreenLayout>
);
