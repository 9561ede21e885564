import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type RetryHintProps = { message: string; onRetry: () => unknown };

/** Stands where something could not be had, and so nothing may be said about it. */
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
