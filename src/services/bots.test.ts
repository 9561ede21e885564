/** @jest-environment ./src/testing/networkEnvironment.ts */
import { availableOf, keep, testSandboxCalls } from '#/testing/sandboxCalls';
import { gridBotsOf } from '../../sandbox/gridBots';
import type { State } from '../../sandbox/state';
import { BotChapar } from './bot/botChapar';

/**
 * A currency id, used to look up balances; the next constant is a pair id, and the two must not be
 * swapped.
 */
const RIAL = 2;
const TETHER_RIAL = 11;
/**
 * The calls below pass `limit: 5` and mostly no offset, so this also checks that a missing offset
 * is sent as 0.
 */
const PAGE = 'offset=0&limit=5';

/** Ids and amounts that later calls and checks need. */
const known: Record<string, number> = {};
/**
 * Filled in by `startMartingaleBot`. The table is built while this is still empty, so entries that
 * need it read it inside functions.
 */
let slug = '';
/**
 * Set by the last callback of `testSandboxCalls`, so it may be read only inside functions that run
 * later.
 */
let exchange: State;

const available = (key: string, currencyId: number) => availableOf(exchange, key, currencyId);

const range = { pairId: TETHER_RIAL, lowerPrice: 900_000, upperPrice: 1_250_000 };
/**
 * The same range as above under the server's names: calls take the camelCase form, and the
 * expected bodies use this one.
 */
