/*
 * Shows a button that opens a confirmation sheet and calls `onStop` with the bot's id when the
 * user confirms. It sends no request: the caller supplies both the action and the content of the
 * sheet.
 */
import type { ReactNode } from 'react';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal } from '#/kit';
import { ConfirmModalLayout } from '#/kit/ConfirmModalLayout';
import type { SvButton2Props } from '#/kit/SvButton2';

export type StopButtonProps = Omit<SvButton2Props, 'children' | 'onPress'>;

type StopBotProps = StopButtonProps & {
  botId: number;
  /** Called when the user has confirmed. */
  onStop: (botId: number) => void;
  /** Content of the confirmation sheet. */
  children?: ReactNode;
};

/**
 * `buttonProps` come after the default variant and padding but before `onPress`. A caller can
 * change the look, while a press still opens the sheet.
 */
export const StopBot = ({ botId, onStop, children, ...buttonProps }: StopBotProps) => {
  const text = useText({ namespace: 'bot' });
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <>
      <SvButton2 variant="outlined" withPaddingX {...buttonProps} onPress={onOpen}>
        {text('stop.title')}
      </SvButton2>
      <SvModal enableDynamicSizing open={open} title={text('stop.title')} onClose={onClose}>
        <ConfirmModalLayout enableDynamicSizing onCancel={onClose} onConfirm={() => onStop(botId)}>
          {children}
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
