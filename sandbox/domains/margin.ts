import type { FastifyInstance, FastifyRequest } from 'fastify';
import { PAIRS } from '../dictionary';
import { auth, fields, ok } from '../envelope';
import { WALLET } from '../paths';
import { accountOf, accountsOf } from '../state';
import { MAX_LEVER, maxDebt, maxTransfer, rialPrice, worthOf } from '../worth';

const MARGINS = `${WALLET}/margins`;
const DAY = 86_400_000;

const marginPairs = [...PAIRS.values()].filter((pair) => pair.crossMargin);
const marginCurrencies = [
  ...new Set(marginPairs.flatMap(({ base, quote }) => [base.id, quote.id])),
];

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  app.get(`${MARGINS}/max_lever`, async () => ok({ max_lever: MAX_LEVER }));
  app.get(`${MARGINS}/allowed_transfer_ids`, async () => ok(marginCurrencies));
  app.get(`${MARGINS}/allowed_trading_pairs`, async () => ok(marginPairs.map(({ id }) => id)));

  const purseIn = (request: FastifyRequest) => {
    const params = fields(request.params);
    return {
      account: accountOf(state, auth(request), params.number('account')),
      currencyId: params.optionalNumber('currency') ?? 0,
    };
  };

  app.get(`${MARGINS}/accounts/:account/ratio`, async (request) => {
    const { total, debt } = worthOf(market, purseIn(request).account);
    return ok({ ratio: debt.gt(0) ? total.div(debt).toNumber() : null });
  });
  app.get(
    `${MARGINS}/accounts/:account/balances/:currency/max_transfer_allowed`,
    async (request) => {
      const { account, currencyId } = purseIn(request);
      return ok({ amount: maxTransfer(market, account, currencyId).toNumber() });
    },
  );
  app.get(`${MARGINS}/accounts/:account/balances/:currency/max_debt_allowed`, async (request) => {
    const { account, currencyId } = purseIn(request);
    return ok({ amount: maxDebt(market, account, currencyId).toNumber() });
  });

  // The ready-made margin trader has been liquidated once, long ago.
  app.get(`${MARGINS}/liquidation/summaries`, async (request) => {
    const person = auth(request);
    const account = accountsOf(state, person).find((one) => one.type === 'CROSS_MARGIN');
    if (person.key !== 'margin' || !account) return ok([]);
    const price = (currencyId: number) => rialPrice(market, currencyId).toNumber();
    const [bitcoin, debt] = [0.02, 0.0182 * price(1)];
    const startedAt = Date.now() - 20 * DAY;
    return ok([
      {
        account_id: account.id,
        initial_total_amount_rials: bitcoin * price(1),
        initial_debt_amount_rials: debt,
        initial_ratio: Number(((bitcoin * price(1)) / debt).toFixed(2)),
        initial_balances: [
          { currency_id: 1, total_amount: bitcoin, debt_amount: 0 },
          { currency_id: 2, total_amount: 0, debt_amount: debt },
        ],
        final_balances: [
          { currency_id: 1, total_amount: 0, debt_amount: 0 },
          { currency_id: 2, total_amount: bitcoin * price(1) - debt, debt_amount: 0 },
        ],
        market_prices: {
          1: { buy: price(1), sell: price(1) * 1.002 },
          2: { buy: 1, sell: 1 },
        },
        started_at: new Date(startedAt).toISOString(),
        ended_at: new Date(startedAt + 4000).toISOString(),
      },
    ]);
  });
}
