/*
 * Keeps the chosen currency and network of a crypto deposit and loads what depends on them. The
 * currency decides the network list, and the selected network decides the tips and the user's
 * address. These requests are enabled only while the screen is focused. The outer provider creates
 * the form with a first currency from the route, and the inner one shares form and data through
 * one context.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useEffect } from 'react';
import { FormProvider, useForm, useFormContext, useWatch } from 'react-hook-form';
import { BTC_CURRENCY_ID, RIAL_CURRENCY_ID } from '#/constants/identifiers';
import type { DepositTabParamList } from '#/constants/routes';
import { useCurrency } from '#/data/markets/currencies';
import { type NetworkTip, useNetworksService, useNetworkTipsService } from '#/data/money/networks';
import { useService } from '#/data/requests/useService';
import { createFormContext } from '#/data/ui/screenContext';
import { useOpenClose } from '#/data/ui/useOpenClose';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import type { UserNetworkAddress } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';
import { useGetUserNetworkAddressService } from './depositAddress';

type DepositCryptoForm = { currencyId: number; networkId: number | null };

export const DEFAULT_DEPOSIT_CRYPTO_FORM_FIELD: DepositCryptoForm = {
  currencyId: BTC_CURRENCY_ID,
  networkId: null,
};

type DepositCryptoContextValue = {
  currency: Currency;
  /** Undefined until loaded. */
  networks?: Network[];
  /** Only set if the networks could not be loaded. */
  onRetryNetworks?: () => void;
  selectedNetwork: Network | null;
  networkTips?: NetworkTip[];
  /** Undefined until loaded; null if the user has no address on the network yet. */
  networkAddressData?: UserNetworkAddress | null;
  /** Also true while the address is refetched. */
  networkAddressIsFetching: boolean;
  /** Only set if the address could not be loaded. */
  onRetryAddress?: () => void;
  /**
   * Opens by itself when a network with a tag is selected, and stays open until `closeTagModal` is
   * called.
   */
  tagModalOpen: boolean;
  closeTagModal: () => void;
  createUserNetworkAddress: () => Promise<void>;
};

const [DepositCryptoContext, useDepositCryptoContext] = createFormContext<
  DepositCryptoForm,
  DepositCryptoContextValue
>('DepositCrypto');

export { useDepositCryptoContext };

const DepositCryptoContextProvider = ({ children }: PropsWithChildren) => {
  const isFocused = useIsFocused();
  const { control, setValue } = useFormContext<DepositCryptoForm>();
  const [currencyId, networkId] = useWatch({ control, name: ['currencyId', 'networkId'] });
  const currency = useCurrency(currencyId);
  const tagModal = useOpenClose();
  const { onOpen: openTagModal } = tagModal;

  // The other tab can be in front while this one stays mounted, so focus keeps its requests back
  // until they are needed.
  const { networksData, networksIsError, networksLoading, networksRefetch } = useNetworksService({
    currencyId,
    isWithdraw: false,
    isEnabled: isFocused,
  });
  const selectedNetwork = networksData?.find((network) => network.networkId === networkId) ?? null;
  // A refetched list keeps the selection, unless the network is no longer open for deposits.
  const isUsable = selectedNetwork !== null && !selectedNetwork.depositIsInactive();
  // Depends on the boolean and not on the network object, so a refetch that returns new objects
  // for the same open network does not run it again.
  useEffect(() => {
    if (!isUsable) setValue('networkId', null);
  }, [isUsable, setValue]);
  // Another currency may have a network with the same id, but needs a choice and a memo of its own.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => setValue('networkId', null), [currencyId, setValue]);

  // Holds the id and not just a flag, so that moving from tagged network 3 to tagged network 8
  // opens the modal again, while a refetch that keeps 3 does not. An untagged network gives null
  // and opens nothing.
  const taggedId = selectedNetwork?.hasTag ? selectedNetwork.networkId : null;
  useEffect(() => {
    if (taggedId !== null) openTagModal();
  }, [taggedId, openTagModal]);

  const isAsked = isFocused && selectedNetwork !== null;
  const { networkTipsData } = useNetworkTipsService(
    currencyId,
    selectedNetwork?.networkId,
    'deposit',
    isAsked,
  );
  const {
    networkAddressData,
    networkAddressIsFetching,
    networkAddressIsError,
    networkAddressRefetch,
  } = useGetUserNetworkAddressService(selectedNetwork?.networkId, isAsked);
  const { request } = useService({ serviceFn: UserChapar.createUserNetworkAddress });

  const createUserNetworkAddress = async () => {
    if (!selectedNetwork) return;
    // The address is read again only after the creation request has ended. Because both are
    // awaited, a caller that awaits this function can treat its end as the end of the refetch too.
    await request({ currencyId, networkId: selectedNetwork.networkId });
    await networkAddressRefetch();
  };

  // The retry for the networks is withdrawn while they load again, which makes `NetworkField` show
  // its loading state in place of the failure. It is also absent if an earlier list is still at
  // hand. The retry for the address depends on the error alone.
  return (
    <DepositCryptoContext
      value={{
        currency,
        networks: networksData,
        onRetryNetworks:
          networksIsError && !networksData && !networksLoading
            ? () => void networksRefetch()
            : undefined,
        selectedNetwork,
        networkTips: networkTipsData,
        networkAddressData,
        networkAddressIsFetching,
        onRetryAddress: networkAddressIsError ? () => void networkAddressRefetch() : undefined,
        tagModalOpen: tagModal.open,
        closeTagModal: tagModal.onClose,
        createUserNetworkAddress,
      }}
    >
      {children}
    </DepositCryptoContext>
  );
};

export const DepositCryptoProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<DepositTabParamList, 'CRYPTO_DEPOSIT'>>();
  // A route without a currency, or with the rial, falls back to the default, as the rial has no
  // place in a crypto deposit. `useForm` takes its default values on the first render, so a later
  // change of the params does not change the chosen currency.
  const wanted = params?.currencyId;
  const form = useForm<DepositCryptoForm>({
    defaultValues: {
      ...DEFAULT_DEPOSIT_CRYPTO_FORM_FIELD,
      ...(wanted && wanted !== RIAL_CURRENCY_ID && { currencyId: wanted }),
    },
  });
  return (
    <FormProvider {...form}>
      <DepositCryptoContextProvider>{children}</DepositCryptoContextProvider>
    </FormProvider>
  );
};
