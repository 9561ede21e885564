export const restartApp = (): void => {
  window.location.replace('/');
};

/** A page cannot close the tab that a person opened. */
export const exitApp = (): boolean => false;
