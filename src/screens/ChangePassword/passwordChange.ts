type PasswordChange = { password: string; newPassword: string; newPasswordConfirm: string };

let waiting: PasswordChange | undefined;

/**
 * The password change that waits for its codes. The same change is sent again to get a new code. It
 * is passed between the pages in memory, because route parameters can be stored, logged or shown in
 * the address bar.
 */
export const passwordChange = {
  hold: (change: PasswordChange) => {
    waiting = change;
  },
  read: () => waiting,
  forget: () => {
    waiting = undefined;
  },
};
