/*
 * Offers a delete button for an invite link and asks for confirmation in a sheet that names the
 * code. The icon just opens the sheet; the request is sent on confirming.
 */
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { UserChapar } from '#/services/user/userChapar';
import { AppUtils } from '#/utils/appUtils';
import { LinkActionButton } from './LinkActionButton';
import type { LinkActionProps } from './MakeDefault';

export const DeleteLink = ({ link, onRefresh }: LinkActionProps) => {
  const text = useText({ namespace: 'referrals' });
  const { open, onOpen, onClose } = useOpenClose();
  const { request } = useService({ serviceFn: UserChapar.deleteInviteLink });

  // Failure returns early, which leaves the sheet open and the list as it was. On success the list
  // is refreshed before the sheet closes; the refresh isn't awaited, so the deleted link may stay
  // visible for a moment.
  const remove = async () => {
    const { success, message } = await request({ id: link.id });
    if (!success) return;
    AppUtils.showSnackbar({ message });
    onRefresh();
    onClose();
  };

  return (
    <>
      <LinkActionButton icon="delete" title={text('linksSection.deleteTooltip')} onPress={onOpen} />
      <SvModal
        open={open}
        title={text('linksSection.delete')}
        enableDynamicSizing
        onClose={onClose}
      >
        <ConfirmModalLayout
          enableDynamicSizing
          confirmText={text('linksSection.deleteButton')}
          confirmButtonProps={{ isSell: true }}
          onConfirm={remove}
        >
          <SvText>{text('linksSection.deleteDesc', { code: link.inviteCode })}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
