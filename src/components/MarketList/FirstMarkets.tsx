import { PaginatedListFailed } from '#/components/PaginatedList/slots';
import { type MarginList, useFirstMarginList, useFirstMarkets } from '#/data/markets/marketData';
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

/** Stands in every list while no market is known at all. */
export const FirstMarkets = () => <Awaited {...useFirstMarkets()} />;

/** Stands in a list of what margin allows while that is not known. */
export const FirstMarginList = ({ name }: { name: MarginList }) => (
  <Awaited {...useFirstMarginList(name)} />
);
