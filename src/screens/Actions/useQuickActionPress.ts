import { useRoute } from '@react-navigation/native';
import type { QuickActionItem } from '#/constants/quickActions';
import type { MainTabParamList } from '#/constants/routes';
import { areWalletsKnown, hasWallet } from '#/data/money/ownWallets';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { getState } from '#/state/access';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';

const TABS: Record<string, true> = {
  HOME: true,
  MARKETS: true,
  TRADE: true,
  WALLET: true,
  PROFILE: true,
} satisfies Record<keyof MainTabParamList, true>;

/** Opens the target of a quick action. The screen with all actions closes first. */
export const useQuickActionPress = () => {
  const isLoggedIn = useIsLoggedIn();
  const isActionsScreen = useRoute().name === 'ACTIONS';
  const { goBack, navigate, navigateTradeScreen, navigateWalletScreen, replace } =
    useAppNavigation();
  const openScreen = navigate as (route: string, params: object) => void;

  return (item: QuickActionItem) => {
    // The wallet tab doesn't have this wallet, or not yet: the user's accounts may still be loading.
    const isWalletHidden =
      isLoggedIn && item.route === 'WALLET' && !hasWallet(getState(), item.params?.screen as never);
    // The overview of users with a single wallet is that wallet.
    if (isWalletHidden && item.name !== 'walletOverview' && areWalletsKnown(getState())) {
      AppUtils.showSnackbar({ messageKey: 'messages.noSuchWallet', variant: 'warning' });
      return;
    }
    if (isActionsScreen) goBack();
    if (item.external !== undefined) {
      void DeviceFunction.openLink(item.external);
      return;
    }
    const { route, params = {}, requireAuth, tradeAccount } = item;
    if (requireAuth && !isLoggedIn) replace('LOGIN_SIGNUP');
    else if (isWalletHidden) navigateWalletScreen();
    else if (route === 'TRADE') navigateTradeScreen(params, tradeAccount);
    else if (TABS[route]) openScreen('MAIN_TAB', { screen: route, params });
    else openScreen(route, params);
  };
};
