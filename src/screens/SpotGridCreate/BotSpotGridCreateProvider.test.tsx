/** @jest-environment ./src/testing/exchangeEnvironment.ts */
import { act } from 'react';
import { BotCreationModesEnum } from '#/constants/enums';
import { AuthChapar } from '#/services/auth/authChapar';
import { DictionaryActions } from '#/state/dictionaryActions';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderInApp } from '#/testing/renderInApp';
import { gridBotsOf } from '../../../sandbox/gridBots';
import type { Sandbox } from '../../../sandbox/server';
import { BotCreateConfirmModal } from './BotCreateConfirmModal';
import { BotSpotGridCreateProvider, useSpotGridCreateContext } from './BotSpotGridCreateProvider';

/**
 * The `mock` prefix is required: Jest hoists the factory below above the imports and lets it refer
 * only to outer variables named this way.
 */
const mockNavigation = { navigate: jest.fn(), setParams: () => undefined };
/**
 * A test sets `params` before rendering, to open the screen with a bot to copy.
 */
const mockRoute: { params?: object } = {};
jest.mock('@react-navigation/native', () => {
  const { useEffect } = jest.requireActual('react');
  return {
    ...jest.requireActual('@react-navigation/native'),
    useNavigation: () => mockNavigation,
    useRoute: () => mockRoute,
    // There is no navigator here, so mounting counts as gaining focus. The effect runs again when
    // its callback changes.
    useFocusEffect: (effect: () => undefined) => useEffect(effect, [effect]),
  };
});

const { exchange } = globalThis as unknown as { exchange: Sandbox };

/**
 * The context of the latest render. Read it again after each step, because a handler kept from
 * before belongs to an older render.
 */
let screen: ReturnType<typeof useSpotGridCreateContext>;
const Reader = () => {
  screen = useSpotGridCreateContext();
  return null;
};
/**
 * Includes the modal, because its text is checked in the document.
 */
const Screen = () => (
  <BotSpotGridCreateProvider>
    <Reader />
    <BotCreateConfirmModal />
  </BotSpotGridCreateProvider>
);

/**
 * Waits until the screen is quiet, inside `act` so that the resulting updates are applied.
 */
const settle = () =>
  act(async () => {
    // Waits 30 ms before the first check, which gives effects time to start their requests. It
    // then repeats while queries are being fetched.
    do await new Promise((resolve) => setTimeout(resolve, 30));
    while (queryClient.isFetching());
  });
/**
 * Finishes the work itself first, then waits for the requests it has caused.
 */
const run = async (work: () => unknown) => {
  await act(async () => void (await work()));
  await settle();
};

/**
 * Holds back one matching request by 0.3 seconds, so a test can act while it is under way.
 */
const delay = (path: string) =>
  exchange.interference.disturbances.push({
    path,
    action: 'delay',
    times: 1,
    seconds: 0.3,
    httpStatus: 200,
    description: { en: '', fa: '' },
  });

/**
 * Throws if the account is missing, so the tests fail with a clear reason and the callers need no
 * null checks.
 */
const owner = () => {
  const person = exchange.state.people.find(({ key }) => key === 'verified');
  if (!person) throw new Error('Nobody can make bots');
  return person;
};
/**
 * Counts in the exchange's own state, so a bot started twice is noticed even if the screen shows
 * nothing of it.
 */
const botCount = () => gridBotsOf(exchange.state, owner()).length;

// Runs once for all tests. The token is stored before the dictionaries are loaded, and these are
// in the store before the first render.
beforeAll(async () => {
  const { email, password } = owner();
  const { data } = await AuthChapar.loginWithPass({ email, password: password ?? '' });
  store.dispatch(UserSlice.setUserToken(data?.userToken ?? null));
  await store.dispatch(DictionaryActions.getCurrenciesAction());
  await store.dispatch(DictionaryActions.getPairsAction());
  await store.dispatch(DictionaryActions.getLastTradesAction());
});
// The mocks are shared by the tests, so the parameters and calls of the previous test have to be
// cleared.
beforeEach(() => {
  mockRoute.params = undefined;
  mockNavigation.navigate.mockClear();
});

// The outer `gridNumber` of 1 differs from the copied 33 on purpose: the form has to take the
// value in `copyAttributes`.
test('the proposal that comes late leaves a copied bot as it was copied', async () => {
  delay('auto_parameters');
  const copyAttributes = { gridNumber: 33, lowerPrice: 900_000, upperPrice: 1_200_000 };
  mockRoute.params = { botData: { pairId: 11, gridNumber: 1, copyAttributes } };
  const page = await renderInApp(<Screen />);
  await settle();
  // 500 ms outlasts the delay of 300 ms, so the late proposal has had its chance to overwrite the
  // form.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(screen.tab).toBe(BotCreationModesEnum.manual);
  expect(screen.getValues()).toMatchObject({
    gridNumber: '33',
    price: { low: '900000', up: '1200000' },
  });

  // With `useBase` on, the confirmation has to show both amounts, the base one with two decimals:
  // 12.5 becomes 12.50.
  await run(() => screen.setValue('invest', { quote: '70000000', base: '12.5', useBase: true }));
  await run(() => screen.onOpen(screen.getValues()));
  expect(document.body.textContent).toMatch(/900,000 .* 1,200,000 .*33.*IRR70,000,000USDT12\.50/);
  await page.remove();
});

test('a proposal that is asked for again fills what was changed since', async () => {
  const page = await renderInApp(<Screen />);
  await settle();
  const proposed = screen.getValues('price.low');
  expect(Number(proposed)).toBeGreaterThan(0);
  // Stands for an edit made before the request, which the new proposal may replace.
  await run(() => screen.setValue('price.low', '5'));
  await run(() => screen.getAutoParameters());
  expect(screen.getValues('price.low')).toBe(proposed);

  // What is being confirmed no longer changes.
  delay('auto_parameters');
  // The request is deliberately not awaited: the edit and the opening of the modal must both
  // happen while it is under way. `onOpen` then disregards the answer, so the 5 stays. This works
  // because a proposal was loaded earlier; without one, automatic mode would ask again instead of
  // opening.
  await run(() => {
    void screen.getAutoParameters();
    screen.setValue('price.low', '5');
    screen.onOpen(screen.getValues());
  });
  expect(screen.getValues('price.low')).toBe('5');
  await page.remove();
});

test('two presses start one bot, and the next one is proposed at once', async () => {
  const page = await renderInApp(<Screen />);
  await settle();
  await run(() => screen.setValue('invest.quote', '30000000'));
  await run(() => screen.onOpen(screen.getValues()));
  await run(() => {
    // Both calls use the handler of the same render, as two quick presses do before the screen can
    // update.
    const { onSubmit } = screen;
    return Promise.all([onSubmit(), onSubmit()]);
  });
  expect(botCount()).toBe(1);
  expect(mockNavigation.navigate).toHaveBeenCalledWith('ACTIVE', {});
  // The form has started over: no request is waiting, the amount is empty and a new proposal has
  // filled in the prices.
  expect(screen.request).toBeNull();
  expect(screen.getValues('invest.quote')).toBe('');
  expect(Number(screen.getValues('price.low'))).toBeGreaterThan(0);
  await page.remove();
});
