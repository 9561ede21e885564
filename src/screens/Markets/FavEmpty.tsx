/*
 * Tells the user that there are no favourite markets and offers a button to find some. The button
 * asks the surrounding markets context for the zone with all markets, and the context decides what
 * that means: the home card, for example, selects its own tab. The change waits for the next
 * frame, so the press is handled before this view is replaced.
 */
import { ALL_ZONE_ID } from '#/constants/identifiers';
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvImage, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useMarketsContext } from './MarketsProvider';

export const FavEmpty = () => {
  const text = useText();
  const { onZoneChange } = useMarketsContext();
  return (
    <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp4, GlobalStyles.py10]}>
      <SvImage source={IMAGE_SRC.EMPTY_STATE} width={100} height={100} />
      <SvText color="textSecondary">{text('messages.noFavMarketAdded')}</SvText>
      <SvButton2
        size="sm"
        withPaddingX
        icon="add"
        onPress={() => requestAnimationFrame(() => onZoneChange(ALL_ZONE_ID))}
      >
        {text('buttons.noFavAdded')}
      </SvButton2>
    </SvView>
  );
};
