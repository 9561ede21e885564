import type { QuickActionEnum } from '#/constants/enums';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { UserChapar } from '#/services/user/userChapar';
import { CacheActions } from '#/state/cacheActions';
import { useAppDispatch } from '#/state/hooks';
import { AppUtils } from '#/utils/appUtils';

/** Saves the favourites; `onSaved` runs once the saved list is back. A refused list is not saved. */
export const useSetUserFavActions = (onSaved: () => void) => {
  const dispatch = useAppDispatch();
  const { onSendPostRequest } = usePostRequest({
    service: UserChapar.setUserFavActionsService,
    disableSuccessMessage: true,
    onSuccess: async ({ data: { success, message } }) => {
      if (!success) return;
      AppUtils.showSnackbar({
        variant: 'success',
        ...(message ? { message } : { messageKey: 'actions.success', nsKey: 'HOME' }),
      });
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
