/*
 * Tells a component whether the user counts as signed in.
 */
import { useAppSelector } from '#/state/hooks';
import { UserSelectors } from '#/state/user';

export const useIsLoggedIn = (): boolean => useAppSelector(UserSelectors.userIsLoggedInSelector);
