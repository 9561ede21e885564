/*
 * Holds the state that the parts of a withdrawal tab share: the form, the selected currency and
 * network, the fund, the addresses, the fee and the order to confirm. WithdrawProvider creates the
 * form, and the inner provider watches its fields and derives the rest, so a changed field flows
 * through the queries into the context value. An order is made by orderOf, stored by
 * onOpenConfirmModal and then shown for confirmation. Data is loaded mostly while the tab is
 * focused, and the form is normally reset when the user returns.
 */
import { useQuery } from '@tanstack/react-query';
import { type PropsWithChildren, use, useEffect, useState } from 'react';
import { useForm, useFormContext, useWatch } from 'react-hook-form';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { COMMODITY_CURRENCY_TYPE } from '#/constants/withdraw';
import { useCurrency } from '#/data/markets/currencies';
import { useWhitelistStatus } from '#/data/money/addresses';
import { type NetworkTip, useNetworksService, useNetworkTipsService } from '#/data/money/networks';
import { useKYC } from '#/data/person/useKYC';
import { createFormContext } from '#/data/ui/screenContext';
import { useFreshFund } from '#/jobs/fundJobs';
import { MoneyForm, useDiscardUnclearAmounts } from '#/kit';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import type { UserFund } from '#/models/userFund';
import type { AddressRecord, WithdrawLimit } from '#/services/withdraw/types';
import { AppUtils } from '#/utils/appUtils';
import { type Destination, NO_DESTINATION } from './destination';
import { useReturns } from './useReturns';
import {
  useGetAddressSuggestions,
  useGetRialWithdrawLimit,
  WHOLE_ADDRESS_BOOK,
} from './withdrawData';
import { hasNoUsableNetwork, receiveAmount, withdrawFee } from './withdrawFigures';
import {
  WITHDRAW_FORM,
  type WithdrawForm,
  type WithdrawTab,
  type WithdrawType,
  withdrawTypeOf,
} from './withdrawForm';
import { type WithdrawOrder, withdrawOrder } from './withdrawOrder';
import { WithdrawRoute } from './withdrawRoute';

type WithdrawContextValue = {
  /** Null if none is selected. */
  currency: Currency | null;
  /**
   * Takes the values 'rial' and 'gold' as well as 'crypto', in spite of its name.
   */
  cryptoWithdrawType: WithdrawType;
  commodityCurrency?: 'gold' | 'silver';
  /**
   * Empty without a currency and until the networks are loaded; networksIsEmpty tells a loaded
   * empty result apart.
   */
  networks: Network[];
  networksLoading: boolean;
  /** The currency has no network for withdrawals. False until the networks are loaded. */
  networksIsEmpty: boolean;
  /** Only set if the networks could not be loaded. */
  onRetryNetworks?: () => void;
  /**
   * For coins, null until the user's choice is found among the loaded networks.
   */
  selectedNetwork: Network | null;
  fee: number;
  calculatedReceiveAmount: string;
  /** Null while unknown. */
  fund: UserFund | null;
  fundLoading: boolean;
  networkTips: NetworkTip[];
  networkTipsLoading: boolean;
  suggestionList: AddressRecord[];
  /** Undefined until loaded. */
  addressBook?: AddressRecord[];
  rialWithdrawLimit: WithdrawLimit | null;
  /** The withdrawal that the user is asked to confirm. This object is what is sent. */
  order: WithdrawOrder | null;
  /**
   * Kept apart from the order, which remains set after the modal closes.
   */
  confirmModalIsOpen: boolean;
  setDestination: (destination: Destination) => void;
  resetFormFields: () => void;
  onChangeCurrency: (currencyId: number) => void;
  /**
   * Null if the currency or the network is missing. The user has been told by then, so callers
   * just stop.
   */
  orderOf: (values: WithdrawForm) => WithdrawOrder | null;
  onOpenConfirmModal: (order: WithdrawOrder) => void;
  onCloseConfirmModal: () => void;
  /** Keeps the entered values the next time that the user returns to the tab. */
  keepForm: () => void;
};

