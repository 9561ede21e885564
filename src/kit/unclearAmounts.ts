import { createContext, use, useEffect, useLayoutEffect, useRef } from 'react';

export type Forget = () => void;

/** One callback for each unreadable or ambiguous amount in the form; it discards the typed text. */
export const UnclearAmounts = createContext<Set<Forget> | null>(null);

/** Discards unreadable and ambiguous amounts when the form's currency or market changes. */
export const useDiscardUnclearAmounts = (subject: string | number | null | undefined) => {
  const unclear = use(UnclearAmounts);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the subject changes
  useEffect(() => {
    for (const forget of unclear ?? []) forget();
  }, [subject, unclear]);
};

/** Blocks submitting the surrounding `MoneyForm` while this amount is unreadable or ambiguous. */
export const useBlockSubmit = (isUnclear: boolean, forget: Forget) => {
  const unclear = use(UnclearAmounts);
  const latest = useRef(forget);
  latest.current = forget;
  useLayoutEffect(() => {
    if (!unclear || !isUnclear) return;
    const forgetLatest = () => latest.current();
    unclear.add(forgetLatest);
    return () => void unclear.delete(forgetLatest);
  }, [unclear, isUnclear]);
};
