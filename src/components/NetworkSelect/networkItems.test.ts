/*
 * Runs `networkItems` over three fixed networks and checks which are offered, in what order and
 * with which reason for being closed. The networks differ in chain and in whether they are closed
 * for good or suspended.
 */
import { Network } from '#/models/network';
import { networkItems } from './networkItems';

/**
 * Open in both directions unless `state` says otherwise, so each entry below spells out just what
 * is special about it.
 */
const network = (networkId: number, typeId: number, state: Partial<Network> = {}) =>
  new Network({
    networkId,
    typeId,
    currencyId: 1,
    name: `n${networkId}`,
    deposit: true,
    withdraw: true,
    depositSuspended: false,
    withdrawSuspended: false,
    withdrawMin: 0,
    withdrawMax: null,
    depositMin: 0,
    withdrawFee: 0,
    hasTag: false,
    ...state,
  });

/**
 * 18 and 5 share a chain and 6 has its own. For withdrawals 5 is closed permanently and 6
 * temporarily, while for deposits only 6 is closed.
 */
const NETWORKS = [
  network(18, 1),
  network(5, 1, { withdraw: false }),
  network(6, 2, { withdrawSuspended: true, deposit: false }),
];

test.each([
  [{}, ['18', '5 inactive.permanently', '6 inactive.temporarily']],
  [{ type: 'deposit' }, ['18', '5', '6 inactive.permanently']],
  [{ showDisabledItems: true }, ['18', '5', '6']],
  [{ showDisabledItems: true, filterUnaddressableNetworks: true }, ['5', '6']],
  // `filterByTypeId` keeps the first network of a chain, even if the next filter removes it.
  [{ showDisabledItems: true, filterByTypeId: true, filterUnaddressableNetworks: true }, ['6']],
] as const)('networks that %j offers', (options, offered) => {
  // The translator returns the key itself, so the expected texts do not depend on a language.
  const items = networkItems(NETWORKS, (key) => key, options);
  expect(items.map(({ id, subtitle }) => [id, subtitle].filter(Boolean).join(' '))).toEqual(
    offered,
  );
  // An item must be disabled exactly when it gives a reason.
  expect(items.map(({ disabled }) => Boolean(disabled))).toEqual(
    items.map(({ subtitle }) => subtitle !== undefined),
  );
});
