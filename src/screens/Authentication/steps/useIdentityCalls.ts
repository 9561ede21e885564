import type { FinishedStep } from '#/constants/routes';
import { readWithRetries } from '#/data/requests/readWithRetries';
import { submitCode } from '#/data/requests/submitCode';
import { useAppNavigation } from '#/data/ui/navigation';
import type { ChaparResult } from '#/services/chapar/types';
import { KYCChapar } from '#/services/kyc/kycChapar';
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

/** Compares the last ten digits: the exchange may send a country code instead of the first 0. */
export const isSamePhoneNumber = (one = '', other = ''): boolean => {
  const lastDigits = (number: string) => number.replace(/\D/g, '').slice(-10);
  return lastDigits(one).length === 10 && lastDigits(one) === lastDigits(other);
};

/**
 * Whether the account has this verified phone number. The stored personal record may be older than
 * the last accepted code, so the number is requested again.
 */
const isVerified = async (phoneNumber: string, flag: 'verifyPhone' | 'ownerOfPhone') => {
  const status = await lookUpStatus();
  if (!status?.[flag]) return false;
  const { data } = await readWithRetries(KYCChapar.getPersonalInfo);
  return isSamePhoneNumber(data?.user.cellNumber, phoneNumber);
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
      phoneNumber: string,
      flag: 'verifyPhone' | 'ownerOfPhone',
    ) =>
      updated(
        submitCode(send, () => isVerified(phoneNumber, flag)),
        { verifyPhone: true },
      ),
    openLevels: (state: FinishedStep) => {
      if (canGoBack()) popToTop();
      navigate('AUTHENTICATION', { state });
    },
  };
};
