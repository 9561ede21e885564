/*
 * Turns a number of hours into a translated period, with optional text before and after it.
 */
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { RichText } from '#/locales/RichText';
import { periodOf } from './execTime';

type TextProps = Partial<SvTextProps>;

type BotHourTextProps = {
  hour: number;
  prefix?: string;
  suffix?: string;
  textProps?: TextProps;
  valueProps?: TextProps;
};

/** Shows a period given in hours as minutes, hours or days. */
export const BotHourText = ({ hour, prefix, suffix, textProps, valueProps }: BotHourTextProps) => {
  // The unit doubles as the translation key in the `bot` namespace: 36 hours gives the key `day`
  // with the value 1.5.
  const { unit, value } = periodOf(hour);
  return (
    <SvText {...textProps}>
      {prefix}
      <RichText
        ns="bot"
        i18nKey={unit}
        values={{ value }}
        components={[<SvText key="value" {...valueProps} />]}
      />
      {suffix}
    </SvText>
  );
};
