/*
 * Serves the rial withdrawal limit, the flag for the first-withdrawal video, and transfers from
 * one user to another. A transfer is a withdrawal whose receiver is another person: the handler
 * finds that person, checks the amount, hands both to requestWithdraw, and then calls
 * sendWithdrawCode with the id it got back. The handlers share the sandbox state, and auth fails a
 * request that has no finished sign-in.
 */
import type { FastifyInstance } from 'fastify';
import { RIAL } from '../coins';
import { currencyById } from '../dictionary';
import { auth, fields, ok, refuse } from '../envelope';
import { MAIN } from '../paths';
import { RIAL_LIMIT, requestWithdraw, rialsWithdrawn, sendWithdrawCode } from '../withdraws';

const TO_PEOPLE = `${MAIN}/users/me/funds/transfers/currency/:currency`;

/** 100,000 rials, or the amount of another currency worth about one tether. */
const leastTransfer = (currencyId: number): number =>
  currencyId === RIAL ? 100_000 : Number((1 / currencyById(currencyId).price).toPrecision(1));

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  app.get(`${MAIN}/users/me/funds/withdraws/limit`, async (request) =>
    ok({ withdraw_limit: RIAL_LIMIT, used: rialsWithdrawn(state, auth(request)) }),
  );

  /** Records that the user has watched the video shown before a first crypto withdrawal. */
  app.post(`${MAIN}/cool_down_first_withdraw`, async (request) => {
    auth(request).services.done_withdraw_after_deposit = false;
    return ok();
  });

  app.get(`${TO_PEOPLE}/minimum`, async (request) => {
    auth(request);
    return ok({ amount: leastTransfer(fields(request.params).number('currency')) });
  });

  app.post(TO_PEOPLE, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const named = {
      cellNumber: body.optionalText('cell_number'),
      email: body.optionalText('email'),
      sId: body.optionalText('sid'),
    };
    // One matching detail is enough, and the first such person is taken. An absent field is
    // undefined, so without the truthiness checks it could match a person who lacks that detail
    // too.
    const receiver = state.people.find(
      (one) =>
        (named.cellNumber && one.cellNumber === named.cellNumber) ||
        (named.email && one.email === named.email) ||
        (named.sId && one.sId === named.sId),
    );
    if (!receiver || receiver === person) {
      throw refuse({ en: 'There is no such user', fa: 'کاربری با این مشخصات پیدا نشد' });
    }
    const currencyId = fields(request.params).number('currency');
    const amount = body.amount('amount');
    // With a price of 0.3 the least amount is 1 / 0.3 = 3.33, cut to one significant digit: 3.
    // Exactly 3 is accepted.
    if (amount.lt(leastTransfer(currencyId))) {
      throw refuse({ en: 'The amount is too small', fa: 'مقدار کمتر از حداقل انتقال است' });
    }
    const { id } = requestWithdraw(state, person, {
      currencyId,
      amount,
      receiver,
      address: receiver.sId,
    });
    return ok(sendWithdrawCode(state, person, id));
  });
}
