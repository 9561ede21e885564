import { use, useEffect, useRef, useState } from 'react';
import { useText } from '#/data/ui/useText';
import { amountText } from './money';
import { type Edit, editMoneyText, type MoneyText, moneyTextOf, shownText } from './moneyText';
import { Folded } from './SvCollapse';
import { useBlockSubmit } from './unclearAmounts';

const TYPING_PAUSE = 700;

type MoneyTextOptions = {
  value?: string | number;
  precision: number;
  onChange: (amount: string) => void;
};

/** State of an amount field. It keeps the typed text until the form's value is another amount. */
export const useMoneyText = ({ value, precision, onChange }: MoneyTextOptions) => {
  const [typed, setTyped] = useState<MoneyText & { isAsked?: boolean }>();
  const amount = amountText(value);
  // A collapsed field must not block the form because of an ambiguous amount.
  const isFolded = use(Folded);
  if (typed && (typed.amount !== amount || (isFolded && typed.readings))) setTyped(undefined);
  const field = typed ?? moneyTextOf(amount);
  // Phones can report several edits before the field renders again.
  const latest = useRef(field);
  latest.current = field;

  const isUnclear = typed?.readings !== undefined;
  useBlockSubmit(isUnclear, () => setTyped(undefined));
  useEffect(() => {
    if (!isUnclear || typed?.isAsked) return;
    const ask = () => setTyped((now) => (now === typed ? { ...typed, isAsked: true } : now));
    const pause = setTimeout(ask, TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [isUnclear, typed]);

  const edit = (change: Edit, tell = onChange) => {
    const { next, caret, isTaken } = editMoneyText(latest.current, change, precision);
    latest.current = next;
    // A rejected edit has to render too, so that the previous text is restored.
    setTyped(next);
    if (isTaken) tell(next.amount);
    return caret;
  };

  /** When the field loses the focus, an unambiguous text is replaced by the formatted amount. */
  const leave = () => {
    if (!latest.current.readings) setTyped(undefined);
  };

  return {
    shown: shownText(field),
    /** Set if the text is ambiguous or unreadable, once the user has stopped typing. */
    unclear: isUnclear && typed.isAsked ? typed : undefined,
    edit: (change: Edit) => edit(change),
    paste: (text: string, tell: (amount: string) => void) => {
      if (text) edit({ text, caret: text.length, start: 0, arrival: 'pasted' }, tell);
      leave();
    },
    leave,
  };
};

/** The message under an ambiguous or unreadable amount. It offers only what the field can hold. */
export const useAmountQuestion = (unclear?: MoneyText): string | undefined => {
  const t = useText({ namespace: 'errors' });
  if (!unclear) return undefined;
  const [whole, decimal] = unclear.readings ?? [];
  if (decimal) return t('unclearAmount', { typed: unclear.text, whole, decimal });
  return whole ? t('unclearWhole', { whole }) : t('unreadableAmount');
};
