import { usePostRequest } from '#/data/requests/usePostRequest';
import { useText } from '#/data/ui/useText';
import { TransactionChapar } from '#/services/transaction/transactionChapar';
import type { AddressRecord } from '#/services/withdraw/types';
import { queryClient } from '#/state/queryClient';
import { AppUtils } from '#/utils/appUtils';
import { cleanAddress } from '#/utils/copiedText';
import { withAddress } from './destination';
import { savedAs } from './savedAs';
import { useWithdrawContext } from './WithdrawProvider';
import { WHOLE_ADDRESS_BOOK } from './withdrawData';

const SECOND_WARNING_AFTER = 10;

const warn = (variant: 'warning' | 'error', messageKey: string) =>
  AppUtils.showSnackbar({ variant, nsKey: 'WITHDRAW', messageKey });

/** Fills the form from the address book, with the currency and the network of the address. */
export const useSavedAddress = () => {
  const text = useText({ namespace: 'withdraw' });
  const {
    getValues,
    setValue,
    setDestination,
    setError,
    clearErrors,
    currency,
    networks,
    selectedNetwork,
    addressBook,
    suggestionList,
  } = useWithdrawContext();
  const { onSendPostRequest: findNetworks } = usePostRequest({
    service: TransactionChapar.getNetworks,
  });

  const find = (address: string, book: readonly AddressRecord[]) =>
    savedAs(address, book, { currency, networks, network: selectedNetwork });

  const take = (address: string, saved: AddressRecord | null) =>
    setDestination(withAddress(getValues(), address, saved));

  const refuse = () => {
    if (currency) {
      setError('address', {
        type: 'INVALID',
        message: text('invalidAddress', { currency: currency.nameText() }),
      });
    }
    take('', null);
    warn('error', currency ? 'addressAndNetworkIncompatibilityError' : 'selectCurrencyFirst');
  };

  const choose = async (saved: AddressRecord) => {
    clearErrors();
    const { data } = await findNetworks({ isWithdraw: true, typeId: saved.networkTypeId });
    if (!data) return;
    const targetId = saved.currencyId ? Number(saved.currencyId) : currency?.currencyId;
    const network = data.networks.find(({ currencyId }) => Number(currencyId) === targetId);
    if (!network) {
      refuse();
      return;
    }
    setValue('currencyId', Number(network.currencyId));
    setValue('networkId', Number(network.networkId));
    take(cleanAddress(saved.address), saved);

    if (currency?.currencyId !== Number(network.currencyId)) warn('warning', 'currencyHasChanged');
    if (selectedNetwork?.name !== network.name) {
      setTimeout(() => warn('warning', 'networkChangeWarning'), SECOND_WARNING_AFTER);
    }
  };

  /** A typed or pasted address that is in the address book counts as selected from there. */
  const onChangeAddress = (typed: string) => {
    const address = cleanAddress(typed);
    if (address === getValues('address')) return;
    const saved = find(address, addressBook ?? suggestionList);
    if (saved && !selectedNetwork) {
      void choose(saved);
      return;
    }
    take(address, saved ?? null);
    clearErrors('address');
  };

  /** For an address that was typed before the address book was loaded. */
  const recognise = (book: readonly AddressRecord[]) => {
    const { address, savedAddress } = getValues();
    const saved = selectedNetwork && !savedAddress && find(address, book);
    if (saved) take(address, saved);
  };

  /**
   * Loads the address book before the confirmation: without the saved memo, the coins would reach
   * another account.
   */
  const recogniseInTime = async () => {
    if (addressBook || !selectedNetwork?.hasTag) return;
    try {
      const { data } = await AppUtils.withOverlay(() => queryClient.fetchQuery(WHOLE_ADDRESS_BOOK));
      recognise(data ?? []);
    } catch {
      // Without the address book, the confirmation shows whether a memo will be sent.
    }
  };

  return { choose, onChangeAddress, recognise, recogniseInTime };
};
