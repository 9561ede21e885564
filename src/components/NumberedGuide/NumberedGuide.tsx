import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const NumberedGuide = ({ sideNumber, text }: { sideNumber: number; text: string }) => (
  <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
    <SvText variant="subtitle2-bold" color="textMain">
      {`${sideNumber}.`}
    </SvText>
    <SvText variant="subtitle2-regular" style={GlobalStyles.flexShrink}>
      {text}
    </SvText>
  </SvView>
);
