/*
 * Checks the values and display texts of grid and martingale bots built from partial records.
 * Pairs and a currency go into the app's store first, because the models look up their market and
 * its precisions there instead of carrying them. The helpers fill in what the constructors need
 * and cast the rest, so a test names just the fields that matter to it.
 */
import { BotBalanceType, BotOrderStatusEnum } from '#/constants/enums';
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { botDTO } from '#/services/bot/spotGridTransformers';
import type {
  MartingaleBotRecord,
  ServerSpotGridBot,
  SpotGridBotRecord,
} from '#/services/bot/types';
import { DictionarySlice } from '#/state/dictionary';
import { store } from '#/state/store';
import { currencyRecord, pairRecord } from '#/testing/dictionary';
import { MartingaleBot } from './martingaleBot';
import { MartingaleBotStatusEnum } from './martingaleStatus';
import { SpotGridBot } from './spotGridBot';
import { SpotGridBotStatusEnum } from './spotGridStatus';

const RIAL_PAIR = 1;
const TETHER_PAIR = 2;
/**
 * Not put into the store, so a bot with this pair falls back to DEFAULT_PAIR.
 */
const UNKNOWN_PAIR = 3;

const pair = (pairId: number, currencyId: number, precision: number) =>
  pairRecord({
    pairId,
    baseCurrency: { currencyId: 1, precision: 4, symbol: { en: 'btc', fa: 'بیت‌کوین' } },
    quoteCurrency: { currencyId, precision, symbol: { en: 'q', fa: 'ک' } },
  });

beforeAll(() => {
  store.dispatch(
    DictionarySlice.setPairs({
      [RIAL_PAIR]: pair(RIAL_PAIR, RIAL_CURRENCY_ID, 0),
      [TETHER_PAIR]: pair(TETHER_PAIR, TETHER_CURRENCY_ID, 1),
    }),
  );
  // Tether has 2 decimals as a currency but 1 as the quote of its pair. That lets the tests tell
  // money from prices: a profit reads 1,234.56 and a price 20.0.
  store.dispatch(
    DictionarySlice.setCurrencies({
      [TETHER_CURRENCY_ID]: currencyRecord({ currencyId: TETHER_CURRENCY_ID, precision: 2 }),
    }),
  );
});

const spotGrid = (record: Partial<SpotGridBotRecord>) =>
  new SpotGridBot({ pairId: TETHER_PAIR, ...record } as SpotGridBotRecord);

/**
 * The constructor maps over the balances and reads fields of the latest one, so both need a value
 * even in tests that don't use them.
 */
const martingale = (record: Partial<MartingaleBotRecord>) =>
  new MartingaleBot({
    pairId: TETHER_PAIR,
    balances: [],
    latestAggregatedBalance: {},
    ...record,
  } as unknown as MartingaleBotRecord);

/**
 * Returns the key itself, so the tests can compare keys without loading translations.
 */
const text = (key: string) => key;

// PROCESSING counts as being created and as active at once, and its colour comes from the former.
// 99 stands for a code that the enum has no name for.
test.each([
  ['PROCESSING', 'info', true, 'status.PROCESSING'],
  ['NORMAL_RUNNING', 'success', true, 'status.NORMAL_RUNNING'],
  ['CRASHED', 'error', false, 'status.CRASHED'],
  [99, 'error', false, '--'],
] as const)('a grid bot that is %s', (status, color, isActive, label) => {
  const bot = spotGrid({
    status: typeof status === 'number' ? status : SpotGridBotStatusEnum[status],
  });
  expect([bot.statusColor, bot.isActive, bot.statusStr(text)]).toEqual([color, isActive, label]);
});

test('only an active grid bot can be stopped', () => {
  // A numeric enum also has its codes as keys, which lead back to the names; this leaves just the
  // names.
  const names = Object.keys(SpotGridBotStatusEnum).filter((name) => Number.isNaN(Number(name)));
  const active = names.filter(
    (name) => spotGrid({ status: SpotGridBotStatusEnum[name as 'CRASHED'] }).isActive,
  );
  // STOPP matches both STOPPING and STOPPED. A new status without any of these name parts must
  // join the active set, or this test fails.
  expect(active).toEqual(names.filter((name) => !/JUST_CREATED|CRASHED|STOPP/.test(name)));
});

test('prices of a grid bot are cut to their market, money to its currency, percentages to two decimals', () => {
  const bot = spotGrid({
    profit: '1234.567',
    profitPercent: -1.239,
    apr: 12.3456,
    minOrderProfit: 0.5,
    maxOrderProfit: 1.1,
    perGridVolume: 0,
    upperPrice: 20,
    lowerPrice: 10.5,
  });
  expect(bot.profitStr()).toBe('1,234.56');
  expect(bot.profitPercentStr()).toBe('-1.23%');
  expect(bot.aprStr()).toBe('12.34%');
  // The mean of 0.5 and 1.1 is 0.8, and the display bonus of 0.2 makes it 1.00.
  expect(bot.orderProfitStr()).toBe('1.00%');
  expect(bot.perGridVolumeStr()).toBe('--');
  expect(bot.endDateStr('date')).toBe('--');
  expect(bot.priceRange()).toBe('20.0 - 10.5');
  expect(spotGrid({ pairId: UNKNOWN_PAIR, profit: 12.5 }).profitStr()).toBe('12');
});

test('what is not told of a bot is not 0', () => {
  const bot = new SpotGridBot(botDTO({ pair_id: TETHER_PAIR, profit: 0 } as ServerSpotGridBot));
  // The profit was sent as 0 and shows as a number, while the percentages were not sent and show
  // the placeholder.
  expect([bot.profitStr(), bot.profitPercentStr(), bot.aprStr()]).toEqual(['0.00', '--', '--']);
  expect([bot.orderProfitStr(), bot.entryInvestingStr(), bot.entryPriceStr()]).toEqual([
    '--',
    '--',
    '--',
  ]);
});

// With a total of 10 and a rate of 50, the tether market multiplies to 500 rials and the rial
// market divides to 0.20 tether. There is no exit balance, so the stopped worth is the
// placeholder.
test.each([
  [TETHER_PAIR, '500', 'IRR'],
  [RIAL_PAIR, '0.20', 'USDT'],
])('a martingale bot of pair %i shows its worth in the other quote', (pairId, worth, symbol) => {
  const balance = { type: BotBalanceType.AGGREGATED_LIVE, total: 10, currencyId: 9 };
  const bot = martingale({ pairId, balances: [balance] as MartingaleBotRecord['balances'] });
  expect([bot.convertedAssetStr(50), bot.convertedQuoteSymbol]).toEqual([worth, symbol]);
  expect(bot.convertedStoppedAssetStr(50)).toBe('--');
});

test.each([
  ['RUNNING', undefined, undefined, '--'],
  ['RUNNING', 9, BotOrderStatusEnum.NOT_EXECUTED, 'bots.orderStatus.NOT_EXECUTED'],
  ['STOP_LOSS_STOPPED', 9, BotOrderStatusEnum.EXECUTED, 'bots.orderStatus.EXECUTED'],
] as const)('stop-loss order of a %s bot with stop-loss %s', (status, stopLoss, order, label) => {
  const bot = martingale({ status: MartingaleBotStatusEnum[status], stopLoss, coolDownSeconds: 0 });
  expect([bot.stopLossOrderStatus, bot.stopLossOrderStatusText(text)]).toEqual([order, label]);
  // A cool-down of 0 is a real value and must not turn into the placeholder.
  expect(bot.coolDownSecondsStr()).toBe('0');
});
