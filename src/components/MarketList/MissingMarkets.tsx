import { PaginatedListFailed } from '#/components/PaginatedList/slots';
import {
  type MarginList,
  useFetchMissingMarginList,
  useFetchMissingMarkets,
} from '#/data/markets/marketData';
import { SvLoader, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const MarketsLoading = () => (
  <SvView style={[GlobalStyles.flexRowCenter, GlobalStyles.py10]}>
    <SvLoader />
  </SvView>
);

type FirstAnswer = { isError: boolean; isFetching: boolean; refetch: () => unknown };

const Awaited = ({ isError, isFetching, refetch }: FirstAnswer) =>
  isError && !isFetching ? <PaginatedListFailed onRetry={refetch} /> : <MarketsLoading />;

/** Replaces every market list until the markets have been loaded for the first time. */
export const MissingMarkets = () => <Awaited {...useFetchMissingMarkets()} />;

/** Replaces a picker for margin trading until its list of allowed items has been loaded. */
export const MissingMarginList = ({ name }: { name: MarginList }) => (
  <Awaited {...useFetchMissingMarginList(name)} />
);
