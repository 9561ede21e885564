/*
 * Serves a user's balances, deposits, bonuses, withdrawals and fee level. Balances come from the
 * person's account, while deposits and bonuses have no store of their own and are filtered out of
 * the shared ledger on each request. Withdrawals are handed to the withdraws module in steps: a
 * request sends a code at once, and a later call either verifies the withdrawal with a code or
 * cancels it. Decimal amounts are turned into plain numbers only when the answer is built.
 */
import type { FastifyInstance } from 'fastify';
import { RIAL } from '../coins';
import { auth, fields, ok, page } from '../envelope';
import { FEE_LEVELS, levelOf, turnover } from '../feeLevels';
import { MAIN } from '../paths';
import type { Person } from '../people';
import { accountOf, balanceOf, type LedgerEntry, type LedgerKind } from '../state';
import {
  cancelWithdraw,
  confirmWithdraw,
  requestWithdraw,
  sendWithdrawCode,
  withdrawsOf,
  withdrawToWire,
} from '../withdraws';

const FUNDS = `${MAIN}/users/me/funds`;

/**
 * Whole seconds, although the fields filled with it are named `created_at_ms`: 1,700,000,000,999
 * becomes 1,700,000,000.
 */
const seconds = (at: number) => Math.floor(at / 1000);

/**
 * The ledger keeps no address or network, so both are made up from the currency: a fixed number
 * and Paya for the rial, a name containing the currency id for the rest.
 */
const depositToWire = ({ id, currencyId, total, at, txId }: LedgerEntry) => ({
  id,
  address: currencyId === RIAL ? '6037991234567893' : `sandbox-address-${currencyId}`,
  amount_nr: total.toNumber(),
  created_at_ms: seconds(at),
  currency_id: currencyId,
  link: null,
  network: currencyId === RIAL ? 'Paya' : 'Sandbox',
  txid: txId,
  confirm: 1,
});

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  // `total_nr` includes what is held, so the amount free to spend is `total_nr` minus
  // `in_order_nr`. Adding before the conversion keeps the sum decimal: 0.1 and 0.2 give 0.3.
  const fundsOf = (person: Person) =>
    [...accountOf(state, person).balances].map(([currencyId, { available, held }]) => ({
      currency_id: currencyId,
      total_nr: available.plus(held).toNumber(),
      in_order_nr: held.toNumber(),
    }));

  /** Credits of one kind to the main account, newest first. */
  const incomeOf = (person: Person, kind: LedgerKind): LedgerEntry[] => {
    const { id } = accountOf(state, person);
    // `filter` returns a new array, so `reverse` leaves the shared ledger's order alone. Newest
    // first holds as long as entries are appended in order of time. The `gt(0)` test drops debits
    // of the same kind.
    return state.ledger
      .filter((entry) => entry.accountId === id && entry.kind === kind && entry.total.gt(0))
      .reverse();
  };

  app.get(`${FUNDS}/summaryDesktop`, async (request) => ok(fundsOf(auth(request))));
  app.get(`${FUNDS}/summary`, async (request) => ok(fundsOf(auth(request))));
  app.get(`${FUNDS}/available/currency/:id`, async (request) => {
    const account = accountOf(state, auth(request));
    return ok(balanceOf(account, fields(request.params).number('id')).available.toNumber());
  });

  // The inputs are split: `currency_type` comes from the query string, the currency list and the
  // paging from the body.
  app.post(`${FUNDS}/deposits`, async (request) => {
    const type = fields(request.query).optionalText('currency_type');
    const currencies = fields(request.body).numbers('currencies');
    // Without a type both groups pass. `rial` keeps rial entries, and any other non-empty value
    // keeps everything but the rial. An empty `currencies` list means no filter, not an empty
    // result.
    const deposits = incomeOf(auth(request), 'DEPOSIT').filter(
      ({ currencyId }) =>
        (!type || (type === 'rial') === (currencyId === RIAL)) &&
        (!currencies.length || currencies.includes(currencyId)),
    );
    return page(deposits, request.body, depositToWire);
  });

  app.get(`${FUNDS}/withdraws`, async (request) => {
    const query = fields(request.query);
    const currencyId = query.optionalNumber('currency_id');
    // The two filters add up, so asking for the rial together with `exclude_rial` gives an empty
    // page.
    const withdraws = withdrawsOf(state, auth(request)).filter(
      (one) =>
        (currencyId === undefined || one.currencyId === currencyId) &&
        !(query.flag('exclude_rial') && one.currencyId === RIAL),
    );
    return page(withdraws, request.query, withdrawToWire);
  });

  // Here `:id` is a currency, whereas in the three routes below it is a withdrawal. The code goes
  // out in the same request, so the app can ask for it right away.
  app.post(`${FUNDS}/withdraws/currency/:id`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const withdraw = requestWithdraw(state, person, {
      currencyId: fields(request.params).number('id'),
      amount: body.amount('amount'),
      address: body.text('address'),
      tag: body.optionalText('tag'),
      networkId: body.optionalNumber('network_id'),
    });
    return ok(sendWithdrawCode(state, person, withdraw.id));
  });
  app.post(`${MAIN}/users/me/send_withdraw_confirmation_code/:id`, async (request) => {
    const { verification_status } = sendWithdrawCode(
      state,
      auth(request),
      fields(request.params).number('id'),
    );
    return ok(verification_status);
  });
  // Both codes are optional at this point; `confirmWithdraw` decides which of them it needs.
  app.post(`${FUNDS}/withdraws/:id/verify`, async (request) => {
    const body = fields(request.body);
    confirmWithdraw(state, auth(request), fields(request.params).number('id'), {
      code: body.optionalText('code'),
      gaCode: body.optionalText('gaCode'),
    });
    return ok();
  });
  app.post(`${FUNDS}/withdraws/:id/cancel`, async (request) => {
    cancelWithdraw(state, auth(request), fields(request.params).number('id'));
    return ok();
  });

  app.get(`${FUNDS}/commissions/level`, async (request) => {
    // An index into `FEE_LEVELS`, which is why `level + 1` below names the next level.
    const level = levelOf(turnover(state, market, auth(request), 90));
    const named = (i: number) => {
      const { name, maker, taker } = FEE_LEVELS[i];
      return { name: { en: name, fa: `سطح ${i}` }, maker, taker };
    };
    // Guards the lookup of the next level: with four levels, index 3 is the last, and reading
    // index 4 would fail when destructured.
    const isLastLevel = level === FEE_LEVELS.length - 1;
    return ok({
      commissionLevel: {
        current: named(level),
        next: isLastLevel ? null : named(level + 1),
        isLastLevel,
      },
    });
  });

  app.post(`${FUNDS}/bonuses`, async (request) =>
    page(incomeOf(auth(request), 'BONUS'), request.body, ({ id, total, currencyId, at }) => ({
      id,
      amount: total.toNumber(),
      currency_id: currencyId,
      created_at_ms: seconds(at),
    })),
  );
}
