/*
 * A controlled input for the six-digit authenticator code: typed or pasted text reaches the parent
 * only through onChange, after it has been filtered.
 */
import { useText } from '#/data/ui/useText';
import { SvButton2, SvTextInput } from '#/kit';
import { DeviceFunction } from '#/utils/deviceFunction';
import { toEnNumber } from '#/utils/numberUtils';

export const GA_CODE_LENGTH = 6;

type AuthGAInputProps = {
  value: string;
  onChange: (code: string) => void;
  fieldError?: { message?: string };
};

export const AuthGAInput = ({ value, onChange, fieldError }: AuthGAInputProps) => {
  const t = useText({ namespace: 'auth' });

  const type = (text: string) => {
    if (text.length <= GA_CODE_LENGTH) onChange(text.replace(/\s/g, ''));
  };
  // Converts the digits of the copied text to English ones first, because \d matches only 0 to 9.
  // Anything but exactly six digits is ignored, so 123456 is passed on while 12345 leaves the
  // field as it was.
  const paste = async () => {
    const copied = toEnNumber(await DeviceFunction.fetchCopiedText());
    if (/^\d{6}$/.test(copied)) onChange(copied);
  };

  return (
    <SvTextInput
      label={t('enterGaCode')}
      keyboardType="numeric"
      autoComplete="one-time-code"
      autoFocus
      ltr
      value={value}
      onChange={type}
      error={Boolean(fieldError?.message)}
      endComponent={
        <SvButton2 variant="text" size="sm" onPress={paste}>
          {t('buttons.paste', { isCommon: true })}
        </SvButton2>
      }
    />
  );
};
