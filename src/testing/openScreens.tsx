import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, type ComponentType } from 'react';
import type { RootRoute, RootStackParamList } from '#/constants/routes';
import { navigationRef } from '#/data/ui/navigationRef';
import i18n from '#/locales/i18n';
import { setRightToLeft } from '#/platform/layoutDirection';
import { AccountSlice } from '#/state/account';
import { DictionaryActions } from '#/state/dictionaryActions';
import { PrefsSlice } from '#/state/prefs';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { UserActions } from '#/state/userActions';
import { setToastHost } from '#/utils/toastHost';
import type { Action, Disturbance } from '../../sandbox/interference';
import { PASSWORD } from '../../sandbox/people';
import type { Sandbox } from '../../sandbox/server';
import { findControl } from './findControl';
import { openSession } from './openSession';
import { renderInApp } from './renderInApp';

// Jest replaces each image by the number 1, its place in this list.
const images = globalThis as unknown as Record<symbol, object[]>;
images[Symbol.for('react-native-web.AssetRegistry')]?.push({ name: '', type: 'png', scales: [1] });

/** The sandbox exchange of `exchangeEnvironment.ts`. */
export const { exchange } = globalThis as unknown as { exchange: Sandbox };

export const personOf = (key: string) => {
  const person = exchange.state.people.find((one) => one.key === key);
  if (!person) throw new Error(`Nobody is called ${key}`);
  return person;
};

export const signOut = () => {
  queryClient.clear();
  store.dispatch(AccountSlice.setInitial());
  store.dispatch(UserSlice.setInitial());
  store.dispatch(PrefsSlice.setInitial());
  store.dispatch(PrefsSlice.setCurrentUser(null));
};

/** Disturbs the next change whose URL contains `path`, as `interference.ts` describes. */
export const disturb = (action: Action, path = '', changes: Partial<Disturbance> = {}) =>
  exchange.interference.disturbances.push({
    path,
    method: 'POST',
    action,
    times: 1,
    seconds: 0,
    httpStatus: 400,
    description: { en: 'Refused', fa: '' },
    ...changes,
  });

/** Makes a ready-made user of the sandbox the current one. Returns the token of the session. */
export const signInAs = async (key: string) => {
  const token = `token-${key}`;
  openSession(exchange, key, token);
  signOut();
  store.dispatch(PrefsSlice.setCurrentUser(personOf(key).cellNumber));
  store.dispatch(UserSlice.setUserToken({ token, refreshToken: '' }));
  await Promise.all([
    store.dispatch(UserActions.getPersonalInfoAction()),
    store.dispatch(UserActions.getKYCStatusAction()),
    store.dispatch(UserActions.getTwoFaStatusAction()),
  ]);
  return token;
};

const LONGEST_WAIT = 10_000;

/** Repeats `check` until it no longer throws, and returns its result. */
export const eventually = async <T,>(check: () => T): Promise<T> => {
  const end = performance.now() + LONGEST_WAIT;
  for (;;) {
    await act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));
    try {
      return check();
    } catch (error) {
      if (performance.now() > end) throw error;
    }
  }
};

/** Waits until no request is running. A response may cause the next one a moment later. */
export const quiet = async () => {
  let checks = 0;
  await eventually(() => {
    const { appLoadingCount } = store.getState().App;
    const running = queryClient.isFetching() + queryClient.isMutating() + appLoadingCount;
    checks = running ? 0 : checks + 1;
    expect(checks).toBe(5);
  });
};

/** Prices change all the time. The sandbox derives past profits from today's balances. */
const NEVER_THE_SAME = [
  'orderbook',
  'default-conversion-rate',
  'currentValueRials',
  'riskRatio',
  'yesterday-pnl',
];

/** Whatever the open pages use has to be what the exchange would send now. */
export const expectUpToDate = async () => {
  await quiet();
  const queries = queryClient.getQueryCache().findAll({
    predicate: ({ queryKey, state, observers }) =>
      observers.length > 0 &&
      state.data !== undefined &&
      !NEVER_THE_SAME.includes(String(queryKey[0])),
  });
  const read = () =>
    queries.map(({ queryKey, state }) =>
      JSON.stringify([queryKey, state.data], (name, value) =>
        NEVER_THE_SAME.includes(name) ? undefined : value,
      ),
    );
  const shown = read();
  await act(() =>
    Promise.all(queries.map((query) => query.fetch(query.observers.at(-1)?.options))),
  );
  expect(shown).toEqual(read());
};

/** Presses a control once it is there and enabled. */
export const press = async (name: string | RegExp) => {
  const control = await eventually(() => {
    const found = findControl(name);
    if (found.getAttribute('aria-disabled') === 'true') throw new Error(`${name} is disabled`);
    return found;
  });
  await act(async () => control.click());
};

export const fieldValue = (name: string | RegExp) => (findControl(name) as HTMLInputElement).value;

export const type = async (name: string | RegExp, text: string) => {
  const field = (await eventually(() => findControl(name, 'input, textarea'))) as HTMLInputElement;
  const { set } = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value') ?? {};
  await act(async () => {
    set?.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
};

/** A control to press, a text for a field, or something else to do or to wait for. */
export type Step = string | RegExp | [field: string | RegExp, text: string] | (() => unknown);

export const take = async (steps: Step[]) => {
  for (const step of steps) {
    if (typeof step === 'function') await step();
    else if (Array.isArray(step)) await type(...step);
    else await press(step);
  }
};

const Stack = createNativeStackNavigator<RootStackParamList>();

// biome-ignore lint/suspicious/noExplicitAny: each screen has the props of its own route
type Screens = Partial<Record<RootRoute, ComponentType<any>>>;

let last: Awaited<ReturnType<typeof renderInApp>> | undefined;

/** Renders screens with the sandbox exchange behind them. The first one is open, with `params`. */
export const openScreens = async (screens: Screens, params?: object) => {
  const [first] = Object.keys(screens);
  last = await renderInApp(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {Object.entries(screens).map(([name, component]) => (
          <Stack.Screen
            key={name}
            name={name as RootRoute}
            component={component}
            initialParams={name === first ? (params as undefined) : undefined}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
};

const messages: string[] = [];
const { App: idle } = store.getState();

/** Waits for a text on the screen. */
export const see = (text: string | RegExp) =>
  eventually(() => expect(document.body.textContent).toMatch(text));
/** Waits for a message that the app would show above the screen. */
export const seeMessage = (text: string | RegExp) =>
  eventually(() => expect(messages.join('\n')).toMatch(text));

beforeAll(async () => {
  setToastHost({ show: ({ text1 }) => messages.push(text1) });
  await i18n.changeLanguage('EN');
  setRightToLeft(false);
  store.dispatch(PrefsSlice.changeAppLang('EN'));
  await Promise.all([
    store.dispatch(DictionaryActions.getPairsAction()),
    store.dispatch(DictionaryActions.getCurrenciesAction()),
  ]);
});

afterEach(async () => {
  await last?.remove();
  last = undefined;
  messages.length = 0;
  exchange.interference.disturbances.length = 0;
  // The loading overlay must be closed by now, and its text gone.
  await eventually(() => expect(store.getState().App).toEqual(idle));
  // Passwords and tokens belong in the secure store, which is encrypted.
  const readable = JSON.stringify(localStorage);
  const secrets = [PASSWORD, ...exchange.state.sessions.keys()];
  expect(secrets.filter((secret) => readable.includes(secret))).toEqual([]);
});
