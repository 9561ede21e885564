import { useMemo } from 'react';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { execTimeParts } from './execTime';

type BotExecTimeProps = Omit<SvTextProps, 'children'> & {
  startDate: Date;
  /** The end of the period; by default the current time. */
  baseDate?: Date | null;
  /** Separator between the parts. */
  dividerChar?: string;
};

/** The time that a bot has been running. It doesn't tick, but updates when the bot is refetched. */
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
