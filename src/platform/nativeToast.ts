/** False where the system has no toasts: the caller shows the text itself. */
export const showNativeToast = (_text: string): boolean => false;
