/*
 * Pins down how the transformers of several services treat sparse, oversized or oddly typed server
 * values. The fixtures hold only the fields that matter to a case and are cast to the server
 * types, so a transformer that starts to read another field may need a fuller fixture. The
 * portfolio test also depends on shared state: it reads currency precisions from the store, which
 * is why the store module is loaded for its side effect.
 */
import '#/state/store';
import { dispatch } from '#/state/access';
import { DictionarySlice } from '#/state/dictionary';
import { martingaleBotRoundTransformer } from './bot/martingaleTransformers';
import {
  botDTO,
  spotGridGetAutoParametersDTO,
  spotGridGetStartParametersDTO,
} from './bot/spotGridTransformers';
import type {
  ServerAutoParameters,
  ServerMartingaleOrder,
  ServerMartingaleRound,
  ServerSpotGridBot,
} from './bot/types';
import { isolatedMarginPositionTransformer } from './isolatedMargin/transformers';
import type { ServerPosition } from './isolatedMargin/types';
import { transformPortfolioData } from './portfolio/transformers';
import {
  getPaymentIdListDTO,
  getUserNetworkAddressDTO,
  type ServerUserNetworkAddress,
} from './user/cards';
import { getAddressListDTO } from './withdraw/transformers';
import type { ServerAddress } from './withdraw/types';

test('a position with little known about it', () => {
  // JavaScript lists integer-like keys in ascending order, so 9 comes before 10 although it is
  // written second. The expected `initialFund` of 25.5 is the amount under 9.
  const bot = {
    id: 7,
    strat_config: { order_side: 'long' },
    initial_funds: { 10: '3', 9: '25.5' },
    created_at: '',
  };
  const position = { id: 1, bot, account_ratio: null } as unknown as ServerPosition;
  // Only the listed members are compared. An empty `created_at` must still give a text that ends
  // in Z, while the absent closing time stays null.
  expect(isolatedMarginPositionTransformer(position)).toMatchObject({
    botId: 7,
    orderSide: 'BUY',
    initialFund: 25.5,
    guarantee: 0,
    riskRatio: 0,
    closingPercent: 0,
    closedAt: null,
    createdAt: expect.stringMatching(/Z$/),
    transferredBackBalances: null,
    closeBalances: {},
  });
});

test('portfolio amounts and ratios are cut, never rounded up', () => {
  const currency = (precision: number) => ({ precision }) as never;
  // Must run before the transform, which takes the decimals from here: none for rial, so '1999.9'
  // becomes 1999, and two for usdt, so 1.999 becomes 1.99.
  dispatch(DictionarySlice.setCurrencies({ 2: currency(0), 9: currency(2) }));
  const amounts = { '2025-01-01': { rial: '1999.9', usdt: 1.999 } };
  const series = transformPortfolioData({
    daily_pnl: amounts,
    daily_pnl_ratio_total: { '2025-01-01': { rial: '0.12345', usdt: -0.12349 } },
    cumulative_pnl: amounts,
    cumulative_pnl_ratio: { '2025-01-01': 0.57 },
  });
  const point = { date: '2025-01-01', rialAmount: 1999, usdtAmount: 1.99 };
  // Ratios become percentages with two decimals, cut towards zero: -0.12349 gives -12.34, where
  // rounding down would give -12.35. The 0.57 guards against floating point: 0.57 * 100 is
  // slightly below 57, and a plain cut would lose a whole unit or a hundredth.
  expect(series).toEqual({
    assets: [],
    dailyPnl: [{ ...point, rialRatio: 12.34, usdtRatio: -12.34 }],
    cumulativePnl: [{ ...point, ratio: 57 }],
  });
});

test('what bots leave out', () => {
  const bot = { started_at: '2025-01-01T00:00:00Z', lower_price: '0' } as ServerSpotGridBot;
  // A price of '0' is a real value and stays 0; an absent one becomes NaN, so the two can be told
  // apart.
  expect(botDTO(bot)).toMatchObject({
    endedAt: null,
    lowerPrice: 0,
    upperPrice: Number.NaN,
    minOrderProfit: Number.NaN,
  });
  const order = { executed_base_volume: 0, volume: 5, submit_price: 8, order_type: 'limit' };
  const orders = [
    { ...order, id: 1 },
    { ...order, id: 2, executed_price: '9' },
  ];
  const round = { orders: orders as ServerMartingaleOrder[] } as ServerMartingaleRound;
  // The result is in reverse order of the input. `price` is the executed price if there is one,
  // else the submitted 8, and `volume` falls back to 5 because the executed volume is 0.
  expect(martingaleBotRoundTransformer(round).orders).toMatchObject([
    { id: 2, volume: 5, price: '9' },
    { id: 1, price: 8, orderType: undefined },
  ]);
  const parameters = { market_order_side: 'BUY' } as never;
  // The side is turned round: a market order side of BUY comes out as SELL.
  expect(spotGridGetStartParametersDTO({ parameters }).parameters.marketOrderSide).toBe('SELL');
});

test('a payment id keeps every digit; without a status it counts as rejected', () => {
  // Far above the largest safe integer, 9007199254740991, so the number no longer holds the digits
  // it was made from. The same digits as text survive, leading zeros included.
  const lost = Number('12345678901234567890');
  const payment = { payId: '0012345678901234567890', destinationDepositNumber: lost };
  expect(getPaymentIdListDTO([{ ...payment, userCard: null, registryStatus: '' }])).toEqual({
    paymentList: [
      {
        payId: '0012345678901234567890',
        destinationDepositNumber: '',
        destinationOwnerName: '',
        destinationIban: '',
        registryStatus: 'REJECTED',
        userCard: '',
        userIban: '',
        userToken: '',
      },
    ],
  });
});

test.each([
  [100007, '100007'],
  [0, '0'],
  ['007', '007'],
  [null, null],
  // The number has lost digits in parsing. An address without its exact memo is unusable.
  [Number('12345678901234567890'), undefined],
])('the memo %j of an address is the text %j', (tag, text) => {
  // Both readers are functions, so that `toThrow` can catch the error. An expected text of
  // undefined marks the row that must throw; null is a valid result and means no memo.
  const own = () =>
    getUserNetworkAddressDTO([{ address: 'r', tag } as ServerUserNetworkAddress])
      .userNetworkAddress;
  const saved = () => getAddressListDTO([{ address: 'r', tag } as ServerAddress])[0];
  for (const read of [own, saved]) {
    if (text === undefined) expect(read).toThrow();
    else expect(read()?.tag).toBe(text);
  }
});

test('a bot proposal with a gap is none', () => {
  const proposal = {
    grid_number: 5,
    lower_price: '1',
    upper_price: '2',
    min_profit_per_grid_percent: 0,
    max_profit_per_grid_percent: 1,
    minimum_required_total_investment: '10',
  } as unknown as ServerAutoParameters;
  expect(spotGridGetAutoParametersDTO(proposal).parameters).toMatchObject({
    minOrderProfit: 0,
    maxOrderProfit: 1,
    minInvestment: '10',
  });
  // Clears one field at a time and expects an error for each. A field added to `proposal` must
  // therefore be one that the transformer insists on, or this loop fails.
  for (const name of Object.keys(proposal)) {
    expect(() => spotGridGetAutoParametersDTO({ ...proposal, [name]: null })).toThrow();
  }
});
