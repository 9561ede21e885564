import { createContext } from 'react';

/** What whoever opens the screen asks of its tabs. */
export const WithdrawRoute = createContext({
  currencyId: undefined as number | undefined,
  /** Back from saving an address, to choose it. */
  openSelectAddress: false,
  onSelectAddressOpened: () => {},
});
