/** Returns false: only Android has toasts, so the caller shows the text itself. */
export const showNativeToast = (_text: string): boolean => false;
