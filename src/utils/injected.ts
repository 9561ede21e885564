import type { AppLang } from '#/constants/keys';

interface Person {
  sId: string;
  name: string;
  cellNumber: string;
  email: string;
}

/**
 * Lower layers can't import the store, the translations or the navigation. Those modules set these
 * functions when they load; until then the defaults below apply.
 */
export const injected = {
  language: (): AppLang => 'FA',
  text: (_namespace: string, key: string): string => key,
  hasHaptics: (): boolean => false,
  isLoading: (): boolean => false,
  watchLoading:
    (_listener: () => void): (() => void) =>
    () => {},
  setLoading: (_isOn: boolean, _message?: string): void => {},
  /** Whether a modal page is open. */
  isUnderModal: (): boolean => false,
  token: (): string | undefined => undefined,
  person: (): Person | null => null,
  precisionOf: (_currencyId: number): number | undefined => undefined,
};

export const inject = (parts: Partial<typeof injected>): void => {
  Object.assign(injected, parts);
};
