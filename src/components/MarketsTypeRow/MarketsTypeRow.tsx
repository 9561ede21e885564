import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { RIAL_CURRENCY_ID, TETHER_CURRENCY_ID } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvSwitchController } from '#/kit';

const QUOTES = [RIAL_CURRENCY_ID, TETHER_CURRENCY_ID];

type MarketsTypeRowProps = {
  /** Currency id of the quote. */
  value?: number;
  style?: StyleProp<ViewStyle>;
  onChange: (currencyId: number) => void;
};

/** Switches between the markets quoted in rial and those quoted in tether. */
export const MarketsTypeRow = memo(({ value, style, onChange }: MarketsTypeRowProps) => {
  const text = useText();
  return (
    <SvSwitchController
      values={[text('rialCurrencyBased'), text('tetherCurrencyBased')]}
      selectedIndex={value === TETHER_CURRENCY_ID ? 1 : 0}
      style={style}
      onChange={(index) => onChange(QUOTES[index] ?? RIAL_CURRENCY_ID)}
    />
  );
});
