import { SvText } from './SvText';
import { SvView } from './SvView';

/** A short text at the end of an input's row, such as a currency's symbol. */
export const AbsoluteText = ({ absoluteText, right }: { absoluteText: string; right?: number }) => (
  <SvView style={{ width: 32, alignItems: 'flex-end', paddingEnd: right }}>
    <SvText
      variant="overline-regular"
      color="textSecondary"
      numberOfLines={1}
      style={{ fontSize: 9, marginBottom: -2 }}
    >
      {absoluteText}
    </SvText>
  </SvView>
);
