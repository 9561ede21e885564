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
let bots: unknown[] = [];
const Screen = () => {
  bots = useUserBotsFocusJob({ bot: 'spot-grid', cacheInterval: EVERY_5_SECONDS }).data;
  return null;
};

test('bots are loaded although each response takes longer than the refresh interval', async () => {
  jest.useFakeTimers();
  store.dispatch(UserSlice.setTwoFaStatus({} as never));
  store.dispatch(UserSlice.setUserToken({ token: 'token', refreshToken: '' }));
  const page = { dataList: [{ id: 1 }], pagination: { count: 1 } };
  jest
    .spyOn(BotChapar, 'getSpotGridBots')
    .mockImplementation(
      () =>
        new Promise((resolve) =>
          setTimeout(resolve, 8_000, { success: true, data: page } as never),
        ),
    );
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
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(bots).toHaveLength(1);
  act(() => root.unmount());
});
