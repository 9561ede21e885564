/*
 * Renders a collapsible card with the bank details that the user has to transfer money to.
 * `DestinationCard` holds two separate open states, one for the details and one for the warning
 * modal, and the stored note decides which of them the button acts on. Accepting the warning
 * records the note, expands the details and closes the modal. When `onRetry` is set, the expanded
 * part shows a retry hint in place of `Details`.
 */
import { useState } from 'react';
import { CopyIconButton, CreditCardImage, KeyValue, RetryHint } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useCheckNote } from '#/data/app/recents';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvCheckbox, SvCollapse, SvIcon, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import type { CreditCard } from '#/models/creditCard';
import { GlobalStyles } from '#/theme/globalStyles';

type DestinationCardProps = {
  type: 'card' | 'account';
  /**
   * With null, `Details` shows `EMPTY_STRING` for the number and leaves out its copy button.
   */
  destinationCard: CreditCard | null;
  destinationCardLoading: boolean;
  /** Only set if the destination could not be loaded. */
  onRetry?: () => unknown;
};

const Details = ({
  type,
  destinationCard: card,
  destinationCardLoading: loading,
}: DestinationCardProps) => {
  const text = useText({ namespace: 'deposit' });
  const isCard = type === 'card';
  // This is the value that the copy button gets. For a card it differs from what is displayed, as
  // `shown` uses the output of `cardNumberStr('-')`.
  const number = (isCard ? card?.cardNumber : card?.accountNumber) ?? '';
  // `||` also replaces an empty `number`, which `??` would let through: type 'account' without a
  // card gives '' above and `EMPTY_STRING` here.
  const shown = (isCard ? card?.cardNumberStr('-') : number) || EMPTY_STRING;
  return (
    <>
      <KeyValue
        label={text(`${type}.dest.title`)}
        loading={loading}
        value={shown}
        valueProps={{ ltr: true }}
        valueEndAction={card ? <CopyIconButton text={number} /> : undefined}
      />
      <KeyValue
        label={text('card.dest.bank')}
        loading={loading}
        value={card?.bankName}
        valueEndAction={
          <CreditCardImage bankInfo={card?.bankInfo} isVandar={card?.isVandar} size={24} />
        }
      />
      <KeyValue
        label={text('card.dest.owner')}
        loading={loading}
        value={card && (card.cardOwner || EMPTY_STRING)}
      />
    </>
  );
};

type WarningProps = Pick<DestinationCardProps, 'type'> & {
  open: boolean;
  onClose: () => void;
  /**
   * Has to close the modal as well, because the layout below is told not to close itself on
   * confirm.
   */
  onAccept: () => void;
};

const Warning = ({ type, open, onClose, onAccept }: WarningProps) => {
  const text = useText({ namespace: 'deposit' });
  // Confirming is disabled until this is ticked. The state belongs to `Warning`, which stays
  // mounted while its modal is closed, so a tick survives closing and reopening.
  const [isRead, setIsRead] = useState(false);
  return (
    <SvModal open={open} title={text('noteTitle')} enableDynamicSizing onClose={onClose}>
      <ConfirmModalLayout
        enableDynamicSizing
        closeOnConfirm={false}
        confirmDisable={!isRead}
        contentStyle={GlobalStyles.gp4}
        onConfirm={onAccept}
      >
        <SvText>
          <RichText
            ns="deposit"
            i18nKey={`${type}.hint`}
            components={[<SvText key="not" variant="body2-bold" />]}
          />
        </SvText>
        <SvCheckbox label={text('card.checkHint')} value={isRead} onChange={setIsRead} />
      </ConfirmModalLayout>
    </SvModal>
  );
};

/**
 * The destination of the transfer. It is hidden until the user has accepted the warning that only
 * transfers from the selected card or account are credited.
 */
export const DestinationCard = (props: DestinationCardProps) => {
  const { type, onRetry } = props;
  const text = useText({ namespace: 'deposit' });
  // Cards and accounts have separate notes, 'card-deposit' and 'account-deposit', because their
  // warnings have different texts.
  const { isSeen, onCheckNote } = useCheckNote({ type: `${type}-deposit` });
  const details = useOpenClose(isSeen);
  const warning = useOpenClose();
  // The button opens the warning only while the note is unseen and the details are closed. The
  // extra test of `details.open` lets the user collapse details that are already open, whatever
  // `isSeen` says.
  return (
    <SvCard variant="outlined">
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.flexShrink]}>
          <SvIcon name="credit_card" iconColor="main2" />
          <SvText variant="body2-medium" style={GlobalStyles.flexShrink}>
            {text(`${type}.dest.title`)}
          </SvText>
        </SvView>
        <SvButton2
          size="sm"
          variant="link"
          endIcon={details.open ? 'keyboard_arrow_up' : 'keyboard_arrow_down'}
          aria-expanded={details.open}
          onPress={isSeen || details.open ? details.onToggle : warning.onOpen}
        >
          {text('buttons.see', { isCommon: true })}
        </SvButton2>
      </SvView>
      <SvCollapse open={details.open} style={[GlobalStyles.pt4, GlobalStyles.gp3]}>
        {onRetry ? (
          <RetryHint message={text('notLoaded')} onRetry={onRetry} />
        ) : (
          <Details {...props} />
        )}
      </SvCollapse>
      <Warning
        type={type}
        open={warning.open}
        onClose={warning.onClose}
        onAccept={() => {
          onCheckNote();
          // The press that led here opened the warning and left the details closed, so they have
          // to be opened explicitly.
          details.onOpen();
          warning.onClose();
        }}
      />
    </SvCard>
  );
};
