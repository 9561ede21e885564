/*
 * Shows a button that opens a confirmation sheet and then asks the server to cancel open spot
 * orders. `hideOthers` alone selects the scope of the request, the confirm text and the note, so
 * the sheet describes what will be sent. `refetchMoney` runs once the request has been accepted.
 */
import { usePair } from '#/data/markets/pairs';
import { refetchMoney } from '#/data/requests/invalidate';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { OrdersChapar } from '#/services/orders/ordersChapar';

type CancelAllOrdersProps = {
  /**
   * Required even when the orders of all markets are cancelled, because `usePair` looks the pair
   * up in both cases. It is sent only with `hideOthers`.
   */
  pairId: number;
  /** Cancels only the orders of this market. */
  hideOthers?: boolean;
  /**
   * Disables the button, so the sheet cannot be opened when there is nothing to cancel.
   */
  isEmpty?: boolean;
};

/**
 * `RichText` gets this as its component 0, to render the marked part of the translated note in
 * bold.
 */
const BOLD = <SvText variant="body1-bold" />;

/** Cancels all open spot orders, or those of one market, after the user has confirmed. */
export const CancelAllOrders = ({ pairId, hideOthers, isEmpty }: CancelAllOrdersProps) => {
  const text = useText({ namespace: 'orders' });
  const pair = usePair(pairId);
  const { open, onOpen, onClose } = useOpenClose();
  const { onSendPostRequest } = usePostRequest({
    service: OrdersChapar.cancelAllOrders,
    onAccepted: refetchMoney,
  });

  const cancelAll = () => {
    // An undefined `pairId` stands for all markets: for pair 5, `hideOthers` sends 5, and
    // otherwise undefined goes out. The empty `catch` keeps a failed request from becoming an
    // unhandled rejection.
    onSendPostRequest({ pairId: hideOthers ? pairId : undefined }).catch(() => undefined);
  };

  return (
    <>
      <SvButton2
        size="xsm"
        variant="text"
        color="secondary"
        endIcon="delete"
        disabled={isEmpty}
        onPress={onOpen}
      >
        {text('cancelAllOrders.t')}
      </SvButton2>
      <SvModal
        open={open}
        onClose={onClose}
        title={text('cancelAllOrders.alert')}
        enableDynamicSizing
      >
        <ConfirmModalLayout
          enableDynamicSizing
          enableVerticalActions
          confirmText={text(hideOthers ? 'cancelAllOrders.cta.2' : 'cancelAllOrders.cta.1')}
          onConfirm={cancelAll}
          onCancel={onClose}
        >
          <SvText variant="body1-medium">
            <RichText
              ns="orders"
              i18nKey={hideOthers ? 'cancelAllOrders.note.2' : 'cancelAllOrders.note.1'}
              values={{ name: pair.fullName() }}
              components={[BOLD]}
            />
          </SvText>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
