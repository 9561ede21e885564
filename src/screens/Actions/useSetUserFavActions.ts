import type { QuickActionEnum } from '#/constants/enums';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { UserChapar } from '#/services/user/userChapar';
import { dropIfUserChanged } from '#/state/asyncAction';
import { CacheSlice } from '#/state/cache';
import { CacheActions } from '#/state/cacheActions';
import { useAppDispatch } from '#/state/hooks';
import { AppUtils } from '#/utils/appUtils';

/** Saves the favourites. `onSaved` is only called after a successful request. */
export const useSetUserFavActions = (onSaved: () => void) => {
  const dispatch = useAppDispatch();
  const { onSendPostRequest } = usePostRequest({
    service: (body: { items: QuickActionEnum[] }) =>
      dropIfUserChanged(() => UserChapar.setUserFavActionsService(body)),
    disableSuccessMessage: true,
    onSuccess: async ({ data: { success, message }, variables }) => {
      if (!success) return;
      AppUtils.showSnackbar({
        variant: 'success',
        ...(message ? { message } : { messageKey: 'actions.success', nsKey: 'HOME' }),
      });
      // Updates the store at once, because the refetch below may fail.
      dispatch(CacheSlice.setFavActions(variables.items));
      await dispatch(CacheActions.getFavActionsAction.afterChange());
      onSaved();
    },
  });
  return {
    onSetActions: async (body: { items: QuickActionEnum[] }) => {
      // After a failed request the error is already displayed, and edit mode stays on.
      await onSendPostRequest(body).catch(() => undefined);
    },
  };
};
