import { dispatch, getState } from '#/state/access';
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

const deletePinCode = async (): Promise<void> => {
  await PinCodeStorageModal.delete();
  if (getState().Prefs.pinCode) dispatch(PrefsSlice.togglePinCode());
};

/** For when nobody is left on the device. */
export const dropLaunchLock = async (): Promise<void> => {
  await deletePinCode();
  if (getState().Prefs.biometric) dispatch(PrefsSlice.toggleBiometric());
};

/** The record and the preference that tells of it change together. */
const pinCode = {
  checkCode,
  deletePinCode,

  /** False when there is a code already, which another tab has set: only who knows it may change it. */
  async setPinCode(code: string): Promise<boolean> {
    const isFree = !(await PinCodeStorageModal.read());
    if (isFree) await PinCodeStorageModal.write(code);
    if (!getState().Prefs.pinCode) dispatch(PrefsSlice.togglePinCode());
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
