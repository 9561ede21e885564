/*
 * Holds the state of the bot creation page: the form, the active tab, the server's figures and the
 * request that awaits confirmation. The outer provider creates the form and the inner one reads
 * it, so their nesting can't be swapped. A proposal fills the form, `onOpen` turns the values into
 * a request, and `onSubmit` sends that request. A change of market or tab, a copied bot and a
 * successful start go through `startOver`, which invalidates a pending proposal before it resets
 * the form.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import {
  createContext,
  type PropsWithChildren,
  use,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useForm, useFormContext, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { BotCreationModesEnum } from '#/constants/enums';
import { EMPTY_STRING } from '#/constants/identifiers';
import type { BotTabParamList } from '#/constants/routes';
import { usePair, usePairLastTradePrice } from '#/data/markets/pairs';
import { refetchMoney } from '#/data/requests/invalidate';
import { useLatest } from '#/data/ui/timing';
import { MoneyForm } from '#/kit';
import { FundFunctions } from '#/models/currencyLookup';
import { DEFAULT_PAIR, type Pair } from '#/models/pair';
import type { SpotGridStartRequest } from '#/services/bot/types';
import { QueryFunctions } from '#/state/queryClient';
import { AppUtils } from '#/utils/appUtils';
import { useOneAtATime } from '#/utils/secondTap';
import {
  type BotCreateForm,
  type CopiedBot,
  copiedFields,
  DEFAULT_BOT_CREATE_FORM_FIELD,
  startRequestOf,
  toFieldText,
  totalInvestmentOf,
} from './botCreateForm';
import { MAX_GRID_NUMBER, MIN_GRID_NUMBER } from './botCreateRules';
import {
  AUTO_PARAMS_QUERY_KEY,
  useAutoParameters,
  useGridInfo,
  useMarketIsActive,
  usePairFunds,
  useStartBot,
} from './spotGridData';
import type { SpotGridBotParameters } from './spotGridRecords';
import { useCopyBot } from './useCopyBot';

type BotCreateContextValue = {
  /** Null until the market is loaded. */
  pair: Pair | null;
  tab: BotCreationModesEnum;
  marketActiveData?: boolean;
  marketActiveLoading: boolean;
  onRetryMarketActive?: () => unknown;
  parametersLoading: boolean;
  /** In the quote currency. */
  totalInvestment: number;
  /**
   * Uses the same price as `totalInvestment`, so validators and the displayed total agree on the
   * same amounts.
   */
  totalOf: (invest: BotCreateForm['invest']) => number;
  /**
   * In automatic mode, the range is one step around the proposal: a proposed 20 allows 19 to 21.
   * Otherwise it comes from the grid info.
   */
  minGridNumber: number;
  maxGridNumber: number;
  /**
   * Formatted text from the proposal in automatic mode and from the grid info otherwise;
   * `EMPTY_STRING` until that is loaded.
   */
  minPerGridProfit: string;
  maxPerGridProfit: string;
  /**
   * 0 until the figures are loaded.
   */
  minRequiredInvestment: number;
  minRequiredInvestmentStr: string;
  /** Undefined while unknown. */
  baseFund?: number;
  quoteFund?: number;
  baseFundStr: string;
  quoteFundStr: string;
  /** The request for the new bot, while the user has to confirm it. */
  request: SpotGridStartRequest | null;
  isStarting: boolean;
  /**
   * Opens the confirmation, or fetches the proposal if automatic mode still lacks one.
   */
  onOpen: (values: BotCreateForm) => void;
  onClose: () => void;
  onSubmit: () => Promise<void>;
  onPairChange: (pairId: number) => void;
  /**
   * Clears everything but the market, even if the mode is already active, so callers must filter
   * out repeated calls.
   */
  onTabChange: (mode: BotCreationModesEnum) => void;
  getAutoParameters: () => Promise<void>;
};

const nothing = () => {};
const doNothing = async () => {};

const BotCreateContext = createContext<BotCreateContextValue>({
  pair: null,
  tab: BotCreationModesEnum.automatic,
  marketActiveData: false,
  marketActiveLoading: false,
  parametersLoading: false,
  totalInvestment: 0,
  totalOf: () => 0,
  minGridNumber: MIN_GRID_NUMBER,
  maxGridNumber: MAX_GRID_NUMBER,
  minPerGridProfit: EMPTY_STRING,
  maxPerGridProfit: EMPTY_STRING,
  minRequiredInvestment: 0,
  minRequiredInvestmentStr: EMPTY_STRING,
  baseFundStr: '',
  quoteFundStr: '',
  request: null,
  isStarting: false,
  onOpen: nothing,
  onClose: nothing,
  onSubmit: doNothing,
  onPairChange: nothing,
  onTabChange: nothing,
  getAutoParameters: doNothing,
});

