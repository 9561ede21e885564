import { useText } from '#/data/ui/useText';
import { SvButton2, SvIconButton, SvTextInput } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';
import { getClipboardText } from '#/platform/clipboard';
import { GlobalStyles } from '#/theme/globalStyles';

type TextInputWithPasteProps = SvTextInputProps & {
  actionVariant?: 'text' | 'icon';
  /** Only marks the field as invalid. The caller shows the message. */
  fieldError?: { message?: string };
};

export const TextInputWithPaste = ({
  actionVariant = 'text',
  fieldError,
  keyboardType = 'numeric',
  ...inputProps
}: TextInputWithPasteProps) => {
  const t = useText();

  const paste = () =>
    getClipboardText().then(
      (copied) => inputProps.onChange?.(copied),
      () => {
        // If the clipboard can't be read, the field keeps its value.
      },
    );

  return (
    <SvTextInput
      size="xlg"
      ltr
      textInputStyle={GlobalStyles.px1}
      keyboardType={keyboardType}
      // Autocorrect would change a code or an address.
      autoCorrect={false}
      spellCheck={false}
      error={Boolean(fieldError?.message)}
      endComponent={
        actionVariant === 'text' ? (
          <SvButton2 variant="text" size="sm" onPress={paste}>
            {t('buttons.paste')}
          </SvButton2>
        ) : (
          <SvIconButton icon="content_paste" size={24} onPress={paste} />
        )
      }
      {...inputProps}
    />
  );
};
