import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

export const NumberedGuide = ({ sideNumber, text }: { sideNumber: number; text: string }) => {
  // "1." has no letters that set its direction: browsers would misplace the dot in Persian.
  const direction = DeviceFunction.isRTL() ? 'rtl' : 'ltr';
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
      <SvText variant="subtitle2-bold" color="textMain" style={{ writingDirection: direction }}>
        {`${sideNumber}.`}
      </SvText>
      <SvText variant="subtitle2-regular" style={GlobalStyles.flexShrink}>
        {text}
      </SvText>
    </SvView>
  );
};
