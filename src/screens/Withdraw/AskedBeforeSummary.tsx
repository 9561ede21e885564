import type { ReactNode } from 'react';
import { useText } from '#/data/ui/useText';
import { SvHint } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type AskedBeforeSummaryProps = {
  children: ReactNode;
  /** Opens the history, which shows the outcome. */
  onConfirm: () => void;
  onCancel: () => void;
};

/**
 * Replaces the confirmation if the same withdrawal may already have been made: the button opens the
 * history instead of sending it again.
 */
export const AskedBeforeSummary = ({ children, ...actions }: AskedBeforeSummaryProps) => {
  const text = useText({ namespace: 'withdraw' });
  return (
    <ConfirmModalLayout
      enableDynamicSizing
      closeOnConfirm={false}
      contentStyle={GlobalStyles.gp4}
      confirmText={text('seeWithdrawals')}
      {...actions}
    >
      {children}
      <SvHint variant="warning" textProps={{ variant: 'body2-regular' }}>
        {text('askedBefore')}
      </SvHint>
    </ConfirmModalLayout>
  );
};
