/*
 * Plays seeded random events against two independent copies of the hook, which share the store and
 * localStorage. Requests wait in a queue of calls; a later move lets the server process one or
 * lets its page hear the answer, so order and losses vary. Alongside, the test keeps its own list
 * of sendings and marks which of them the app could know to be settled. Requests, warnings and the
 * state after each event are compared with that list. In the end, the open calls are answered and
 * the first page has to send once more. Separate tests cover an unknown user and single history
 * lookups.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { keepUnfinished } from '#/data/money/unfinishedWithdraws';
import { Currency, DEFAULT_CURRENCY } from '#/models/currency';
import { CoreChapar } from '#/services/core/coreChapar';
import { FundChapar } from '#/services/fund/fundChapar';
import { KYCChapar } from '#/services/kyc/kycChapar';
import { QueryFunctions, QueryProvider, queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { renderHook } from '#/testing/renderHook';
import { useOrderSteps } from './useOrderSteps';
import { digestOf } from './withdrawOrder';

/*
 * Simulates two browser tabs with one shared storage, and a server that records withdrawals. In any
 * order of events, the same withdrawal must not be sent twice without a warning, and the user must
 * still be able to send it in the end.
 */

const RUNS = 50;
const EVENTS = 40;

(globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;

/**
 * The exports of both modules in one object, because a page needs the hook and the record
 * functions from the same isolated copy.
 */
type Steps = typeof import('./useOrderSteps') & typeof import('#/data/money/unfinishedWithdraws');

/** Each page gets its own copy of the modules with state. The listed ones are shared, for speed. */
const loadSteps = (): Steps => {
  // React has to be the instance that react-dom uses, or the hooks would fail. Sharing fundChapar
  // lets one spy on getWithdraws serve both pages. The module unfinishedWithdraws is left out, so
  // each page has its own memory of the records and shares them through storage.
  const shared = [
    'react',
    '#/constants/keys',
    '#/data/person/user',
    '#/data/requests/invalidate',
    '#/data/requests/useService',
    '#/data/ui/timing',
    '#/data/ui/useOpenClose',
    '#/models/transaction',
    '#/services/fund/fundChapar',
    '#/state/access',
    '#/state/storages',
    '#/state/userActions',
    '#/utils/secondTap',
    './withdrawData',
    './withdrawOrder',
  ].map((name) => [name, jest.requireActual(name)] as const);
  let steps: Steps | undefined;
  // The callback runs synchronously, so steps is set before the return. doMock isn't hoisted,
  // unlike jest.mock, and can therefore use the loop's variables.
  jest.isolateModules(() => {
    for (const [name, module] of shared) jest.doMock(name, () => module);
    steps = { ...require('#/data/money/unfinishedWithdraws'), ...require('./useOrderSteps') };
  });
  return steps as Steps;
};

/**
 * Orders differ in their amount alone, so the test compares person and amount to recognise the
 * same withdrawal. Each call makes a new object, which the hook treats as a new submission.
 */
const orderOf = (amount: number) => ({
  currency: new Currency({ ...DEFAULT_CURRENCY, currencyId: 9, symbol: 'x' }),
  amount,
  address: 'T1',
});
type Order = ReturnType<typeof orderOf>;

/** Random numbers that are reproducible by their seed. */
const dice = (seed: number) => {
  let state = seed;
  return (sides: number) => {
    // Math.imul and the unsigned shift keep the state between 0 and 2 ** 32 - 1, so the result
    // lies between 0 and sides - 1. Seed 1 gives the state 1015568748, about 0.236 of the range,
    // and thus 23 for 100 sides.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * sides);
  };
};

/**
 * An entry in the server's books: it waits for its codes, has gone out, or is over without being
 * paid.
 */
type Booked = { id: number; person: string; amount: number; state: 'waits' | 'gone' | 'over' };

/** What the test knows about a withdrawal request. The app only has its stored records. */
type Sending = {
  person: string;
  amount: number;
  page: Page;
  /** The withdrawal's id, once a response has contained it. */
  number?: number;
  /** The app knows the outcome, or has shown the history since the last response. */
  isSettled: boolean;
  /** The number of responses. A history that was opened before the last one settles nothing. */
  answers: number;
  /** False if the full storage has rejected the last record. */
  isStored: boolean;
};

type Answer = { success: boolean; data?: object; mayBeDone?: true };
/**
 * A request under way. It has two stages, process on the server and arrive in the app, and can get
 * lost before either. The app hears the same answer in both cases.
 */
type Call = {
  page: Page;
  process: () => Answer;
  processed?: Answer;
  /** Handles the response in the app. */
  arrive: (answer: Answer) => unknown;
};

type Page = {
  steps: Steps;
  read: () => ReturnType<Steps['useOrderSteps']>;
  open: (order: Order | null) => Promise<void>;
  close: () => Promise<void>;
  /**
   * Null while no sheet is open. The hook isn't redrawn then and keeps its last order until open
   * is called.
   */
  order: Order | null;
  isClosed: boolean;
  /** The loading overlay covers the page. */
  isBusy: boolean;
  /**
   * The order that showed the warning at the last check, so that check can notice if the warning
   * disappears.
   */
  toldOf: Order | null;
  /**
   * The opened history page: the record ids read on leaving the sheet, and each matching sending
   * with its number of answers at that time.
   */
  look?: { ids: number[]; sought: [Sending, number][]; isShown: boolean; isLoading: boolean };
};

/**
 * Listed for withdrawals in the state over. The hook has to read it as an error, which permits
 * sending again.
 */
const FAILED = 7;
const LOST: Answer = { success: false, mayBeDone: true };
/**
 * Wraps the work in act, so that the renders and effects it causes are done before the next event
 * looks at the page.
 */
const flush = (work: () => unknown = () => {}) =>
  act(async () => {
    await work();
  });

const Reader = ({ read }: { read: () => void }) => {
  read();
  return null;
};

/**
 * Taken before the spy is installed. If the mock looked up setItem itself, it would call itself
 * without end.
 */
const write = Storage.prototype.setItem;
let isFull = false;

beforeAll(() => {
  jest.spyOn(QueryFunctions, 'refetchShown').mockResolvedValue();
  jest.spyOn(QueryFunctions, 'fetchQuery').mockResolvedValue();
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, text) {
    // A full storage still accepts a text that is no longer than the present one. Over 10 stored
    // characters, 10 can be written, but 11 throw. Records can thus be removed but not added.
    if (isFull && text.length > (this.getItem(key) ?? '').length) throw new Error('Full');
    write.call(this, key, text);
  });
});

