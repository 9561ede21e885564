/*
 * Starts the filter form from the route's parameters, which the history screen passes on when it
 * opens this one, so the form shows the filter in force. The provider surrounds the view because
 * the view reads its context.
 */
import type { RouteProp } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper } from '#/layouts';
import { TransactionsMarginFilterProvider } from './TransactionsMarginFilterProvider';
import { TransactionsMarginFilterView } from './TransactionsMarginFilterView';

type TransactionsMarginFilterScreenProps = {
  route: RouteProp<RootStackParamList, 'TRANSACTIONS_MARGIN_FILTER'>;
};

export const TransactionsMarginFilterScreen = ({ route }: TransactionsMarginFilterScreenProps) => (
  <ScreenWrapper fullScreen withPadding bgColor="surface">
    <TransactionsMarginFilterProvider defaultValues={route.params}>
      <TransactionsMarginFilterView />
    </TransactionsMarginFilterProvider>
  </ScreenWrapper>
);
