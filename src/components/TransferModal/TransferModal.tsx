import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { TransferModalForm } from './TransferModalForm';
import { TransferModalOpener, type TransferModalVariant } from './TransferModalOpener';
import { TransferModalProvider } from './TransferModalProvider';

type TransferModalProps = {
  currencyId?: number;
  /** The look of the button that opens the sheet. */
  variant?: TransferModalVariant;
  buttonProps?: Partial<SvButton2Props>;
  /** Called after a successful transfer, while the sheet is closing. */
  onSuccess?: () => void;
};

/** Transfers money between the spot wallet and the cross-margin wallet. */
export const TransferModal = ({
  currencyId,
  variant = 'listItem',
  buttonProps,
  onSuccess,
}: TransferModalProps) => {
  const text = useText({ namespace: 'wallet' });
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <>
      <TransferModalOpener variant={variant} buttonProps={buttonProps} onOpen={onOpen} />
      <SvModal
        title={text('detailsTable.transfer')}
        open={open}
        onClose={onClose}
        enableDynamicSizing
        enableHandlePanningGesture={false}
        enableContentPanningGesture={false}
      >
        <TransferModalProvider
          open={open}
          currencyId={currencyId}
          onClose={onClose}
          onSuccess={onSuccess}
        >
          <TransferModalForm />
        </TransferModalProvider>
      </SvModal>
    </>
  );
};
