import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { TransferModalForm } from './TransferModalForm';
import { TransferModalOpener, type TransferModalVariant } from './TransferModalOpener';
import { TransferModalProvider } from './TransferModalProvider';

type TransferModalProps = {
  currencyId?: number;
  /** What opens the sheet. */
  variant?: TransferModalVariant;
  buttonProps?: Partial<SvButton2Props>;
  /** Runs once the money has moved and the sheet is closing. */
  onSuccess?: () => void;
};

/** Moves money between the spot and the cross-margin wallet. */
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
