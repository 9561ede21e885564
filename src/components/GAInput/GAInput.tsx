/*
 * A numeric field with a label and a paste button. The caller's props are spread last, so they can
 * replace any of these defaults.
 */
import { useText } from '#/data/ui/useText';
import { SvButton2, SvTextInput } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';
import { DeviceFunction } from '#/utils/deviceFunction';
import { toEnNumber } from '#/utils/numberUtils';

/** Field for an authenticator code. Its paste button only accepts a complete code. */
export const GAInput = (props: SvTextInputProps) => {
  const t = useText({ namespace: 'auth' });

  const paste = async () => {
    // The digits are converted first, because `\d` matches only 0 to 9. `123456` is accepted,
    // while `12345` or `123 456` leaves the field unchanged.
    const copied = toEnNumber(await DeviceFunction.fetchCopiedText());
    if (/^\d{6}$/.test(copied)) props.onChange?.(copied);
  };

  return (
    <SvTextInput
      label={t('googleAuth.enterCode')}
      keyboardType="numeric"
      ltr
      endComponent={
        <SvButton2 size="xsm" withPaddingX onPress={paste}>
          {t('buttons.paste', { isCommon: true })}
        </SvButton2>
      }
      {...props}
    />
  );
};
