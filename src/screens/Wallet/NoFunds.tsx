import { PaginatedListFailed } from '#/components';
import { useInvalidateFunds } from '#/data/requests/invalidate';
import { SvActivityIndicator, SvView } from '#/kit';
import { EmptyList } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type NoFundsProps = {
  accountType: Parameters<typeof useInvalidateFunds>[0];
  /** What the wallet's context tells of its balances. */
  wallet: { funds: readonly unknown[]; fundsIsLoading: boolean; fundsIsError: boolean };
};

/** Nothing found is one thing, nobody asked yet or nobody answered are others. */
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
