/*
 * Shows a link button that opens a sheet with the address book for the current currency and
 * network, and passes the chosen address to the caller's onSelect. The sheet opens on a press, or
 * by itself when the withdraw route asks for it through openSelectAddress. Both ways out to
 * another screen close the sheet before they navigate.
 */
import { useIsFocused } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { AddressManagementContainer, SelectAddressType } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { AddressesDifference } from './AddressesDifference';
import { useWithdrawContext } from './WithdrawProvider';
import { WithdrawRoute } from './withdrawRoute';

const SHEET_HEIGHT = 560;
const OPENING_DELAY = 1000;

type SelectAddressProps = { onSelect: (address: AddressRecord) => Promise<void> };

/** Selects the destination from the address book, with a button to add a new address. */
export const SelectAddress = ({ onSelect }: SelectAddressProps) => {
  const text = useText({ namespace: 'withdraw' });
  const { navigate } = useAppNavigation();
  const { currency, selectedNetwork, keepForm } = useWithdrawContext();
  const { openSelectAddress, onSelectAddressOpened } = use(WithdrawRoute);
  const { open, onOpen, onClose } = useOpenClose();

  const isFocused = useIsFocused();
  useEffect(() => {
    // Waits for focus as well as for the route's request, so the sheet can't open over another
    // screen.
    if (!openSelectAddress || !isFocused) return;
    const timer = setTimeout(() => {
      onOpen();
      // Resets the route parameter, so that the sheet doesn't open again at the next focus.
      onSelectAddressOpened();
    }, OPENING_DELAY);
    // Losing focus or unmounting before the delay ends cancels the opening. onSelectAddressOpened
    // hasn't run by then, so the request still stands and the next focus starts a new wait.
    return () => clearTimeout(timer);
  }, [openSelectAddress, isFocused, onOpen, onSelectAddressOpened]);

  const addAddress = (type: AddressTypeEnum) => {
    onClose();
    // Has to be called before the user leaves, or the provider may reset the half-filled form on
    // the return from the new address.
    keepForm();
    navigate('CREATE_ADDRESS', {
      addressType: type === AddressTypeEnum.WHITELIST ? 'whitelist' : 'favorite',
      sourcePage: 'withdraw',
      currencyId: currency?.currencyId,
    });
  };

  return (
    <>
      <SvButton2 variant="link" size="xsm" onPress={onOpen}>
        {text('selectAddress')}
      </SvButton2>
      <SvModal open={open} title={text('selectAddress')} points={[SHEET_HEIGHT]} onClose={onClose}>
        <ConfirmModalLayout
          enableVerticalActions
          confirmSlot={<SelectAddressType onNavigate={addAddress} />}
          cancelSlot={<AddressesDifference />}
        >
          <AddressManagementContainer
            usage="withdraw"
            currency={currency}
            network={selectedNetwork}
            onSelect={async (address) => {
              // The sheet closes only after onSelect has resolved; if it rejects, onClose isn't
              // reached and the sheet stays open.
              await onSelect(address);
              onClose();
            }}
            onNavigationToAddressList={(tab) => {
              onClose();
              navigate('ADDRESS_MANAGEMENT', { tab });
            }}
          />
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
