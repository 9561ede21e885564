/*
 * Shows two second factors as rows and lets the user change them. Both rows take their status from
 * useUser, and TwoFaView requests a fresh one whenever the screen gains focus. Changing the code
 * factor takes two steps: `start` has a code sent and opens CodeSheet, then `confirm` submits the
 * entered code along with the status seen at the press. The Google row only routes the user, to
 * DeactivateGA when the factor is on and to another screen when it is off.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useKYC } from '#/data/person/useKYC';
import { useUser } from '#/data/person/user';
import { toggleUnlessChanged } from '#/data/requests/toggleUnlessChanged';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvListSection } from '#/kit';
import { AuthChapar } from '#/services/auth/authChapar';
import { UserChapar } from '#/services/user/userChapar';
import { useAppDispatch } from '#/state/hooks';
import { UserActions } from '#/state/userActions';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { CodeSheet } from './CodeSheet';
import { CompleteAuthModal } from './CompleteAuthModal';
import { DeactivateGA } from './DeactivateGA';
import { ROW_STYLE } from './rowStyle';

type FactorRowProps = { title: string; isOn?: boolean; onPress: () => void };

/**
 * `isOn` falls back to false, so a row whose status has not been loaded yet reads as disabled.
 */
const FactorRow = ({ title, isOn = false, onPress }: FactorRowProps) => {
  const text = useText({ namespace: 'security' });
  return (
    <SvListItem
      title={title}
      rightText={isOn ? text('active', { isCommon: true }) : text('disabled')}
      style={ROW_STYLE}
      onPress={onPress}
    />
  );
};

/** One-time codes by SMS or e-mail. The same two requests switch them on and off. */
const SMS = () => {
  const text = useText({ namespace: 'security' });
  const dispatch = useAppDispatch();
  const { user, twoFaStatus } = useUser();
  const { kycStatus } = useKYC();
  const codeSheet = useOpenClose();
  const verificationSheet = useOpenClose();
  const sending = useService({ serviceFn: UserChapar.toggleTwoFa });
  const isOn = twoFaStatus?.isTwoFaEnable ?? false;
  // Frozen at the press, while `isOn` follows each reload. If the row said off and a reload turns
  // `isOn` to true while the sheet is open, this stays false, so the comparison still uses what
  // the user meant to change.
  const [shownAtPress, setShownAtPress] = useState(isOn);
  const confirming = useService({
    serviceFn: (code: string) =>
      toggleUnlessChanged({
        shownAtPress,
        // Reads the status at the moment of confirming instead of relying on the one in the store,
        // which may be outdated.
        read: () => AuthChapar.twoFaStatus(),
        standing: (now) => now.twoFaStatus.isTwoFaEnable,
        flip: () => UserChapar.confirmToggleTwoFa({ code }),
      }),
  });

  const start = async () => {
    // Has to run before the first await, so that it records the status the row showed when it was
    // pressed.
    setShownAtPress(isOn);
    // A missing kycStatus takes the same path as an unauthenticated user: the verification modal
    // opens and no code is requested.
    if (!kycStatus?.isAuthenticated()) verificationSheet.onOpen();
    else if ((await sending.request()).success) codeSheet.onOpen();
  };

  const confirm = async (code: string) => {
    const { success, mayBeDone, message } = await confirming.request(code);
    // Only a definite failure stops here, with the sheet still open. A request that may have been
    // carried out goes on to the reload below, which can show how it ended.
    if (!success && !mayBeDone) return;
    if (message) AppUtils.showSnackbar({ variant: 'success', message });
    const newStatus = dispatch(UserActions.getTwoFaStatusAction.afterChange());
    // After a lost response, the sheet closes only if the new status could be loaded. Otherwise the
    // user can enter another code: `toggleUnlessChanged` never undoes the change.
    if (success || (await newStatus).payload) codeSheet.onClose();
  };

  return (
    <>
      <FactorRow
        title={text(user ? (user.hasPhone() ? 'sms' : 'email') : 'textEmail')}
        isOn={isOn}
        onPress={start}
      />
      <CodeSheet
        open={codeSheet.open}
        expireTime={sending.data?.otp.expireTime}
        sentTo={sending.data?.phoneNumber}
        onSendCode={async () => (await sending.request()).success}
        onSubmit={confirm}
        onClose={codeSheet.onClose}
      />
      <CompleteAuthModal open={verificationSheet.open} onClose={verificationSheet.onClose} />
    </>
  );
};

const GoogleAuth = () => {
  const text = useText({ namespace: 'security' });
  const { navigate } = useAppNavigation();
  const { twoFaStatus } = useUser();
  const notice = useOpenClose();
  // Stays undefined until the status is loaded, which `press` must tell apart from false.
  const isOn = twoFaStatus?.isGAuthEnable;

  const press = () => {
    // Without a loaded status neither branch applies and the press does nothing. This keeps a user
    // whose factor is already on from being sent to the screen for enabling it.
    if (isOn) notice.onOpen();
    else if (twoFaStatus) navigate('ENABLE_GA_FIRST');
  };

  return (
    <>
      <FactorRow title={text('google')} isOn={isOn} onPress={press} />
      {isOn ? <DeactivateGA open={notice.open} onClose={notice.onClose} /> : null}
    </>
  );
};

export const TwoFaView = () => {
  const text = useText({ namespace: 'security' });
  const dispatch = useAppDispatch();
  // A factor may have been changed on another device, or by a request whose response was lost.
  useFocusEffect(
    useCallback(() => {
      // `useCallback` keeps this function the same between renders. A new function each time would
      // make useFocusEffect run it again after every render, and the reload can itself cause
      // renders.
      void dispatch(UserActions.getTwoFaStatusAction());
    }, [dispatch]),
  );
  return (
    <SvListSection title={text('twoFA')} style={GlobalStyles.mt4}>
      <SMS />
      <GoogleAuth />
    </SvListSection>
  );
};
