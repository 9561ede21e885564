import { usePostRequest } from '#/data/requests/usePostRequest';
import { useText } from '#/data/ui/useText';
import { TransactionChapar } from '#/services/transaction/transactionChapar';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { AppUtils } from '#/utils/appUtils';
import { cleanAddress, cleanEnds } from '#/utils/copiedText';
import { useWithdrawContext } from './WithdrawProvider';

const SECOND_WARNING_AFTER = 10;

const warn = (variant: 'warning' | 'error', messageKey: string) =>
  AppUtils.showSnackbar({ variant, nsKey: 'WITHDRAW', messageKey });

/** Fills the form from the address book; currency and network follow the address. */
export const useSavedAddress = () => {
  const text = useText({ namespace: 'withdraw' });
  const { getValues, setValue, setError, clearErrors, currency, selectedNetwork } =
    useWithdrawContext();
  const { onSendPostRequest: findNetworks } = usePostRequest({
    service: TransactionChapar.getNetworks,
  });

  const remember = (saved: AddressRecord | null) => {
    setValue('selectedAddressId', saved ? String(saved.id) : '');
    setValue('selectedAddressTitle', saved?.title ?? '');
    setValue('selectedAddressTag', cleanEnds(saved?.tag));
    setValue('whiteAddressIsSelected', saved?.type === AddressTypeEnum.WHITELIST);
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
    remember(saved);
    setValue('memo', cleanEnds(saved.tag));
    setValue('currencyId', Number(network.currencyId));
    setValue('networkId', Number(network.networkId));
    setValue('address', cleanAddress(saved.address));

    if (currency?.currencyId !== Number(network.currencyId)) warn('warning', 'currencyHasChanged');
    if (selectedNetwork?.name !== network.name) {
      setTimeout(() => warn('warning', 'networkChangeWarning'), SECOND_WARNING_AFTER);
    }
  };

  /** For an address that is in no book. */
  const forget = () => {
    // The memo of a saved address names an account there, and nowhere else.
    const { memo, selectedAddressId, selectedAddressTag } = getValues();
    if (selectedAddressId && cleanEnds(memo) === selectedAddressTag) setValue('memo', '');
    remember(null);
  };

  return { choose, forget };
};
