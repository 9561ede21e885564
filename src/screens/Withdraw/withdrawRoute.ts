import { createContext } from 'react';

/** The parameters of the screen's route, for its tabs. */
export const WithdrawRoute = createContext({
  currencyId: undefined as number | undefined,
  /** True after the user has saved a new address: the sheet to select it opens. */
  openSelectAddress: false,
  onSelectAddressOpened: () => {},
});
