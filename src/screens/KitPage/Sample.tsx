import type { PropsWithChildren } from 'react';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** A component in one of its variants, with its name above. */
export const Sample = ({
  name,
  row = false,
  children,
}: PropsWithChildren<{ name: string; row?: boolean }>) => (
  <SvView style={GlobalStyles.gp2}>
    <SvText ltr variant="caption-regular" color="textSecondary">
      {name}
    </SvText>
    <SvView
      style={[
        GlobalStyles.gp2,
        row && { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
      ]}
    >
      {children}
    </SvView>
  </SvView>
);
