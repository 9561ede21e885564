import { useQuery } from '@tanstack/react-query';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import type { ChaparResult } from '#/services/chapar/types';
import type { IdType } from '#/services/kyc/types';

const NO_TYPES: IdType[] = [];

/** The accepted types of ID documents. `onRetry` is only set if they could not be loaded. */
export const useIdTypes = (key: string, getTypes: () => Promise<ChaparResult<IdType[]>>) => {
  const { data, isLoading, isError, refetch } = useQuery({
    queryKey: [key],
    queryFn: () => rejectIfFailed(getTypes()),
  });
  return {
    IDTypes: data?.data ?? NO_TYPES,
    isLoading,
    onRetry: isError && !data ? refetch : undefined,
  };
};
