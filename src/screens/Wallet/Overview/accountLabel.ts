import type { AccountType } from '#/constants/enums';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { TextFunction } from '#/data/ui/useText';

/** An account type without a translation is labelled with the account's name. */
export const accountLabel = (
  text: TextFunction<'common'>,
  accountType: `${AccountType}`,
  name?: string,
): string =>
  text(`walletTypes.${accountType.toLowerCase() as Lowercase<`${AccountType}`>}`, {
    orElse: name || accountType || EMPTY_STRING,
  });
