/*
 * Serves a user's accounts, balances, transfers between accounts and transaction history. Handlers
 * find the person with auth, resolve accounts through the state helpers, and turn the results into
 * the API's field names with the small converters at the top. Amounts leave as decimal strings, so
 * no precision is lost on the way. The transfer route changes balances through moveMoney and then
 * lets the receiving account repay its debts, while the history route only reads the ledger.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { BOT_TYPE_RESPONSE_TO_RESULT } from '../../src/constants/sharedSettings';
import { auth, fields, ok, refuse } from '../envelope';
import { WALLET } from '../paths';
import {
  type Account,
  accountOf,
  accountsOf,
  type Balance,
  balanceOf,
  type LedgerEntry,
  moveMoney,
  openAccount,
} from '../state';
import { maxTransfer, repayDebts } from '../worth';

const accountToWire = ({ id, type, name }: Account) => ({ id, account_type: type, name });

/**
 * The total includes money held back from use: 5 available and 2 held give a total of 7. Debt is
 * reported separately and is not subtracted.
 */
const balanceToWire = (account: Account, currencyId: number, balance: Balance) => ({
  currency_id: currencyId,
  account_id: account.id,
  total_amount: balance.available.plus(balance.held).toFixed(),
  available_amount: balance.available.toFixed(),
  debt_amount: balance.debt.toFixed(),
  interest_amount: balance.interest.toFixed(),
});

const balancesToWire = (account: Account) =>
  [...account.balances].map(([currencyId, balance]) => balanceToWire(account, currencyId, balance));

/**
 * Looks the constant up backwards, from the result to the API's own key. A type that is not in it
 * gives undefined, which JSON leaves out.
 */
const botTypeToWire = (type: string) =>
  Object.entries(BOT_TYPE_RESPONSE_TO_RESULT).find(([, result]) => result === type)?.[0];

/**
 * The sign of the total decides the action: -5 is a REMOVE, while zero, as in an entry that only
 * adds interest, counts as ADD.
 */
const entryToWire = (entry: LedgerEntry) => ({
  id: entry.id,
  currency_id: entry.currencyId,
  tx_id: entry.txId,
  // The API lists borrowing and repayment as part of the order that caused them.
  tx_type: entry.kind === 'DEBT' ? 'ORDER' : entry.kind,
  created_at: new Date(entry.at).toISOString(),
  updated_at: new Date(entry.at).toISOString(),
  total_change_amount: entry.total.toFixed(),
  debt_change_amount: entry.debt.toFixed(),
  interest_change_amount: entry.interest.toFixed(),
  phase: 'COMMIT',
  balance_action: entry.total.lt(0) ? 'REMOVE' : 'ADD',
});

export default function register(app: FastifyInstance) {
  const { state, market } = app.sandbox;

  // Reads the account from the path on behalf of the signed-in user, so each route that uses it
  // needs a session.
  const accountIn = (request: FastifyRequest): Account =>
    accountOf(state, auth(request), fields(request.params).number('account'));

  app.get(`${WALLET}/users/accounts`, async (request) =>
    ok(accountsOf(state, auth(request)).map(accountToWire)),
  );

  app.post(`${WALLET}/users/accounts`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    if (body.text('account_type') !== 'CROSS_MARGIN') {
      throw refuse({ en: 'Only a margin account can be opened', fa: 'این حساب قابل ایجاد نیست' });
    }
    // A second request returns the margin account that exists already. The name is read only when
    // a new one is opened, so a repeat without a name is not refused.
    const known = accountsOf(state, person).find((account) => account.type === 'CROSS_MARGIN');
    return ok(
      accountToWire(known ?? openAccount(state, person.id, 'CROSS_MARGIN', body.text('name'))),
    );
  });

  app.get(`${WALLET}/accounts/detail`, async (request) => {
    const type = fields(request.query).optionalText('account_type');
    const accounts = accountsOf(state, auth(request)).filter((one) => !type || one.type === type);
    // Spreading an undefined bot adds nothing, so ordinary accounts have no metadata field at all.
    return ok(
      accounts.map((account) => ({
        ...accountToWire(account),
        balances: balancesToWire(account),
        ...(account.bot && {
          metadata: { bot_id: account.bot.id, bot_type: botTypeToWire(account.bot.type) },
        }),
      })),
    );
  });

  app.get(`${WALLET}/accounts/:account/balances`, async (request) =>
    ok(balancesToWire(accountIn(request))),
  );
  app.get(`${WALLET}/accounts/:account/balances/:currency`, async (request) => {
    const account = accountIn(request);
    const currencyId = fields(request.params).number('currency');
    return ok(balanceToWire(account, currencyId, balanceOf(account, currencyId)));
  });

  app.post(`${WALLET}/accounts/:account/balances/:currency/transferences`, async (request) => {
    const from = accountIn(request);
    const currencyId = fields(request.params).number('currency');
    const body = fields(request.body);
    const to = accountOf(state, auth(request), body.number('to'));
    const amount = body.amount('amount');
    if (from === to) {
      throw refuse({ en: 'Choose another account', fa: 'حساب مبدا و مقصد یکی است' });
    }
    // The limit is checked before any money moves, and moving exactly the maximum is allowed.
    if (amount.gt(maxTransfer(market, from, currencyId))) {
      throw refuse({ en: 'This is more than can be moved', fa: 'این مقدار قابل انتقال نیست' });
    }
    moveMoney(state, {
      currencyId,
      amount,
      from: { account: from },
      to: { account: to },
      kind: 'TRANSFER',
      txId: body.optionalText('tx_id'),
    });
    // Has to follow the move, so that the money that just arrived can go towards the debts of the
    // receiving account.
    repayDebts(state, to);
    return ok();
  });

  app.get(`${WALLET}/accounts/:account/transactions`, async (request) => {
    const account = accountIn(request);
    const query = fields(request.query);
    const [type, currencyId] = [query.optionalText('tx_type'), query.optionalNumber('currency_id')];
    // Without a cursor this is Number(''), which is 0, and the filter below then skips the id
    // check and starts from the newest entry.
    const before = Number(Buffer.from(query.optionalText('cursor') ?? '', 'base64').toString());
    const size = Math.max(1, query.optionalNumber('page_size') ?? 30);
    // The type is compared after conversion, so ORDER also finds borrowing and repayment, and DEBT
    // finds nothing. Reversing puts the newest first, which relies on the ledger being in
    // ascending order of id.
    const found = state.ledger
      .filter(
        (entry) =>
          entry.accountId === account.id &&
          (!before || entry.id < before) &&
          (!type || entryToWire(entry).tx_type === type) &&
          (!query.flag('debt') || entry.debt.gt(0)) &&
          (!query.flag('debt_repay') || entry.debt.lt(0)) &&
          (!currencyId || entry.currencyId === currencyId),
      )
      .reverse();
    const rows = found.slice(0, size);
    const last = rows.at(-1);
    // Built from the current URL, so the next page keeps the same filters and page size and only
    // the cursor changes.
    const next = new URL(request.url, `http://${request.headers.host}`);
    // The cursor is the id of the last row shown. With a page size of 2 and matching ids 9, 7 and
    // 4, the first page ends at 7, and the next one asks for ids below 7 and gets 4.
    next.searchParams.set('cursor', Buffer.from(String(last?.id)).toString('base64'));
    return ok({
      results: rows.map(entryToWire),
      next: found.length > size ? next.href : null,
    });
  });
}
