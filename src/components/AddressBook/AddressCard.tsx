/*
 * Draws a saved address as a card with two uses. With `onSelect` the whole card is a button that
 * hands the address back. Without it the card has a menu, and the chosen action opens the dialog
 * to delete or to upgrade the address, each with its own open state. An accepted deletion
 * refreshes the address lists, while an upgrade makes the card's border light up for a moment.
 */
import { useEffect, useState } from 'react';
import { refreshAddressLists } from '#/data/money/addresses';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvCard, SvModal, SvPressable, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { isolateDirection } from '#/utils/languageUtils';
import { AddressBadge } from './AddressBadge';
import { AddressCardMenu } from './AddressCardMenu';
import { AddressLabels } from './AddressLabels';
import { CARD_STYLE } from './cardStyle';
import { UpgradeAddress } from './UpgradeAddress';

type DeleteAddressProps = { address: AddressRecord; open: boolean; onClose: () => void };

const DeleteAddress = ({ address, open, onClose }: DeleteAddressProps) => {
  const text = useText({ namespace: 'addresses' });
  const { onSendPostRequest } = usePostRequest({
    service: WithdrawChapar.deleteAddress,
    // The only place that closes the dialog after a confirmation, since `closeOnConfirm` is off:
    // after a failed request it stays open for another try. It closes before the lists are
    // refreshed, not after.
    onAccepted: () => {
      onClose();
      return refreshAddressLists();
    },
  });
  // An address without a title, or with an empty one, is named by the address itself.
  return (
    <SvModal open={open} title={text('deleteTitle')} enableDynamicSizing onClose={onClose}>
      <ConfirmModalLayout
        enableDynamicSizing
        closeOnConfirm={false}
        confirmText={text('confirmButton')}
        onConfirm={() => void onSendPostRequest({ addressId: address.id })}
      >
        <SvText>
          {text('deleteText', { value: `«${isolateDirection(address.title || address.address)}»` })}
        </SvText>
      </ConfirmModalLayout>
    </SvModal>
  );
};

const HIGHLIGHT_TIME = 2000;

/** `isHighlighted` is true for two seconds after `highlight` is called. */
const useHighlight = () => {
  const [isHighlighted, setIsHighlighted] = useState(false);
  useEffect(() => {
    if (!isHighlighted) return;
    // A call of `highlight` during the highlight doesn't prolong it, because the state is already
    // true and the effect doesn't run again. With calls at 0 and 1500 ms, the border turns back at
    // 2000 ms.
    const timer = setTimeout(() => setIsHighlighted(false), HIGHLIGHT_TIME);
    // Also stops the timer when the card unmounts.
    return () => clearTimeout(timer);
  }, [isHighlighted]);
  return { isHighlighted, highlight: () => setIsHighlighted(true) };
};

type AddressCardProps = {
  address: AddressRecord;
  disabled: boolean;
  /** Makes the card selectable. Without it, the card has a menu to upgrade or delete it. */
  onSelect?: (address: AddressRecord) => void;
};

export const AddressCard = ({ address, disabled, onSelect }: AddressCardProps) => {
  const { colors } = useAppTheme();
  const deletion = useOpenClose();
  const upgrade = useOpenClose();
  const { isHighlighted, highlight } = useHighlight();

  // Shared by both uses. `disabled` dims the card in either of them but only blocks selecting: the
  // menu of a dimmed card still opens, so its address can be deleted.
  const card = (
    <SvCard
      variant="outlined"
      style={[
        CARD_STYLE,
        GlobalStyles.gp2,
        { borderColor: isHighlighted ? colors.primary1000 : colors.border3 },
        disabled && { opacity: 0.5 },
      ]}
    >
      <AddressBadge type={address.type} />
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvText variant="body1-medium" style={GlobalStyles.flex1}>
          {address.title}
        </SvText>
        {onSelect ? null : (
          <AddressCardMenu
            type={address.type}
            onSelect={(action) => (action === 'convert' ? upgrade : deletion).onOpen()}
          />
        )}
      </SvView>
      <SvText ltr forceEn color="textSecondary">
        {address.address}
      </SvText>
      <AddressLabels address={address} size="sm" />
    </SvCard>
  );

  if (onSelect) {
    return (
      <SvPressable
        touchable
        disabled={disabled}
        aria-disabled={disabled}
        onPress={() => onSelect(address)}
      >
        {card}
      </SvPressable>
    );
  }
  // The upgrade dialog exists only while the address is a favorite, so it unmounts once the
  // address arrives with another type. The highlight is kept in this component and therefore
  // outlasts the dialog.
  return (
    <>
      {card}
      <DeleteAddress address={address} open={deletion.open} onClose={deletion.onClose} />
      {address.type === AddressTypeEnum.FAVORITE ? (
        <UpgradeAddress
          addressId={address.id}
          open={upgrade.open}
          onClose={upgrade.onClose}
          onUpgraded={highlight}
        />
      ) : null}
    </>
  );
};
