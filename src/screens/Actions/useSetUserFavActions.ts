import type { QuickActionEnum } from '#/constants/enums';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { UserChapar } from '#/services/user/userChapar';
import { askForUser } from '#/state/asyncAction';
import { CacheSlice } from '#/state/cache';
import { CacheActions } from '#/state/cacheActions';
import { useAppDispatch } from '#/state/hooks';
import { AppUtils } from '#/utils/appUtils';

/** Saves the favourites; `onSaved` runs after an accepted save only. */
export const useSetUserFavActions = (onSaved: () => void) => {
  const dispatch = useAppDispatch();
  const { onSendPostRequest } = usePostRequest({
    service: (body: { items: QuickActionEnum[] }) =>
      askForUser(() => UserChapar.setUserFavActionsService(body)),
    disableSuccessMessage: true,
    onSuccess: async ({ data: { success, message }, variables }) => {
      if (!success) return;
      AppUtils.showSnackbar({
        variant: 'success',
        ...(message ? { message } : { messageKey: 'actions.success', nsKey: 'HOME' }),
      });
      // They hold even if the list can't be loaded back.
      dispatch(CacheSlice.setFavActions(variables.items));
      await dispatch(CacheActions.getFavActionsAction());
      onSaved();
    },
  });
  return {
    onSetActions: async (body: { items: QuickActionEnum[] }) => {
      // A failure has been told already, and the list stays open for another try.
      await onSendPostRequest(body).catch(() => undefined);
    },
  };
};
