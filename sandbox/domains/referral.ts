/*
 * Manages a user's invite links and reports what the user has earned from friends' trades. Links
 * live in domain state, one list per person, which `linksOf` creates on first use and hands out
 * for direct changes. Income isn't stored with the links but added up from the BONUS entries in
 * the ledger. The routes that change links keep one default link in each list.
 */
import Big from 'big.js';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { BITCOIN, RIAL, TETHER } from '../coins';
import { auth, fields, ok, refuse } from '../envelope';
import { MAIN } from '../paths';
import type { Person } from '../people';
import { prepareFor } from '../readyMade';
import { accountOf, domainState, moveMoney, nextId, type State } from '../state';

type Link = {
  id: number;
  code: string;
  note: string;
  /** In percent; the friend gets the rest of `WHOLE_SHARE`. */
  ownShare: number;
  friends: number;
  isDefault: boolean;
};

/**
 * An own share of 20 leaves 10 for the friend.
 */
const WHOLE_SHARE = 30;

/** The account's first link has the id 0 and can't be deleted. */
const linksOf = (state: State, person: Person): Link[] => {
  const all = domainState(state, 'inviteLinks', () => new Map<number, Link[]>());
  // The number of friends is set from the KYC level when the list is first made. A later change of
  // level doesn't alter it.
  const known = all.get(person.id) ?? [
    {
      id: 0,
      code: person.sId,
      note: '',
      ownShare: WHOLE_SHARE,
      friends: person.kycLevel === 3 ? 4 : 0,
      isDefault: true,
    },
  ];
  // The list must be stored before it is returned, because callers push to it, splice it and
  // change its links in place.
  all.set(person.id, known);
  return known;
};

