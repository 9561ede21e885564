import { createContext, use } from 'react';
import { type FieldValues, useFormContext } from 'react-hook-form';

/** What a screen shares among its parts, and the accessor of the same name. */
export const createScreenContext = <Value extends object>(name: string) => {
  const Context = createContext<Value | null>(null);
  // biome-ignore lint/correctness/noComponentHookFactories: called once a screen, while its module loads
  const useScreen = (): Value => {
    const value = use(Context);
    if (!value) throw new Error(`use${name}Context must be used within ${name}Context`);
    return { ...value };
  };
  return [Context, useScreen] as const;
};

/** The same for a screen with a form, whose methods come along. */
export const createFormContext = <Form extends FieldValues, Value extends object>(name: string) => {
  const [Context, useScreen] = createScreenContext<Value>(name);
  // biome-ignore lint/correctness/noComponentHookFactories: see above
  const useScreenForm = () => {
    const form = useFormContext<Form>();
    return { ...form, ...useScreen() };
  };
  return [Context, useScreenForm] as const;
};
