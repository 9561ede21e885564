/*
 * Draws the field for the new password with a popover of requirements below it. The text and the
 * met rules belong to the parent; only the open state is kept here, switched by focus and blur.
 */
import type { ViewStyle } from 'react-native';
import { PasswordTextInput, PasswordValidationHint } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvCard, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import type { PasswordRequirement } from '#/utils/validationUtils';

/**
 * Starts 8 below the bottom edge of the field. Being absolute, it covers what comes next in the
 * form instead of pushing it down.
 */
const POPOVER: ViewStyle = {
  position: 'absolute',
  top: '100%',
  start: 0,
  marginTop: 8,
  minWidth: 250,
  borderWidth: 1,
};

type NewPasswordInputProps = {
  value: string;
  /**
   * Holds the requirements already met, not the full set. The parent updates it in the same
   * handler that stores the text, so the two stay in step.
   */
  metRules: PasswordRequirement[];
  onChange: (password: string) => void;
};

/** Shows the password requirements while the field is focused. */
export const NewPasswordInput = ({ value, metRules, onChange }: NewPasswordInputProps) => {
  const text = useText({ namespace: 'security' });
  const { colors } = useAppTheme();
  const { open, onOpen, onClose } = useOpenClose();
  // The wrapper itself needs the `zIndex`: the next form field is a later sibling and would
  // otherwise be drawn over the popover.
  return (
    <SvView style={{ zIndex: 1 }}>
      <PasswordTextInput
        label={text('changePassword.newPass')}
        autoComplete="new-password"
        textContentType="newPassword"
        value={value}
        onChange={onChange}
        onFocus={onOpen}
        onBlur={onClose}
      />
      {open ? (
        // Lets taps through to the covered field, whose focus then closes the popover.
        <SvCard
          pointerEvents="none"
          bgColor="background"
          topRounded
          bottomRounded
          style={[GlobalStyles.gp2, POPOVER, { borderColor: colors.border }]}
        >
          <SvText variant="body2-bold">{text('changePassword.passRequirements')}</SvText>
          <PasswordValidationHint validation={metRules} />
        </SvCard>
      ) : null}
    </SvView>
  );
};
