/** @jest-environment ./src/testing/networkEnvironment.ts */
import { availableOf, keep, testSandboxCalls } from '#/testing/sandboxCalls';
import type { State } from '../../sandbox/state';
import { IsolatedMarginChapar } from './isolatedMargin/isolatedMarginChapar';

const RIAL = 2;
/**
 * Equal to `RIAL` by coincidence: this is the id of a market, the other the id of a currency, so
 * the two are not interchangeable.
 */
const BITCOIN_RIAL = 2;

/** Ids and amounts that later calls and checks need. */
const known: Record<string, number> = {};
/**
 * Assigned by the callback at the end of the file. `available` must therefore be called from
 * within a test step, not while the module loads.
 */
let exchange: State;

const available = (key: string, currencyId: number) => availableOf(exchange, key, currencyId);

/**
 * Passed to `keep` when the position is opened; the later steps build their URLs and expectations
 * from the id stored here.
 */
const idOf = ({ id }: { id: number }) => {
  known.botId = id;
};
// Steps depend on each other in this order: the position is opened, funded, changed, read, closed
// and then found among the closed ones. Moving a step before `openPosition` would leave it without
// a bot id.
testSandboxCalls(
  'margin',
  {
    getIsolateMarginConfig: {
      call: () => IsolatedMarginChapar.getIsolateMarginConfig(),
      sends: 'GET API_URL_V2 bot/v2/margins/config',
      returns: {
        leveragePairs: {
          [BITCOIN_RIAL]: { maxLeverage: 10, minInvest: 1e6, maxPositionSize: 5e9 },
        },
      },
    },
    openPosition: {
      call: () => {
        // Has to be read before the position is opened, as the check in `getPosition` compares
        // against the balance from before.
        known.rials = available('margin', RIAL);
        return keep(
          IsolatedMarginChapar.openPosition({
            funds: { [RIAL]: '10000000' },
            leverage: 4,
            side: 'SELL',
            pairId: BITCOIN_RIAL,
            stopLoss: 1e12,
          }),
          idOf,
        );
      },
      sends: 'POST API_URL_V2 bot/v2/bots',
      body: {
        initial_funds: { [RIAL]: '10000000' },
        strat_config: {
          leverage: 4,
          order_side: 'sell',
          pair_id: BITCOIN_RIAL,
          stoploss_price: 1e12,
        },
        strat_type: 'ISOLATED_MARGIN',
      },
      returns: { orderSide: 'SELL', status: 'ACTIVE' },
      rejects: true,
    },
    addGuarantee: {
      call: () =>
        IsolatedMarginChapar.addGuarantee({
          id: known.botId,
          amount: 2_000_000,
          currencyId: RIAL,
        }),
      // A function, because the bot id is unknown until `openPosition` has run. A plain template
      // string would be built when the module loads and contain "undefined".
      sends: () => `POST API_URL_V2 bot/v2/bots/${known.botId}/transferences`,
      body: {
        amount: 2_000_000,
        currency_id: RIAL,
        txid_postfix: expect.stringMatching(/^Transfer_\d+$/),
      },
      rejects: true,
    },
    setPositionOptionalParameters: {
      // Covers both directions: null removes the stop loss set on opening, and 1000 sets a take
      // profit that was not there. `getPosition` then expects exactly these two values.
      call: () =>
        IsolatedMarginChapar.setPositionOptionalParameters({
          id: known.botId,
          stopLoss: null,
          takeProfit: 1000,
        }),
      sends: () => `PATCH API_URL_V2 bot/v2/margins/${known.botId}`,
      body: { stoploss_price: null, takeprofit_price: 1000 },
      rejects: true,
    },
    getPosition: {
      call: () => IsolatedMarginChapar.getPosition({ botId: known.botId }),
      sends: () => `GET API_URL_V2 bot/v2/margins/${known.botId}`,
      returns: () => {
        // Opening took 10,000,000 rials and the added guarantee 2,000,000, so the margin balance
        // must have dropped by 12,000,000.
        expect(available('margin', RIAL)).toBeCloseTo(known.rials - 12_000_000);
        // A negative precision widens the tolerance of `closeTo`: -10 accepts a difference below
        // 10^10 / 2, so the open price may lie within 5e9 of 1.01e11. `initialFund` stays at
        // 10,000,000, while `guarantee` includes the later 2,000,000.
        return {
          botId: known.botId,
          initialFund: 10_000_000,
          guarantee: 12_000_000,
          openPrice: expect.closeTo(1.01e11, -10),
          liquidPrice: expect.closeTo(1.29e11, -10),
          closePrice: 0,
          stopLossPrice: null,
          takeProfitPrice: 1000,
          balances: [],
        };
      },
    },
    'getOpenPositions of one pair': {
      // No page is given, yet the URL is expected to ask for page 1.
      call: () => IsolatedMarginChapar.getOpenPositions({ open: true, pairId: BITCOIN_RIAL }),
      sends: 'GET API_URL_V2 bot/v2/margins/paginated?is_active=true&pair_id=2&page=1',
      // The position opened above comes first. The empty object stands for a second position whose
      // content does not matter here.
      returns: () => ({ positions: [{ botId: known.botId }, {}], count: 2, next: null }),
    },
    closePosition: {
      call: () => IsolatedMarginChapar.closePosition({ id: known.botId }),
      sends: () => `DELETE API_URL_V2 bot/v2/bots/${known.botId}`,
      rejects: true,
    },
    'getOpenPositions that are closed': {
      // Page 0 of the app is page 1 of the server.
      call: () => IsolatedMarginChapar.getOpenPositions({ open: false, page: 0 }),
      sends: 'GET API_URL_V2 bot/v2/margins/paginated?is_active=false&page=1',
      // The debt follows from the opening: 10,000,000 rials at leverage 4 are 40,000,000, which at
      // a price near 1.01e11 is about 0.0004. The returned rials may differ from 11,600,000 by
      // less than 500,000, as the precision is -6.
      returns: () => ({
        positions: [
          {
            botId: known.botId,
            botStatus: 'DELETED',
            closedBy: 'USER_REQUEST',
            closePrice: expect.closeTo(1.01e11, -10),
            closeBalances: { 1: { currencyId: 1, debt: expect.closeTo(0.0004, 4) } },
            transferredBackBalances: { [RIAL]: expect.closeTo(11_600_000, -6) },
          },
          {},
        ],
      }),
    },
  },
  ({ state }) => {
    exchange = state;
  },
);
