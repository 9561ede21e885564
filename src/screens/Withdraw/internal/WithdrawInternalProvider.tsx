/*
 * Holds the form of an internal transfer with the data it depends on, and decides when the user is
 * asked to confirm. The outer provider creates the form; the inner one reads its fields, loads the
 * balance and minimum of the selected currency and shares everything in one context. Submitting
 * copies the values into `order`, so later edits of the form do not alter the transfer that is
 * being confirmed.
 */
import { useQuery } from '@tanstack/react-query';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { useForm, useFormContext, useWatch } from 'react-hook-form';
import { useUnSafeSearchCurrencyById } from '#/data/markets/currencies';
import { findUnfinished } from '#/data/money/unfinishedWithdraws';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { createFormContext } from '#/data/ui/screenContext';
import { useFreshFund } from '#/jobs/fundJobs';
import { MoneyForm, useDiscardUnclearAmounts } from '#/kit';
import type { Currency } from '#/models/currency';
import type { UserFund } from '#/models/userFund';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { useReturns } from '../useReturns';
import { digestOf } from '../withdrawOrder';
import {
  DEFAULT_WITHDRAW_INTERNAL_FORM_FIELD,
  type InternalOrder,
  internalOrder,
  type WithdrawInternalForm,
} from './internalOrder';

type WithdrawInternalContextValue = {
  /** Null if none is selected. */
  currency: Currency | null;
  /** Null while unknown. */
  fund: UserFund | null;
  fundLoading: boolean;
  /** 0 until loaded. */
  minAmount: number;
  /** The transfer that the user is asked to confirm. This object is what is sent. */
  order: InternalOrder | null;
  openConfirmation: boolean;
  /**
   * Validates the form before asking for confirmation, except when the same transfer is still
   * unfinished.
   */
  onSubmit: () => void;
  /**
   * Shows the present `order` again, without reading the form anew.
   */
  onOpenConfirmation: () => void;
  onCloseConfirmation: () => void;
  /** Keeps the entered values the next time that the user returns to the tab. */
  keepForm: () => void;
};

/**
 * Consumers get the methods of the form, such as `control` and `watch`, from the same hook as
 * these values.
 */
const [WithdrawInternalContext, useWithdrawInternalContext] = createFormContext<
  WithdrawInternalForm,
  WithdrawInternalContextValue
>('WithdrawInternal');

export { useWithdrawInternalContext };

/**
 * An id of 0 means that no currency is selected, and then nothing is requested. The result is 0 in
 * that case too, as it is while loading or after a failure, so 0 must be read as "no known
 * minimum".
 */
const useGetInternalMinAmount = (currencyId: number) => {
  const { data } = useQuery({
    queryKey: [currencyId, 'minimum-amount', 'internal'],
    queryFn: () => rejectIfFailed(WithdrawChapar.getMinimumIntervalAmount({ currencyId })),
    enabled: currencyId !== 0,
  });
  return { minAmount: Number(data?.data?.amount ?? 0) };
};

const WithdrawInternalContextProvider = ({ children }: PropsWithChildren) => {
  const { control, getValues, handleSubmit, reset, setValue, clearErrors } =
    useFormContext<WithdrawInternalForm>();
  const [chosenId, infoType] = useWatch({ control, name: ['currencyId', 'infoType'] });
  const currencyId = chosenId ?? 0;
  useDiscardUnclearAmounts(currencyId);
  const currency = useUnSafeSearchCurrencyById(currencyId);
  const { minAmount } = useGetInternalMinAmount(currencyId);
  const { data: fund, loading: fundLoading, refresh: refreshFund } = useFreshFund(currencyId);
  const [order, setOrder] = useState<InternalOrder | null>(null);
  const [openConfirmation, setOpenConfirmation] = useState(false);

  const { isFocused, keepForm } = useReturns(reset);
  // Asks for the balance again whenever the tab comes into focus, since a withdrawal made
  // elsewhere may have changed it.
  useEffect(() => {
    if (isFocused) refreshFund();
  }, [isFocused, refreshFund]);

  // The kind that the present text of `info` belongs to. It is a ref because changing it needs no
  // render.
  const shownType = useRef(infoType);
  useEffect(() => {
    // Without this check the run after mounting would erase the recipient too. On a change from
    // phone to email the ref still holds phone, so the effect goes on, stores email and removes
    // the text together with its error.
    if (shownType.current === infoType) return;
    shownType.current = infoType;
    setValue('info', '');
    clearErrors('info');
  }, [infoType, setValue, clearErrors]);

  // Each call builds a new order from the values of that moment. Without a currency there is no
  // order to build, so the sheet stays closed.
  const confirm = () => {
    if (!currency) return;
    setOrder(internalOrder(getValues(), currency));
    setOpenConfirmation(true);
  };
  // The order built here serves only to look up its digest among the unfinished withdrawals;
  // `confirm` builds it again from the same values. Without a currency the lookup is skipped and
  // validation runs.
  const onSubmit = () => {
    const isUnfinished =
      currency && findUnfinished(digestOf(internalOrder(getValues(), currency))).length > 0;
    // No validation: an earlier request for this transfer may already have reduced the balance.
    if (isUnfinished) confirm();
    else void handleSubmit(confirm)();
  };

  return (
    <WithdrawInternalContext
      value={{
        currency,
        fund,
        fundLoading,
        minAmount,
        order,
        openConfirmation,
        onSubmit,
        onOpenConfirmation: () => setOpenConfirmation(true),
        onCloseConfirmation: () => setOpenConfirmation(false),
        keepForm,
      }}
    >
      {children}
    </WithdrawInternalContext>
  );
};

/**
 * Two components are needed because `useFormContext` finds a form only in a provider above the
 * component that calls it.
 */
export const WithdrawInternalProvider = ({ children }: PropsWithChildren) => {
  // With this mode errors first appear on submit. After that, react-hook-form checks a field again
  // on each change.
  const form = useForm({ defaultValues: DEFAULT_WITHDRAW_INTERNAL_FORM_FIELD, mode: 'onSubmit' });
  return (
    <MoneyForm {...form}>
      <WithdrawInternalContextProvider>{children}</WithdrawInternalContextProvider>
    </MoneyForm>
  );
};
