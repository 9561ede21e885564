/*
 * Keeps the two codes in a form of their own, both empty at first. `useTwoFaContext` reads that
 * form and therefore works only below `TwoFaProvider`.
 */
import type { PropsWithChildren } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';

export type TwoFaForm = { smsCode: string; googleCode: string };

export const DEFAULT_LOGIN_FORM_FIELD: TwoFaForm = { googleCode: '', smsCode: '' };

export const TwoFaProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_LOGIN_FORM_FIELD });
  return <FormProvider {...form}>{children}</FormProvider>;
};

export const useTwoFaContext = () => useFormContext<TwoFaForm>();
