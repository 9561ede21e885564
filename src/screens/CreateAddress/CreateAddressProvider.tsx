/*
 * Holds the form and the requests behind saving a withdrawal address. The outer provider creates
 * the form; the inner one reads it, loads the networks and shares everything through one context.
 * A favorite address is finished as soon as the server accepts it, whereas a whitelist address
 * waits in `unconfirmed` until its codes have been accepted too. Both paths end in `finish`, which
 * refreshes the address lists, resets the form and leaves the screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { FormProvider, useForm, useFormContext, useWatch } from 'react-hook-form';
import type { RootStackParamList } from '#/constants/routes';
import { refreshAddressLists } from '#/data/money/addresses';
import { useNetworksService } from '#/data/money/networks';
import { readWithRetries } from '#/data/requests/readWithRetries';
import { submitCode } from '#/data/requests/submitCode';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import { useText } from '#/data/ui/useText';
import type { Network } from '#/models/network';
import { type AddressCodes, AddressTypeEnum, type CreatedAddress } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { AppUtils } from '#/utils/appUtils';
import { trimWithEnDigits } from '#/utils/copiedText';
import { toEnNumber } from '#/utils/numberUtils';

export type CreateAddressForm = {
  title: string;
  networkId: number | null;
  memo: string;
  address: string;
  /**
   * The two fields move independently: turning the switch off keeps the chosen currency in the
   * form, but it is then left out of the request.
   */
  otherSettings: {
    currencyId: number | null;
    /** Limits the address to withdrawals of the currency `currencyId`. */
    isCurrencyExclusive: boolean;
  };
};

/**
 * Also the state that `reset` restores after an address has been saved, because the form is
 * created with these values.
 */
export const DEFAULT_CREATE_ADDRESS_FORM_FIELD: CreateAddressForm = {
  title: '',
  networkId: null,
  memo: '',
  address: '',
  otherSettings: { currencyId: null, isCurrencyExclusive: false },
};

type CreateAddressContextValue = {
  /** The networks of all currencies; undefined until loaded. */
  networks?: Network[];
  networksLoading: boolean;
  /** Only set if the networks could not be loaded. */
  onRetryNetworks?: () => void;
  selectedNetwork: Network | null;
  /** A new safe address that still has to be confirmed with codes. */
  unconfirmed: CreatedAddress | null;
  onCloseCodes: () => void;
  onResendCode: () => Promise<boolean>;
  onSubmitCodes: (codes: { code: number; gaCode: number }) => void;
  onSubmit: (form: CreateAddressForm) => void;
};

const [CreateAddressContext, useCreateAddressContext] = createFormContext<
  CreateAddressForm,
  CreateAddressContextValue
>('CreateAddress');

export { useCreateAddressContext };

const BACK_TO_WITHDRAW = {
  screen: 'CRYPTO_WITHDRAW',
  tab: 'CRYPTO_WITHDRAW',
  openSelectAddress: true,
} as const;

/** The address list holds the new address only once its codes have been accepted. */
const confirmAddress = (codes: AddressCodes) =>
  submitCode(
    () => WithdrawChapar.verifyAddress(codes),
    async () => {
      // A list that could not be read counts as "not there", so a failed read does not pass for a
      // confirmed address.
      const { data } = await readWithRetries(() => WithdrawChapar.getAddressList());
      return data?.some(({ id }) => id === codes.addressId) ?? false;
    },
  );

