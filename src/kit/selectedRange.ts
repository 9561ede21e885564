import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import type { TextRange } from './readAmount';

/** Phones don't tell reliably what was selected before a change. */
export const useSelectedRange =
  (_field: RefObject<TextInput | null>) => (): TextRange | undefined =>
    undefined;
