/*
 * Describes the actions that `AuthAction` shows for the base and pro levels. Unlike `buttonRules`,
 * these rules take `previousKYC` into account: such a user has to renew the base level before the
 * pro level opens.
 */
import type { KYCStatus } from '#/models/kycStatus';
import type { LevelAction } from './levelAction';

export { unAuthLevelActionButton } from './levelAction';

/** The first verification step that the user has not completed. */
const nextStep = (status: KYCStatus): NonNullable<LevelAction['params']>['step'] => {
  // The phone comes before everything else. After it, a foreigner with verified personal data goes
  // on to 'documents', while others get 'information'.
  if (!status.verifyPhone) return 'phone-number';
  return status.isForeigner && status.verifyPersonalInfo ? 'documents' : 'information';
};

/**
 * With `previousKYC` a base user is not treated as current, so the button stays usable and reads
 * 'actions.upgradeBase'.
 */
export const baseLevelActionButton = (status: KYCStatus): LevelAction => {
  const isCurrent = status.isBaseAuthenticated() && !status.previousKYC;
  return {
    hidden: status.isProAuthenticated(),
    isCurrent,
    disable: status.isForeignerPending(),
    text: isCurrent ? 'currentLevel' : 'actions.upgradeBase',
    link: 'AUTHENTICATION_BASE',
    params: { step: nextStep(status) },
  };
};

export const proLevelActionButton = (status: KYCStatus): LevelAction => ({
  hidden: false,
  isCurrent: status.isProAuthenticated(),
  disable:
    !status.isBaseAuthenticated() ||
    status.isForeignerPending() ||
    status.isUserPending() ||
    status.previousKYC,
  text: status.completedKYC ? 'currentLevel' : 'actions.upgradePro',
  link: 'AUTHENTICATION',
});
