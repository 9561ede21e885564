/*
 * Holds the state of the convert screen and shares it through the form and a context. Events go to
 * `change`, which asks `nextConvertState` for the new state and writes the differences to the
 * form. An entered amount is kept as a `fill` until the price of the other side is known, which
 * comes back as a `priced` event. Submitting first settles an open `fill`, then validates, then
 * requests a quote with `createConvert`. The form provider has to be outermost, since the context
 * provider reads the form.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import {
  createContext,
  type PropsWithChildren,
  use,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { type UseFormHandleSubmit, useForm, useFormContext, useWatch } from 'react-hook-form';
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import type { RootStackParamList } from '#/constants/routes';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { runAndShowFailure } from '#/data/requests/outcome';
import { useTransitionEnd } from '#/data/ui/screenEvents';
import { useLatest } from '#/data/ui/timing';
import { useFreshFund } from '#/jobs/fundJobs';
import { MoneyForm, useDiscardUnclearAmounts } from '#/kit';
import type { Currency } from '#/models/currency';
import { SearchingFunctions } from '#/models/currencyLookup';
import type { UserFund } from '#/models/userFund';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';
import { MathLib } from '#/utils/mathLib';
import {
  getConversionRate,
  useConvertAvailableCurrencies,
  useConvertHistoryOrders,
  useCreateConvert,
  useDefaultConversionRate,
} from './convertData';
import {
  type ConvertEvent,
  type ConvertForm,
  DEFAULT_CONVERT_FORM_FIELD,
  type Fill,
  isSameTrade,
  nextConvertState,
  sidesOf,
} from './convertForm';
import type { Convert } from './convertOrder';
import type { MaxLimit } from './convertRules';

/**
 * Both times are in milliseconds.
 */
const TYPING_PAUSE = 500;
const HIGHLIGHT_TIME = 3_000;

export type ConvertType = RootStackParamList['CONVERT']['type'];
type SideFund = { data: UserFund | null; loading: boolean };
type SideAmounts = { base: string; quote: string };

type ConvertContextValue = {
  convertType: ConvertType;
  isEasyTrade: boolean;
  fund: { base: SideFund; quote: SideFund };
  base: Currency;
  quote: Currency;
  availableCurrencies: readonly number[];
  ordersData: {
    orders: Convert[];
    hasNextPage: boolean;
    isLoading: boolean;
    onFetchMore: () => unknown;
    /** Set only if the list could not be loaded. */
    onRetry?: () => unknown;
  };
  /** Highlights the field whose amount has just been recalculated. */
  activateInput: { base: boolean; quote: boolean };
  baseMaxLimit: MaxLimit;
  quoteMaxLimit: MaxLimit;
  defaultConversionRate: { base: string | null };
  defaultConversionRateLoading: boolean;
  /** The currencies and the side of the current quote. The form may have changed since. */
  quoted: { base: Currency; quote: Currency; orderSide: ConvertForm['orderSide'] };
  /**
   * Identifies the quote to verify. Null if there is none.
   */
  conversionId: number | null;
  /**
   * The price of each currency in the other, as shown in the rate rows.
   */
  conversionRate: SideAmounts;
  /**
   * The amounts of the quoted trade itself, as opposed to the rates above.
   */
  conversionRateBaseOnAmount: SideAmounts;
  /** In seconds since 1970. */
  createConvertExpireTime: number | null;
  /** All changes to the form are made with this function. */
  change: (event: ConvertEvent) => void;
  /** The form's `handleSubmit`. It first waits until both amounts match. */
  handleSubmit: UseFormHandleSubmit<ConvertForm>;
  onSubmit: (values: ConvertForm) => Promise<void>;
  /** `full` also resets the currencies to their defaults. */
  reset: (full: boolean) => void;
  createConvertReset: () => void;
};

const NO_FUND: SideFund = { data: null, loading: false };
const NO_LIMIT: MaxLimit = { perConvert: '', daily: '' };
const NO_AMOUNTS: SideAmounts = { base: '0', quote: '0' };
const NO_HIGHLIGHT = { base: false, quote: false };
const nothing = () => {};

/**
 * For components outside the provider. A function, since the currencies are not loaded at import.
 */
const defaultSides = () => ({
  base: SearchingFunctions.findCurrencyById(RIAL_CURRENCY_ID),
  quote: SearchingFunctions.findCurrencyById(TETHER_CURRENCY_ID),
});

/**
 * Has the same shape as the real value, so consumers need no null checks. Its functions do
 * nothing.
 */
const withoutProvider = (): ConvertContextValue => ({
  convertType: 'convert',
  isEasyTrade: false,
  fund: { base: NO_FUND, quote: NO_FUND },
  ...defaultSides(),
  quoted: { ...defaultSides(), orderSide: 'BUY' },
  availableCurrencies: [],
  ordersData: { orders: [], hasNextPage: false, isLoading: false, onFetchMore: nothing },
  activateInput: NO_HIGHLIGHT,
  baseMaxLimit: NO_LIMIT,
  quoteMaxLimit: NO_LIMIT,
  defaultConversionRate: { base: null },
  defaultConversionRateLoading: false,
  conversionId: null,
  conversionRate: NO_AMOUNTS,
  conversionRateBaseOnAmount: NO_AMOUNTS,
  createConvertExpireTime: null,
  change: nothing,
  // Returns a function like the real one does, because callers use the result of
  // `handleSubmit(onSubmit)` as a press handler.
  handleSubmit: () => async () => {},
  onSubmit: async () => {},
  reset: nothing,
  createConvertReset: nothing,
});

