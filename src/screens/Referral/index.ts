export { ReferralBonusesScreen } from './ReferralBonusesScreen';
export { ReferralScreen } from './ReferralScreen';
