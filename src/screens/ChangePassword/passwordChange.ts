type PasswordChange = { password: string; newPassword: string; newPasswordConfirm: string };

let waiting: PasswordChange | undefined;

/**
 * The change that waits for its codes; a new code needs all of it again. It travels from page to page
 * in memory: what stands in a route is kept, reported and shown in addresses.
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