/**
 * Merges the form's methods with the page's state; on equal names, the latter wins. The result is
 * a new object at each call, so depend on its members in hooks, not on the whole.
 */
export const useSpotGridCreateContext = () => ({
  ...useFormContext<BotCreateForm>(),
  ...use(BotCreateContext),
});

const AUTOMATIC = BotCreationModesEnum.automatic;

/** Fetches the server's proposal and enters it in the form, unless it has been superseded. */
const useProposal = (pairId: number) => {
  const { clearErrors, getValues, setValue } = useFormContext<BotCreateForm>();
  const { autoParametersLoading, autoParametersRefetch } = useAutoParameters(pairId);
  const [parameters, setParameters] = useState<SpotGridBotParameters>();
  // Identifies the request whose answer may still fill the form. Each request makes a new object,
  // so comparing references tells the latest one from its predecessors.
  const wanted = useRef<object>(undefined);

  /** Ignores a proposal that is still being fetched. */
  const disregard = () => {
    wanted.current = undefined;
  };
  // Also forgets the displayed figures and the cached answer. During a change of market, `pairId`
  // is still the market being left.
  const drop = () => {
    disregard();
    setParameters(undefined);
    QueryFunctions.resetQuery([AUTO_PARAMS_QUERY_KEY, pairId]);
  };
  const getAutoParameters = async () => {
    const asked = {};
    wanted.current = asked;
    clearErrors();
    const proposal = await autoParametersRefetch();
    // If A is requested and then B, `wanted` holds B when A's answer arrives, so A is skipped.
    // After `disregard` it is undefined, which matches no request. Without a proposal, the form
    // keeps its values.
    if (!proposal || wanted.current !== asked) return;
    setParameters(proposal);
    setValue('gridNumber', toFieldText(proposal.gridNumber));
    setValue('price', {
      low: toFieldText(proposal.lowerPrice),
      up: toFieldText(proposal.upperPrice),
    });
    // Replaces the limits but keeps the user's switch. Reading it after the fetch preserves a
    // change made while waiting.
    setValue('huntingPrice', {
      active: getValues('huntingPrice.active'),
      low: proposal.lowerHuntingPriceStr(),
      up: proposal.upperHuntingPriceStr(),
    });
  };
  return {
    parameters,
    parametersLoading: autoParametersLoading,
    disregard,
    drop,
    getAutoParameters,
  };
};

/**
 * Keeps the market price from the last change of the investment, so that the total stays stable.
 */
const useTotalInvestment = (pairId: number, { base, quote, useBase }: BotCreateForm['invest']) => {
  const lastPrice = usePairLastTradePrice(pairId);
  // Lets the first known price replace 0. If the price then goes from 100 to 105 without an edit,
  // the total still uses 100; the next edit takes 105.
  const isPriced = lastPrice > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const price = useMemo(() => lastPrice, [pairId, base, quote, useBase, isPriced]);
  return useCallback(
    (invest: BotCreateForm['invest']) => totalInvestmentOf(invest, price),
    [price],
  );
};

