/*
 * Shows the spot history in three tabs and, beside them, the component for saving favourite
 * addresses. The tab to open first comes from the context, and pressing a deposit or withdrawal
 * opens its details through navigation.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { LoginChecker, SaveFavoriteAddresses } from '#/components';
import type { RootStackParamList } from '#/constants/routes';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvTabView } from '#/kit';
import { CardLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  TransactionsSpotDepositView,
  TransactionsSpotTradeView,
  TransactionsSpotWithdrawView,
} from './TransactionsSpotLists';
import { useTransactionsSpotContext } from './TransactionsSpotProvider';

export const TransactionsSpotView = () => {
  const text = useText();
  // Once the address component navigates, replace opens the screen anew with only the tab and the
  // variant. The address info is thereby gone from the route, and so are the currency filter and
  // the sought withdrawals.
  const { navigate, replace } = useAppNavigation();
  const { params } = useRoute<RouteProp<RootStackParamList, 'TRANSACTIONS_SPOT'>>();
  const { tab, currencyVariant } = useTransactionsSpotContext();

  // Memoised so that the tab elements and their press handler stay the same until the texts or the
  // navigate function change.
  const tabs = useMemo(() => {
    const openDetails = (transaction: object) => navigate('TRANSACTIONS_SPOT_ID', { transaction });
    return [
      {
        path: 'deposit',
        title: text('deposit'),
        component: <TransactionsSpotDepositView onPress={openDetails} />,
      },
      {
        path: 'withdraw',
        title: text('withdraw'),
        component: <TransactionsSpotWithdrawView onPress={openDetails} />,
      },
      { path: 'trade', title: text('trade'), component: <TransactionsSpotTradeView /> },
    ];
  }, [text, navigate]);

  return (
    <>
      <CardLayout style={[GlobalStyles.px4, GlobalStyles.pt4]}>
        <LoginChecker showGuest>
          <SvTabView
            tabs={tabs}
            defaultActiveTab={tab}
            style={GlobalStyles.flex1}
            contentContainerStyle={GlobalStyles.flex1}
          />
        </LoginChecker>
      </CardLayout>
      <SaveFavoriteAddresses
        addressInfo={params?.addressInfo}
        onNavigate={() => replace('TRANSACTIONS_SPOT', { tab, currencyVariant })}
      />
    </>
  );
};
