import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { ArrowIcon } from './ArrowIcon';

/** Marks a pressable row that opens details. It handles no presses itself. */
export const DetailArrowButton = () => {
  const text = useText();
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
      <SvText variant="caption-regular" color="textSecondary">
        {text('details')}
      </SvText>
      <ArrowIcon size={14} />
    </SvView>
  );
};
