import type { RootRoute } from '#/constants/routes';
import type { IconName } from '#/kit/SvIcon';
import type { TextKey } from '#/locales';
import type { KYCStatus } from '#/models/kycStatus';

/** Content and target of a button that leads to a verification level. */
export type LevelAction = {
  /** The user is already above this level. */
  hidden: boolean;
  /** This is the user's current level. */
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

/** Level 1 is registration, 2 base, 3 pro. By default the next level that the user can reach. */
export const findLevel = (status: KYCStatus, levelId?: number): LevelId | undefined => {
  if (levelId) return levelId === 1 || levelId === 2 ? levelId : 3;
  if (!status.isAuthenticated()) return 2;
  return status.isBaseAuthenticated() ? 3 : undefined;
};

/** Every user has at least the first level, so its button is always disabled. */
export const unAuthLevelActionButton = (status: KYCStatus): LevelAction => ({
  hidden: status.isAuthenticated(),
  isCurrent: !status.isAuthenticated(),
  text: 'currentLevel',
  disable: true,
});
