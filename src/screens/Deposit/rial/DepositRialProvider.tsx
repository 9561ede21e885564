/*
 * Combines the gateway form, the selected method, the network limits and the deposit ids in one
 * context for the rial deposit screen. The form provider has to be the outer one, because the
 * inner provider resets the amount through the form's context. Networks are requested only while
 * the screen is focused, and deposit ids only while their tab is selected.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useCurrency } from '#/data/markets/currencies';
import { useCreditCards } from '#/data/money/cards';
import { useNetworksService } from '#/data/money/networks';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { createFormContext } from '#/data/ui/screenContext';
import type { Currency } from '#/models/currency';
import { DepositID } from '#/models/depositId';
import type { Network } from '#/models/network';
import type { ChaparResult } from '#/services/chapar/types';
import type { PaymentId } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';
import { getState } from '#/state/access';
import { AccountSelectors } from '#/state/account';
import { type DepositMethod, depositMethodsOf } from './depositMethods';
import {
  type RialGatewayDepositForm,
  RialGatewayDepositFormProvider,
} from './RialGatewayDepositFormProvider';

type DepositRialContextValue = {
  /**
   * The methods that were available when the screen opened. Later changes would move the tabs under
   * the user's finger.
   */
  methods: DepositMethod[];
  /**
   * Drives more than the tabs: it shows the gateway footer, enables the query for deposit ids and
   * resets the amount when it changes.
   */
  tab: DepositMethod;
  setTab: (tab: DepositMethod) => void;
  currency: Currency;
  /** The rial network with the deposit limits; null until loaded. */
  selectedNetwork: Network | null;
  /**
   * Null while loading, after a failure and if no id is verified. The next two fields tell these
   * cases apart.
   */
  verifiedDepositId: DepositID | null;
  /**
   * Stays false while ids that are already loaded are being refetched.
   */
  depositIdLoading: boolean;
  /** Only set if the deposit ids could not be loaded. */
  onRetryDepositId?: () => void;
};

/**
 * The hook also returns the form's own methods, such as `control` and `handleSubmit`, although the
 * value passed below doesn't list them.
 */
const [DepositRialContext, useDepositRialContext] = createFormContext<
  RialGatewayDepositForm,
  DepositRialContextValue
>('DepositRial');

export { useDepositRialContext };

/**
 * Used as `select`, so the query cache keeps the plain answer and the models are derived from it.
 * An answer without data gives an empty list.
 */
const toDepositIds = ({ data }: ChaparResult<{ paymentList: PaymentId[] }>): DepositID[] =>
  data?.paymentList.map((payment) => new DepositID(payment)) ?? [];

const useDepositIds = (enabled: boolean) =>
  useQuery({
    queryKey: ['deposit-id'],
    // React Query sets `isError` only if this promise rejects, and the retry callback depends on
    // that.
    queryFn: () => rejectIfFailed(UserChapar.getPaymentListId()),
    enabled,
    select: toDepositIds,
  });

const DepositRialContextProvider = ({ children }: PropsWithChildren) => {
  const isFocused = useIsFocused();
  const { resetField } = useFormContext<RialGatewayDepositForm>();
  const [methods] = useState(() => depositMethodsOf(AccountSelectors.betaService(getState())));
  // Opens the first tab: 'card-to-card' for a user with that service but no gateway. The list
  // contains 'id' in any case, so the fallback only satisfies the type.
  const [tab, setTab] = useState(methods[0] ?? 'id');
  const currency = useCurrency(RIAL_CURRENCY_ID);

  const { networksData } = useNetworksService({
    currencyId: RIAL_CURRENCY_ID,
    isWithdraw: false,
    isEnabled: isFocused,
  });
  const selectedNetwork = networksData?.[0] ?? null;
  const minimum = selectedNetwork?.depositMin;
  useCreditCards(isFocused);
  const ids = useDepositIds(tab === 'id');

  // A change of method or limits resets the amount. Limits that load for the first time don't.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => () => resetField('amount'), [tab, resetField]);
  // The reset sits in the cleanup, which runs with the previous minimum. From undefined to 100,000
  // there is no cleanup, so an amount typed early survives; from 100,000 to 200,000 the field is
  // reset.
  useEffect(
    () => (minimum === undefined ? undefined : () => resetField('amount')),
    [minimum, resetField],
  );

  return (
    <DepositRialContext
      value={{
        methods,
        tab,
        setTab,
        currency,
        selectedNetwork,
        verifiedDepositId: ids.data?.find((one) => one.isVerified()) ?? null,
        depositIdLoading: ids.isFetching && !ids.data,
        onRetryDepositId: ids.isError && !ids.data ? () => void ids.refetch() : undefined,
      }}
    >
      {children}
    </DepositRialContext>
  );
};

export const DepositRialProvider = ({ children }: PropsWithChildren) => (
  <RialGatewayDepositFormProvider>
    <DepositRialContextProvider>{children}</DepositRialContextProvider>
  </RialGatewayDepositFormProvider>
);
