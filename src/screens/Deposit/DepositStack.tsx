/*
 * Hosts the rial and crypto deposits as two top tabs built from one table. The route params name
 * the tab to open first, and each press writes the pressed tab back to them, where the header
 * picks it up.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { DepositTab, DepositTabParamList, RootStackParamList } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { CLIPPED } from '#/kit/clipped';
import { drawTopBar, useGenerateTabScreenTopBarScreenOptions } from '#/layouts/topBars';
import { DepositCryptoScreen } from './crypto/DepositCryptoScreen';
import { DepositRialScreen } from './rial/DepositRialScreen';

export { generateDepositStackHeader } from './DepositAppbar';

/**
 * Created once at module level; doing so during a render would yield new components each time and
 * remount the tabs.
 */
const Tab = createMaterialTopTabNavigator<DepositTabParamList>();

/**
 * The order here is the order of the tabs, and `title` is a key of the `deposit` texts.
 */
const TABS = [
  { name: 'RIAL_DEPOSIT', title: 'rialDeposit', component: DepositRialScreen },
  { name: 'CRYPTO_DEPOSIT', title: 'cryptoDeposit', component: DepositCryptoScreen },
] as const;

export const DepositStack = () => {
  const text = useText({ namespace: 'deposit' });
  // `screen` matters only when the navigator mounts, as later changes of `initialRouteName` do not
  // switch tabs. The whole params object also goes to both tabs, which is how a `currencyId`
  // reaches the crypto form.
  const { params } = useRoute<RouteProp<RootStackParamList, 'DEPOSIT'>>();
  const { setParams } = useNavigation<NativeStackNavigationProp<RootStackParamList, 'DEPOSIT'>>();
  const screenOptions = useGenerateTabScreenTopBarScreenOptions(TABS.length);
  return (
    <Tab.Navigator
      style={CLIPPED}
      initialRouteName={params?.screen ?? 'RIAL_DEPOSIT'}
      backBehavior="none"
      keyboardDismissMode="none"
      tabBar={drawTopBar}
      screenOptions={screenOptions}
      screenListeners={({ route }) => ({
        tabPress: () => {
          const name = route.name as DepositTab;
          // This changes the params of the surrounding `DEPOSIT` screen, not those of the tab.
          // They are merged, so a `currencyId` stays in place. The header reads `tab`, while
          // `screen` names the tab to start with.
          setParams({ screen: name, tab: name });
        },
      })}
    >
      {TABS.map(({ name, title, component }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          initialParams={params}
          options={{ title: text(title) }}
        />
      ))}
    </Tab.Navigator>
  );
};
