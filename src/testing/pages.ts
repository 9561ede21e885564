import Big from 'big.js';
import { act } from 'react';
import { AccountType } from '#/constants/enums';
import { TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import type { RootRoute } from '#/constants/routes';
import { FundChapar } from '#/services/fund/fundChapar';
import { UserChapar } from '#/services/user/userChapar';
import { DictionaryActions } from '#/state/dictionaryActions';
import { queryClient } from '#/state/queryClient';
import { store } from '#/state/store';
import { RIAL, TETHER } from '../../sandbox/coins';
import { NETWORKS } from '../../sandbox/networks';
import { openPosition } from '../../sandbox/positions';
import { accountsOf, changeDebt } from '../../sandbox/state';
import { runHeldTimers } from './heldTimers';
import { openPage } from './openPage';
import { disturb, eventually, exchange, personOf, type Step, signInAs, take } from './openScreens';

/*
 * Compares pages with snapshots, for users of the sandbox, whose clock stands still: all that the
 * page shows, what each step adds, or removes if it adds nothing, and the requests behind it. After
 * an intended change, `npx jest pages -u` updates the snapshots; the difference shows what users
 * will see.
 */

jest.mock('#/components/BotIcon/BotIcon', () => ({ BotIcon: () => null }));
jest.mock('#/platform/fonts', () => ({}));
jest.mock('react-native-web/dist/exports/RefreshControl', () =>
  require('#/platform/web/RefreshControl'),
);
// QR codes as text.
jest.mock(
  'react-native-qrcode-svg',
  () =>
    ({ value }: { value: string }) =>
      value,
);
jest.mock('#/utils/secondTap', () => require('#/testing/stillButtons'));

/** Some time after the orders and withdrawals below. */
const OPENED_AT = Date.parse('2026-03-02T12:33:04Z');

const { stopClock } = globalThis as unknown as { stopClock: (now: number) => void };

beforeAll(async () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  stopClock(Date.parse('2026-03-01T10:30:00Z'));
  jest.spyOn(exchange.market, 'beat').mockReturnValue();
  exchange.reset();
  // Pages then request what they would otherwise receive at any time.
  exchange.realtime.cut(Number.POSITIVE_INFINITY);
  await store.dispatch(DictionaryActions.getLastTradesAction());

  await signInAs('margin');
  const { state, market } = exchange;
  const person = personOf('margin');
  const order = { pairId: TETHER_RIAL_PAIR_ID, side: 'BUY', type: 'LIMIT', accountId: 0 } as const;
  await UserChapar.submitOrder({ ...order, price: 500_000, amount: 100 });
  await UserChapar.submitOrder({ ...order, price: 1_300_000, amount: 7 });
  const [account] = accountsOf(state, person).filter(
    ({ type }) => type === AccountType.CROSS_MARGIN,
  );
  const credit = { ...order, accountId: account?.id ?? 0, isCreditEnable: true };
  await UserChapar.submitOrder({ ...credit, price: 1_300_000, amount: 900 });
  await UserChapar.submitOrder({ ...credit, price: 600_000, amount: 8 });

  // Close to the liquidation.
  if (account) changeDebt(state, account, RIAL, new Big(8_200_000_000));

  const wish = { pairId: 2, fund: new Big(50_000_000), leverage: 4 };
  const prices = { takeProfit: 12e10, stopLoss: 8e10 };
  openPosition(state, market, person, { ...wish, side: 'buy', prices: { ...prices, entry: 9e10 } });
  const closing = { ...prices, entry: 11e10, close: 13e10 };
  openPosition(state, market, person, { ...wish, side: 'buy', prices: closing }).closingBy =
    'USER_REQUEST';

  await signInAs('authenticator');
  const trc20 = NETWORKS.find(({ currencyId, name }) => currencyId === TETHER && name === 'TRC20');
  const address = 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE';
  const withdrawal = { currencyId: TETHER, networkId: trc20?.id, address };
  const { data } = await FundChapar.requestWithdraw({ ...withdrawal, amount: 30 });
  await FundChapar.cancelWithdraw({ withdrawId: data?.withdrawId ?? 0 });
  await FundChapar.requestWithdraw({ ...withdrawal, amount: 20 });
  await UserChapar.createInviteLink({
    description: 'Friends',
    isDefault: false,
    myBonusAmount: '10',
  });

  stopClock(OPENED_AT);
  await Promise.all([
    store.dispatch(DictionaryActions.getPairsOHLCAction()),
    store.dispatch(DictionaryActions.getMaxLeverageAction()),
    store.dispatch(DictionaryActions.getLeveragePairsAction()),
  ]);
});

