/*
 * Builds the tab items from BOTS and writes the chosen type to the `tab` parameter. It keeps no
 * state of its own: the new parameter comes back through the screen as `bot`, which marks the
 * selected item.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { BOTS, type LeaderboardType } from '#/data/money/botLeaderboards';
import { useText } from '#/data/ui/useText';
import { SvTabController, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** Selects the bot type of the leaderboard. It is a route parameter, so that links can set it. */
export const LeaderboardTab = ({ bot }: { bot: LeaderboardType }) => {
  const text = useText({ namespace: 'bot' });
  // Acts on the route that contains this component, so it must be rendered inside the BOTS page.
  const { setParams } = useNavigation<NavigationProp<RootStackParamList, 'BOTS'>>();
  // The cast in `onChange` holds because the item values are the types from BOTS.
  return (
    <SvView style={GlobalStyles.gp2}>
      <SvText role="heading" variant="subtitle1-bold" color="textTitle">
        {text('leaderboard.title')}
      </SvText>
      <SvTabController
        isV2
        items={BOTS.map(({ type }) => ({ value: type, title: text(`types.${type}.title`) }))}
        selected={bot}
        v2IndicatorColor="textTitle"
        onChange={(tab) => setParams({ tab: tab as LeaderboardType })}
      />
    </SvView>
  );
};