const ConvertContext = createContext<ConvertContextValue | null>(null);

/**
 * The order of the spreads matters: the context's `handleSubmit` has to replace the form's, which
 * doesn't wait for the amounts. The provider itself uses `useFormContext` directly to get the
 * form's own.
 */
export const useConvertContext = () => ({
  ...useFormContext<ConvertForm>(),
  ...(use(ConvertContext) ?? withoutProvider()),
});

const FIELDS = ['base', 'quote', 'orderSide', 'showConvertDetailModal'] as const;

/** Applies `nextConvertState` to the form, and calculates the other amount when one is entered. */
const useConvertForm = () => {
  const { getValues, setValue, clearErrors, formState } = useFormContext<ConvertForm>();
  const { isSubmitted } = formState;
  // The entered amount whose other side is still to be calculated, or null if there is none. The
  // object also serves as a token: an answer counts only while its own `fill` is still the current
  // one.
  const fill = useRef<Fill | null>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Collects the running timers so that they can be cleared on unmount.
  const highlights = useRef(new Set<ReturnType<typeof setTimeout>>()).current;
  const [activateInput, setActivateInput] = useState(NO_HIGHLIGHT);

  // Starts from `NO_HIGHLIGHT`, so one side at most is highlighted.
  const highlight = (side: 'base' | 'quote') => {
    setActivateInput({ ...NO_HIGHLIGHT, [side]: true });
    const timer = setTimeout(() => {
      highlights.delete(timer);
      setActivateInput(NO_HIGHLIGHT);
    }, HIGHLIGHT_TIME);
    highlights.add(timer);
  };

  /** Rejects if no price can be loaded. `fill` is kept then, so that submitting tries again. */
  const setOtherSideAmount = async (wanted: Fill) => {
    const { base, quote } = getValues();
    const [, other] = sidesOf(wanted.amountType);
    // An empty amount, a zero and text that isn't a number all end here: the other side is emptied
    // without a request.
    if (!Number(wanted.amount)) {
      change({ type: 'priced', fill: wanted, amount: '' });
      return;
    }
    const amount = await getConversionRate({
      ...wanted,
      baseId: base.currencyId,
      quoteId: quote.currencyId,
    });
    // By now the user may have entered something else or left the screen. Both replace
    // `fill.current`, so the late answer is dropped. Without a price, `fill` stays open.
    if (!amount || wanted !== fill.current) return;
    const { precision } = SearchingFunctions.findCurrencyById(getValues(other).currencyId);
    highlight(other);
    change({ type: 'priced', fill: wanted, amount: MathLib.applyPrecision(amount, precision) });
  };

  // Nobody waits for the result while the user is typing, so a failure is only logged. Submitting
  // uses `areAmountsEven`, which shows it.
  const followTyped = (wanted: Fill) =>
    setOtherSideAmount(wanted).catch((error) =>
      Logger.log({
        fileName: 'ConvertContextProvider',
        description: 'setOtherSideAmount',
        log: error,
      }),
    );

  /** Waits until both amounts match. Shows an error and resolves to false if there is no price. */
  const areAmountsEven = async (): Promise<boolean> => {
    const wanted = fill.current;
    if (!wanted) return true;
    // Otherwise the waiting timer could request the same price again.
    clearTimeout(pause.current);
    const { success } = await AppUtils.withOverlay(() =>
      runAndShowFailure(async () => {
        await setOtherSideAmount(wanted);
        // Success means that `fill` has moved on, either because the price was applied or because
        // another amount was entered meanwhile. If no price came back, it is still the same object
        // and submitting stops.
        return { success: wanted !== fill.current };
      }, 'setOtherSideAmount'),
    );
    // Checks again, since there may be a newer `fill`. If the amount changes from 10 to 12 while
    // the price of 10 is loading, the second round gets the price of 12. It ends when `fill` is
    // null.
    return success && areAmountsEven();
  };

  // Writes the form before it plans the request, because `setOtherSideAmount` reads the currencies
  // from the form.
  const change = (event: ConvertEvent) => {
    const before = { ...getValues(), fill: fill.current };
    const after = nextConvertState(before, event);
    for (const name of FIELDS) {
      // Compared by identity: a field that `nextConvertState` hands back as the same object isn't
      // written.
      if (after[name] === before[name]) continue;
      const isTyped = event.type === 'typed';
      // Typing validates only after the first submit, so nobody sees errors in a form they are
      // still filling in. Changes that weren't typed remove the error of the field instead.
      setValue(name, after[name], { shouldValidate: isTyped && isSubmitted });
      if (!isTyped) clearErrors(name);
    }
    // The same `fill` keeps its timer or its running request.
    if (after.fill === before.fill) return;
    fill.current = after.fill;
    // Each new `fill` cancels the timer of the one before. Keystrokes at 0, 200 and 400 ms lead to
    // one request, at 900 ms.
    clearTimeout(pause.current);
    if (!after.fill) return;
    const wanted = after.fill;
    pause.current = setTimeout(
      () => void followTyped(wanted),
      event.type === 'typed' ? TYPING_PAUSE : 0,
    );
  };

  useEffect(
    () => () => {
      // Makes a request that is still running fail the check in `setOtherSideAmount`, so it can't
      // change the form after unmount.
      fill.current = null;
      clearTimeout(pause.current);
      for (const timer of highlights) clearTimeout(timer);
    },
    [highlights],
  );

  // `change` is a new function on each render and needs the latest `isSubmitted`. The callback
  // returned below keeps its identity and calls the newest version.
  const latestChange = useLatest(change);
  return {
    activateInput,
    areAmountsEven,
    change: useCallback((event: ConvertEvent) => latestChange.current(event), [latestChange]),
  };
};

