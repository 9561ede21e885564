import { useState } from 'react';
import { useCountdownTimer } from '#/data/ui/timing';
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';

type CountdownTimerProps = SvTextProps & {
  /** Seconds. A new value needs a new countdown: this one goes on with its first. */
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
