/*
 * Opens the spot transactions filter with the route's params as the form's default values. The
 * provider has to wrap the view, because the view takes the form and its submit function from the
 * provider's context.
 */
import type { RouteProp } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper } from '#/layouts';
import { TransactionsSpotFilterProvider } from './TransactionsSpotFilterProvider';
import { TransactionsSpotFilterView } from './TransactionsSpotFilterView';

type TransactionsSpotFilterScreenProps = {
  route: RouteProp<RootStackParamList, 'TRANSACTIONS_SPOT_FILTER'>;
};

export const TransactionsSpotFilterScreen = ({ route }: TransactionsSpotFilterScreenProps) => (
  <ScreenWrapper fullScreen>
    <TransactionsSpotFilterProvider defaultValues={route.params}>
      <TransactionsSpotFilterView />
    </TransactionsSpotFilterProvider>
  </ScreenWrapper>
);
