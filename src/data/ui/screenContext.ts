import { createContext, use } from 'react';
import { type FieldValues, useFormContext } from 'react-hook-form';

/** Creates a context that a screen's components share, and the hook that reads it. */
export const createScreenContext = <Value extends object>(name: string) => {
  const Context = createContext<Value | null>(null);
  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, at module level
  const useScreen = (): Value => {
    const value = use(Context);
    if (!value) throw new Error(`use${name}Context must be used within ${name}Context`);
    return { ...value };
  };
  return [Context, useScreen] as const;
};

/**
 * Like `createScreenContext`, for screens with a form: the hook also returns the form's methods.
 */
export const createFormContext = <Form extends FieldValues, Value extends object>(name: string) => {
  const [Context, useScreen] = createScreenContext<Value>(name);
  // biome-ignore lint/correctness/noComponentHookFactories: called once per screen, at module level
  const useScreenForm = () => {
    const form = useFormContext<Form>();
    return { ...form, ...useScreen() };
  };
  return [Context, useScreenForm] as const;
};
