import { createContext, use } from 'react';
import { type FieldValues, useFormContext } from 'react-hook-form';

/** What a screen with a form shares among its parts: the form's methods and the screen's own values. */
export const createFormContext = <Form extends FieldValues, Value extends object>() => {
  const Context = createContext<Value | null>(null);
  // biome-ignore lint/correctness/noComponentHookFactories: called once a screen, while its module loads
  const useScreenForm = () => {
    const form = useFormContext<Form>();
    const value = use(Context);
    if (!value) throw new Error('The screen has no provider');
    return { ...form, ...value };
  };
  return [Context, useScreenForm] as const;
};
