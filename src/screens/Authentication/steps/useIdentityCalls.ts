import type { FinishedStep } from '#/constants/routes';
import { useKYC } from '#/data/person/useKYC';
import { useAppNavigation } from '#/data/ui/navigation';
import type { ChaparResult } from '#/services/chapar/types';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { dispatch, getState } from '#/state/access';
import { UserSlice } from '#/state/user';

type IsTaken = (now: KYCStatusRecord, before: KYCStatusRecord | null) => boolean;

const statusNow = () => getState().User.kycStatus;

/** What was sent last is looked at now, or has raised the level already. */
const isSubmitted: IsTaken = (now, before) =>
  now !== before && (now.pending || now.statusId > (before?.statusId ?? 0));

/** What the last upload of a flow makes of the status. */
export const IN_REVIEW = { pending: true, isRejected: false };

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
    /**
     * A step that the exchange must not be asked for twice: the screen waits until the new status is
     * known. When it doesn't come, or not yet with the step in it, `taken` is what has changed.
     */
    submit: async <Data>(
      call: Promise<ChaparResult<Data>>,
      taken: Partial<KYCStatusRecord>,
      isTaken = isSubmitted,
    ) => {
      const before = statusNow();
      const result = await orLookUp(call, isTaken);
      if (!result.success) return result;
      await updateKYCStatus();
      if (before && statusNow() === before) {
        dispatch(UserSlice.setKYCStatus({ ...before, ...taken }));
      }
      return result;
    },
    openLevels: (state: FinishedStep) => {
      if (canGoBack()) popToTop();
      navigate('AUTHENTICATION', { state });
    },
  };
};
