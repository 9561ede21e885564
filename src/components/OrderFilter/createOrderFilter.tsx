/*
 * Builds a provider and a hook for the filter screen of one history. The provider creates the form
 * from the current filter and adds an `onSubmit` that carries the chosen values back as route
 * parameters. The form's state therefore lives only as long as the provider, and the history reads
 * its filter from its route.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type PropsWithChildren, useMemo } from 'react';
import { FormProvider, type UseFormReturn, useForm } from 'react-hook-form';
import type { OrderFilterParams, RootStackParamList } from '#/constants/routes';
import { ALL_STATUSES, listedStatuses } from '#/data/money/orderLists';
import { createFormContext } from '#/data/ui/screenContext';

export const DEFAULT_ORDERS_SPOT_FILTER_FORM_FIELD: OrderFilterParams = {
  pairId: undefined,
  orderSide: 'ALL',
  tab: 'openOrders',
  orderStatus: ALL_STATUSES,
};

type OrderFilterValue = {
  /** Returns to the history and applies these values as its filter. */
  onSubmit: (values: OrderFilterParams) => void;
};

export type OrderFilterContext = UseFormReturn<OrderFilterParams> & OrderFilterValue;

type OrderFilterProviderProps = PropsWithChildren<{ defaultValues?: OrderFilterParams }>;

/** Creates the form context for a history's filter screen. The history is the screen below it. */
export const createOrderFilter = (history: 'ORDERS_SPOT' | 'TRANSACTIONS_MARGIN') => {
  const [Context, useOrderFilter] = createFormContext<OrderFilterParams, OrderFilterValue>(
    history === 'ORDERS_SPOT' ? 'OrdersSpotFilter' : 'TransactionsMarginFilter',
  );

  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, when its module is loaded
  const OrderFilterProvider = ({ defaultValues, children }: OrderFilterProviderProps) => {
    const { popTo } = useNavigation<NativeStackNavigationProp<RootStackParamList>>();
    // Later spreads win, so the current filter overrides the defaults, and the status list is
    // worked out last from that filter. `useForm` takes these values when it is first rendered;
    // later changes to `defaultValues` don't reset the user's choices.
    const form = useForm<OrderFilterParams>({
      defaultValues: {
        ...DEFAULT_ORDERS_SPOT_FILTER_FORM_FIELD,
        ...defaultValues,
        orderStatus: listedStatuses(defaultValues ?? {}),
      },
    });
    // Keeps the context value the same between renders, so that consumers don't render again just
    // because the provider did.
    const value = useMemo(
      () => ({
        // With a pair, the values are merged into the parameters that the history already has.
        // Without one they replace them, so after clearing, `{ tab }` is all that remains and an
        // earlier pair or side can't linger.
        onSubmit: (values: OrderFilterParams) =>
          popTo(history, values, { merge: Boolean(values.pairId) }),
      }),
      [popTo],
    );
    return (
      <FormProvider {...form}>
        <Context value={value}>{children}</Context>
      </FormProvider>
    );
  };
  // `as const` makes this a tuple, so each caller gets the exact types of the provider and the
  // hook when it destructures them.
  return [OrderFilterProvider, useOrderFilter] as const;
};
