/*
 * A small pressable label on a card background. The touch area reaches 8 beyond it on each side.
 */
import type { ReactNode } from 'react';
import { SvCard, SvPressable, SvText } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * `children` is placed inside a text component, so it should be text.
 */
type TextInputActionProps = { children: ReactNode; onPress: () => void };

export const TextInputAction = ({ children, onPress }: TextInputActionProps) => (
  <SvPressable touchable hitSlop={8} onPress={() => onPress()}>
    <SvCard bgColor="background" disablePadding style={[GlobalStyles.px2, GlobalStyles.py1]}>
      <SvText variant="subtitle2-regular">{children}</SvText>
    </SvCard>
  </SvPressable>
);
