import { userCardOperations } from './cards';
import { userNotificationOperations } from './notifications';
import { userOrderOperations } from './orders';
import { userReferralOperations } from './referral';
import { userSecurityOperations } from './security';

/** Everything that the signed-in user asks of the exchange about their own account. */
export const UserChapar = {
  ...userOrderOperations,
  ...userSecurityOperations,
  ...userCardOperations,
  ...userReferralOperations,
  ...userNotificationOperations,
};
