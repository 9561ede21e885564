/*
 * Runs `filterAddresses` over a small address book and compares the ids that remain, in their
 * original order.
 */
import type { AddressRecord } from '#/services/withdraw/types';
import { filterAddresses } from './addresses';

const [BTC, TETHER] = [1, 9];
const [ERC20, TRC20] = [2, 3];

const address = (id: number, networkTypeId: number, currencyId: number | null) =>
  ({ id, networkTypeId, currencyId }) as AddressRecord;

/**
 * Rows 1 and 2 have no currency, so they match one only through its list of chains. With tether
 * and no list, just row 3 is left.
 */
const BOOK = [
  address(1, ERC20, null),
  address(2, TRC20, null),
  address(3, TRC20, TETHER),
  address(4, TRC20, BTC),
];

test.each([
  ['everything', {}, [1, 2, 3, 4]],
  ['a currency on its chains', { currencyId: TETHER, networkTypeIdList: [TRC20] }, [2, 3]],
  ['a currency whose chains are not known yet', { currencyId: TETHER }, [3]],
  [
    'a chosen chain, for other currencies too',
    { currencyId: TETHER, networkTypeIdList: [ERC20, TRC20], networkTypeId: TRC20 },
    [2, 3, 4],
  ],
])('addresses for %s', (_, filter, ids) => {
  expect(filterAddresses(BOOK, filter).map(({ id }) => id)).toEqual(ids);
});
