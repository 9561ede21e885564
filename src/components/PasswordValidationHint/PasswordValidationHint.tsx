/*
 * Lists the password rules with an icon and colour that tell whether each is met. The component
 * checks nothing itself: it looks up each entry of `HINTS` in `validation`.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvView } from '#/kit';
import type { PasswordRequirement } from '#/utils/validationUtils';

/**
 * Pairs a requirement with its text key, in display order. The type check rejects unknown
 * requirement names, but does not report one that has no entry here.
 */
const HINTS = [
  ['minCharacter', 'createPassword.characterCount'],
  ['lowercase', 'createPassword.lowercase'],
  ['uppercase', 'createPassword.uppercase'],
  ['number', 'createPassword.number'],
] as const satisfies [PasswordRequirement, string][];

/** `validation` names the requirements that the password meets. */
export const PasswordValidationHint = ({ validation }: { validation: PasswordRequirement[] }) => {
  const t = useText();
  const { colors } = useAppTheme();
  return (
    <SvView>
      {HINTS.map(([requirement, hint]) => {
        // An empty `validation` marks all hints as unmet.
        const isMet = validation.includes(requirement);
        return (
          <SvListItem
            key={requirement}
            variant="leftIcon"
            title={t(hint)}
            titleVariant="caption-regular"
            textColor="textSecondary"
            leftIcon={isMet ? 'check_circle_Fill' : 'cancel_Fill'}
            leftIconProps={{ color: isMet ? colors.success : colors.error }}
          />
        );
      })}
    </SvView>
  );
};
