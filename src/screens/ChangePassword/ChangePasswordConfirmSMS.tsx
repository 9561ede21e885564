import { useState } from 'react';
import { OTPTextInput } from '#/components';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { AuthChapar } from '#/services/auth/authChapar';
import { passwordChange } from './passwordChange';

/** In seconds. An assumption: the server doesn't return how long its code stays valid. */
const CODE_LIFETIME = 300;

type ChangePasswordConfirmSMSProps = {
  /** The phone number or e-mail address that the code was sent to. */
  username: string;
  value: string;
  onChange: (code: string) => void;
};

export const ChangePasswordConfirmSMS = ({ username, ...field }: ChangePasswordConfirmSMSProps) => {
  const text = useText({ namespace: 'auth' });
  const { replace } = useAppNavigation();
  const [timer, setTimer] = useState(CODE_LIFETIME);
  const { request } = useService({ serviceFn: AuthChapar.changePassword });

  const resend = async () => {
    const change = passwordChange.read();
    if (!change) replace('CHANGE_PASSWORD');
    else if ((await request(change)).success) setTimer(CODE_LIFETIME);
  };

  return (
    <OTPTextInput
      {...field}
      variant="under"
      label={timer ? text('otpNote', { value: username }) : text('clickSendCode')}
      timer={timer}
      onTimeUp={() => setTimer(0)}
      onPress={resend}
    />
  );
};