const DAY = 24 * 60 * 60 * 1000;
/** Enough bonuses for a second page. */
const BONUS_COUNT = 34;
const BONUSES: [currencyId: number, amount: string][] = [
  [RIAL, '18450'],
  [TETHER, '0.0312'],
  [BITCOIN, '0.00000012'],
];

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  /** The ready-made user "authenticator" starts with bonuses from friends' trades. */
  prepareFor(app, 'authenticator', (person) => {
    const account = accountOf(state, person);
    // Counts down so that the oldest bonus enters the ledger first and the entries stay in order
    // of time.
    for (let days = BONUS_COUNT; days > 0; days--) {
      // The remainder rotates the currencies: 34 gives 1 and so TETHER, 33 gives RIAL and 32 gives
      // BITCOIN.
      const [currencyId, amount] = BONUSES[days % BONUSES.length];
      moveMoney(state, { currencyId, amount, to: { account }, kind: 'BONUS' });
      // The entry just made is taken to be the last in the ledger, and its time is moved back.
      // Nothing else may be booked between the two steps.
      const entry = state.ledger.at(-1);
      if (entry) entry.at = Date.now() - days * DAY;
    }
  });

  // Searches the signed-in user's own list, so the id of someone else's link is refused like an
  // unknown one. The list is returned too, since the callers need it to change the default or
  // delete.
  const linkIn = (request: FastifyRequest) => {
    const links = linksOf(state, auth(request));
    const id = fields(request.body).number('id');
    const link = links.find((one) => one.id === id);
    if (!link) throw refuse({ en: 'There is no such link', fa: 'این لینک وجود ندارد' });
    return { links, link };
  };
  const makeDefault = (links: Link[], link: Link) => {
    // Sets the flag on each link, which clears the old default in the same pass.
    for (const one of links) one.isDefault = one === link;
  };

  app.get(`${MAIN}/users/me/invite_links`, async (request) => {
    const person = auth(request);
    return ok(
      linksOf(state, person).map((link) => ({
        id: link.id,
        description: link.note,
        friends_count: link.friends,
        guest_bonus_amount: WHOLE_SHARE - link.ownShare,
        invite_code: link.code,
        is_default: link.isDefault ? 1 : 0,
        my_bonus_amount: link.ownShare,
        ref_code: person.sId,
        url: `http://${request.headers.host}/exchange/pt/signup?ref-code=${link.code}`,
      })),
    );
  });

  app.get(`${MAIN}/users/me/referral_info`, async (request) => {
    const person = auth(request);
    const { id } = accountOf(state, person);
    // Rials and tether start at 0 so that they are listed even without a bonus. Other currencies
    // join the map with their first bonus.
    const income = new Map([RIAL, TETHER].map((currencyId) => [currencyId, new Big(0)]));
    for (const { accountId, kind, currencyId, total } of state.ledger) {
      if (accountId !== id || kind !== 'BONUS') continue;
      income.set(currencyId, total.plus(income.get(currencyId) ?? 0));
    }
    return ok({
      description: {
        en: 'You and your friends share in the fees of their trades.',
        fa: 'شما و دوستانتان در کارمزد معاملات آن‌ها سهیم می‌شوید.',
      },
      referral_info: {
        ref_count: linksOf(state, person).reduce((sum, { friends }) => sum + friends, 0),
        more_info_url: `http://${request.headers.host}/info/referral`,
        referral_code: person.sId,
        referrals: [...income].map(([currencyId, sum]) => ({
          currency_id: currencyId,
          income: sum.toNumber(),
        })),
      },
    });
  });

  app.post(`${MAIN}/users/me/make_invite_link`, async (request) => {
    const links = linksOf(state, auth(request));
    const body = fields(request.body);
    const ownShare = body.number('my_bonus_amount');
    // Both ends are allowed: 0 leaves the whole share to the friend and 30 keeps it.
    if (ownShare < 0 || ownShare > WHOLE_SHARE) {
      throw refuse({
        en: `Your share is between 0 and ${WHOLE_SHARE}`,
        fa: `سهم شما باید بین ۰ و ${WHOLE_SHARE} باشد`,
      });
    }
    // The code is the id in base 36 after an R, so the id 1000 gives `RRS`. Different ids give
    // different codes.
    const id = nextId(state);
    const link = {
      id,
      code: `R${id.toString(36).toUpperCase()}`,
      note: body.optionalText('description') ?? '',
      ownShare,
      friends: 0,
      isDefault: false,
    };
    // The link has to be in the list before `makeDefault` runs, or the old default would be
    // cleared and no listed link would take its place.
    links.push(link);
    if (body.flag('is_default')) makeDefault(links, link);
    return ok({}, { description: { en: 'The link has been made', fa: 'لینک دعوت ساخته شد' } });
  });

  app.post(`${MAIN}/users/me/set_default_invite_link`, async (request) => {
    const { links, link } = linkIn(request);
    makeDefault(links, link);
    return ok(
      {},
      { description: { en: 'This is your default link now', fa: 'لینک پیش‌فرض تغییر کرد' } },
    );
  });

  app.post(`${MAIN}/users/me/delete_invite_link`, async (request) => {
    const { links, link } = linkIn(request);
    // The first link must stay because deletion falls back on it: new links are added at the end,
    // so it remains `links[0]`.
    if (link.id === 0) {
      throw refuse({ en: 'This link stays', fa: 'این لینک قابل حذف نیست' });
    }
    links.splice(links.indexOf(link), 1);
    // `link` still holds its flag after leaving the list, so this can tell whether the default was
    // just removed.
    if (link.isDefault) links[0].isDefault = true;
    return ok({}, { description: { en: 'The link has been deleted', fa: 'لینک دعوت حذف شد' } });
  });

  app.post(`${MAIN}/users/me/send_invite_sms`, async (request) => {
    auth(request);
    // Eleven digits starting with 09 pass; a country code or spaces don't. The number is checked
    // and then dropped, so no invitation is recorded.
    if (!/^09\d{9}$/.test(fields(request.body).text('number'))) {
      throw refuse({ en: 'This is no mobile number', fa: 'شماره موبایل معتبر نیست' });
    }
    return ok(
      {},
      { description: { en: 'The invitation has been sent', fa: 'دعوت‌نامه فرستاده شد' } },
    );
  });
}
