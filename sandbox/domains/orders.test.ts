/** @jest-environment node */
import Big from 'big.js';
import { MAIN, MAIN_V2 } from '../paths';
import { PASSWORD } from '../people';
import { createSandbox } from '../server';
import { accountOf } from '../state';

// A purchase of 30 meets a sale of 10, which leaves the order open with 10 filled. After
// cancelling, those 10 remain filled, so the list must judge by status and not by the filled
// amount alone.
test('an order that was partially filled and then cancelled is no longer open', async () => {
  const sandbox = await createSandbox({ quiet: true });
  const { state, market } = sandbox.app.sandbox;
  const [buyer, seller] = [state.people[1], state.people[4]];
  const { buys, sells } = market.book(11);
  // Both orders use this one price between the two sides of the book, so they can match each
  // other. Levels of 100 and 105 would give 102.
  const price = new Big(Math.floor((buys[0][0] + (sells.at(-1)?.[0] ?? 0)) / 2));
  const place = (person: typeof buyer, side: 'buy' | 'sell', amount: number) =>
    market.place(person, {
      account: accountOf(state, person),
      pairId: 11,
      type: 'limit',
      price,
      side,
      amount: new Big(amount),
    });
  const { id } = place(buyer, 'buy', 30);
  place(seller, 'sell', 10);

  let authorization = '';
  // Reads `authorization` on every call, so the login goes out with an empty header and later
  // requests carry the token.
  const send = async (url: string, payload: object = {}) =>
    (await sandbox.app.inject({ method: 'POST', url, payload, headers: { authorization } })).json();
  const login = { cell_number: buyer.cellNumber, password: PASSWORD };
  authorization = `Bearer ${(await send(`${MAIN}/auth/v4/login`, login)).data.token}`;
  const OPEN = 1;
  const openOrders = async () =>
    (await send(`${MAIN}/users/me/main-orders3`, { states: [OPEN] })).data;

  expect(await openOrders()).toMatchObject([{ id, filled_nr: 10 }]);
  expect(await send(`${MAIN}/users/me/orders/${id}/cancel`)).toMatchObject({ status: 0 });
  expect(await openOrders()).toEqual([]);
  // No open order is left by now, and cancelling them all must still succeed.
  expect(await send(`${MAIN_V2}/orders/spot/cancel/all`)).toMatchObject({ status: 0 });
  await sandbox.close();
});
