import { userCardOperations } from './cards';
import { userNotificationOperations } from './notifications';
import { userOrderOperations } from './orders';
import { userReferralOperations } from './referral';
import { userSecurityOperations } from './security';

/** All requests about the signed-in user's own account. */
export const UserChapar = {
  ...userOrderOperations,
  ...userSecurityOperations,
  ...userCardOperations,
  ...userReferralOperations,
  ...userNotificationOperations,
};
