import { dispatch, getState } from '#/state/access';
import { restartIfUserChanged } from '#/state/persistence';
import { PrefsSlice } from '#/state/prefs';
import { SecureStorage } from '#/state/secureStorage';

const STORAGE_NAME = 'pin-code';

export const PinCodeStorageModal = {
  write: (code: string) => SecureStorage.setItem(STORAGE_NAME, code),
  read: () => SecureStorage.getItem(STORAGE_NAME),
  /** Rejects while the device cannot say. */
  isStored: async () => Boolean(await SecureStorage.readItem(STORAGE_NAME)),
  delete: () => SecureStorage.deleteItem(STORAGE_NAME),
};

const checkCode = async (code: string): Promise<boolean> =>
  (await PinCodeStorageModal.read()) === code;

/** The preference that tells of the record. */
export const showPinCode = (isSet: boolean): void => {
  if (getState().Prefs.pinCode !== isSet) dispatch(PrefsSlice.togglePinCode());
};

const deletePinCode = async (): Promise<void> => {
  await PinCodeStorageModal.delete();
  showPinCode(false);
};

/**
 * True once there is no lock any more. Any tab can write the preferences, and a store that has failed to
 * open looks empty: only both together open a door. Where the pin is still stored, its preference is put
 * back.
 */
const isLockGone = async (): Promise<boolean> => {
  const { pinCode, biometric } = getState().Prefs;
  if (pinCode || biometric || restartIfUserChanged()) return false;
  try {
    const isStored = await PinCodeStorageModal.isStored();
    if (isStored) showPinCode(true);
    return !isStored;
  } catch {
    return false;
  }
};

/** The record and the preference that tells of it change together. */
const pinCode = {
  checkCode,
  deletePinCode,
  isLockGone,

  /** False when there is a code already, which another tab has set: only who knows it may change it. */
  async setPinCode(code: string): Promise<boolean> {
    const isFree = !(await PinCodeStorageModal.read());
    if (isFree) await PinCodeStorageModal.write(code);
    showPinCode(true);
    return isFree;
  },

  /** False when the code is not the stored one. */
  async removePinCode(code: string): Promise<boolean> {
    if (!(await checkCode(code))) return false;
    await deletePinCode();
    return true;
  },
};

export const usePinCode = () => pinCode;
