import type { FinishedStep } from '#/constants/routes';
import { useKYC } from '#/data/person/useKYC';
import { useAppNavigation } from '#/data/ui/navigation';
import type { ChaparResult } from '#/services/chapar/types';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { getState } from '#/state/access';

type IsTaken = (now: KYCStatusRecord, before: KYCStatusRecord | null) => boolean;

const statusNow = () => getState().User.kycStatus;

/** What was sent last is looked at now, or has raised the level already. */
const isSubmitted: IsTaken = (now, before) =>
  now !== before && (now.pending || now.statusId > (before?.statusId ?? 0));

/** Calls that change how far somebody is verified. */
export const useIdentityCalls = () => {
  const { navigate, popToTop, canGoBack } = useAppNavigation();
  const { updateKYCStatus } = useKYC();

  /** When no answer came, the status tells whether the exchange has taken what was sent. */
  const orLookUp = async <Data>(
    call: Promise<ChaparResult<Data>>,
    isTaken: IsTaken,
  ): Promise<ChaparResult<Data>> => {
    const before = statusNow();
    const result = await call;
    if (!result.mayBeDone) return result;
    await updateKYCStatus();
    const now = statusNow();
    return now && isTaken(now, before) ? { success: true } : result;
  };

  return {
    orLookUp,
    /** The last upload of a flow: the screen waits until the new status is known. */
    submitLast: async <Data>(call: Promise<ChaparResult<Data>>) => {
      const result = await orLookUp(call, isSubmitted);
      if (result.success) await updateKYCStatus();
      return result;
    },
    openLevels: (state: FinishedStep) => {
      if (canGoBack()) popToTop();
      navigate('AUTHENTICATION', { state });
    },
  };
};
