import { use, useEffect, useRef, useState } from 'react';
import { useText } from '#/data/ui/useText';
import { useHoldForm } from './MoneyForm';
import { amountText } from './money';
import { type Edit, editMoneyText, type MoneyText, moneyTextOf, shownText } from './moneyText';
import { Folded } from './SvCollapse';

const TYPING_PAUSE = 700;

type MoneyTextOptions = {
  value?: string | number;
  precision: number;
  onChange: (amount: string) => void;
};

/** The text of a money field. It is the field's own only until the form has another amount. */
export const useMoneyText = ({ value, precision, onChange }: MoneyTextOptions) => {
  const [typed, setTyped] = useState<MoneyText & { isAsked?: boolean }>();
  const amount = amountText(value);
  // Out of sight, nothing unclear holds a form back.
  const isFolded = use(Folded);
  if (typed && (typed.amount !== amount || (isFolded && typed.readings))) setTyped(undefined);
  const field = typed ?? moneyTextOf(amount);
  // Phones may tell of several edits before the field is drawn again.
  const latest = useRef(field);
  latest.current = field;

  const isUnclear = typed?.readings !== undefined;
  useHoldForm(isUnclear, () => setTyped(undefined));
  useEffect(() => {
    if (!isUnclear || typed?.isAsked) return;
    const ask = () => setTyped((now) => (now === typed ? { ...typed, isAsked: true } : now));
    const pause = setTimeout(ask, TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [isUnclear, typed]);

  const edit = (change: Edit, tell = onChange) => {
    const { next, caret, isTaken } = editMoneyText(latest.current, change, precision);
    latest.current = next;
    // A change that isn't taken is drawn too, so that the former text comes back.
    setTyped(next);
    if (isTaken) tell(next.amount);
    return caret;
  };

  /** A text that is clear is put in order when the field is left. */
  const leave = () => {
    if (!latest.current.readings) setTyped(undefined);
  };

  return {
    shown: shownText(field),
    /** Once typing pauses, a text that could be one amount or another, or none. */
    unclear: isUnclear && typed.isAsked ? typed : undefined,
    edit: (change: Edit) => edit(change),
    paste: (text: string, tell: (amount: string) => void) => {
      if (text) edit({ text, caret: text.length, start: 0, arrival: 'pasted' }, tell);
      leave();
    },
    leave,
  };
};

/** The question about an unclear amount. It offers only what the field can hold. */
export const useAmountQuestion = (unclear?: MoneyText): string | undefined => {
  const t = useText({ namespace: 'errors' });
  if (!unclear) return undefined;
  const [whole, decimal] = unclear.readings ?? [];
  if (decimal) return t('unclearAmount', { typed: unclear.text, whole, decimal });
  return whole ? t('unclearWhole', { whole }) : t('unreadableAmount');
};
