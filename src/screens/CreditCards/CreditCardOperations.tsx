/*
 * Asks for confirmation, then removes a card with one of two requests, chosen by its status.
 * Hiding is a toggle, so the visibility at the moment of the press is remembered and passed along
 * with a way to read the present one. Afterwards the caller's list is refreshed.
 */
import { useState } from 'react';
import { toggleUnlessChanged } from '#/data/requests/toggleUnlessChanged';
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvIconButton, SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import type { CreditCard } from '#/models/creditCard';
import { UserChapar } from '#/services/user/userChapar';

type CreditCardOperationsProps = { creditCard: CreditCard; onRefresh: () => unknown };

/**
 * Shared by both requests, so the user reads the same message whether the card was deleted or
 * hidden.
 */
const REMOVED = { successMessageKey: 'messages.creditCardDeleted' };

/** Button that deletes a card. The server deletes cards under review and only hides all others. */
export const CreditCardOperations = ({
  creditCard: { cardId, statusType, showStatus },
  onRefresh,
}: CreditCardOperationsProps) => {
  const text = useText({ namespace: 'cards' });
  const { open, onOpen, onClose } = useOpenClose();
  // Set anew on each press by `ask`. A refetch while the dialog is open may change the
  // `showStatus` prop, but not this value.
  const [shownAtPress, setShownAtPress] = useState(showStatus);
  const hide = useService({
    serviceFn: (card: { id: number }) =>
      toggleUnlessChanged({
        shownAtPress,
        read: UserChapar.getCreditCards,
        // Gives undefined if the card is no longer in the list.
        standing: ({ creditCards }) =>
          creditCards.find(({ cardId: id }) => id === card.id)?.showStatus,
        flip: () => UserChapar.toggleCreditCardStatus(card),
      }),
    ...REMOVED,
  });
  const withdraw = useService({ serviceFn: UserChapar.deletePendingCreditCard, ...REMOVED });

  const remove = async () => {
    // Without a status it is unclear which request applies, so none is sent.
    if (!statusType) return;
    const { request } = statusType === 'inProgress' ? withdraw : hide;
    // Awaited so that the refresh reads the list after the change and not before it.
    await request({ id: cardId });
    void onRefresh();
  };

  const ask = () => {
    setShownAtPress(showStatus);
    onOpen();
  };

  return (
    <>
      <SvIconButton icon="delete" size={20} edge="end" hitSlop={12} onPress={ask} />
      <SvModal open={open} title={text('delete')} enableDynamicSizing onClose={onClose}>
        <ConfirmModalLayout enableDynamicSizing onConfirm={remove} onCancel={onClose}>
          <SvText variant="body1-medium">{text('deleteConfirmation')}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
