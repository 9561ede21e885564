/*
 * Gives the set-up steps a common frame, so that spacing and scrolling are defined once and a step
 * supplies just its content and its footer.
 */
import type { ReactNode } from 'react';
import { SvScrollView, SvView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * `footer` is rendered outside the padded view, so it has to bring its own padding.
 */
type StepPageProps = { children: ReactNode; footer: ReactNode };

/** Layout of a set-up step: scrollable content above a fixed footer. */
export const StepPage = ({ children, footer }: StepPageProps) => (
  <ScreenWrapper fullScreen bgColor="surface">
    <SvScrollView fullscreen keyboardShouldPersistTaps="handled">
      <SvView style={[GlobalStyles.p4, GlobalStyles.gp6]}>{children}</SvView>
    </SvScrollView>
    {footer}
  </ScreenWrapper>
);
