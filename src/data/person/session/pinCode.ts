import { dispatch, getState } from '#/state/access';
import { restartIfUserChanged } from '#/state/persistence';
import { PrefsSlice } from '#/state/prefs';
import { SecureStorage } from '#/state/secureStorage';

const STORAGE_NAME = 'pin-code';

export const PinCodeStorageModal = {
  write: (code: string) => SecureStorage.setItem(STORAGE_NAME, code),
  read: () => SecureStorage.getItem(STORAGE_NAME),
  /** Rejects if the device cannot read the record. */
  isStored: async () => Boolean(await SecureStorage.readItem(STORAGE_NAME)),
  delete: () => SecureStorage.deleteItem(STORAGE_NAME),
};

const checkCode = async (code: string): Promise<boolean> =>
  (await PinCodeStorageModal.read()) === code;

/** Sets the preference that says whether a pin is stored. */
export const setPinCodePreference = (isSet: boolean): void => {
  if (getState().Prefs.pinCode !== isSet) dispatch(PrefsSlice.togglePinCode());
};

const deletePinCode = async (): Promise<void> => {
  await PinCodeStorageModal.delete();
  setPinCodePreference(false);
};

/**
 * Whether the lock has been removed: its preferences are off and no pin is stored. Neither is
 * enough alone, since any tab can write the preferences and a store that failed to open looks
 * empty. If a pin is still stored, its preference is switched on again.
 */
const isLockGone = async (): Promise<boolean> => {
  const { pinCode, biometric } = getState().Prefs;
  if (pinCode || biometric || restartIfUserChanged()) return false;
  try {
    const isStored = await PinCodeStorageModal.isStored();
    if (isStored) setPinCodePreference(true);
    return !isStored;
  } catch {
    return false;
  }
};

/** Changes the stored pin and its preference together. */
const pinCode = {
  checkCode,
  deletePinCode,
  isLockGone,

  /**
   * Returns false if another tab has set a pin meanwhile: changing that one requires knowing it.
   */
  async setPinCode(code: string): Promise<boolean> {
    const isFree = !(await PinCodeStorageModal.read());
    if (isFree) await PinCodeStorageModal.write(code);
    setPinCodePreference(true);
    return isFree;
  },

  /** Returns false if `code` is not the stored pin. */
  async removePinCode(code: string): Promise<boolean> {
    if (!(await checkCode(code))) return false;
    await deletePinCode();
    return true;
  },
};

export const usePinCode = () => pinCode;