/**
 * Watches only the id, so typing an amount doesn't look the currency up again.
 */
const useCurrencyOf = (side: 'base' | 'quote') => {
  const { control } = useFormContext<ConvertForm>();
  const currencyId = useWatch({ control, name: `${side}.currencyId` });
  return useMemo(() => SearchingFunctions.findCurrencyById(currencyId), [currencyId]);
};

const ConvertContextProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<Partial<RootStackParamList>, 'CONVERT'>>();
  const convertType = params?.type ?? 'convert';
  const { control, getValues, handleSubmit } = useFormContext<ConvertForm>();
  const isLoggedIn = useIsLoggedIn();
  const base = useCurrencyOf('base');
  const quote = useCurrencyOf('quote');
  // `refresh` is taken out here, and the rest is passed on as the fund of that side.
  const { refresh: refreshBaseFund, ...baseFund } = useFreshFund(base.currencyId);
  const { refresh: refreshQuoteFund, ...quoteFund } = useFreshFund(quote.currencyId);
  const { refetch: refetchHistory, ...ordersData } = useConvertHistoryOrders();
  const { availableCurrencies } = useConvertAvailableCurrencies();
  const { activateInput, areAmountsEven, change } = useConvertForm();
  useDiscardUnclearAmounts(`${convertType} ${base.currencyId} ${quote.currencyId}`);

  const defaultRate = useDefaultConversionRate({
    baseId: base.currencyId,
    quoteId: quote.currencyId,
    basePrecision: base.precision,
  });

  const {
    onSendPostRequest: createConvert,
    reset: createConvertReset,
    ...currentQuote
  } = useCreateConvert(
    { base, quote, orderSide: useWatch({ control, name: 'orderSide' }) },
    {
      // Compares the trade that was asked for with the form as it is when this is called, not as
      // it was at the request.
      isWanted: (asked) => isSameTrade(asked, getValues()),
      onSuccess: () => change({ type: 'quoteMade' }),
    },
  );

  // Has to keep its identity, which it owes to the stable `change`. The layout effect below
  // depends on it and would otherwise empty the form on every render. That effect also runs on
  // mount, before the first paint.
  const reset = useCallback((full: boolean) => change({ type: 'reset', full }), [change]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: resets the form when the type changes
  useLayoutEffect(() => reset(true), [convertType, reset]);

  // Guests have no history or funds to refresh. `useLatest` makes the callback see the login state
  // and the currencies of the latest render.
  const onOpened = useLatest(() => {
    if (!isLoggedIn) return;
    void refetchHistory();
    refreshQuoteFund();
    refreshBaseFund();
  });
  useTransitionEnd(() => onOpened.current());

  return (
    <ConvertContext
      value={{
        convertType,
        isEasyTrade: convertType === 'easy',
        fund: { base: baseFund, quote: quoteFund },
        base,
        quote,
        availableCurrencies,
        ordersData,
        activateInput,
        ...defaultRate,
        ...currentQuote,
        change,
        handleSubmit:
          (...handlers) =>
          async () => {
            // Validation has to come second, or it would check an amount that is about to be
            // replaced. If no price can be loaded, nothing is submitted.
            if (await areAmountsEven()) await handleSubmit(...handlers)();
          },
        onSubmit: createConvert,
        reset,
        createConvertReset,
      }}
    >
      {children}
    </ConvertContext>
  );
};

export const ConvertFormProvider = ({ children }: PropsWithChildren) => {
  const form = useForm<ConvertForm>({
    defaultValues: DEFAULT_CONVERT_FORM_FIELD,
    mode: 'onSubmit',
  });
  return <MoneyForm {...form}>{children}</MoneyForm>;
};

export const ConvertProvider = ({ children }: PropsWithChildren) => (
  <ConvertFormProvider>
    <ConvertContextProvider>{children}</ConvertContextProvider>
  </ConvertFormProvider>
);
