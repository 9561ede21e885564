import { useState } from 'react';
import { useCountdownTimer } from '#/data/ui/timing';
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';

type CountdownTimerProps = SvTextProps & {
  /** Duration in seconds. Later changes are ignored: mount a new countdown for a new value. */
  timer: number;
  onComplete?: () => void;
};

export const CountdownTimer = ({ timer, onComplete, ...textProps }: CountdownTimerProps) => {
  const [seconds] = useState(timer);
  const { timeStr } = useCountdownTimer({ timer: seconds, onComplete });
  return (
    <SvText ltr {...textProps}>
      {timeStr}
    </SvText>
  );
};
