/*
 * Serves a user's address book: the whitelist mode, saved withdrawal addresses, and withdrawals to
 * them. Saving an address, converting it to the whitelist kind and switching the mode on take two
 * requests: the first asks for a code under a purpose string, and the second checks the code under
 * the same string before it changes anything. Both steps must therefore build the purpose with the
 * same helper. The handlers share the user's book in the sandbox state and change it in place, so
 * later requests see the result.
 */
import type { FastifyInstance } from 'fastify';
import {
  type Address,
  AddressKind,
  addressOf,
  addressToWire,
  askForCode,
  bookOf,
  noCodeNeeded,
} from '../addresses';
import { checkAuthenticator, checkCode } from '../codes';
import { auth, fields, ok, refuse } from '../envelope';
import { NETWORKS } from '../networks';
import { MAIN } from '../paths';
import type { Person } from '../people';
import { nextId } from '../state';
import { requestWithdraw, sendWithdrawCode, withdrawAtOnce, withdrawsOf } from '../withdraws';

const WHITE = `${MAIN}/users/withdraws/addresses/white`;

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  // Ties a code to what it was requested for. Address 57 gives `address:57`; without an address
  // the purpose is the whitelist mode, `address:mode-4` for person 4. The prefix `mode-` keeps a
  // person's id from clashing with an address that has the same number.
  const purposeOf = (person: Person, addressId?: number) =>
    `address:${addressId ?? `mode-${person.id}`}`;

  // Returns nothing: a wrong code has to surface as an exception from the checks, so callers must
  // run this before they change state.
  const checkBoth = (person: Person, body: unknown, purpose: string) => {
    const read = fields(body);
    // The authenticator code counts only for people who use an authenticator; for others it is
    // ignored even if sent.
    if (person.authenticator) checkAuthenticator(read.optionalText('gaCode'));
    // Only the address book's endpoints receive codes as numbers, which have no leading zeros.
    const plain = (code?: string) => code && String(Number(code));
    // Both sides are normalised. A client that sends 012345 as a number delivers 12345, so a
    // personal code of "012345" must become "12345" too or it would not match. A missing code
    // stays undefined instead of turning into "NaN".
    checkCode(state, purpose, plain(read.optionalText('code')), plain(person.code));
  };

  app.get(`${WHITE}/user_state`, async (request) => {
    const book = bookOf(state, auth(request));
    return ok({
      used_white_address_state: book.hasUsedWhitelist,
      white_address_activation_state: book.isWhitelistOn ? 'active' : 'deactive',
    });
  });

  /** Switching the whitelist mode on requires codes, switching it off does not. */
  app.put(WHITE, async (request) => {
    const person = auth(request);
    const book = bookOf(state, person);
    // The mode stays off here; the verify endpoint turns it on when it gets the `toggle` flag and
    // the right codes.
    if (!book.isWhitelistOn) return ok(askForCode(state, person, purposeOf(person)));
    book.isWhitelistOn = false;
    return ok(noCodeNeeded(person));
  });

  app.get(WHITE, async (request) => {
    // Compared with undefined below, so a `type` of 0 would still filter, while a missing one
    // lists every kind. Unconfirmed addresses are left out in both cases.
    const kind = fields(request.query).optionalNumber('type');
    const { addresses } = bookOf(state, auth(request));
    return ok(
      addresses
        .filter((one) => one.isConfirmed && (kind === undefined || one.kind === kind))
        .map(addressToWire),
    );
  });

  /** The saved addresses that the user has withdrawn to. */
  app.get(`${WHITE}/history`, async (request) => {
    const person = auth(request);
    const query = fields(request.query);
    const typeId = query.optionalNumber('network_type_id');
    const currencyId = query.optionalNumber('currency_id');
    // Withdrawals hold the address as text, not the id of the saved entry, so the two lists are
    // matched by that text. The currency filter applies to the withdrawals, not to the currency
    // stored with the address. For both ids, 0 or a missing value means no filter.
    const used = withdrawsOf(state, person)
      .filter((one) => !currencyId || one.currencyId === currencyId)
      .map(({ address }) => address);
    return ok(
      bookOf(state, person)
        .addresses.filter((one) => one.isConfirmed && used.includes(one.address))
        .filter((one) => !typeId || one.typeId === typeId)
        .map(addressToWire),
    );
  });

  // Favourites are usable at once. Any other kind is stored unconfirmed, which hides it from the
  // lists until its code is verified.
  app.post(WHITE, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const [text, typeId] = [body.text('address'), body.number('network_type_id')];
    // Several networks may share a type id, and the first match supplies the prefix that the
    // address must begin with.
    const network = NETWORKS.find((one) => one.typeId === typeId);
    if (!network || !text.startsWith(network.prefix)) {
      throw refuse({ en: 'The address is not valid', fa: 'آدرس معتبر نیست' });
    }
    const { addresses } = bookOf(state, person);
    // Only confirmed entries count as duplicates, so a user who never entered the code can try the
    // same address again. The network is not compared: the same text is refused on a second
    // network as well.
    if (addresses.some((one) => one.isConfirmed && one.address === text)) {
      throw refuse({
        en: 'You have saved this address already',
        fa: 'این آدرس قبلاً ذخیره شده است',
      });
    }
    const kind = body.number('type');
    const address: Address = {
      id: nextId(state),
      address: text,
      typeId,
      currencyId: body.optionalNumber('currency_id') ?? null,
      tag: body.optionalText('tag') ?? '',
      title: body.optionalText('title') ?? '',
      kind,
      isConfirmed: kind === AddressKind.FAVORITE,
    };
    // New entries go to the front, so the lists show the latest address first.
    addresses.unshift(address);
    return ok({
      white_address_id: address.id,
      ...(address.isConfirmed
        ? noCodeNeeded(person)
        : askForCode(state, person, purposeOf(person, address.id))),
    });
  });

  // Uses the same purpose as the first request, so the verify endpoint accepts the new code
  // without knowing that it was sent again.
  app.post(`${WHITE}/resend_sms`, async (request) => {
    const person = auth(request);
    const { id } = addressOf(state, person, fields(request.body).number('address_id'));
    return ok({ white_address_id: id, ...askForCode(state, person, purposeOf(person, id)) });
  });

  app.post(`${WHITE}/verify`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const book = bookOf(state, person);
    // One endpoint verifies two things: with `toggle` the codes confirm the whitelist mode, and
    // without it they confirm the address in `address_id`.
    if (body.flag('toggle')) {
      checkBoth(person, request.body, purposeOf(person));
      // `hasUsedWhitelist` stays true when the mode is switched off later, as that handler resets
      // `isWhitelistOn` alone.
      Object.assign(book, { isWhitelistOn: true, hasUsedWhitelist: true });
      return ok();
    }
    const address = addressOf(state, person, body.number('address_id'));
    checkBoth(person, request.body, purposeOf(person, address.id));
    address.isConfirmed = true;
    return ok();
  });

  // Changes nothing yet; the address keeps its kind until `favorite/verify` receives the code.
  app.post(`${WHITE}/:id/convert`, async (request) => {
    const person = auth(request);
    const { id } = addressOf(state, person, fields(request.params).number('id'));
    return ok(askForCode(state, person, purposeOf(person, id)));
  });
  app.post(`${WHITE}/favorite/verify`, async (request) => {
    const person = auth(request);
    const address = addressOf(state, person, fields(request.body).number('address_id'));
    checkBoth(person, request.body, purposeOf(person, address.id));
    address.kind = AddressKind.WHITELIST;
    return ok();
  });

  app.delete(`${WHITE}/:id`, async (request) => {
    const person = auth(request);
    const address = addressOf(state, person, fields(request.params).number('id'));
    const book = bookOf(state, person);
    // Compares by reference and assigns a new array, so an `addresses` variable read earlier would
    // still hold the old list.
    book.addresses = book.addresses.filter((one) => one !== address);
    return ok();
  });

  app.post(`${WHITE}/withdraw`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const saved = addressOf(state, person, body.number('address_id'));
    const currencyId = body.number('currency_id');
    // A saved address knows its network type but not a single network, so the currency of this
    // withdrawal picks the exact one.
    const network = NETWORKS.find(
      (one) => one.typeId === saved.typeId && one.currencyId === currencyId,
    );
    if (saved.kind === AddressKind.WHITELIST && !bookOf(state, person).isWhitelistOn) {
      throw refuse({
        en: 'Switch on the whitelist mode first',
        fa: 'ابتدا حالت آدرس‌های لیست سفید را روشن کنید',
      });
    }
    // An address saved without a currency serves any currency on its network type; one saved with
    // a currency serves that one alone.
    if (!saved.isConfirmed || (saved.currencyId && saved.currencyId !== currencyId)) {
      throw refuse({
        en: 'This address does not serve this currency',
        fa: 'این آدرس برای این رمزارز نیست',
      });
    }
    const withdraw = {
      currencyId,
      networkId: network?.id,
      address: saved.address,
      tag: saved.tag || undefined,
      amount: body.amount('amount'),
    };
    // Favourite addresses need a code for each withdrawal; whitelist addresses need none.
    if (saved.kind === AddressKind.FAVORITE) {
      const { id } = requestWithdraw(state, person, withdraw);
      return ok(sendWithdrawCode(state, person, id));
    }
    const { id } = withdrawAtOnce(state, person, withdraw);
    return ok({ withdraw_id: id, ...noCodeNeeded(person) });
  });
}
