import type { ReactNode } from 'react';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { GuestButton } from './GuestButton';

type LoginCheckerProps = {
  children?: ReactNode;
  /** Guests get a way to sign in instead of nothing. */
  showGuest?: boolean;
};

export const LoginChecker = ({ children, showGuest }: LoginCheckerProps) => {
  if (useIsLoggedIn()) return children;
  return showGuest ? <GuestButton /> : null;
};
