/*
 * Draws the rial, crypto and internal withdrawal forms as tabs and keeps the params of the
 * WITHDRAW route in step with the tab in focus. The params choose the first tab, and a focus
 * listener writes later changes of tab back to them. The currency and the wish to open the address
 * selection go the other way, from the params through `WithdrawRoute` to the screens beneath it.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import type { RootStackParamList, WithdrawTabParamList } from '#/constants/routes';
import { useRefetchAfterForeignWithdraw } from '#/data/money/unfinishedWithdraws';
import { useText } from '#/data/ui/useText';
import { CLIPPED } from '#/kit/clipped';
import { drawTopBar, useGenerateTabScreenTopBarScreenOptions } from '#/layouts/topBars';
import { WithdrawInternalScreen } from './internal/WithdrawInternalScreen';
import { WithdrawCryptoScreen } from './WithdrawCryptoScreen';
import { WithdrawRialScreen } from './WithdrawRialScreen';
import { WithdrawRoute } from './withdrawRoute';

export { generateWithdrawStackHeader } from './WithdrawAppbar';

const Tab = createMaterialTopTabNavigator<WithdrawTabParamList>();

/**
 * The order here is the order of the tabs. `title` is a key of the withdraw texts, not the text
 * itself.
 */
const TABS = [
  { name: 'RIAL_WITHDRAW', title: 'rialWithdraw', component: WithdrawRialScreen },
  { name: 'CRYPTO_WITHDRAW', title: 'cryptoWithdraw', component: WithdrawCryptoScreen },
  { name: 'INTERNAL_WITHDRAW', title: 'internalWithdraw', component: WithdrawInternalScreen },
] as const;

export const WithdrawStack = () => {
  const text = useText({ namespace: 'withdraw' });
  const { params } = useRoute<RouteProp<RootStackParamList, 'WITHDRAW'>>();
  const { setParams } = useNavigation<NativeStackNavigationProp<RootStackParamList, 'WITHDRAW'>>();
  const screenOptions = useGenerateTabScreenTopBarScreenOptions(TABS.length);
  useRefetchAfterForeignWithdraw();

  const { tab, currencyId, openSelectAddress = false } = params ?? {};
  // The same object is kept while its inputs are equal, so a render of the stack alone does not
  // hand a new value to `WithdrawRoute`.
  const route = useMemo(
    () => ({
      currencyId,
      openSelectAddress,
      // Clears the flag in the params, or a later read of them would ask for the address selection
      // again.
      onSelectAddressOpened: () => setParams({ openSelectAddress: false }),
    }),
    [currencyId, openSelectAddress, setParams],
  );

  return (
    <WithdrawRoute value={route}>
      <Tab.Navigator
        style={CLIPPED}
        initialRouteName={params?.screen ?? 'RIAL_WITHDRAW'}
        backBehavior="none"
        keyboardDismissMode="none"
        tabBar={drawTopBar}
        screenOptions={screenOptions}
        screenListeners={({ route: { name } }) => ({
          // The header reads `tab`. An outdated `screen` would switch the navigator back to the old
          // tab.
          focus: () => {
            // Only a real change is written. With `tab` at RIAL_WITHDRAW, focus on CRYPTO_WITHDRAW
            // sets both params, and the next focus on that tab sets nothing. Without params `tab`
            // is undefined, so the first focus fills it in.
            if (name !== tab) setParams({ screen: name, tab: name } as typeof params);
          },
        })}
      >
        {TABS.map(({ name, title, component }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={component}
            options={{ title: text(title) }}
          />
        ))}
      </Tab.Navigator>
    </WithdrawRoute>
  );
};
