/*
 * A button with a dialog that goes through two steps. The first confirmation looks up the typed
 * number, and a matching result swaps the form for the card's details. The second confirmation
 * sends the same number to be added, then refetches and closes. Which step is shown follows from
 * `card` alone, so there is no separate step state to keep in line.
 */
import { useState } from 'react';
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { ConfirmModalLayout } from '#/layouts';
import type { CreditCardInfo } from '#/services/user/cards';
import { UserChapar } from '#/services/user/userChapar';
import { AppUtils } from '#/utils/appUtils';
import { AddCardForm } from './AddCardForm';
import { CardInfo } from './CardInfo';

type AddCreditCardProps = Omit<SvButton2Props, 'children' | 'onPress'> & {
  /** Replaces the default button text. */
  buttonTitle?: string;
  /** Refetches the user's cards. */
  refetch?: () => unknown;
};

/** Looks the card up and shows its owner first; a second confirmation adds it. */
export const AddCreditCard = ({ buttonTitle, refetch, ...buttonProps }: AddCreditCardProps) => {
  const text = useText({ namespace: 'cards' });
  const { open, onOpen, onClose } = useOpenClose();
  const [cardNumber, setCardNumber] = useState('');
  // The card is stored with the number it was requested for. If "1234" is looked up and the field
  // reads "1235" when the response arrives, the two differ and the form stays.
  const [found, setFound] = useState<{ typed: string; card: CreditCardInfo } | null>(null);
  const { request: lookUp } = useService({ serviceFn: UserChapar.getCreditCardInfo });
  const { request: add } = useService({ serviceFn: UserChapar.addCreditCard });
  // A late response may belong to a card number that has been edited since.
  const card = found?.typed === cardNumber ? found.card : null;

  // Clears the number and the result too, so that the next opening starts at the first step.
  const close = () => {
    onClose();
    setCardNumber('');
    setFound(null);
  };

  const findCard = async () => {
    const { data } = await lookUp({ cardNumber });
    // `cardNumber` is the value from the render in which the user confirmed, not the latest one.
    // That is what makes the comparison above work.
    if (data?.creditCard?.cardNumber) setFound({ typed: cardNumber, card: data.creditCard });
  };

  const addCard = async () => {
    const { success, data } = await add({ cardNumber });
    if (success && data?.message) {
      AppUtils.showSnackbar({ variant: 'success', message: data.message });
    }
    // Not awaited: the dialog closes without waiting for the new list.
    void refetch?.();
    close();
  };

  // The changing `key` remounts the layout between the steps, so none of its state carries over.
  // It must not close on confirm, because the first confirmation only leads to the second step.
  return (
    <>
      <SvButton2 {...buttonProps} onPress={onOpen}>
        {buttonTitle ?? text('addCard')}
      </SvButton2>
      <SvModal
        open={open}
        title={text(card ? 'pending' : 'add')}
        enableDynamicSizing
        onClose={close}
      >
        <ConfirmModalLayout
          key={card ? 'found' : 'typed'}
          enableDynamicSizing
          closeOnConfirm={false}
          confirmText={text('calculateIban')}
          onConfirm={card ? addCard : findCard}
          onCancel={close}
        >
          {card ? (
            <CardInfo info={card} />
          ) : (
            <AddCardForm value={cardNumber} onChange={setCardNumber} />
          )}
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
