/*
 * Shows the entered pin, either as plain digits or masked, with a button that switches between the
 * two. The mask has one asterisk per digit, so "12" becomes "**" and the user can still see how
 * many digits are entered.
 */
import { useOpenClose } from '#/data/ui/useOpenClose';
import { SvIconButton, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** `letterSpacing` also adds space after the last character: the shift centres the text again. */
const SIGNS = { height: 36, letterSpacing: 16, transform: [{ translateX: 8 }] };

export const NumpadInput = ({ value }: { value: string }) => {
  const { open: shown, onToggle } = useOpenClose();
  return (
    <SvView style={GlobalStyles.alignItemsCenter}>
      <SvIconButton
        icon={shown ? 'visibility_off_Fill' : 'visibility_Fill'}
        size={24}
        style={{ width: 40, height: 40 }}
        onPress={onToggle}
      />
      <SvText ltr variant="h1-bold" style={SIGNS}>
        {shown ? value : '*'.repeat(value.length)}
      </SvText>
    </SvView>
  );
};
