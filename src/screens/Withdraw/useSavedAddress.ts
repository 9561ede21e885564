import { useWhitelistStatus } from '#/data/money/addresses';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useText } from '#/data/ui/useText';
import { TransactionChapar } from '#/services/transaction/transactionChapar';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { queryClient } from '#/state/queryClient';
import { AppUtils } from '#/utils/appUtils';
import { cleanAddress, cleanEnds } from '#/utils/copiedText';
import { savedAs } from './savedAs';
import { useWithdrawContext } from './WithdrawProvider';
import { WHOLE_ADDRESS_BOOK } from './withdrawData';

const SECOND_WARNING_AFTER = 10;

const warn = (variant: 'warning' | 'error', messageKey: string) =>
  AppUtils.showSnackbar({ variant, nsKey: 'WITHDRAW', messageKey });

/** Fills the form from the address book; currency and network follow the address. */
export const useSavedAddress = () => {
  const text = useText({ namespace: 'withdraw' });
  const {
    getValues,
    setValue,
    setError,
    clearErrors,
    currency,
    networks,
    selectedNetwork,
    addressBook,
    suggestionList,
  } = useWithdrawContext();
  const { status } = useWhitelistStatus(addressBook !== undefined);
  const { onSendPostRequest: findNetworks } = usePostRequest({
    service: TransactionChapar.getNetworks,
  });

  const find = (address: string, book: readonly AddressRecord[]) =>
    savedAs(address, book, { currency, networks, network: selectedNetwork });

  /** The exchange knows it by its number, unless it is for another currency or a closed whitelist. */
  const hasNumber = ({ type, currencyId }: AddressRecord, target?: number) =>
    (type !== AddressTypeEnum.WHITELIST || status?.whitelistActivationState === 'active') &&
    (!currencyId || Number(currencyId) === target);

  const remember = (saved: AddressRecord | null, target = currency?.currencyId) => {
    const numbered = saved && hasNumber(saved, target) ? saved : null;
    setValue('selectedAddressId', numbered ? String(numbered.id) : '');
    setValue('selectedAddressTitle', numbered?.title ?? '');
    setValue('whiteAddressIsSelected', numbered?.type === AddressTypeEnum.WHITELIST);
    setValue('selectedAddressTag', cleanEnds(saved?.tag));
  };

  const refuse = () => {
    if (currency) {
      setError('address', {
        type: 'INVALID',
        message: text('invalidAddress', { currency: currency.nameText() }),
      });
    }
    setValue('address', '');
    remember(null);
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
    remember(saved, targetId);
    setValue('memo', cleanEnds(saved.tag));
    setValue('currencyId', Number(network.currencyId));
    setValue('networkId', Number(network.networkId));
    setValue('address', cleanAddress(saved.address));

    if (currency?.currencyId !== Number(network.currencyId)) warn('warning', 'currencyHasChanged');
    if (selectedNetwork?.name !== network.name) {
      setTimeout(() => warn('warning', 'networkChangeWarning'), SECOND_WARNING_AFTER);
    }
  };

  /** A saved address that is typed or pasted is chosen that way. */
  const type = (typed: string) => {
    const address = cleanAddress(typed);
    if (address === getValues('address')) return;
    const saved = find(address, addressBook ?? suggestionList);
    if (saved && !selectedNetwork) {
      void choose(saved);
      return;
    }
    // The memo of a saved address names an account there, and nowhere else.
    const { memo, selectedAddressTag } = getValues();
    if (saved) setValue('memo', cleanEnds(saved.tag));
    else if (cleanEnds(memo) === selectedAddressTag) setValue('memo', '');
    remember(saved ?? null);
    setValue('address', address);
    clearErrors('address');
  };

  /** For an address that was typed before the book had come. */
  const recognise = (book: readonly AddressRecord[]) => {
    const { address, memo, selectedAddressId, selectedAddressTag } = getValues();
    if (!selectedNetwork || selectedAddressId || selectedAddressTag) return;
    const saved = find(address, book);
    if (!saved) return;
    remember(saved);
    if (!cleanEnds(memo)) setValue('memo', cleanEnds(saved.tag));
  };

  /** Before anything is confirmed: coins without their memo reach somebody else's account. */
  const recogniseInTime = async () => {
    const isMemoOpen = selectedNetwork?.hasTag && !cleanEnds(getValues('memo'));
    if (addressBook || !isMemoOpen) return;
    AppUtils.showLoading();
    try {
      const { data } = await queryClient.fetchQuery(WHOLE_ADDRESS_BOOK);
      recognise(data ?? []);
    } catch {
      // The summary says that there is no memo.
    } finally {
      AppUtils.hideLoading();
    }
  };

  return { choose, type, recognise, recogniseInTime };
};
