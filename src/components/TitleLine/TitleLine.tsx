/*
 * Lays out a section heading in one row, with an optional element at the end. The line takes the
 * width that the title and the action leave, and dashes beyond it are clipped.
 */
import type { ReactNode } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvText, SvView } from '#/kit';
import { DashLine } from '#/kit/DashLine';
import { GlobalStyles } from '#/theme/globalStyles';

/** The title of a section, followed by a dashed line. */
export const TitleLine = ({ title, action }: { title: string; action?: ReactNode }) => {
  const { colors } = useAppTheme();
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
      <SvText variant="overline-bold">{title}</SvText>
      <DashLine dashColor={colors.border} style={{ flex: 1, overflow: 'hidden' }} />
      {action}
    </SvView>
  );
};
