/*
 * Asks for the pin or a biometric check and opens the app when one succeeds. Both ways end in
 * unlock, which either calls open or shows a warning. An effect also opens the app when the lock
 * itself has been removed, so open can be reached from several places.
 */
import { useEffect, useRef, useState } from 'react';
// Not from '#/components': the lock opens before the tabs, and on phones that index loads every
// component.
import { NumPad } from '#/components/NumPad/NumPad';
import { useBiometricPrefs, usePinCodePrefs } from '#/data/app/preferences';
import { usePinCode } from '#/data/person/session/pinCode';
import { useAppNavigation } from '#/data/ui/navigation';
import { SvView } from '#/kit';
import { AppSlice } from '#/state/app';
import { useAppDispatch } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { BiometricLock } from './BiometricLock';
import { Biometrics } from './biometrics';
import { ForgotPassCode } from './ForgotPassCode';

export const LockView = () => {
  const dispatch = useAppDispatch();
  const { replace } = useAppNavigation();
  const { pref: hasPin } = usePinCodePrefs();
  const { pref: hasBiometric } = useBiometricPrefs();
  const { checkCode, isLockGone } = usePinCode();
  const [code, setCode] = useState('');

  // A ref and not state, because it has to change at once: the effect and unlock may both call
  // open before the next render. toggleAppLock is a toggle, so a second dispatch could undo the
  // first.
  const isOpen = useRef(false);
  const open = () => {
    if (isOpen.current) return;
    isOpen.current = true;
    dispatch(AppSlice.toggleAppLock());
    // Replaces the lock screen, so going back doesn't return to it.
    replace('MAIN_TAB');
  };

  // The lock can also be removed in another browser tab, or by "Forgot Pass Code?" below.
  // biome-ignore lint/correctness/useExhaustiveDependencies: removing the lock changes these preferences
  useEffect(() => {
    void isLockGone().then((isGone) => isGone && open());
  }, [hasPin, hasBiometric]);

  const unlock = async (isOwner: boolean) => {
    // A failed check still opens the app if the lock no longer exists; there is nothing left to
    // check against.
    if (isOwner || (await isLockGone())) {
      open();
    } else {
      AppUtils.showSnackbar({
        messageKey: 'wrongPassCode',
        nsKey: 'SECURITY',
        variant: 'warning',
      });
    }
  };

  // The prompt resolves to false on failure and doesn't reject, so that ends in the same warning
  // as a wrong pin.
  const unlockByBiometry = async () => unlock(await Biometrics.promptBiometry('Unlock Device'));

  // The pad is also the fallback when neither preference is set. BiometricLock appears just for
  // biometrics without a pin; with both, the pad offers the biometric button.
  return (
    <SvView style={GlobalStyles.center}>
      {hasPin || !hasBiometric ? (
        <NumPad
          value={code}
          onChange={setCode}
          onSubmit={async (entry) => unlock(await checkCode(entry))}
          showBiometric={hasBiometric}
          onChangeMode={unlockByBiometry}
        />
      ) : (
        <BiometricLock onUnlock={unlockByBiometry} />
      )}
      <ForgotPassCode />
    </SvView>
  );
};
