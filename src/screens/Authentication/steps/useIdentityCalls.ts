import type { FinishedStep } from '#/constants/routes';
import { useKYC } from '#/data/person/useKYC';
import { useAppNavigation } from '#/data/ui/navigation';
import type { ChaparResult } from '#/services/chapar/types';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { dispatch, getState } from '#/state/access';
import { UserSlice } from '#/state/user';

type IsTaken = (now: KYCStatusRecord, before: KYCStatusRecord | null) => boolean;

const statusNow = () => getState().User.kycStatus;

/** The submitted data is under review, or has already raised the user's level. */
const isSubmitted: IsTaken = (now, before) =>
  now !== before && (now.pending || now.statusId > (before?.statusId ?? 0));

/** The changes to the status after the last upload of a flow. */
export const IN_REVIEW = { pending: true, isRejected: false };

/** Wrappers for the requests that change the user's verification status. */
export const useIdentityCalls = () => {
  const { navigate, popToTop, canGoBack } = useAppNavigation();
  const { updateKYCStatus } = useKYC();

  /** If the response is lost, the refetched status shows whether the request was accepted. */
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
     * For steps that must not be submitted twice: resolves only once the stored status is up to
     * date. If the refetch fails or returns the old status, `taken` is applied to it.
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
