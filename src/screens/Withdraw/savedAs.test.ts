/*
 * Checks which saved address is chosen for a typed text, depending on network, memo and currency.
 * Each row holds a name, the address book, the choice of currency and network, and the expected
 * id, where undefined means that nothing may be chosen.
 */
import { Currency, DEFAULT_CURRENCY } from '#/models/currency';
import { Network } from '#/models/network';
import type { AddressRecord } from '#/services/withdraw/types';
import { type NetworkChoice, savedAs } from './savedAs';

const [RIPPLE, ETHER, ARBITRUM] = [6, 2, 5];
const chain = (typeId: number) =>
  new Network({ typeId } as ConstructorParameters<typeof Network>[0]);
/**
 * The saved text starts with an invisible left-to-right mark and the typed one ends with a space,
 * so they match only once both are cleaned.
 */
const saved = (id: number, networkTypeId: number, tag: string, currencyId: number | null = null) =>
  ({
    id,
    address: `\u200eaddress${networkTypeId === RIPPLE ? 'R' : '0x'}`,
    networkTypeId,
    tag,
    currencyId,
  }) as AddressRecord;

const currency = new Currency({ ...DEFAULT_CURRENCY, currencyId: 9 } as never);
const on = (typeId: number): NetworkChoice => ({
  currency,
  networks: [chain(typeId)],
  network: chain(typeId),
});

// In the last row both entries give the place "2 7". One distinct place is left, and the entry for
// currency 9 wins, which is id 2. With the memos 7 and 8 there are two places, so the result is
// undefined.
test.each<[string, AddressRecord[], NetworkChoice, number | undefined]>([
  ['on its chain', [saved(1, ETHER, '')], on(ETHER), 1],
  ['of another chain', [saved(1, ARBITRUM, '')], on(ETHER), undefined],
  ['before a chain is chosen', [saved(1, ETHER, '')], { ...on(ETHER), network: null }, 1],
  [
    'saved for two chains before one is chosen',
    [saved(1, ETHER, ''), saved(2, ARBITRUM, '')],
    { currency, networks: [chain(ETHER), chain(ARBITRUM)], network: null },
    undefined,
  ],
  ['with two memos', [saved(1, ETHER, '7'), saved(2, ETHER, '8')], on(ETHER), undefined],
  [
    'twice, once for this currency',
    [saved(1, ETHER, '7', 4), saved(2, ETHER, '7', 9)],
    on(ETHER),
    2,
  ],
])('an address %s', (_, book, choice, id) => {
  expect(savedAs('address0x ', book, choice)?.id).toBe(id);
});
