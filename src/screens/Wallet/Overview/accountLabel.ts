import type { AccountType } from '#/constants/enums';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { TextFunction } from '#/data/ui/useText';

/** An account of a kind that the app doesn't know goes by its own name. */
export const accountLabel = (
  text: TextFunction<'common'>,
  accountType: `${AccountType}`,
  name?: string,
): string =>
  text(`walletTypes.${accountType.toLowerCase() as Lowercase<`${AccountType}`>}`, {
    orElse: name || accountType || EMPTY_STRING,
  });
