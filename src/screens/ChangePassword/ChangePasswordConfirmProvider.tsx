/*
 * Supplies the page that confirms a password change with its form and its submit action. The outer
 * provider creates the form for both codes, and the inner one adds `onSubmit` and `isUnsure`.
 * Success removes the user and leads to LOGIN_SIGNUP; a failure leaves the page open for another
 * attempt.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useService } from '#/data/requests/useService';
import { useAppNavigation } from '#/data/ui/navigation';
import { createFormContext } from '#/data/ui/screenContext';
import { AuthChapar } from '#/services/auth/authChapar';
import { passwordChange } from './passwordChange';

type ChangePasswordConfirmForm = { smsCode: string; gaCode: string };

export const DEFAULT_CHANGE_PASSWORD_CONFIRM_FORM_FIELD: ChangePasswordConfirmForm = {
  smsCode: '',
  gaCode: '',
};

const [ChangePasswordConfirmContext, useChangePasswordConfirmContext] = createFormContext<
  ChangePasswordConfirmForm,
  {
    onSubmit: (form: ChangePasswordConfirmForm) => Promise<void>;
    /** The response to the change was lost: the old or the new password is valid now. */
    isUnsure: boolean;
  }
>('ChangePasswordConfirm');

export { useChangePasswordConfirmContext };

const ChangePasswordConfirmContextProvider = ({ children }: PropsWithChildren) => {
  const { popToTop, replace } = useAppNavigation();
  const { removeUser } = useUserLoad();
  const { request } = useService({ serviceFn: AuthChapar.confirmChangePassword });
  const [isUnsure, setIsUnsure] = useState(false);

  // Does nothing on mount. The returned function is the cleanup, so the held passwords are dropped
  // when the page goes away, whether the change was confirmed or not.
  useEffect(() => passwordChange.forget, []);

  const onSubmit = async ({ smsCode, gaCode }: ChangePasswordConfirmForm) => {
    const { success, mayBeDone } = await request({ ga2fa: gaCode, sms2fa: smsCode });
    // Nothing sets this back to false, so the warning stays for the life of the page, even after a
    // later attempt that is plainly rejected.
    if (mayBeDone) setIsUnsure(true);
    if (!success) return;
    void removeUser();
    // Goes back to the first page before replacing it. In the opposite order, `popToTop` would
    // take LOGIN_SIGNUP away again whenever other pages lie below it.
    popToTop();
    replace('LOGIN_SIGNUP');
  };

  return (
    <ChangePasswordConfirmContext value={{ onSubmit, isUnsure }}>
      {children}
    </ChangePasswordConfirmContext>
  );
};

const ChangePasswordConfirmFormProvider = ({ children }: PropsWithChildren) => {
  const form = useForm({ defaultValues: DEFAULT_CHANGE_PASSWORD_CONFIRM_FORM_FIELD });
  return <FormProvider {...form}>{children}</FormProvider>;
};

/**
 * The view takes `control` and `handleSubmit` from the same hook as `onSubmit`, so it needs both
 * providers around it.
 */
export const ChangePasswordConfirmProvider = ({ children }: PropsWithChildren) => (
  <ChangePasswordConfirmFormProvider>
    <ChangePasswordConfirmContextProvider>{children}</ChangePasswordConfirmContextProvider>
  </ChangePasswordConfirmFormProvider>
);
