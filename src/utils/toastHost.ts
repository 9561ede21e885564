export type ToastVariant = 'success' | 'error' | 'warning' | 'info';

export type ToastEntry = {
  type: 'default';
  text1: string;
  /** Label of the snackbar's button. */
  text2?: string;
  /** In milliseconds. */
  visibilityTime: number;
  /** Unprompted messages don't replace this one. */
  mustStay?: boolean;
  /** No press of the user has caused this message. */
  isUnprompted?: boolean;
  /** Called before a message that had to wait is displayed; it is dropped if this returns true. */
  isOutdated?: () => boolean;
  props: { description?: string; variant: ToastVariant; onPress?: () => void };
};

export type ToastHost = { show: (entry: ToastEntry) => void };

let host: ToastHost | null = null;

/** `ToastProvider` registers itself here, so that code outside components can show snackbars. */
export const setToastHost = (next: ToastHost | null): void => {
  host = next;
};

export const showToastEntry = (entry: ToastEntry): void => host?.show(entry);
