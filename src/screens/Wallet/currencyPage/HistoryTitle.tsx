import { ArrowButton } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** Title above the latest records, with a link to the full history. */
export const HistoryTitle = ({ onMore }: { onMore: () => void }) => {
  const text = useText();
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px4]}>
      <SvText role="heading" variant="h6-medium" color="textTitle">
        {text('history')}
      </SvText>
      <ArrowButton onPress={onMore}>{text('buttons.more')}</ArrowButton>
    </SvView>
  );
};
