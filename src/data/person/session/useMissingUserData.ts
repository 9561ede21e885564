import { useEffect } from 'react';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/rootReducer';
import { isSessionChanging } from './sessionChange';
import { loadUserData } from './userData';

/** In milliseconds; doubled after each attempt. */
const FIRST_PAUSE = 5_000;
const LONGEST_PAUSE = 30_000;

const isDataMissing = ({ User, Account }: RootState): boolean => {
  const { userToken, user, kycStatus, twoFaStatus } = User;
  const { betaService, mainAccountId } = Account;
  const hasWallets = mainAccountId !== null || !betaService?.subAccount;
  const isKnown = user && kycStatus && twoFaStatus && betaService && hasWallets;
  return Boolean(userToken?.token) && !isKnown;
};

/**
 * Repeats the requests for the user's data until none is missing. Without it the user would seem
 * signed out, or would lack the margin wallet and some deposit methods.
 */
export const useMissingUserData = (): void => {
  const isMissing = useAppSelector(isDataMissing);

  useEffect(() => {
    if (!isMissing) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout>;
    const askAfter = (pause: number) => {
      timer = setTimeout(async () => {
        if (!isSessionChanging()) await loadUserData();
        if (!isOver) askAfter(Math.min(2 * pause, LONGEST_PAUSE));
      }, pause);
    };
    askAfter(FIRST_PAUSE);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isMissing]);
};
