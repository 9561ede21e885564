/*
 * Offers a button that makes an invite link the default one, after confirmation in a sheet that
 * names the code. LinkActionProps, the props of a link action, are also used by DeleteLink.
 */
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import type { Referral } from '#/models/referral';
import { UserChapar } from '#/services/user/userChapar';
import { AppUtils } from '#/utils/appUtils';

/**
 * onRefresh may return anything, including a promise, because the result is ignored.
 */
export type LinkActionProps = { link: Referral; onRefresh: () => unknown };

export const MakeDefault = ({ link, onRefresh }: LinkActionProps) => {
  const text = useText({ namespace: 'referrals' });
  const { open, onOpen, onClose } = useOpenClose();
  const { request } = useService({ serviceFn: UserChapar.makeInviteLinkDefault });

  const makeDefault = async () => {
    // Sends nothing for a link that is already the default or has no id. Comparing with null
    // rather than testing for a falsy value lets an id of 0 through.
    if (link.isDefault || (link.id ?? null) === null) return;
    const { success, message } = await request({ id: link.id });
    // On failure the sheet stays open, so the user can confirm again; the message, the refresh and
    // the closing are kept for success.
    if (!success) return;
    AppUtils.showSnackbar({ message });
    onRefresh();
    onClose();
  };

  return (
    <>
      <SvButton2 variant="text" size="sm" edge="start" edgeSize={8} onPress={onOpen}>
        {text('linksSection.makeDefault')}
      </SvButton2>
      <SvModal
        open={open}
        title={text('linksSection.default')}
        enableDynamicSizing
        onClose={onClose}
      >
        <ConfirmModalLayout enableDynamicSizing onConfirm={makeDefault}>
          <SvText>{text('linksSection.defaultDesc', { code: link.inviteCode })}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};
