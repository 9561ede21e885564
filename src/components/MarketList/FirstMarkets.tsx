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

/** Replaces every market list until the markets have been loaded for the first time. */
export const FirstMarkets = () => <Awaited {...useFirstMarkets()} />;

/** Replaces a picker for margin trading until its list of allowed items has been loaded. */
export const FirstMarginList = ({ name }: { name: MarginList }) => (
  <Awaited {...useFirstMarginList(name)} />
);
