/*
 * Describes the actions that `AuthActionButton` shows for personal levels and for companies. Both
 * kinds share `textOf` and `iconOf`, so a rejection or a review looks the same everywhere.
 */
import type { KYCStatus } from '#/models/kycStatus';
import type { LevelAction } from './levelAction';

export { unAuthLevelActionButton } from './levelAction';

const textOf = (
  { isRejected, pending }: Pick<KYCStatus, 'isRejected' | 'pending'>,
  upgrade: LevelAction['text'],
): LevelAction['text'] => {
  // A rejection wins over a pending request: with both flags set the user is offered a retry.
  // `iconOf` keeps the same order.
  if (isRejected) return 'actions.retry';
  return pending ? 'actions.pending' : upgrade;
};

/** No forward icon while the request is under review. */
const iconOf = (isRejected: boolean, isWaiting: boolean, onward: string) => {
  if (isRejected) return 'autorenew';
  return isWaiting ? undefined : onward;
};

/**
 * The label follows `pending`, but the lock and the icon follow `isForeignerPending()`. A pending
 * user who is not a foreigner therefore reads 'actions.pending' on a button that still works and
 * keeps its upward arrow.
 */
export const baseLevelActionButton = (status: KYCStatus, withStepName = false): LevelAction => ({
  hidden: status.isProAuthenticated(),
  isCurrent: status.isBaseAuthenticated(),
  disable: status.isForeignerPending(),
  text: textOf(status, withStepName ? 'actions.upgradeBase' : 'actions.upgrade'),
  link: 'AUTHENTICATION_BASE',
  icon: iconOf(status.isRejected, status.isForeignerPending(), 'arrow_upward'),
});

/**
 * This level stays locked until the base level is reached. Here either kind of pending request
 * locks the button and removes its icon.
 */
export const proLevelActionButton = (status: KYCStatus, withStepName = false): LevelAction => {
  const isWaiting = status.isForeignerPending() || status.isUserPending();
  return {
    hidden: false,
    isCurrent: status.isProAuthenticated(),
    disable: !status.isBaseAuthenticated() || isWaiting,
    text: textOf(status, withStepName ? 'actions.upgradePro' : 'actions.upgrade'),
    link: 'AUTHENTICATION_PRO',
    icon: iconOf(status.isRejected, isWaiting, 'arrow_upward'),
  };
};

/** Companies have a single verification instead of levels. */
export const legalActionButton = (legalStatus?: string | null): LevelAction => {
  // Any value besides the three known ones, or none at all, leads to an enabled
  // 'actions.completeData'.
  const isRejected = legalStatus === 'REJECTED';
  const pending = legalStatus === 'PENDING';
  return {
    hidden: false,
    isCurrent: legalStatus === 'VERIFIED',
    disable: pending,
    text: textOf({ isRejected, pending }, 'actions.completeData'),
    link: 'AUTHENTICATION_LEGAL',
    icon: iconOf(isRejected, pending, 'arrow_back'),
  };
};
