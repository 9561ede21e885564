/*
 * Keeps a user's bank cards: it looks up a number, adds it as a pending card, lists the cards and
 * removes them. No timer verifies a card. Instead, `reviewed` updates the stored statuses whenever
 * cards are listed or removed, so code that depends on a status must go through it first.
 */
import type { FastifyInstance } from 'fastify';
import { bankOf, type Card, cardsOf, isCardNumber, makeCard, shebaOf } from '../cards';
import { auth, fields, ok, refuse } from '../envelope';
import { MAIN } from '../paths';
import type { Person } from '../people';

/** Time until a new card is verified, in milliseconds. */
const REVIEW_TIME = 60_000;

/**
 * The sandbox keeps one status per card, so the card and its sheba number always change status
 * together on the wire.
 */
const cardToWire = (card: Card) => ({
  id: card.id,
  bank_name: card.bankName,
  card_number: card.cardNumber,
  sheba_number: card.sheba,
  created_at_ms: card.createdAt,
  status: card.status,
  card_status: card.status,
  sheba_status: card.status,
  show_status: 1,
  type: 3,
});

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  const reviewed = (person: Person): Card[] => {
    const cards = cardsOf(state, person);
    for (const card of cards) {
      // Status 0 is pending and 1 is verified. The comparison is strict: a card is still pending
      // exactly 60,000 ms after its creation and verified one millisecond later.
      if (card.status === 0 && card.createdAt + REVIEW_TIME < Date.now()) card.status = 1;
    }
    return cards;
  };

  // Shared by the lookup and the adding of a card, so both refuse the same numbers. The order
  // decides which message appears: format first, then duplicates, then the user's identity level.
  const readNumber = (person: Person, body: unknown): string => {
    const number = fields(body).optionalText('card_number') ?? '';
    if (!isCardNumber(number)) {
      throw refuse({ en: 'This is no card number', fa: 'شماره کارت معتبر نیست' });
    }
    if (cardsOf(state, person).some((card) => card.cardNumber === number)) {
      throw refuse({ en: 'You have this card already', fa: 'این کارت قبلاً ثبت شده است' });
    }
    if (person.kycLevel < 2) {
      throw refuse({ en: 'Please verify your identity first', fa: 'ابتدا هویت خود را تایید کنید' });
    }
    return number;
  };

  const remove = (person: Person, body: unknown, isPending: boolean) => {
    const cards = reviewed(person);
    const id = fields(body).number('id');
    // The status must match the endpoint as well as the id. With `isPending` true only a card of
    // status 0 is found, so a card verified in the meantime can no longer be deleted as pending.
    const at = cards.findIndex((card) => card.id === id && (card.status === 0) === isPending);
    if (at < 0) throw refuse({ en: 'There is no such card', fa: 'چنین کارتی وجود ندارد' });
    // Changes the stored array itself; removing from a copy would leave the card in place.
    cards.splice(at, 1);
    return ok();
  };

  app.get(`${MAIN}/users/me/bank_account_information`, async (request) =>
    ok(reviewed(auth(request)).map(cardToWire)),
  );
  app.post(`${MAIN}/users/me/profile/bank_cards/toggle_show_status`, async (request) =>
    remove(auth(request), request.body, false),
  );
  app.post(`${MAIN}/users/me/profile/bank_cards/delete_pending_bank_card`, async (request) =>
    remove(auth(request), request.body, true),
  );

  // Only previews the data for a number and stores nothing, so the client can show it before the
  // card is added.
  app.post(`${MAIN}/users/me/get_card_data`, async (request) => {
    const person = auth(request);
    const number = readNumber(person, request.body);
    return ok({
      bank: number.slice(0, 6),
      bank_name: bankOf(number),
      card_number: number,
      iban: `IR${shebaOf(number)}`,
      name: person.name,
    });
  });

  app.post(`${MAIN}/users/me/add_bank_card`, async (request) => {
    const person = auth(request);
    cardsOf(state, person).push(makeCard(state, readNumber(person, request.body)));
    return ok({
      description: { en: 'The card has been sent for review', fa: 'کارت برای بررسی ثبت شد' },
    });
  });
}
