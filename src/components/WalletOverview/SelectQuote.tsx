/*
 * Lets the user pick rial or tether as the currency of the wallet amounts. The choice lives in the
 * preferences store, but the select shows a local copy that changes first, and the store follows a
 * moment later. An effect copies the stored value back, so both agree again after a change from
 * elsewhere.
 */
import { useEffect, useState } from 'react';
import { useText } from '#/data/ui/useText';
import { SvSelect } from '#/kit';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { PrefsSelectors, PrefsSlice, type WalletQuoteFund } from '#/state/prefs';

const LEAST_WIDTH = 72;
/** Milliseconds between showing the selection and re-rendering all amounts on the screen. */
const FOLLOW_DELAY = 10;

export const SelectQuote = ({ variant }: { variant?: 'solid' | 'outlined' }) => {
  const text = useText();
  const dispatch = useAppDispatch();
  const quote = useAppSelector(PrefsSelectors.walletQuoteFundSelector);
  // Runs ahead of the store between a choice and its dispatch.
  const [shown, setShown] = useState(quote);
  useEffect(() => setShown(quote), [quote]);

  const choose = (chosen: WalletQuoteFund) => {
    // An empty choice leaves both the local copy and the store as they are.
    if (!chosen) return;
    setShown(chosen);
    // Dispatching in the same tick would batch both updates, and the select would show the choice
    // only after every amount had rendered again. The timer is not tied to the component, so the
    // choice is stored even if the picker unmounts first.
    setTimeout(() => dispatch(PrefsSlice.changeWalletQuoteFund(chosen)), FOLLOW_DELAY);
  };

  return (
    <SvSelect<WalletQuoteFund>
      size="sm"
      variant={variant}
      modalTitle={text('currency')}
      items={[
        { value: 'rial', label: text('rial') },
        { value: 'tether', label: text('tether') },
      ]}
      value={shown}
      onChange={choose}
      wrapperStyle={{ minWidth: LEAST_WIDTH }}
    />
  );
};
