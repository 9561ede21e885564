/*
 * Mounts two bot jobs side by side, with responses slower than their refresh interval, and checks
 * that both still deliver data. Spies replace the bot requests before the first render, a stub
 * navigation keeps the screen focused, and fake timers drive responses and intervals. The screen
 * writes each job's data to `shown`, where the test reads it.
 */
import { NavigationContext } from '@react-navigation/native';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { BotChapar } from '#/services/bot/botChapar';
import { QueryProvider } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { useUserBotsFocusJob } from './botJobs';

(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

const navigation = { isFocused: () => true, addListener: () => () => {} };

const EVERY_5_SECONDS = { interval: 5, autoRefetch: true };
const shown: object[] = [];
const Screen = () => {
  shown[0] = useUserBotsFocusJob({ bot: 'spot-grid', cacheInterval: EVERY_5_SECONDS }).data;
  shown[1] = useUserBotsFocusJob({ bot: 'martingale', cacheInterval: EVERY_5_SECONDS }).data;
  return null;
};

test('bots of both kinds are loaded although each response takes longer than the refresh interval', async () => {
  jest.useFakeTimers();
  store.dispatch(UserSlice.setTwoFaStatus({} as never));
  // The jobs refresh by themselves for signed-in users only, so the token must be in the store.
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  const respondLate = (id: number) => () => {
    const data = {
      dataList: [{ id, balances: [], latestAggregatedBalance: {} }],
      pagination: { count: 1 },
    };
    // `setTimeout` hands its third argument to `resolve`, which delivers the response after 8 s.
    return new Promise<never>((resolve) =>
      setTimeout(resolve, 8_000, { success: true, data } as never),
    );
  };
  jest.spyOn(BotChapar, 'getSpotGridBots').mockImplementation(respondLate(1));
  jest.spyOn(BotChapar, 'getMartingaleBots').mockImplementation(respondLate(2));
  const root = createRoot(document.createElement('div'));
  await act(async () =>
    root.render(
      <Provider store={store}>
        <QueryProvider>
          <NavigationContext.Provider value={navigation as never}>
            <Screen />
          </NavigationContext.Provider>
        </QueryProvider>
      </Provider>,
    ),
  );
  // The first response arrives at about 8 s, after the turn at 5 s. If that turn began the request
  // anew, its answer would come at about 13 s, beyond the 10 s passed here.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(shown).toMatchObject([[{ id: 1 }], [{ id: 2 }]]);
  act(() => root.unmount());
});
