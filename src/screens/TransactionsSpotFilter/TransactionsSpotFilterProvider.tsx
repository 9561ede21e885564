/*
 * Holds the form for the spot history's currency filter and supplies its submit action. Submitted
 * values travel back as parameters of the history route, from which that screen builds its query;
 * nothing is stored here.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type PropsWithChildren, useMemo } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import type { RootStackParamList, SpotTransactionsParams } from '#/constants/routes';
import { createFormContext } from '#/data/ui/screenContext';

type FilterForm = Pick<SpotTransactionsParams, 'currencyId'>;

export const DEFAULT_TRANSACTIONS_SPOT_FILTER_FORM_FIELD: FilterForm = { currencyId: undefined };

type FilterValue = {
  /** Returns to the history, with these values as its only parameters. */
  onSubmit: (values: FilterForm) => void;
};

const [Context, useTransactionsSpotFilterContext] = createFormContext<FilterForm, FilterValue>(
  'TransactionsSpotFilter',
);

export { useTransactionsSpotFilterContext };

type TransactionsSpotFilterProviderProps = PropsWithChildren<{ defaultValues?: FilterForm }>;

export const TransactionsSpotFilterProvider = ({
  defaultValues,
  children,
}: TransactionsSpotFilterProviderProps) => {
  const { popTo } = useNavigation<NativeStackNavigationProp<RootStackParamList>>();
  // The route's values override the empty default. They are read when the form is created, so
  // later changes of the prop don't reset it.
  const form = useForm<FilterForm>({
    defaultValues: { ...DEFAULT_TRANSACTIONS_SPOT_FILTER_FORM_FIELD, ...defaultValues },
  });
  // An undefined currencyId goes back like any other value and so removes the filter.
  const value = useMemo(
    () => ({ onSubmit: (values: FilterForm) => popTo('TRANSACTIONS_SPOT', values) }),
    [popTo],
  );
  return (
    <FormProvider {...form}>
      <Context value={value}>{children}</Context>
    </FormProvider>
  );
};