beforeEach(() => stopClock(OPENED_AT));

/** Texts and values of fields. Marks what is selected with "+" and what is disabled with "-". */
const readPage = (): string[] => {
  const texts: string[] = [];
  const nodes = document.createTreeWalker(
    document.body,
    NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT,
  );
  while (nodes.nextNode()) {
    const node = nodes.currentNode;
    if (node instanceof HTMLElement) {
      if (node.getAttribute('aria-disabled') === 'true') texts.push('-');
      if (node.matches('[aria-checked=true], [aria-selected=true]')) texts.push('+');
      if (node instanceof HTMLIFrameElement) texts.push(node.src);
      if (node instanceof HTMLInputElement) texts.push(`[${node.value}]`);
    } else if (node.textContent?.trim()) {
      texts.push(node.textContent.trim());
    }
  }
  return texts.map((text) => text.replace(/localhost:\d+/g, 'localhost'));
};

const inLines = (texts: string[]) =>
  texts
    .join(' | ')
    .replace(/(.{1,96})( |$)/g, '$1\n')
    .trim();

/** The texts of `page` that `other` lacks. */
const missingFrom = (other: string[], page: string[]) => {
  const rest = [...other];
  return page.filter((text) => {
    const known = rest.indexOf(text);
    if (known >= 0) rest.splice(known, 1);
    return known < 0;
  });
};

/** What has appeared since `before`, and if that is no text, only marks, also what is gone. */
const readChanges = (before: string[]) => {
  const after = readPage();
  const appeared = missingFrom(before, after);
  const gone = appeared.every((text) => /^[+-]$/.test(text)) ? missingFrom(after, before) : [];
  return [inLines(appeared), gone.length ? `gone: ${inLines(gone)}` : ''];
};

const opened = jest.spyOn(XMLHttpRequest.prototype, 'open');
const sent = jest.spyOn(XMLHttpRequest.prototype, 'send');

/** The different requests since the last call. */
const readRequests = () => {
  const requests = opened.mock.calls.map(([method, url], index) => {
    const path = String(url).replace(/^.*localhost:\d+\/|api\/v[\d.]+\//g, '');
    return `${method} ${path} ${sent.mock.calls[index]?.[0] ?? ''}`.trim();
  });
  opened.mockClear();
  sent.mockClear();
  return [...new Set(requests)].sort().join('\n');
};

/** Waits until no request is running and the page no longer changes. */
const settle = async () => {
  let shown = '';
  let checks = 0;
  await eventually(() => {
    const before = shown;
    shown = readPage().join();
    checks = queryClient.isFetching() || shown !== before ? 0 : checks + 1;
    expect(checks).toBe(5);
  });
};

/** A page, who opens it, and the steps there. Without steps, its whole text is compared. */
export type Page = [
  name: string,
  person: string,
  route: RootRoute,
  params?: object,
  ...steps: Step[],
];

const expectPage = async ([, , first, params, ...steps]: Page) => {
  readRequests();
  await openPage(first, params);
  await settle();
  const seen = steps.length ? [] : [inLines(readPage()), readRequests()];
  const see = async (name: string, doIt: () => Promise<void>) => {
    const before = readPage();
    await doIt();
    await settle();
    seen.push(`> ${name}`, ...readChanges(before), readRequests());
  };
  for (const step of steps) await see(String(step), () => take([step]));
  await see('A minute later', async () => {
    stopClock(OPENED_AT + 60_000);
    await act(async () => runHeldTimers());
  });
  stopClock(OPENED_AT + 120_000);
  const lists = [...document.querySelectorAll<HTMLElement>('[role=button][aria-label=Refresh]')];
  if (lists.length) {
    await see('Refresh', () =>
      act(async () => {
        for (const list of lists) list.click();
      }),
    );
  }
  expect(seen.filter(Boolean).join('\n')).toMatchSnapshot();
};

/** Pages without steps are also compared while the exchange refuses everything. */
export const testPages = (pages: Page[]) => {
  const rows = (some: Page[]) => some.map((page) => ({ name: page[0], page }));

  test.each(rows(pages))('$name', async ({ page }) => {
    await signInAs(page[1]);
    await expectPage(page);
  });

  test.each(rows(pages.filter(([, , , , ...steps]) => !steps.length)))(
    '$name, while the exchange refuses everything',
    async ({ page }) => {
      await signInAs(page[1]);
      disturb('refuse', '', { method: undefined, times: Number.POSITIVE_INFINITY });
      await expectPage(page);
    },
  );
};
