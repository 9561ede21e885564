/*
 * Answers questions about margin accounts: what may be traded or moved, how an account stands and
 * which liquidations it has had. The allowed pairs and currencies are fixed when the module loads,
 * while ratios and limits are worked out for each request from the account and the market.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { PAIRS } from '../dictionary';
import { auth, fields, ok } from '../envelope';
import { liquidateOnce, liquidationsOf } from '../liquidation';
import { WALLET } from '../paths';
import { prepareFor } from '../readyMade';
import { accountOf } from '../state';
import { MAX_LEVER, maxDebt, maxTransfer, worthOf } from '../worth';

const MARGINS = `${WALLET}/margins`;

const marginPairs = [...PAIRS.values()].filter((pair) => pair.crossMargin);
/**
 * Many pairs can share a currency, so the set keeps one entry for each id: pairs 1/2 and 3/2 give
 * 1, 2, 3.
 */
const marginCurrencies = [
  ...new Set(marginPairs.flatMap(({ base, quote }) => [base.id, quote.id])),
];

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  app.get(`${MARGINS}/max_lever`, async () => ok({ max_lever: MAX_LEVER }));
  app.get(`${MARGINS}/allowed_transfer_ids`, async () => ok(marginCurrencies));
  app.get(`${MARGINS}/allowed_trading_pairs`, async () => ok(marginPairs.map(({ id }) => id)));

  // Resolves the account through the signed-in person. Routes without a `:currency` part get
  // currency 0, which the ratio route ignores.
  const purseIn = (request: FastifyRequest) => {
    const params = fields(request.params);
    return {
      account: accountOf(state, auth(request), params.number('account')),
      currencyId: params.optionalNumber('currency') ?? 0,
    };
  };

  app.get(`${MARGINS}/accounts/:account/ratio`, async (request) => {
    const { total, debt } = worthOf(market, purseIn(request).account);
    // A total of 300 against a debt of 200 gives 1.5. Without debt the ratio is null, since Big
    // throws on division by zero.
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

  prepareFor(app, 'margin', (person) => liquidateOnce(state, market, person));
  app.get(`${MARGINS}/liquidation/summaries`, async (request) =>
    ok(liquidationsOf(state, auth(request))),
  );
}
