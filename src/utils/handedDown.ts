import type { AppLang } from '#/constants/keys';

interface Person {
  sId: string;
  name: string;
  cellNumber: string;
  email: string;
}

/**
 * What helpers and the client use of the parts that stand on them. The store and the texts hand it
 * down while the app starts; until then nobody is signed in and a text is its key.
 */
export const handedDown = {
  language: (): AppLang => 'FA',
  text: (_namespace: string, key: string): string => key,
  hasHaptics: (): boolean => false,
  isLoading: (): boolean => false,
  watchLoading:
    (_listener: () => void): (() => void) =>
    () => {},
  setLoading: (_isOn: boolean, _message?: string): void => {},
  /** Whether a modal page lies over the app. */
  isUnderModal: (): boolean => false,
  token: (): string | undefined => undefined,
  person: (): Person | null => null,
  precisionOf: (_currencyId: number): number | undefined => undefined,
};

export const handDown = (parts: Partial<typeof handedDown>): void => {
  Object.assign(handedDown, parts);
};