const grid = { pair_id: TETHER_RIAL, lower_price: 900_000, upper_price: 1_250_000 };
// The order of entries matters. A start stores the ids that later entries put in their paths, and
// a stop has to come before the list of ended bots. Entries that use `known` or `slug` therefore
// can't run alone. `sends` names the method, the key of the base URL and the path.
testSandboxCalls(
  'bots',
  {
    checkBotIsAllowed: {
      // The slash in the id must be encoded as %2F, or it would split the path into one more
      // segment.
      call: () => BotChapar.checkBotIsAllowed({ sId: 'a/b' }),
      sends: 'GET API_URL_V2 bot/authentication/users/a%2Fb/',
    },
    spotGridMarketActivationStatus: {
      call: () => BotChapar.spotGridMarketActivationStatus({ pairId: TETHER_RIAL }),
      sends: 'POST API_URL_V2 bot/spotgrid-bots/pair_is_active/',
      body: { pair_id: TETHER_RIAL },
      returns: { isActive: true },
    },
    spotGridGetAutoParameters: {
      // The method may return `undefined`, as the last test shows, so a failed result takes its
      // place here.
      call: async () =>
        (await BotChapar.spotGridGetAutoParameters({ pairId: TETHER_RIAL })) ?? {
          success: false,
        },
      sends: 'POST API_URL_V2 bot/spotgrid-bots/auto_parameters/',
      body: { pair_id: TETHER_RIAL },
      returns: { parameters: { gridNumber: 15, lowerPrice: expect.closeTo(947_000, -5) } },
    },
    spotGridGetGridNumberRange: {
      call: () => BotChapar.spotGridGetGridNumberRange(range),
      sends: 'POST API_URL_V2 bot/spotgrid-bots/max_grid_number/',
      body: grid,
      returns: { gridNumberRange: { min: 2, max: 55 } },
    },
    spotGridGetGridInfo: {
      // The range spans 350,000, so 10 grids are 35,000 apart.
      call: () => BotChapar.spotGridGetGridInfo({ ...range, gridNumber: 10 }),
      sends: 'POST API_URL_V2 bot/spotgrid-bots/grid_info/',
      body: { ...grid, grid_number: 10 },
      returns: { gridInfo: { gridInterval: 35_000, minOrderProfit: 2.4, maxOrderProfit: 3.49 } },
    },
    spotGridGetStartParameters: {
      // No base investment is passed, yet the body must contain it as 0.
      call: () =>
        BotChapar.spotGridGetStartParameters({
          ...range,
          gridNumber: 10,
          quoteInvestment: 20_000_000,
        }),
      sends: 'POST API_URL_V2 bot/spotgrid-bots/start_parameters/',
      body: { ...grid, grid_number: 10, quote_investment: 20_000_000, base_investment: 0 },
      returns: {
        parameters: { marketOrderSide: 'BUY', marketOrderVolume: expect.closeTo(9.6, 0) },
      },
      rejects: true,
    },
    spotGridStart: {
      call: () => {
        // Has to be read before the bot starts, because the start takes the investment out of the
        // available balance.
        known.rials = available('bots', RIAL);
        return keep(
          BotChapar.spotGridStart({
            ...range,
            gridNumber: 10,
            baseInvestment: 5,
            quoteInvestment: 20_000_000,
            lowerHuntingPrice: 3,
            upperHuntingPrice: 4,
          }),
          ({ id = 0 }) => {
            // Later entries build their paths from this id. The default of 0 above covers a reply
            // without one.
            known.gridId = id;
          },
        );
      },
      sends: 'POST API_URL_V2 bot/spotgrid-bots/start/',
      body: {
        ...grid,
        grid_number: 10,
        base_investment: 5,
        quote_investment: 20_000_000,
        hunt_price_lower_percent: 3,
        hunt_price_upper_percent: 4,
      },
      returns: { id: expect.any(Number), status: true },
    },
    'getSpotGridBots that run': {
      call: () => BotChapar.getSpotGridBots({ status: 'active', limit: 5 }),
      sends: `GET API_URL_V2 bot/spotgrid-bots/alive/?${PAGE}`,
      // A function, because `known` is filled only once the bot has started. The balance must have
      // dropped by exactly the quote investment of 20,000,000. The empty object stands for a
      // second bot whose fields don't matter.
      returns: () => {
        expect(available('bots', RIAL)).toBe(known.rials - 20_000_000);
        return { dataList: [{ id: known.gridId, endedAt: null }, {}], pagination: { count: 2 } };
      },
    },
    getSpotGridSingleBot: {
      call: () => BotChapar.getSpotGridSingleBot({ botId: known.gridId }),
      sends: () => `GET API_URL_V2 bot/spotgrid-bots/${known.gridId}/detail_info/`,
      // Compares the start date with the sandbox's own state, where the new bot is expected first
      // in that person's list. The percentages 3 and 4 must return as they were sent.
      returns: () => ({
        gridNumber: 10,
        status: 4,
        startDate: new Date(gridBotsOf(exchange, exchange.people[5])[0].startedAt),
        huntPriceLower: 3,
        huntPriceUpper: 4,
      }),
    },
    getUserBot: {
      call: () => BotChapar.getUserBot({ id: known.gridId }),
      sends: () => `GET API_URL_V2 bot/user-bots/bots/${known.gridId}`,
      returns: () => ({ bot: { id: known.gridId } }),
    },
    getBotOpenOrders: {
      call: () => BotChapar.getBotOpenOrders({ id: known.gridId }),
      // Unlike the detail path of the spot grid, this one belongs to orders in general and takes
      // just the bot's id.
      sends: () => `GET API_URL_V2 bot/orders/${known.gridId}/open/`,
      returns: {
        orders: expect.arrayContaining([
          expect.objectContaining({ orderSide: 'BUY', orderType: 'LIMIT' }),
          expect.objectContaining({ orderSide: 'SELL', status: 'NOT_EXECUTED' }),
        ]),
      },
    },
    getBotExecutedOrders: {
      // The bot's first purchase is a market order. Executed orders come without a submitted
      // price, hence the null.
      call: () => BotChapar.getBotExecutedOrders({ id: known.gridId, limit: 5 }),
      sends: () => `GET API_URL_V2 bot/executions/${known.gridId}/all/?${PAGE}`,
      returns: { dataList: [{ orderType: 'MARKET', status: 'EXECUTED', submitPrice: null }] },
    },
    spotGridStop: {
      // The lower-case 'both' must be sent as 'Both'. This entry ends the bot, so entries that
      // need it running belong above.
      call: () => BotChapar.spotGridStop({ id: known.gridId, type: 'both' }),
      sends: () => `POST API_URL_V2 bot/spotgrid-bots/${known.gridId}/manual_stop/`,
      body: { withdraw_method: 'Both' },
    },
    'getSpotGridBots that have ended': {
      // Any status other than 'active' selects the path for ended bots. The offset of 0 is given
      // here and must produce the same query as a missing one.
      call: () => BotChapar.getSpotGridBots({ status: 'history', offset: 0, limit: 5 }),
      sends: `GET API_URL_V2 bot/spotgrid-bots/not_alive/?${PAGE}`,
      // The stopped bot now has status 6, where it had 4 while running.
      returns: () => ({ dataList: [{ id: known.gridId, status: 6 }, {}] }),
    },
    getBotLeaderboard: {
      // Rows have no id of their own, so the records are expected to have their positions, 0 and
      // 1.
      call: () => BotChapar.getBotLeaderboard(),
      sends: 'GET API_URL_V2 bot/spotgrid-bots/leader_board/',
      returns: { 0: { id: 0 }, 1: { id: 1, copyAttributes: { gridNumber: 15 } } },
    },

    getMarketActivationStatus: {
      // Martingale calls go to another base URL, and their paths use hyphens where the spot grid
      // has underscores.
      call: () => BotChapar.getMarketActivationStatus({ pairId: TETHER_RIAL }),
      sends: 'POST BOT_API_URL v1/martingale/pair-is-active/',
      body: { pair_id: TETHER_RIAL },
      returns: { isActive: true },
    },
    startMartingaleBot: {
      // Text and numbers must be sent in the form given. The cool-down of 0 has to appear in the
      // body, so it must not be dropped as if it were unset.
      call: () =>
        keep(
          BotChapar.startMartingaleBot({
            pairId: TETHER_RIAL,
            quoteInvestment: '30000000',
            targetProfit: 50,
            maxLosses: 3,
            decreasePriceStep: 30,
            investMultiplier: 2,
            maxRound: 5,
            coolDownSeconds: 0,
          }),
          ({ bot }) => {
            // Both identifiers are kept, because the call for a single bot takes the id and those
            // for rounds, stop loss and stopping take the slug.
            known.martingaleId = bot.id;
            slug = bot.slug;
          },
        ),
      sends: 'POST BOT_API_URL v1/martingale/start/',
      body: {
        pair_id: TETHER_RIAL,
        quote_investment: '30000000',
        target_profit: 50,
        max_losses: 3,
        decrease_price_step: 30,
        invest_multiplier: 2,
        max_round: 5,
        cool_down_seconds: 0,
      },
      returns: { bot: { currentRound: 1, balances: { 0: { type: 'AGGREGATED_ENTRY' } } } },
    },
    'getMartingaleBots that run': {
      call: () => BotChapar.getMartingaleBots({ status: 'active', limit: 5 }),
      sends: `GET BOT_API_URL v1/martingale/alive/?${PAGE}`,
      returns: () => ({ dataList: [{ id: known.martingaleId }, {}] }),
    },
    getUserBotOverview: {
      // Placed between the start and the stop of the martingale bot, so the count of 3 depends on
      // this position.
      call: () => BotChapar.getUserBotOverview(),
      sends: 'GET API_URL_V2 bot/user-bots/overview/',
      returns: { overview: { activeBotCount: 3 } },
    },
    getSingleMartingaleBot: {
      call: () => BotChapar.getSingleMartingaleBot({ botId: known.martingaleId }),
      sends: () => `GET BOT_API_URL v1/martingale/${known.martingaleId}/`,
      // Reads `slug` when called, not when the table is built. No stop loss was passed at the
      // start, so null is expected.
      returns: () => ({ slug, stopLoss: null, endedAt: null }),
    },
    getMartingaleBotRounds: {
      call: () => BotChapar.getMartingaleBotRounds({ slug, limit: 5 }),
      // A function too: a plain template would hold the empty slug from the time the table was
      // built.
      sends: () => `GET BOT_API_URL v1/martingale/${slug}/rounds/?${PAGE}`,
      returns: {
        dataList: [{ isOperating: true, endedAt: null, orders: [{ orderSide: 'BUY' }] }],
      },
    },
    getMartingaleBotStopLoss: {
      call: () => BotChapar.getMartingaleBotStopLoss({ slug }),
      sends: () => `GET BOT_API_URL v1/martingale/${slug}/stop-loss/`,
      returns: { stopLoss: { pairId: TETHER_RIAL, orders: [] } },
    },
    stopMartingaleBot: {
      // The caller passes no withdrawal method, but the body must still name 'Both'.
      call: () => BotChapar.stopMartingaleBot({ slug }),
      sends: () => `PUT BOT_API_URL v1/martingale/${slug}/stop/`,
      body: { withdraw_method: 'Both' },
      rejects: true,
    },
    'getMartingaleBots that have ended': {
      call: () => BotChapar.getMartingaleBots({ status: 'history', limit: 5 }),
      sends: `GET BOT_API_URL v1/martingale/not-alive/?${PAGE}`,
      // Same bot as started above, found by its id among the ended ones with status 6.
      returns: () => ({ dataList: [{ id: known.martingaleId, status: 6 }] }),
    },
    getMartingaleBotLeaderboard: {
      call: () => BotChapar.getMartingaleBotLeaderboard(),
      sends: 'GET BOT_API_URL v1/martingale/leaderboard/',
      returns: {
        0: { id: 'martingale-0', entryPrice: expect.closeTo(96_400, -4), targetProfit: 1.5 },
      },
    },
    getRebalanceBotLeaderboard: {
      // The first bot rebalances every 12 hours, so its threshold is null; a bot has one or the
      // other.
      call: () => BotChapar.getRebalanceBotLeaderboard(),
      sends: 'GET API_URL_V2 bot/v2/rebalances/leaderboard',
      returns: { 0: { rebalancePeriod: 12, rebalanceThreshold: null } },
    },
  },
  ({ state }) => {
    // Gives the functions above access to the sandbox's balances and bots.
    exchange = state;
  },
);

// A pair id of 0 means that none is chosen. The result is then `undefined` instead of a failure,
// so callers must allow for both.
test('no grid parameters are asked for while no pair is chosen', async () => {
  expect(await BotChapar.spotGridGetAutoParameters({ pairId: 0 })).toBeUndefined();
});
