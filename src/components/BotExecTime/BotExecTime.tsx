import { useMemo } from 'react';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { execTimeParts } from './execTime';

type BotExecTimeProps = Omit<SvTextProps, 'children'> & {
  startDate: Date;
  /** Now when absent. */
  baseDate?: Date | null;
  /** Stands between the parts. */
  dividerChar?: string;
};

/** It does not tick: it moves when its owner asks for the bot again. */
export const BotExecTime = ({
  startDate,
  baseDate,
  dividerChar,
  ...textProps
}: BotExecTimeProps) => {
  const text = useText({ namespace: 'bot' });
  const parts = useMemo(
    () => execTimeParts(startDate, baseDate ?? new Date()),
    [startDate, baseDate],
  );
  return (
    <SvText {...textProps}>
      {parts
        .map(({ count, unit }) => `${count} ${text(`executedTime.${unit}`)}`)
        .join(dividerChar ?? text('executedTime.divider')) || EMPTY_STRING}
    </SvText>
  );
};
