/*
 * Checks when queries are replaced, repeated or left alone after changes, failures, loss of focus
 * and reconnection. The tests use the app's real query client, whose cache they share and clear
 * after each test. Requests are answered by hand and time is simulated, so each test decides the
 * order of responses and pauses, and then counts the requests sent.
 */
import { focusManager, onlineManager, type QueryMeta, QueryObserver } from '@tanstack/react-query';
import { isStartedSilently } from '#/services/chapar/silently';
import { QueryFunctions, queryClient } from './queryClient';
import { TemporaryFailure } from './refetch';

const KEY = ['balance'];

interface Request {
  isSilent: boolean;
  respond: (balance: number) => void;
  fail: (error?: Error) => void;
}

/** Stands for a component that displays a balance; the test decides each response. */
const showBalance = (meta?: QueryMeta) => {
  const requests: Request[] = [];
  const observer = new QueryObserver<number>(queryClient, {
    queryKey: KEY,
    meta,
    queryFn: () =>
      new Promise((respond, reject) => {
        // Fails temporarily by default, because other errors are not repeated.
        const fail = (error: Error = new TemporaryFailure()) => reject(error);
        // Silence is recorded while the request is being started, not when it is answered.
        requests.push({ isSilent: isStartedSilently(), respond, fail });
      }),
  });
  // Subscribing sends the first request, so `requests` already has one entry when `showBalance`
  // returns.
  const leave = observer.subscribe(() => {});
  return {
    leave,
    requests,
    latest: () => requests.at(-1) as Request,
    shown: () => observer.getCurrentResult().data,
  };
};

/**
 * Going offline first is necessary: the manager notifies its listeners only when the value
 * changes.
 */
const reconnect = () => {
  onlineManager.setOnline(false);
  onlineManager.setOnline(true);
};
/**
 * The async variant also lets promise callbacks run, without which responses and failures would
 * not reach the query.
 */
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(() => {
  queryClient.clear();
  focusManager.setFocused(undefined);
  jest.useRealTimers();
});

test('after a change the first request is replaced, for everybody who awaits it', async () => {
  const { requests, latest, shown, leave } = showBalance();
  const awaited = jest.fn();
  // Joins the request that the observer has started, so the second request below comes from the
  // replacement alone.
  void queryClient.fetchQuery({ queryKey: KEY }).then(awaited);
  void QueryFunctions.fetchQuery(KEY);
  expect(requests).toHaveLength(2);
  // Answers the replaced request, whose balance must not be displayed.
  requests[0]?.respond(100);
  await pass(1);
  expect(shown()).toBeUndefined();
  latest().respond(40);
  await pass(1);
  expect(shown()).toBe(40);
  expect(awaited).toHaveBeenCalledWith(40);
  leave();
});

test('a request without an answer is repeated silently, with growing pauses, until it has one', async () => {
  const { requests, latest, shown, leave } = showBalance();
  // Each pause is 1.5 times the one before, without fractions: 10,125 gives 15,187. After 22,781
  // it would be 34,171, so the limit of 30,000 applies.
  for (const pause of [2_000, 3_000, 4_500, 6_750, 10_125, 15_187, 22_781, 30_000, 30_000]) {
    const count = requests.length;
    latest().fail();
    // Looks 10 ms before the repetition is due, and then 10 ms after it.
    await pass(pause - 10);
    expect(requests).toHaveLength(count);
    await pass(20);
    expect(requests).toHaveLength(count + 1);
  }
  expect(requests.map(({ isSilent }) => isSilent)).toEqual([false, ...Array(9).fill(true)]);
  latest().respond(40);
  // Twice the longest pause, so a timer that was still running would show up as an eleventh
  // request.
  await pass(60_000);
  expect(shown()).toBe(40);
  expect(requests).toHaveLength(10);

  // The next failure starts anew: with a message, and with the first pause.
  void QueryFunctions.fetchQuery(KEY);
  latest().fail();
  await pass(2_010);
  expect(requests.slice(10).map(({ isSilent }) => isSilent)).toEqual([false, true]);
  leave();
});

test.each<[string, (balance: ReturnType<typeof showBalance>) => unknown]>([
  ['a refusal', ({ latest }) => latest().fail(new Error('Refused'))],
  ['the last component has left', ({ latest, leave }) => [latest().fail(), leave()]],
  [
    'a change of user',
    async ({ latest }) => {
      latest().fail();
      // Lets the failure arrive first, so that a repetition is already scheduled when the user
      // changes.
      await pass(1);
      QueryFunctions.removeQueries();
    },
  ],
])('nothing is repeated after %s', async (_name, end) => {
  const balance = showBalance();
  await end(balance);
  await pass(120_000);
  expect(balance.requests).toHaveLength(1);
  balance.leave();
});

test('in the background nothing is repeated, and on return at once', async () => {
  const { requests, latest, leave } = showBalance();
  latest().fail();
  focusManager.setFocused(false);
  await pass(120_000);
  expect(requests).toHaveLength(1);
  focusManager.setFocused(true);
  // No time passes in between: the focus listener repeats the request synchronously.
  expect(requests).toHaveLength(2);
  leave();
});

test('when the connection is back, hanging requests are replaced and failed ones repeated', async () => {
  const { requests, latest, shown, leave } = showBalance();
  // The first request is still unanswered here, so it counts as hanging and is replaced.
  reconnect();
  expect(requests).toHaveLength(2);
  latest().fail();
  // The failure has to be registered before the second reconnection, which then repeats it without
  // waiting for the pause.
  await pass(1);
  reconnect();
  expect(requests).toHaveLength(3);
  latest().respond(40);
  await pass(1);
  expect(shown()).toBe(40);
  leave();
});

test('a request that changes something on the server is sent once', async () => {
  const { requests, latest, leave } = showBalance({ changesWhenRead: true });
  reconnect();
  latest().fail();
  await pass(60_000);
  void QueryFunctions.refetchShown();
  expect(requests).toHaveLength(1);
  leave();
});
