import type { RootRoute } from '#/constants/routes';
import type { IconName } from '#/kit/SvIcon';
import type { TextKey } from '#/locales';
import type { KYCStatus } from '#/models/kycStatus';

/** What a button that leads to a verification level shows and does. */
export type LevelAction = {
  /** There is nothing left to offer. */
  hidden: boolean;
  /** The user already stands at this level. */
  isCurrent: boolean;
  text: TextKey<'kyc'>;
  disable: boolean;
  link?: Extract<
    RootRoute,
    'AUTHENTICATION' | 'AUTHENTICATION_BASE' | 'AUTHENTICATION_PRO' | 'AUTHENTICATION_LEGAL'
  >;
  icon?: IconName;
  params?: { step: 'phone-number' | 'information' | 'documents' };
};

export type LevelId = 1 | 2 | 3;

/** Registration, base or pro: the level that is asked for, or the next one that is open to the user. */
export const findLevel = (status: KYCStatus, levelId?: number): LevelId | undefined => {
  if (levelId) return levelId === 1 || levelId === 2 ? levelId : 3;
  if (!status.isAuthenticated()) return 2;
  return status.isBaseAuthenticated() ? 3 : undefined;
};

/** Whoever stands at the first level has it already, and nobody can go back to it. */
export const unAuthLevelActionButton = (status: KYCStatus): LevelAction => ({
  hidden: status.isAuthenticated(),
  isCurrent: !status.isAuthenticated(),
  text: 'currentLevel',
  disable: true,
});
