import type { FastifyInstance, FastifyRequest } from 'fastify';
import { bankOf, cardsOf, shebaOf } from '../cards';
import { auth, fields, ok, refuse } from '../envelope';
import { MAIN } from '../paths';
import { requestPayment } from '../payments';
import type { Person } from '../people';
import { domainState, nextId, type State } from '../state';

/** The exchange's own card, to which users transfer money. */
const HOUSE_CARD = '6219861012345673';
/** The card of its account for transfers within one bank. */
const ACCOUNT_CARD = '6037991012345675';
const LARGEST_PAYMENT = 250_000_000;

type PaymentId = {
  payId: string;
  destinationDepositNumber: string;
  destinationOwnerName: string;
  destinationIban: string;
  registryStatus: string;
  userCard: string;
  userIban: string;
  userToken: string;
};

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  for (const way of ['c2c', 'a2a', 'bridge']) {
    app.get(`${MAIN}/deposit/${way}/show_card`, async (request) => {
      auth(request);
      const card = way === 'a2a' ? ACCOUNT_CARD : HOUSE_CARD;
      return ok({
        id: 1,
        bank_name: bankOf(card),
        account_number: `849-810-${card.slice(-7)}-1`,
        sheba_number: shebaOf(card),
        card_number: card,
        card_owner: 'ولمورا',
        created_at_ms: 1_700_000_000,
        status: 1,
        card_status: 1,
        sheba_status: 1,
        show_status: 1,
        type: 3,
      });
    });
  }

  /** Creates a payment and returns the URL of the gateway's page, which the app opens. */
  const startPayment = (request: FastifyRequest): string => {
    const person = auth(request);
    const query = fields(request.query);
    const [amount, cardId] = [query.number('amount'), query.optionalNumber('card_id')];
    if (amount <= 0 || amount > LARGEST_PAYMENT) {
      throw refuse({ en: 'The amount is not valid', fa: 'مبلغ معتبر نیست' });
    }
    if (cardId && !cardsOf(state, person).some((card) => card.id === cardId && card.status === 1)) {
      throw refuse({ en: 'There is no such card', fa: 'چنین کارتی وجود ندارد' });
    }
    return `http://${request.headers.host}${requestPayment(state, person, amount)}`;
  };
  app.post(`${MAIN}/users/me/create_rial_payment`, async (request) => ok(startPayment(request)));
  app.post(`${MAIN}/users/me/create_rial_paymentV2`, async (request) =>
    ok({ link: startPayment(request) }),
  );

  // Deposits with a payment identifier
  app.get(`${MAIN}/payment_id/payment_ids_list`, async (request) =>
    ok(paymentIdsOf(state, auth(request))),
  );
  app.post(`${MAIN}/payment_id/create_payment_id`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    paymentIdsOf(state, person).push({
      ...makePaymentId(state, body.text('userCardNumber'), body.text('userIban')),
      registryStatus: 'WAITING_FOR_VERIFICATION',
    });
    return ok();
  });
}

const makePaymentId = (state: State, userCard: string, userIban: string): PaymentId => ({
  // Has a leading zero and more digits than a number can hold, so the app must keep it as text.
  payId: `0210${String(nextId(state)).padStart(14, '7')}`,
  destinationDepositNumber: '084981012345',
  destinationOwnerName: 'ولمورا',
  destinationIban: `IR${shebaOf(HOUSE_CARD)}`,
  registryStatus: 'VERIFIED',
  userCard,
  userIban,
  userToken: '',
});

/** Users with a verified card start with a payment identifier for it. */
const paymentIdsOf = (state: State, person: Person): PaymentId[] => {
  const all = domainState(state, 'paymentIds', () => new Map<number, PaymentId[]>());
  const card = cardsOf(state, person).find((one) => one.status === 1);
  const known =
    all.get(person.id) ?? (card ? [makePaymentId(state, card.cardNumber, card.sheba)] : []);
  all.set(person.id, known);
  return known;
};
