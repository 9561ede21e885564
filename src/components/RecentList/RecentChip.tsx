/*
 * A bordered pill that makes arbitrary content pressable, with its border colour taken from the
 * theme. When disabled it is dimmed to half opacity and the press is turned off as well.
 */
import type { ReactNode } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvPressable } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type RecentChipProps = { disabled?: boolean; onPress: () => void; children: ReactNode };

export const RecentChip = ({ disabled = false, onPress, children }: RecentChipProps) => {
  const { colors } = useAppTheme();
  // The chip is 32 high, and the hit slop adds 6 above and 6 below, so the touch area is 44 high.
  return (
    <SvPressable
      touchable
      disabled={disabled}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={onPress}
      style={[
        GlobalStyles.px3,
        GlobalStyles.radius4,
        {
          height: 32,
          justifyContent: 'center',
          borderWidth: 1,
          borderColor: colors.divider,
          opacity: disabled ? 0.5 : 1,
        },
      ]}
    >
      {children}
    </SvPressable>
  );
};