/**
 * Plays one run and returns its number of requests. The same seed repeats the same events, so a
 * failure can be replayed from the seed in its message.
 */
const play = async (seed: number) => {
  const roll = dice(seed);
  const chance = (percent: number) => roll(100) < percent;
  const pick = <T,>(from: readonly T[]) => from[roll(from.length)] as T;

  localStorage.clear();
  isFull = false;
  /** For a transfer to another user, whose sheet closes when the user confirms. */
  const isTransfer = seed % 2 === 0;
  let person = 'a';
  // Stays true for the rest of the run: a record that couldn't be updated may cause a warning long
  // after there is room again.
  let wasFull = false;
  const books: Booked[] = [];
  const sendings: Sending[] = [];
  let calls: Call[] = [];
  const events: string[] = [];
  const note = (event: string) => events.push(event);
  /** Collected here, because the app would catch an error that is thrown during a request. */
  let fault = '';
  const fail = (why: string) => {
    // Keeps the first fault, since later ones may be mere consequences of it.
    fault ||= `${why} (seed ${seed}):\n${events.join('\n')}`;
  };

  const openPage = async (): Promise<Page> => {
    const steps = loadSteps();
    const root = createRoot(document.createElement('div'));
    let current: ReturnType<Steps['useOrderSteps']>;
    const request = ({ amount }: Order) =>
      new Promise<Answer>((resolve) => {
        for (const earlier of sendings) {
          // A page can know of an earlier request from its own memory or from storage. After a
          // reload the page is another object, so only the storage counts.
          const isKnown = earlier.page === page || earlier.isStored;
          const isSame = earlier.person === person && earlier.amount === amount;
          if (isSame && isKnown && !earlier.isSettled) fail('Sent again without a word');
        }
        note(`${name()} sends ${amount}`);
        const sending: Sending = {
          person,
          amount,
          page,
          isSettled: false,
          answers: 0,
          isStored: !isFull,
        };
        sendings.push(sending);
        // The user may change before the server processes the request, but the booking belongs to
        // the one who sent it.
        const sender = person;
        const process = () => {
          // Of 100 processed requests, about 20 are refused, 60 wait for codes and 20 go out at
          // once.
          if (chance(20)) return { success: false };
          const smsVerification = chance(75);
          // Ids start at 1, because the hook would take 0 for a missing id.
          const id = books.length + 1;
          books.push({ id, person: sender, amount, state: smsVerification ? 'waits' : 'gone' });
          return { success: true, data: { withdrawId: id, smsVerification, expireTime: 60 } };
        };
        const arrive = (answer: Answer) => {
          const data = answer.data as { withdrawId: number; smsVerification: boolean } | undefined;
          sending.answers += 1;
          sending.isStored = !isFull;
          // A refusal or a withdrawal without codes is settled at once. A lost answer, or one that
          // asks for codes, leaves the sending open.
          sending.isSettled = !answer.mayBeDone && !data?.smsVerification;
          if (data?.smsVerification) sending.number = data.withdrawId;
          resolve(answer);
        };
        calls.push({ page, process, arrive });
      });
    const read = (order: Order | null) => {
      current = steps.useOrderSteps({
        order,
        request: request as never,
        onSent: () => {
          page.order = null;
        },
        onAskedBefore: () => {
          page.isClosed = false;
        },
        onCanceled: () => {
          page.order = null;
        },
      });
    };
    const draw = (order: Order | null) =>
      flush(() =>
        root.render(
          <Provider store={store}>
            <QueryProvider>
              <Reader read={() => read(order)} />
            </QueryProvider>
          </Provider>,
        ),
      );
    const page: Page = {
      steps,
      // Reads the result of the latest render. State changes in the hook render Reader again,
      // which replaces current.
      read: () => current,
      open: async (order) => {
        page.order = order;
        page.isClosed = false;
        await draw(order);
      },
      close: () => flush(() => root.unmount()),
      order: null,
      isClosed: false,
      isBusy: false,
      toldOf: null,
    };
    // Renders once without an order, so that read has a result before the first press.
    await draw(null);
    return page;
  };

  const pages = [await openPage(), await openPage()];
  const name = (page?: Page) => (page ? `tab ${pages.indexOf(page)}` : 'A tab');
  /** The page that handles a press or a response at the moment. */
  let active = pages[0] as Page;

  jest.spyOn(FundChapar, 'getWithdraws').mockImplementation(
    () =>
      new Promise((resolve) => {
        // Both pages call the same spy, so the caller is known only through active. The order is
        // read now, because the sheet may be closed when the answer arrives.
        const { order } = active;
        let list: ReturnType<typeof listOf> = [];
        const process = () => {
          list = listOf(person);
          return { success: true, data: { dataList: list } };
        };
        const arrive = (answer: Answer) => {
          const failed = list.filter(({ statusId }) => answer.success && statusId === FAILED);
          // Mirrors the hook, which ends the records of a withdrawal that the history lists as
          // failed. An answer without success settles nothing.
          for (const sending of sendings) {
            const isShown = failed.some(({ id }) => id === sending.number);
            if (isShown && sending.amount === order?.amount) sending.isSettled = true;
          }
          // A lost history answer becomes a plain failure, for which the hook opens the codes.
          resolve({ ...answer, mayBeDone: undefined } as never);
        };
        calls.push({ page: active, process, arrive });
      }),
  );
  // Lists the newest three, so older withdrawals drop out: of the ids 1 to 5, it returns 5, 4 and
  // 3. The hook must then warn, as it can't tell how the missing one ended.
  const listOf = (owner: string) =>
    books
      .filter((one) => one.person === owner)
      .map(({ id, state }) => ({
        id,
        statusId: { waits: 1, gone: 6, over: FAILED }[state],
        canBeCanceled: state === 'waits',
        status: {},
      }))
      .reverse()
      .slice(0, 3);

  const reload = async (index: number) => {
    const old = pages[index] as Page;
    calls = calls.filter(({ page, processed, process }) => {
      // Closing a page doesn't recall its requests: about half of the unprocessed ones still reach
      // the server, but no page hears the answer.
      if (page === old && !processed && chance(50)) process();
      return page !== old;
    });
    await old.close();
    pages[index] = await openPage();
  };

  const signIn = async (who: string) => {
    note(`${who} is here`);
    person = who;
    await flush(() => store.dispatch(UserSlice.setUser({ sId: who } as never)));
    for (const index of [0, 1]) await reload(index);
  };

  /** Confirms a withdrawal with its codes or cancels it, from any sheet that can do so. */
  const settle = (page: Page, number: number, state: 'gone' | 'over', arrive: Call['arrive']) => {
    page.isBusy = true;
    // A withdrawal can be settled once. A second attempt, perhaps from the other tab, is refused
    // and changes nothing.
    const process = () => {
      const booked = books.find(({ id }) => id === number);
      if (booked?.state !== 'waits') return { success: false };
      booked.state = state;
      return { success: true };
    };
    const hear = (answer: Answer) => {
      page.isBusy = false;
      const known = sendings.filter((sending) => sending.number === number);
      if (answer.success) {
        for (const sending of known) sending.isSettled = true;
        // The hook's onVerify and onCancel don't end the records, so they are ended here, before
        // arrive calls them.
        page.steps.endUnfinished((one) => one.withdrawId === number);
      }
      arrive(answer);
    };
    calls.push({ page, process, arrive: hear });
  };

  const look = (page: Page) => {
    const { look: looking } = page;
    if (!looking) return;
    looking.isLoading = true;
    const arrive = ({ success }: Answer) => {
      // The user may have gone back or opened the history anew in the meantime. This answer then
      // belongs to a page that is no longer there.
      if (page.look !== looking) return;
      looking.isLoading = false;
      if (!success) return;
      note(`${name(page)} shows the list`);
      looking.isShown = true;
      page.steps.endUnfinished(({ id }) => looking.ids.includes(id));
      // A sending that had 0 answers when the history was opened and has 1 now stays open: its
      // outcome became uncertain again afterwards.
      for (const [sending, answers] of looking.sought)
        if (sending.answers === answers) sending.isSettled = true;
    };
    calls.push({ page, process: () => ({ success: true }), arrive });
  };

  const press = async (page: Page) => {
    active = page;
    const steps = page.read();
    if (page.isBusy) return;
    // A transfer's sheet closed on confirming. Unless a warning reopened it or the codes are open,
    // the next press starts without an order.
    if (page.isClosed && !steps.codes?.open) page.order = null;
    const { order } = page;
    if (page.look) {
      if (!page.look.isShown && !page.look.isLoading && chance(60)) look(page);
      else if (page.look.isShown && chance(30)) {
        // Chosen from the server's books, so it can also be a withdrawal whose id the app has
        // never heard.
        const waiting = books.filter((one) => one.person === person && one.state === 'waits');
        const one = waiting.length > 0 && pick(waiting);
        if (one) {
          note(`${name(page)} settles ${one.id} in the history`);
          settle(page, one.id, pick(['gone', 'over']), () => {});
        }
      } else {
        note(`${name(page)} goes back`);
        page.look = undefined;
      }
    } else if (!order) {
      // Mostly the same amount, so that repeated withdrawals are frequent.
      const next = orderOf(chance(80) ? 1 : 2);
      note(`${name(page)} opens ${next.amount}`);
      await page.open(next);
      if (page.read().isAskedBefore) {
        note('… and is told');
        const isOpen = sendings.some(
          (one) => one.person === person && one.amount === next.amount && !one.isSettled,
        );
        // A warning needs an unsettled request of the same person and amount, or a storage that
        // was full at some time.
        if (!isOpen && !wasFull) fail('Told without a reason');
      }
    } else if (steps.codes?.open) {
      const { codes } = steps;
      const number = codes.withdrawId as number;
      const way = pick(['gone', 'gone', 'over', 'close'] as const);
      note(`${name(page)}, codes of ${number}: ${way}`);
      if (way === 'close') await flush(codes.onClose);
      else
        settle(page, number, way, (answer) => {
          if (answer.mayBeDone) {
            for (const sending of sendings)
              if (sending.number === number && sending.amount === order.amount) {
                // Mirrors onUnanswered, which keeps the record again from this page. The sending
                // is open even if something had settled it before.
                sending.isSettled = false;
                sending.page = page;
                sending.answers += 1;
                sending.isStored = !isFull;
              }
            codes.onUnanswered();
          } else if (answer.success) (way === 'gone' ? codes.onVerify : codes.onCancel)();
        });
    } else if (steps.isAskedBefore && chance(60)) {
      note(`${name(page)} goes to see`);
      const same = sendings.filter((one) => one.person === person && one.amount === order.amount);
      page.look = {
        ids: steps.unfinishedIds(),
        sought: same.map((sending) => [sending, sending.answers]),
        isShown: false,
        isLoading: false,
      };
      page.order = null;
      look(page);
    } else if (!steps.isAskedBefore && chance(85)) {
      note(`${name(page)} confirms ${order.amount}`);
      page.isBusy = true;
      page.isClosed = isTransfer;
      await flush(() => {
        // Not awaited: submit ends after a later move has delivered its answers, so waiting here
        // would block the run.
        void steps.submit().then(() => {
          page.isBusy = false;
        });
      });
    } else {
      note(`${name(page)} closes`);
      page.order = null;
    }
  };

  const move = async (losses: number) => {
    const next = pick(calls);
    // A call needs one move to be processed and another to be heard. With 25 losses, each stage
    // fails in a quarter of the cases; with 0, none does.
    if (!next.processed && !chance(losses)) next.processed = next.process();
    else {
      const answer = next.processed && !chance(losses) ? next.processed : LOST;
      calls = calls.filter((one) => one !== next);
      note(`${name(next.page)} hears ${JSON.stringify(answer)}`);
      active = next.page;
      await flush(() => next.arrive(answer));
    }
  };

  const check = () => {
    for (const page of pages) {
      const isTold = page.order !== null && page.read().isAskedBefore;
      if (page.toldOf && page.toldOf === page.order && !isTold) fail('The warning was taken back');
      page.toldOf = isTold ? page.order : null;
    }
    if (fault) throw new Error(fault);
  };

  // Both pages were opened before anybody was signed in, so this replaces them.
  await signIn('a');
  for (let count = 0; count < EVENTS; count += 1) {
    const event = roll(100);
    // With calls under way, 45 of 100 events move one and 43 are presses. Without any, all 88 are
    // presses.
    if (calls.length > 0 && event < 45) await move(25);
    else if (event < 88) await press(pick(pages));
    else if (event < 91) {
      const one = books.length > 0 && pick(books);
      // The app isn't told, so the sending stays unsettled.
      if (one && one.state === 'waits') {
        one.state = pick(['gone', 'over']);
        note(`${one.id} ends elsewhere`);
      }
    } else if (event < 94) {
      isFull = !isFull;
      wasFull ||= isFull;
      note(isFull ? 'full' : 'room again');
    } else if (event < 97) {
      const index = roll(2);
      note(`reload ${index}`);
      await reload(index);
    } else await signIn(person === 'a' ? 'b' : 'a');
    check();
  }

  // From here on all responses arrive: the user must be able to send a withdrawal.
  while (calls.length > 0) await move(0);
  const [page] = pages as [Page];
  const count = sendings.length;
  page.look = undefined;
  page.order = null;
  for (let tries = 0; sendings.length === count; tries += 1) {
    if (tries > 60) fail('Kept from withdrawing');
    check();
    await press(page);
    // Answers lookups and codes until a new request is made, whose own answer no longer matters.
    while (calls.length > 0 && sendings.length === count) await move(0);
    check();
  }
  for (const one of pages) await one.close();
  queryClient.clear();
  return sendings.length;
};

