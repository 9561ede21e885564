/*
 * Chooses the view for a bot by the type in the route and passes the route's id on to it.
 * Spot-grid bots have a view of their own, while martingale and rebalance bots open a web page
 * whose slug is built from the type and the id.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootStackParamList } from '#/constants/routes';
import { EmptyList, ScreenWrapper, WebAppView } from '#/layouts';
import type { Id } from '#/services/bot/endpoints';
import { BotDetailsSpotGridView } from './BotDetailsSpotGridView';

const BotPage = ({ slug }: { slug: string }) => (
  <ScreenWrapper fullScreen withBottomSafeView>
    <WebAppView page="BOT_DETAILS" slug={slug} disableAppbar />
  </ScreenWrapper>
);

const BotDetailsMartingaleView = ({ id }: { id: Id }) => <BotPage slug={`martingale/${id}`} />;
const BotDetailsRebalanceView = ({ id }: { id: Id }) => <BotPage slug={`rebalance/${id}`} />;

const VIEWS = {
  'spot-grid': BotDetailsSpotGridView,
  martingale: BotDetailsMartingaleView,
  rebalance: BotDetailsRebalanceView,
  ai: null,
};

/** The details page of one of the user's bots. */
export const BotDetailsScreen = () => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'BOT_DETAILS'>>();
  // A missing type counts as spot-grid. A type that maps to null, such as "ai", renders nothing,
  // even if there is an id.
  const View = VIEWS[params?.type ?? 'spot-grid'];
  if (!View) return null;
  return params?.id ? <View id={params.id} /> : <EmptyList />;
};
