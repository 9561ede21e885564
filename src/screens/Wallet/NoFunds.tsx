import { PaginatedListFailed } from '#/components';
import { useInvalidateFunds } from '#/data/requests/invalidate';
import { SvActivityIndicator, SvView } from '#/kit';
import { EmptyList } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type NoFundsProps = {
  accountType: Parameters<typeof useInvalidateFunds>[0];
  /** The value of the wallet's screen context. */
  wallet: { funds: readonly unknown[]; fundsIsLoading: boolean; fundsIsError: boolean };
};

/** Replaces an empty list: a retry button after an error, a spinner while loading, or a text. */
export const NoFunds = ({
  accountType,
  wallet: { funds, fundsIsLoading, fundsIsError },
}: NoFundsProps) => {
  const { invalidateKey } = useInvalidateFunds(accountType);
  if (fundsIsError && funds.length === 0) return <PaginatedListFailed onRetry={invalidateKey} />;
  return fundsIsLoading ? (
    <SvView style={GlobalStyles.py10}>
      <SvActivityIndicator />
    </SvView>
  ) : (
    <EmptyList />
  );
};
