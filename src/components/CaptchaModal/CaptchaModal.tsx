import { CAPTCHA, WEB_DOMAIN } from '#/constants/settings';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { AppUtils } from '#/utils/appUtils';
import { ArCaptcha } from './ArCaptcha';

type CaptchaModalProps = {
  open: boolean;
  onSuccess: (token: string) => void;
  onError?: (error: unknown) => void;
  /** Called when the captcha closes: the caller must set `open` to false. */
  onClose: () => void;
};

/** Shows the captcha provider's error message, or a general one if there is none. */
export const showCaptchaError = (error: unknown) =>
  AppUtils.showSnackbar({
    variant: 'error',
    ...(error && typeof error === 'string'
      ? { message: error }
      : { nsKey: 'AUTH', messageKey: 'errors.captcha' }),
  });

export const CaptchaModal = ({ open, ...callbacks }: CaptchaModalProps) => {
  const { appTheme, appLang, colors } = useAppTheme();
  return (
    <ArCaptcha
      visible={open}
      siteKey={CAPTCHA.siteKey}
      domain={WEB_DOMAIN}
      size="invisible"
      theme={appTheme === 'DARK' ? 'dark' : 'light'}
      lang={appLang === 'EN' ? 'en' : 'fa'}
      loaderProps={{ color: colors.primary }}
      {...callbacks}
    />
  );
};
