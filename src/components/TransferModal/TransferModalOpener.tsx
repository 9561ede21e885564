/*
 * Renders the control that opens the transfer modal, either as a list item or as a button.
 * `TransferModalOpener` picks the component from a table by `variant` and passes the other props
 * on.
 */
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvImage, SvListItem } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { GlobalStyles } from '#/theme/globalStyles';

export type TransferModalVariant = 'listItem' | 'button';

type OpenerProps = { buttonProps?: Partial<SvButton2Props>; onOpen: () => void };

/**
 * `buttonProps` has no effect in this variant.
 */
const TransferModalListItemVariant = ({ onOpen }: OpenerProps) => {
  const text = useText({ namespace: 'trade' });
  return (
    <SvListItem
      left={<SvImage source={IMAGE_SRC.TRANSFER_DEPOSIT} size={40} />}
      textColor="textPrimary"
      title={text('increaseFunds.transfer.title')}
      description={text('increaseFunds.transfer.description')}
      style={[GlobalStyles.py3, { height: 'auto' }]}
      onPress={onOpen}
    />
  );
};

/**
 * `buttonProps` can replace the small size but not `onPress`, which comes after the spread: a
 * press must open the modal.
 */
const TransferModalButtonVariant = ({ buttonProps, onOpen }: OpenerProps) => {
  const text = useText({ namespace: 'trade' });
  return (
    <SvButton2 size="sm" {...buttonProps} onPress={onOpen}>
      {text('deposit.transfer')}
    </SvButton2>
  );
};

const OPENERS = { listItem: TransferModalListItemVariant, button: TransferModalButtonVariant };

export const TransferModalOpener = ({
  variant,
  ...openerProps
}: OpenerProps & { variant: TransferModalVariant }) => {
  // The capital letter is needed: JSX would take a lowercase name for a built-in element.
  const Opener = OPENERS[variant];
  return <Opener {...openerProps} />;
};
