import type { FinishedStep } from '#/constants/routes';
import { readWithRetries } from '#/data/requests/readWithRetries';
import { submitCode } from '#/data/requests/submitCode';
import { useAppNavigation } from '#/data/ui/navigation';
import type { ChaparResult } from '#/services/chapar/types';
import type { KYCStatusRecord } from '#/services/kyc/types';
import { dispatch, getState } from '#/state/access';
import { UserSlice } from '#/state/user';
import { UserActions } from '#/state/userActions';

type IsTaken = (now: KYCStatusRecord, before: KYCStatusRecord | null) => boolean;

const statusNow = () => getState().User.kycStatus;

/** Refetches the status after a change whose outcome is unknown. Undefined if that fails. */
const lookUpStatus = async () => {
  const { getKYCStatusAction } = UserActions;
  getKYCStatusAction.outdate();
  const { success } = await readWithRetries(async () => {
    const data = await dispatch(getKYCStatusAction()).unwrap();
    return data ? { success: true, data } : { success: false, isTemporary: true };
  });
  return success ? statusNow() : undefined;
};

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
    const now = await lookUpStatus();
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
    await dispatch(UserActions.getKYCStatusAction.afterChange());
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
        submitCode(send, async () => (await lookUpStatus())?.[flag] ?? false),
        { verifyPhone: true },
      ),
    openLevels: (state: FinishedStep) => {
      if (canGoBack()) popToTop();
      navigate('AUTHENTICATION', { state });
    },
  };
};
