import { AuthChapar } from '#/services/auth/authChapar';
import type { ChaparResult } from '#/services/chapar/types';

/**
 * The exchange only flips a second factor. So it is asked first how things stand: a change that was
 * carried out while its answer got lost would be taken back by the next try.
 */
export const flipFactor = async <Data>(
  factor: 'isTwoFaEnable' | 'isGAuthEnable',
  /** As the person has been shown it. */
  wasOn: boolean,
  flip: () => Promise<ChaparResult<Data>>,
): Promise<ChaparResult<Data>> => {
  const { data, ...failure } = await AuthChapar.twoFaStatus();
  if (!data) return failure;
  return data.twoFaStatus[factor] === wasOn ? flip() : { success: true };
};
