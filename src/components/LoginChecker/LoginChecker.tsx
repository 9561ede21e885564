import type { ReactNode } from 'react';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { GuestButton } from './GuestButton';

type LoginCheckerProps = {
  children?: ReactNode;
  /** Shows unauthenticated users a sign-in button instead of nothing. */
  showGuest?: boolean;
};

export const LoginChecker = ({ children, showGuest }: LoginCheckerProps) => {
  if (useIsLoggedIn()) return children;
  return showGuest ? <GuestButton /> : null;
};