test('whose money it would be is asked for first, and nothing is sent before that is known', async () => {
  const getPersonalInfo = jest.spyOn(KYCChapar, 'getPersonalInfo');
  // The first lookup of the user fails, so the first submit must send nothing. The second one
  // finds the user and sends once.
  getPersonalInfo.mockResolvedValueOnce({ success: false });
  getPersonalInfo.mockResolvedValue({ success: true, data: { user: { sId: 'a' } } } as never);
  jest.spyOn(CoreChapar, 'getBetaService').mockResolvedValue({ success: false });
  store.dispatch(UserSlice.setInitial());
  const order = orderOf(3);
  const request = jest.fn(async () => ({ success: false }));
  const steps = renderHook(() =>
    useOrderSteps({ order, request, onSent: jest.fn(), onCanceled: jest.fn() }),
  );
  await steps.draw();
  await steps.run(() => steps.current().submit());
  expect(request).not.toHaveBeenCalled();
  await steps.run(() => steps.current().submit());
  expect(request).toHaveBeenCalledTimes(1);
  await steps.unmount();
});

// The stored record waits for withdrawal 1. The history lists failedId as failed, so 2 leaves the
// outcome of withdrawal 1 unknown.
test.each([
  ['is sent again if it has failed', 1, false, 1],
  ['is not sent if another tab has done so in the meantime', 1, true, 0],
  ['is not sent if the history lacks it', 2, false, 0],
])('the same withdrawal %s', async (_name, failedId, isSentElsewhere, count) => {
  store.dispatch(UserSlice.setUser({ sId: 'a' } as never));
  // Each case has its own amount, because the records of the former case are still stored.
  const order = orderOf(10 * failedId + count);
  const what = digestOf(order);
  keepUnfinished({ what, withdrawId: 1 });
  jest.spyOn(FundChapar, 'getWithdraws').mockImplementation(async () => {
    // Adds a record during the lookup, as another tab would. It has no id, so the second reading
    // of the records ends in a warning.
    if (isSentElsewhere) keepUnfinished({ what });
    return {
      success: true,
      data: { dataList: [{ id: failedId, statusId: FAILED, status: {} }] },
    } as never;
  });
  const request = jest.fn(async () => ({ success: false }));
  const steps = renderHook(() =>
    useOrderSteps({ order, request, onSent: jest.fn(), onCanceled: jest.fn() }),
  );
  await steps.draw();
  await steps.run(() => steps.current().submit());
  expect(request).toHaveBeenCalledTimes(count);
  expect(steps.current().isAskedBefore).toBe(count === 0);
  await steps.unmount();
});

test('no order of events sends money twice unseen, or keeps somebody from sending', async () => {
  let sent = 0;
  for (let seed = 1; seed <= RUNS; seed += 1) sent += await play(seed);
  // Each run ends with a new request, which makes at least 50. A higher sum proves that the random
  // events sent some too.
  expect(sent).toBeGreaterThan(RUNS);
});
