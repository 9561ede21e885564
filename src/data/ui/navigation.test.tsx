/*
 * Checks the navigation hooks against React Navigation's own routers, drawn through minimal
 * navigators into a detached DOM element. Each mounted `Screen` publishes its jump functions under
 * its route name, so a test can start a jump from a chosen screen and then read the resulting
 * routes from the shared container ref, or the effects from a module-wide list. The last test
 * draws its own stack with a query client and counts requests.
 */
import {
  createNavigationContainerRef,
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  NavigationContainer,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import type { TradeTabParams } from '#/constants/routes';
import { type TradeKind, useAppNavigation } from './navigation';
import { useAppOnlyFocusEffect, useFocusQuery } from './screenEvents';

// Without this flag React warns that the environment does not support `act`.
(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

type StackState = StackNavigationState<ParamListBase>;
type TabState = TabNavigationState<ParamListBase>;
type NavigatorProps<State extends StackState | TabState> = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  State,
  object,
  Record<string, { data: undefined }>,
  unknown
>;

/** Navigators without styling, which keep all screens mounted. */
const BareStack = createNavigatorFactory((props: NavigatorProps<StackState>) => {
  const { render, state, descriptors } = useNavigationBuilder(StackRouter, props);
  return render(state.routes.map(({ key }) => <div key={key}>{descriptors[key]?.render()}</div>));
})();
const BareTabs = createNavigatorFactory((props: NavigatorProps<TabState>) => {
  const { render, state, descriptors } = useNavigationBuilder(TabRouter, props);
  return render(state.routes.map(({ key }) => <div key={key}>{descriptors[key]?.render()}</div>));
})();

type Jump = (params?: TradeTabParams, kind?: TradeKind) => void;
const jumps: Record<string, Jump> = {};
const goWallet: Record<string, () => void> = {};
const effects: string[] = [];

const Screen = ({ route }: { route: { name: string } }) => {
  const { navigateTradeScreen, navigateWalletScreen } = useAppNavigation();
  // The starting screen matters: a jump looks at the route names of the navigator it is called
  // from.
  jumps[route.name] = navigateTradeScreen;
  goWallet[route.name] = navigateWalletScreen;
  useAppOnlyFocusEffect(() => {
    effects.push(route.name);
  });
  return null;
};

const tabsOf = (names: string[]) => () => (
  <BareTabs.Navigator>
    {names.map((name) => (
      <BareTabs.Screen key={name} name={name} component={Screen} />
    ))}
  </BareTabs.Navigator>
);
/**
 * Created once at module level, because a new component type on each render would remount the
 * tabs.
 */
const Trade = tabsOf(['TRADE_SPOT', 'TRADE_MARGIN']);
const Wallet = tabsOf(['WALLET_OVERVIEW', 'WALLET_SPOT']);
const MainTabs = () => (
  <BareTabs.Navigator>
    <BareTabs.Screen name="HOME" component={Screen} />
    <BareTabs.Screen name="TRADE" component={Trade} />
    <BareTabs.Screen name="WALLET" component={Wallet} />
  </BareTabs.Navigator>
);

const navigation = createNavigationContainerRef<ParamListBase>();
let root: ReturnType<typeof createRoot>;

const draw = async () => {
  root = createRoot(document.createElement('div'));
  await act(async () =>
    root.render(
      <NavigationContainer ref={navigation}>
        <BareStack.Navigator>
          <BareStack.Screen name="MAIN_TAB" component={MainTabs} />
          <BareStack.Screen name="MARKET" component={Screen} />
        </BareStack.Navigator>
      </NavigationContainer>,
    ),
  );
};
const run = (work: () => void) =>
  act(async () => {
    work();
    // `useAppOnlyFocusEffect` starts a late effect from a 1 ms timer, so the wait must outlast
    // that and stay inside `act`.
    await new Promise((resolve) => setTimeout(resolve, 10));
  });
const openRoutes = () => navigation.getRootState()?.routes.map(({ name }) => name);
const current = () => navigation.getCurrentRoute();

afterEach(() => act(async () => root.unmount()));

test('jumps into the tabs close what lies over them', async () => {
  await draw();
  await run(() => navigation.navigate('MARKET', { pairId: 5 }));
  // MARKET's navigator also holds routes without `TRADE_` in their names, so the jump first pops
  // the stack, then opens the default kind, SPOT.
  await run(() => jumps.MARKET?.({ pairId: 5 }));
  expect(openRoutes()).toEqual(['MAIN_TAB']);
  expect(current()).toMatchObject({ name: 'TRADE_SPOT', params: { pairId: 5 } });

  // From here all sibling routes are trade tabs, so nothing is popped and only the inner tab
  // changes.
  await run(() => jumps.TRADE_SPOT?.({ pairId: 7 }, 'MARGIN'));
  expect(current()).toMatchObject({ name: 'TRADE_MARGIN', params: { pairId: 7 } });

  await run(() => navigation.navigate('MARKET'));
  // Called without a kind, this must open WALLET_SPOT although WALLET_OVERVIEW is the first tab.
  await run(() => goWallet.MARKET?.());
  expect(openRoutes()).toEqual(['MAIN_TAB']);
  expect(current()?.name).toBe('WALLET_SPOT');
});

test('an effect of the first focus waits for its screen and runs once', async () => {
  await draw();
  // Drops what the first draw has recorded: HOME is focused on mount, so its effect has already
  // run.
  effects.length = 0;
  await run(() => navigation.navigate('MAIN_TAB', { screen: 'WALLET' }));
  // WALLET_SPOT is mounted too but not focused, so its effect must not appear.
  expect(effects).toEqual(['WALLET_OVERVIEW']);
  await run(() => navigation.navigate('MAIN_TAB', { screen: 'HOME' }));
  await run(() => navigation.navigate('MAIN_TAB', { screen: 'WALLET' }));
  // The second visit focuses the tab again, but the listener removed itself at the first focus.
  expect(effects).toEqual(['WALLET_OVERVIEW']);
});

const asked: number[] = [];
const Tip = ({ id }: { id: number }) => {
  const { data } = useFocusQuery({
    queryKey: ['tip', id],
    queryFn: async () => {
      asked.push(id);
      return { success: true, data: { text: `tip ${id}` } };
    },
    // Receives the `data` of the response, not the whole result with `success`.
    select: ({ text }) => text,
  });
  return <span>{data}</span>;
};

test('a focus query asks at the first focus and for each new key', async () => {
  const element = document.createElement('div');
  root = createRoot(element);
  const client = new QueryClient();
  const drawTip = (id: number) =>
    run(() =>
      root.render(
        <QueryClientProvider client={client}>
          <NavigationContainer>
            <BareStack.Navigator>
              <BareStack.Screen name="TIP">{() => <Tip id={id} />}</BareStack.Screen>
            </BareStack.Navigator>
          </NavigationContainer>
        </QueryClientProvider>,
      ),
    );
  // Each id is drawn twice: the second draw keeps the key and must not send another request, so
  // `asked` ends as 1, 2 and not 1, 1, 2, 2.
  await drawTip(1);
  await drawTip(1);
  expect(element.textContent).toBe('tip 1');
  await drawTip(2);
  await drawTip(2);
  expect(element.textContent).toBe('tip 2');
  expect(asked).toEqual([1, 2]);
});
