/*
 * Shows a warning message with a retry button below it, grouped as an alert for assistive
 * technology.
 */
import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * `onRetry` is called without the press event, so a function with optional parameters can be
 * passed directly.
 */
type RetryHintProps = { message: string; onRetry: () => unknown };

/** Replaces content that could not be loaded. */
export const RetryHint = ({ message, onRetry }: RetryHintProps) => {
  const text = useText();
  return (
    <SvView role="alert" style={GlobalStyles.gp2}>
      <SvHint variant="warning" textProps={{ variant: 'body2-regular' }}>
        {message}
      </SvHint>
      <SvButton2 variant="outlined" size="sm" icon="refresh" onPress={() => onRetry()}>
        {text('buttons.retry')}
      </SvButton2>
    </SvView>
  );
};
