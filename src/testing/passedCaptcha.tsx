import { useEffect } from 'react';
import { giveCaptchaToken } from '../../sandbox/captcha';
import { exchange } from './openScreens';

type CaptchaProps = {
  visible: boolean;
  onSuccess: (token: string) => void;
  onClose: () => void;
};

/** Replaces the captcha, whose page jsdom can't run, by one that everybody passes. */
export const ArCaptcha = ({ visible, onSuccess, onClose }: CaptchaProps) => {
  useEffect(() => {
    if (!visible) return;
    onSuccess(giveCaptchaToken(exchange.state));
    onClose();
  }, [visible, onSuccess, onClose]);
  return null;
};