const CreateAddressContextProvider = ({ children }: PropsWithChildren) => {
  const { params } = useRoute<RouteProp<RootStackParamList, 'CREATE_ADDRESS'>>();
  const { addressType, sourcePage, currencyId: routeCurrencyId } = params ?? {};
  const { popTo } = useAppNavigation();
  const text = useText({ namespace: 'addresses' });
  const { control, getValues, setValue, reset } = useFormContext<CreateAddressForm>();
  const networkId = useWatch({ control, name: 'networkId' });
  const [unconfirmed, setUnconfirmed] = useState<CreatedAddress | null>(null);

  const { networksData, networksLoading, networksIsError, networksRefetch } = useNetworksService({
    currencyId: 0,
    isEnabled: true,
  });
  // Derived on each render instead of being stored. It is null while the list is loading, before a
  // choice and when the chosen id is not in the list; `onSubmit` then sends nothing.
  const selectedNetwork = networksData?.find((one) => one.networkId === networkId) ?? null;

  const finish = () => {
    void refreshAddressLists();
    // Has to be read before `reset` below, which puts the default title back and would leave the
    // message without the name.
    const addressName = getValues('title');
    // The list that opens next omits whitelist addresses while the whitelist is off. Only this
    // message then confirms that the address was saved.
    AppUtils.showSnackbar({
      variant: 'success',
      message: text('saveAddressSuccessText', { addressName }),
    });
    reset();
    // Only a visit that came from the withdraw screen goes back there, asking for the address
    // selection to open. Any other source, or a route without params, ends in the address list.
    if (sourcePage === 'withdraw') popTo('WITHDRAW', BACK_TO_WITHDRAW);
    else popTo('ADDRESS_MANAGEMENT', { tab: 'all' });
  };

  const creating = usePostRequest({
    service: WithdrawChapar.createAddress,
    // A whitelist address needs the returned object, since its `whiteAddressId` is what the codes
    // are later sent for. Other types need nothing from the answer and finish at once.
    onAccepted: (created) => {
      if (addressType !== 'whitelist') finish();
      else if (created) setUnconfirmed(created);
    },
  });
  const confirming = usePostRequest({
    service: confirmAddress,
    onAccepted: () => {
      setUnconfirmed(null);
      finish();
    },
  });
  const resending = usePostRequest({ service: WithdrawChapar.resendAddressVerificationCode });

  // The address, its memo and its currency are only valid on the selected network.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    // The switch survives a change of network while its currency does not. With the switch on and
    // currency 5 chosen, picking another network leaves the switch on and `currencyId` null.
    const { isCurrencyExclusive } = getValues('otherSettings');
    setValue('address', '');
    setValue('memo', '');
    setValue('otherSettings', { isCurrencyExclusive, currencyId: null });
  }, [networkId, getValues, setValue]);

  // Must stay below the effect above. Effects run in the order of their declaration, so on mount
  // the fields are cleared first and the currency from the route is set afterwards; the other way
  // round it would be lost. A later change of network clears it for good, as this effect does not
  // run again then.
  useEffect(() => {
    if (routeCurrencyId) setValue('otherSettings.currencyId', routeCurrencyId);
  }, [routeCurrencyId, setValue]);

  const onSubmit = ({ address, memo, title, otherSettings }: CreateAddressForm) => {
    if (!selectedNetwork) return;
    const { currencyId, isCurrencyExclusive } = otherSettings;
    // The network is sent by its `typeId`, not by the `networkId` that the form holds. The
    // currency is sent only if the switch is on and a currency is chosen: on with 7 sends 7, while
    // off with 7 or on with null sends undefined.
    void creating.onSendPostRequest({
      address,
      networkTypeId: selectedNetwork.typeId,
      tag: trimWithEnDigits(memo),
      title: toEnNumber(title),
      currencyId: (isCurrencyExclusive && currencyId) || undefined,
      type: addressType === 'whitelist' ? AddressTypeEnum.WHITELIST : AddressTypeEnum.FAVORITE,
    });
  };

  // Resolves to true if the server answered and to false if the request brought no data or no
  // address is waiting. Only the verification status is replaced, so the address id for the codes
  // stays the same.
  const onResendCode = async () => {
    if (!unconfirmed) return false;
    const { data } = await resending.onSendPostRequest({ addressId: unconfirmed.whiteAddressId });
    if (data) setUnconfirmed({ ...unconfirmed, verificationStatus: data.verificationStatus });
    return Boolean(data);
  };

  const onSubmitCodes = async (codes: Omit<AddressCodes, 'addressId'>) => {
    if (!unconfirmed) return;
    const addressId = unconfirmed.whiteAddressId;
    const { mayBeDone } = await confirming.onSendPostRequest({ addressId, ...codes });
    // The update below works on the latest state: if the address has been cleared in the meantime,
    // `last` is null and stays null, so the code step does not open again.
    if (!mayBeDone) return;
    // The code may be used up: the user can request another one without waiting.
    setUnconfirmed(
      (last) =>
        last && { ...last, verificationStatus: { ...last.verificationStatus, remained: 0 } },
    );
  };

  return (
    <CreateAddressContext
      value={{
        networks: networksData,
        networksLoading,
        onRetryNetworks:
          networksIsError && !networksData ? () => void networksRefetch() : undefined,
        selectedNetwork,
        unconfirmed,
        // Only forgets the address here. No request is sent, and the form keeps its values.
        onCloseCodes: () => setUnconfirmed(null),
        onResendCode,
        onSubmitCodes,
        onSubmit,
      }}
    >
      {children}
    </CreateAddressContext>
  );
};

/**
 * Split in two because `useFormContext` finds only a `FormProvider` above the calling component,
 * so the form has to be created one level higher than the code that uses it.
 */
export const CreateAddressProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_CREATE_ADDRESS_FORM_FIELD });
  return (
    <FormProvider {...form}>
      <CreateAddressContextProvider>{children}</CreateAddressContextProvider>
    </FormProvider>
  );
};
