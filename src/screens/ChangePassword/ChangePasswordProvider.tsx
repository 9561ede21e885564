/*
 * Creates the form for the current and the new password and shares it with the fields below
 * through the context of react-hook-form.
 */
import type { PropsWithChildren } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';

type ChangePasswordForm = { password: string; newPassword: string; confirmNewPassword: string };

export const DEFAULT_CHANGE_PASSWORD_FORM_FIELD: ChangePasswordForm = {
  password: '',
  newPassword: '',
  confirmNewPassword: '',
};

type ChangePasswordProviderProps = PropsWithChildren<{
  defaultValues?: Partial<ChangePasswordForm>;
}>;

export const ChangePasswordProvider = ({
  defaultValues,
  children,
}: ChangePasswordProviderProps) => {
  // The given values win over the empty ones: passing only `password` leaves the other two fields
  // empty. They are read on the first render, so later changes to the prop don't reach the form.
  const form = useForm({
    mode: 'onChange',
    defaultValues: { ...DEFAULT_CHANGE_PASSWORD_FORM_FIELD, ...defaultValues },
  });
  return <FormProvider {...form}>{children}</FormProvider>;
};

export const useChangePasswordContext = () => useFormContext<ChangePasswordForm>();
