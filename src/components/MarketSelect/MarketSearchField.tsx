/*
 * A small search input whose text is held by the parent: edits leave through `onChange` and come
 * back as `value`.
 */
import { useText } from '#/data/ui/useText';
import { SvTextInput } from '#/kit';

type MarketSearchFieldProps = { value: string; onChange: (text: string) => void };

export const MarketSearchField = ({ value, onChange }: MarketSearchFieldProps) => (
  <SvTextInput
    size="sm"
    startIcon="search"
    placeholder={useText()('search')}
    value={value}
    onChangeText={onChange}
  />
);
