import type { FinishedStep } from '#/constants/routes';
import { readRepeatedly, submitCode } from '#/data/requests/oneTimeCode';
import { useAppNavigation } from '#/data/ui/navigation';
import type { ChaparResult } from '#/services/chapar/types';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { dispatch, getState } from '#/state/access';
import { UserSlice } from '#/state/user';
import { UserActions } from '#/state/userActions';

type IsTaken = (now: KYCStatusRecord, before: KYCStatusRecord | null) => boolean;

const statusNow = () => getState().User.kycStatus;

/** Refetches the status. Resolves with undefined if it can't be read. */
const readStatus = async () => (await dispatch(UserActions.getKYCStatusAction()).unwrap())?.kyc;

/** The submitted data is under review, or has already raised the user's level. */
const isSubmitted: IsTaken = (now, before) =>
  now !== before && (now.pending || now.statusId > (before?.statusId ?? 0));

/** The changes to the status after the last upload of a flow. */
export const IN_REVIEW = { pending: true, isRejected: false };

/** Wrappers for the requests that change the user's verification status. */
export const useIdentityCalls = () => {
  const { navigate, popToTop, canGoBack } = useAppNavigation();

  /** If the response is lost, the refetched status shows whether the request was accepted. */
  const orLookUp = async <Data>(
    call: Promise<ChaparResult<Data>>,
    isTaken: IsTaken,
  ): Promise<ChaparResult<Data>> => {
    const before = statusNow();
    const result = await call;
    if (!result.mayBeDone) return result;
    await readRepeatedly(readStatus);
    const now = statusNow();
    return now && isTaken(now, before) ? { success: true } : result;
  };

  /**
   * For steps that must not be submitted twice: resolves only once the stored status is up to date.
   * If the refetch fails or returns the old status, `taken` is applied to it.
   */
  const updated = async <Data>(
    call: Promise<ChaparResult<Data>>,
    taken: Partial<KYCStatusRecord>,
  ): Promise<ChaparResult<Data>> => {
    const before = statusNow();
    const result = await call;
    if (!result.success) return result;
    await readStatus();
    if (before && statusNow() === before) {
      dispatch(UserSlice.setKYCStatus({ ...before, ...taken }));
    }
    return result;
  };

  return {
    orLookUp,
    submit: <Data>(call: Promise<ChaparResult<Data>>, taken: Partial<KYCStatusRecord>) =>
      updated(orLookUp(call, isSubmitted), taken),
    /** Sends the code for a phone number. The number is verified once the status has `flag`. */
    submitPhoneCode: <Data>(
      send: () => Promise<ChaparResult<Data>>,
      flag: 'verifyPhone' | 'ownerOfPhone',
    ) =>
      updated(
        submitCode(send, async () => (await readStatus())?.[flag]),
        { verifyPhone: true },
      ),
    openLevels: (state: FinishedStep) => {
      if (canGoBack()) popToTop();
      navigate('AUTHENTICATION', { state });
    },
  };
};
