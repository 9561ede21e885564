import { ModalTextInput } from '#/components/ModalTextInput/ModalTextInput';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { SvTextInput } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';

type PasswordTextInputProps = SvTextInputProps & { isModal?: boolean };

export const PasswordTextInput = ({ isModal = false, ...inputProps }: PasswordTextInputProps) => {
  const { open: shown, onToggle } = useOpenClose();
  const Field = isModal ? ModalTextInput : SvTextInput;
  return (
    <Field
      ltr
      forceEn
      secureTextEntry={!shown}
      // While the password is visible, some browsers would send it to a server for spell checking.
      autoCorrect={false}
      spellCheck={false}
      endIcon={shown ? 'visibility' : 'visibility_off'}
      onEndIconClick={onToggle}
      {...inputProps}
    />
  );
};
