/*
 * Lists the blockchain networks, gives advice on using them and hands out deposit addresses. A
 * user must create an address before it shows up in their list; the state remembers only which
 * network types they have done this for. The address text itself is computed whenever it is sent.
 */
import type { FastifyInstance } from 'fastify';
import { auth, fields, ok, refuse } from '../envelope';
import { NETWORKS, type Network, networkById } from '../networks';
import { MAIN } from '../paths';
import type { Person } from '../people';
import { domainState } from '../state';
import { chance } from '../walk';

const networkToWire = (network: Network) => ({
  id: network.id,
  type_id: network.typeId,
  currency_id: network.currencyId,
  deposit: network.deposit,
  withdraw: network.withdraw,
  show_name: network.name,
  withdraw_min: network.withdrawMin,
  withdraw_max: network.withdrawMax,
  deposit_min: network.depositMin,
  withdraw_fee: network.withdrawFee,
  has_tag: network.hasTag,
  contract_address: network.contract,
  withdraw_temporarily_suspended: network.withdrawSuspended,
  deposit_temporarily_suspended: network.depositSuspended,
  withdraw_time: '10',
  deposit_time: '10',
});

/**
 * The `type_id` that selects the deposit wording of a tip; any other number gets the withdrawal
 * wording.
 */
const DEPOSIT_TIPS = 1;
const SIGNS = 'abcdefghjkmnpqrstuvwxyz023456789';

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  app.get(`${MAIN}/networks`, async (request) => {
    auth(request);
    const query = fields(request.query);
    const [typeId, currencyId] = [
      query.optionalNumber('type_id'),
      query.optionalNumber('currency_id'),
    ];
    // A filter that is missing or 0 lets every network through. `deposit` counts by its presence
    // alone, whatever its value.
    const found = NETWORKS.filter(
      (network) =>
        (!typeId || network.typeId === typeId) &&
        (!currencyId || network.currencyId === currencyId) &&
        // Bullion can be withdrawn, but not deposited.
        (!query.has('deposit') || network.prefix !== '' || network.deposit),
    );
    // Compares against the list that is already filtered, so the survivor is the first match of
    // each type, not the first in `NETWORKS`. Types 1, 2, 1 leave the first two.
    const isFirst = (network: Network) =>
      found.find((one) => one.typeId === network.typeId) === network;
    return ok((query.flag('unique') ? found.filter(isFirst) : found).map(networkToWire));
  });

  app.get(`${MAIN}/tips`, async (request) => {
    const query = fields(request.query);
    const network = networkById(query.optionalNumber('network_id') ?? 0);
    if (!network?.contract) return ok([]);
    // A deposit tip speaks of the source wallet, a withdrawal tip of the destination wallet.
    const [way, end] =
      query.number('type_id') === DEPOSIT_TIPS ? ['واریز', 'مبدا'] : ['برداشت', 'مقصد'];
    return ok([
      { description: `برای این ${way}، کیف پول ${end} هم باید روی شبکه ${network.name} باشد.` },
    ]);
  });

  // One deposit address for each user and blockchain
  const addresses = (person: Person) => {
    const all = domainState(state, 'depositAddresses', () => new Map<number, Set<number>>());
    const own = all.get(person.id) ?? new Set<number>();
    // Puts a newly made set into the map at once, so that a later `add` on the returned set is
    // remembered.
    all.set(person.id, own);
    return own;
  };
  // Each character comes from `chance` with the network type, person and position, so networks of
  // one type share those characters. `chance` must stay below 1 for the index to fit: 0.5 times
  // the 32 signs picks index 16, "t". Where a tag is needed, person 7 gets "100007".
  const addressToWire = (person: Person, network: Network) => ({
    address: `${network.prefix}${Array.from(
      { length: 34 },
      (_, i) => SIGNS[Math.floor(chance(network.typeId, person.id, i) * SIGNS.length)],
    ).join('')}`,
    currency_id: network.currencyId,
    has_tag: network.hasTag,
    tag: network.hasTag ? String(100_000 + person.id) : null,
    network_id: network.id,
  });

  app.post(`${MAIN}/users/me/addresses`, async (request) => {
    const person = auth(request);
    const made = addresses(person);
    // Unknown network ids turn into an empty array, which `flatMap` drops, so they are skipped
    // without an error.
    const networks = fields(request.body)
      .numbers('networks')
      .flatMap((id) => networkById(id) ?? []);
    return ok(
      networks
        .filter((network) => made.has(network.typeId))
        .map((network) => addressToWire(person, network)),
    );
  });

  app.post(`${MAIN}/users/me/create_address`, async (request) => {
    const person = auth(request);
    const body = fields(request.body);
    const network = networkById(body.number('network_id'));
    // Refuses an unknown network, one that does not take deposits or has them suspended, and one
    // that belongs to another currency than requested.
    if (
      !network?.deposit ||
      network.depositSuspended ||
      network.currencyId !== body.number('currency_id')
    ) {
      throw refuse({
        en: 'This currency cannot be deposited on this network',
        fa: 'واریز این رمزارز روی این شبکه ممکن نیست',
      });
    }
    // Recorded by type, so networks of the same type count as created too. Repeating the request
    // leaves the set unchanged.
    addresses(person).add(network.typeId);
    return ok(addressToWire(person, network));
  });
}
