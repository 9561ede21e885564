import { useText } from '#/data/ui/useText';
import { SvButton2, SvIconButton, SvTextInput } from '#/kit';
import type { SvTextInputProps } from '#/kit/SvTextInput';
import { getClipboardText } from '#/platform/clipboard';
import { GlobalStyles } from '#/theme/globalStyles';

type TextInputWithPasteProps = SvTextInputProps & {
  actionVariant?: 'text' | 'icon';
  /** Only marks the field: its owner shows the message. */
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
        // A clipboard that can't be read leaves the field as it is.
      },
    );

  return (
    <SvTextInput
      size="xlg"
      ltr
      textInputStyle={GlobalStyles.px1}
      keyboardType={keyboardType}
      // Codes and addresses: a corrected one is another one.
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