/**
 * The hook returns the form methods together with the value below, which is why users of it can
 * take getValues and orderOf from one call.
 */
const [WithdrawContext, useWithdrawContext] = createFormContext<WithdrawForm, WithdrawContextValue>(
  'Withdraw',
);

export { useWithdrawContext };

/**
 * One shared array, because the networks are a dependency of the effect that clears the errors. A
 * new [] at each render would run that effect every time and wipe out validation messages.
 */
const NO_NETWORKS: Network[] = [];
const NO_TIPS: NetworkTip[] = [];

const WithdrawContextProvider = ({ tab, children }: PropsWithChildren<{ tab: WithdrawTab }>) => {
  const { control, getValues, setValue, clearErrors, reset } = useFormContext<WithdrawForm>();
  const [currencyId, networkId, amount] = useWatch({
    control,
    name: ['currencyId', 'networkId', 'amount'],
  });
  useDiscardUnclearAmounts(currencyId);
  // Hooks can't be called conditionally, so the lookup runs even without a currency and its result
  // is dropped on the next line.
  const known = useCurrency(currencyId);
  const currency = currencyId ? known : null;
  const cryptoWithdrawType = withdrawTypeOf(tab, currencyId);
  const [order, setOrder] = useState<WithdrawOrder | null>(null);
  const [confirmModalIsOpen, setConfirmModalIsOpen] = useState(false);

  const route = use(WithdrawRoute);
  // Runs on a return to the tab unless keepForm was called. With a pending request to select an
  // address the values stay, since the user is continuing the same withdrawal.
  const { isFocused, keepForm } = useReturns(() => {
    if (route.openSelectAddress) return;
    // Read before the reset, which puts every field back to its default; the chosen card is the
    // one value carried over.
    const { card } = getValues();
    reset();
    setValue('card', card);
  });
  // Takes over the currency that the route asks for. The rial id is skipped because rial has its
  // own tab.
  useEffect(() => {
    if (tab === 'cryptocurrency' && route.currencyId && route.currencyId !== RIAL_CURRENCY_ID) {
      setValue('currencyId', route.currencyId);
    }
  }, [tab, route.currencyId, setValue]);

  // The id 0 is only a placeholder: without a currency the request is disabled.
  const { networksData, networksLoading, networksIsError, networksRefetch } = useNetworksService({
    currencyId: currencyId ?? 0,
    isWithdraw: true,
    isEnabled: isFocused && Boolean(currencyId),
  });
  const networks = (currencyId && networksData) || NO_NETWORKS;
  // Rial and bullion have a single network, so the user doesn't select one.
  const selectedNetwork =
    (cryptoWithdrawType === 'crypto'
      ? networks.find((network) => network.networkId === networkId)
      : networks[0]) ?? null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: errors may not apply to the new networks
  useEffect(() => clearErrors(), [networks, clearErrors]);

  // Refreshed at each focus, since the balance may have changed while the user was elsewhere.
  const { data: fund, loading: fundLoading, refresh: refreshFund } = useFreshFund(currencyId ?? 0);
  useEffect(() => {
    if (isFocused) refreshFund();
  }, [isFocused, refreshFund]);

  const { networkTipsData, networkTipsLoading } = useNetworkTipsService(
    currencyId ?? undefined,
    selectedNetwork?.networkId,
    'withdraw',
    isFocused && selectedNetwork !== null,
  );
  const { twoFa } = useKYC();
  // Mirrors the submit button, which stops coin withdrawals until two-factor is on; the address
  // requests would be of no use before that.
  const usesAddresses =
    isFocused && cryptoWithdrawType === 'crypto' && Boolean(twoFa?.isGAuthEnable);
  const { suggestionList } = useGetAddressSuggestions(selectedNetwork, currency, usesAddresses);
  const addressBook = useQuery({ ...WHOLE_ADDRESS_BOOK, enabled: usesAddresses });
  // Waits for the address book to load first.
  const { status } = useWhitelistStatus(usesAddresses && addressBook.isSuccess);
  const { rialWithdrawLimit } = useGetRialWithdrawLimit();

  const fee = withdrawFee(cryptoWithdrawType, amount, selectedNetwork);

  // The four fields describe one destination and are written together, so that a saved address or
  // memo never remains beside a different address.
  const setDestination = (destination: Destination) => {
    setValue('address', destination.address);
    setValue('savedAddress', destination.savedAddress);
    setValue('memo', destination.memo);
    setValue('isMemoOpen', destination.isMemoOpen);
  };
  const resetFormFields = () => setDestination(NO_DESTINATION);

  // The values come from the caller, but the currency and network are those of this render. While
  // the whitelist status is unknown, isWhitelistOn is false.
  const orderOf = (values: WithdrawForm) => {
    if (currency && selectedNetwork) {
      return withdrawOrder({
        type: cryptoWithdrawType,
        currency,
        network: selectedNetwork,
        values,
        isWhitelistOn: status?.whitelistActivationState === 'active',
      });
    }
    // Reached when the currency or network is missing; loading the networks again lets the user
    // retry.
    AppUtils.showSnackbar({ variant: 'error', messageKey: 'messages.listNotLoaded' });
    void networksRefetch();
    return null;
  };

  return (
    <WithdrawContext
      value={{
        currency,
        cryptoWithdrawType,
        commodityCurrency:
          cryptoWithdrawType === 'gold' && currencyId
            ? COMMODITY_CURRENCY_TYPE(currencyId)
            : undefined,
        networks,
        networksLoading,
        networksIsEmpty: Boolean(networksData) && hasNoUsableNetwork(cryptoWithdrawType, networks),
        onRetryNetworks:
          networksIsError && !networksData ? () => void networksRefetch() : undefined,
        selectedNetwork,
        fee,
        calculatedReceiveAmount:
          selectedNetwork && currency && amount
            ? receiveAmount(amount, fee, currency.precision)
            : '0',
        fund,
        fundLoading,
        networkTips: networkTipsData ?? NO_TIPS,
        networkTipsLoading,
        suggestionList,
        addressBook: addressBook.data?.data,
        rialWithdrawLimit,
        order,
        confirmModalIsOpen,
        setDestination,
        resetFormFields,
        // The network, amount and destination belong to the previous currency, so they are emptied
        // along with the change. Writing only the currency would leave, say, an address of another
        // network in the form.
        onChangeCurrency: (chosenId) => {
          setValue('currencyId', chosenId);
          setValue('networkId', null);
          setValue('amount', '');
          resetFormFields();
          clearErrors();
        },
        orderOf,
        // Stores the order before opening, so the modal shows exactly the object that was passed
        // in, even if the form changes later.
        onOpenConfirmModal: (confirmed) => {
          setOrder(confirmed);
          setConfirmModalIsOpen(true);
        },
        onCloseConfirmModal: () => setConfirmModalIsOpen(false),
        keepForm,
      }}
    >
      {children}
    </WithdrawContext>
  );
};

type WithdrawProviderProps = PropsWithChildren<{ tab: WithdrawTab; currencyId?: number }>;

/** Each tab has its own form. */
export const WithdrawProvider = ({ tab, currencyId, children }: WithdrawProviderProps) => {
  // These defaults are also what reset() returns to. The rial tab therefore gets its currency back
  // after a reset, while the coin tab goes back to no currency. Validation first runs on submit.
  const form = useForm({
    defaultValues: { ...WITHDRAW_FORM, currencyId: currencyId ?? null },
    mode: 'onSubmit',
  });
  return (
    <MoneyForm {...form}>
      <WithdrawContextProvider tab={tab}>{children}</WithdrawContextProvider>
    </MoneyForm>
  );
};
