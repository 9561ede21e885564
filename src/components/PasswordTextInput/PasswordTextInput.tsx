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
      secureTextEntry={!shown}
      // Made visible it is a text like any other, and some browsers send those away to be checked.
      autoCorrect={false}
      spellCheck={false}
      endIcon={shown ? 'visibility' : 'visibility_off'}
      onEndIconClick={onToggle}
      {...inputProps}
    />
  );
};
