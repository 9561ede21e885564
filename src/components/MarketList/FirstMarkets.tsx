import { PaginatedListFailed } from '#/components/PaginatedList/slots';
import { useFirstMarkets } from '#/data/markets/marketData';
import { SvLoader, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const MarketsLoading = () => (
  <SvView style={[GlobalStyles.flexRowCenter, GlobalStyles.py10]}>
    <SvLoader />
  </SvView>
);

/** Stands in every list while no market is known at all. */
export const FirstMarkets = () => {
  const { isError, isFetching, refetch } = useFirstMarkets();
  if (isError && !isFetching) return <PaginatedListFailed onRetry={refetch} />;
  return <MarketsLoading />;
};
