import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { useAppSelector } from '#/state/hooks';

/**
 * The last prices of all markets, with the markets and currencies. They don't change while the
 * screen is not focused: hidden tabs stay mounted, and would render their balances again with each
 * new price.
 */
export const useFocusedPrices = () => {
  const isFocused = useIsFocused();
  const prices = useRef<ReturnType<typeof DictionarySelectors.valuationSelector>>(undefined);
  return useAppSelector((state) => {
    if (isFocused || !prices.current) prices.current = DictionarySelectors.valuationSelector(state);
    return prices.current;
  });
};
