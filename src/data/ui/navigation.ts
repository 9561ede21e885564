import { StackActions, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import type { RootStackParamList, TradeTabParams } from '#/constants/routes';

export type TradeKind = 'SPOT' | 'MARGIN' | 'ISOLATED_MARGIN';
export type WalletKind = 'SPOT' | 'MARGIN' | 'BOT';

type AppNavigation = NativeStackNavigationProp<RootStackParamList>;

/** The screen's navigation, plus functions that open the trade or wallet tab from anywhere. */
export const useAppNavigation = () => {
  const navigation = useNavigation<AppNavigation>();

  return useMemo(() => {
    const returnToFirstScreen = () => {
      let outermost: Pick<AppNavigation, 'getState' | 'getParent'> = navigation;
      for (let parent = outermost; parent; parent = parent.getParent()) outermost = parent;
      if (outermost.getState().index > 0) navigation.dispatch(StackActions.popToTop());
    };
    // Tab navigators can't replace their own screens: the action bubbles up to the stack, which
    // replaces the screen that contains the tabs.
    const replace = ((...screen: Parameters<typeof StackActions.replace>) =>
      navigation.dispatch(StackActions.replace(...screen))) as AppNavigation['replace'];
    return {
      ...navigation,
      replace,
      navigateTradeScreen: (params?: TradeTabParams, kind: TradeKind = 'SPOT') => {
        const { routeNames } = navigation.getState();
        if (!routeNames.every((name) => name.includes('TRADE_'))) returnToFirstScreen();
        navigation.navigate('MAIN_TAB', {
          screen: 'TRADE',
          params: { screen: `TRADE_${kind}`, params },
        });
      },
      navigateWalletScreen: (kind: WalletKind = 'SPOT') => {
        returnToFirstScreen();
        navigation.navigate('MAIN_TAB', {
          screen: 'WALLET',
          params: { screen: `WALLET_${kind}` },
        });
      },
    };
  }, [navigation]);
};