const BotCreateContextProvider = ({ children }: PropsWithChildren) => {
  const { navigate } = useNavigation<NavigationProp<BotTabParamList>>();
  const { control, getValues, reset } = useFormContext<BotCreateForm>();
  const [tab, setTab] = useState(AUTOMATIC);
  const [request, setRequest] = useState<SpotGridStartRequest | null>(null);
  // Follows the whole form, so an edit in any field renders this provider again. The cast is
  // needed because `useWatch` types the values as partial.
  const { pairId, gridNumber, price, invest } = useWatch({ control }) as BotCreateForm;

  const found = usePair(pairId);
  // Compared by reference: this recognizes the `DEFAULT_PAIR` object itself, not a copy of it.
  const pair = found === DEFAULT_PAIR ? null : found;
  const totalOf = useTotalInvestment(pairId, invest);
  const funds = usePairFunds(pair);
  const marketActive = useMarketIsActive(pairId);
  const { parameters, parametersLoading, disregard, drop, getAutoParameters } = useProposal(pairId);
  // Empty fields arrive as 0, since `Number('')` is 0. Automatic mode needs no grid info, because
  // its figures come from the proposal.
  const { gridInfo, gridNumberRange } = useGridInfo({
    pairId,
    gridNumber: Number(gridNumber),
    lowerPrice: Number(price.low),
    upperPrice: Number(price.up),
    enabled: tab === BotCreationModesEnum.manual,
  });
  const figures = tab === AUTOMATIC ? parameters : gridInfo;
  const precision = pair ? FundFunctions.moneyPrecision(pair.quoteCurrency) : 0;

  // Drops the proposal first, so that an answer under way can't fill the fresh form. Values that
  // are not in `fields` return to their defaults.
  const startOver = (fields: Partial<BotCreateForm>) => {
    drop();
    reset({ ...DEFAULT_BOT_CREATE_FORM_FIELD, ...fields });
  };

  // `getAutoParameters` is a new function at each render. As a dependency of the effect, it would
  // cause a fetch after every render.
  const latest = useLatest({ getAutoParameters });
  // biome-ignore lint/correctness/useExhaustiveDependencies: refetches when the market changes
  useEffect(() => {
    // In manual mode, a proposal would overwrite the user's input, so it is fetched only on
    // request.
    if (tab === AUTOMATIC) void latest.current.getAutoParameters();
  }, [tab, pairId, latest]);

  useCopyBot((bot: CopiedBot) => {
    const isSameMarket = bot.pairId === getValues('pairId');
    // For another market, the spread of `false` adds nothing and the defaults fill the gaps. For
    // the same market, current values such as the investment are kept. The copied fields come
    // last, so they win.
    startOver({ ...(isSameMarket && getValues()), ...copiedFields(bot) });
    // Manual mode also keeps the effect above from fetching a proposal over the copied values. One
    // that was already requested has been invalidated by `startOver`.
    setTab(BotCreationModesEnum.manual);
  });

  // Closes the confirmation and refreshes the money data, as a started bot ties up part of the
  // balance.
  const showActiveBots = () => {
    setRequest(null);
    void refetchMoney();
    navigate('ACTIVE', {});
  };
  const { startBotMutate, startBotReset, isStarting } = useStartBot(() => {
    AppUtils.showSnackbar({
      variant: 'success',
      nsKey: 'BOT',
      messageKey: 'create.success.message',
    });
    // Has to be read before `startOver` resets the form. The market and hunting prices carry over
    // to the next bot, the investment does not.
    const { pairId: market, huntingPrice } = getValues();
    startOver({ pairId: market, huntingPrice });
    // The effect won't do this, as neither the tab nor the market has changed. It must follow
    // `startOver`, which would invalidate the request.
    if (tab === AUTOMATIC) void getAutoParameters();
    showActiveBots();
  });
  // A second press during a submission must not start another bot. What is sent is the request the
  // user has confirmed, not the current form values.
  const submit = useOneAtATime(async () => {
    if (!request) return;
    const { mayBeDone } = await startBotMutate(request);
    // The outcome is unknown, but the list of active bots shows it.
    if (mayBeDone) showActiveBots();
  });

  return (
    <BotCreateContext
      value={{
        pair,
        tab,
        ...marketActive,
        parametersLoading,
        totalInvestment: totalOf(invest),
        totalOf,
        minGridNumber:
          parameters && tab === AUTOMATIC ? parameters.gridNumber - 1 : gridNumberRange.min,
        maxGridNumber:
          parameters && tab === AUTOMATIC ? parameters.gridNumber + 1 : gridNumberRange.max,
        minPerGridProfit: figures?.minOrderProfitStr() ?? EMPTY_STRING,
        maxPerGridProfit: figures?.maxOrderProfitStr() ?? EMPTY_STRING,
        minRequiredInvestment: Number(figures?.minInvestment ?? 0),
        minRequiredInvestmentStr: figures?.minInvestmentStr(precision) ?? EMPTY_STRING,
        ...funds,
        request,
        isStarting,
        onOpen: (values) => {
          Keyboard.dismiss();
          // In automatic mode, there is nothing to confirm until the server's proposal is loaded.
          if (!pair) return;
          if (tab === AUTOMATIC && !parameters) {
            void getAutoParameters();
            return;
          }
          // A proposal arriving now would change the fields behind the confirmation, and they
          // would no longer match the request made from `values`.
          disregard();
          setRequest(startRequestOf(values));
        },
        // Also resets the start mutation, so the next confirmation doesn't begin with the state of
        // the last attempt.
        onClose: () => {
          setRequest(null);
          startBotReset();
        },
        onSubmit: submit,
        // Choosing the current market again must not wipe what the user has entered.
        onPairChange: (wanted) => {
          if (wanted !== pairId) startOver({ pairId: wanted });
        },
        // Both updates land in one render. If the new mode is automatic, the effect then fetches a
        // proposal for the emptied form.
        onTabChange: (mode) => {
          startOver({ pairId });
          setTab(mode);
        },
        getAutoParameters,
      }}
    >
      {children}
    </BotCreateContext>
  );
};

const BotCreateFormProvider = ({ children }: PropsWithChildren) => {
  // Until the first submit, fields are validated when they lose focus. After it, react-hook-form
  // by default validates again on change.
  const form = useForm<BotCreateForm>({
    defaultValues: DEFAULT_BOT_CREATE_FORM_FIELD,
    mode: 'onBlur',
  });
  return <MoneyForm {...form}>{children}</MoneyForm>;
};

export const BotSpotGridCreateProvider = ({ children }: PropsWithChildren) => (
  <BotCreateFormProvider>
    <BotCreateContextProvider>{children}</BotCreateContextProvider>
  </BotCreateFormProvider>
);
