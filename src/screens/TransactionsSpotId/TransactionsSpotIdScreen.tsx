/*
 * Shows one deposit or withdrawal in a scrolling card. The whole record arrives in the route's
 * params, so the screen itself fetches nothing.
 */
import type { RouteProp } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { SvScrollView } from '#/kit';
import { CardLayout, ScreenWrapper } from '#/layouts';
import type { DepositRecord, WithdrawRecord } from '#/services/fund/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { TransactionsSpotIdView } from './TransactionsSpotIdView';

type TransactionsSpotIdScreenProps = {
  route: RouteProp<RootStackParamList, 'TRANSACTIONS_SPOT_ID'>;
};

export const TransactionsSpotIdScreen = ({ route }: TransactionsSpotIdScreenProps) => {
  // The cast has no effect at runtime, so the record's shape is not checked here. Without params
  // or a transaction the value is undefined and the wrapper stays empty.
  const transaction = route.params?.transaction as DepositRecord | WithdrawRecord | undefined;
  return (
    <ScreenWrapper fullScreen topSpace>
      {transaction ? (
        <CardLayout>
          <SvScrollView fullscreen contentContainerStyle={GlobalStyles.p4}>
            <TransactionsSpotIdView transaction={transaction} />
          </SvScrollView>
        </CardLayout>
      ) : null}
    </ScreenWrapper>
  );
};
