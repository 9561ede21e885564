import type { ReactNode } from 'react';
import { useText } from '#/data/ui/useText';
import { SvHint } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type AskedBeforeSummaryProps = {
  children: ReactNode;
  /** Leads to where the outcome shows. */
  onConfirm: () => void;
  onCancel: () => void;
};

/** Stands over an order that may have been carried out: it leads to the history, and not to a second one. */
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
