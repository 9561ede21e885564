/*
 * Lists the stored accounts in a modal and switches the session to the one that is pressed. The
 * accounts come from a query that is told whether the modal is open, and the signed-in user
 * decides which row is highlighted. A press runs the switch under an overlay, and the modal closes
 * when the switch has settled.
 */
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useUser, useUserAccounts } from '#/data/person/user';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvModal, SvPressable, SvView } from '#/kit';
import type { UserAccount } from '#/models/user';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';

type AccountRowProps = { account: UserAccount; isCurrent: boolean; onPress: () => void };

/**
 * Selection only changes the look and the accessibility state. The current account's row stays
 * pressable and runs `onPress` like the others.
 */
const AccountRow = ({ account, isCurrent, onPress }: AccountRowProps) => {
  const { colors } = useAppTheme();
  return (
    <SvPressable
      touchable
      aria-selected={isCurrent}
      onPress={onPress}
      style={[
        GlobalStyles.px2,
        { height: 48, borderRadius: 4, justifyContent: 'center' },
        isCurrent && { backgroundColor: colors.primary50 },
      ]}
    >
      <SvListItem
        variant="leftIcon"
        title={account.user.name}
        titleVariant={isCurrent ? 'body1-bold' : 'body1-regular'}
        textColor={isCurrent ? 'textMain' : 'textSecondary'}
        leftIcon="person_Fill"
        leftIconProps={{ size: 24, color: isCurrent ? colors.iconMain : undefined }}
      />
    </SvPressable>
  );
};

/** Switches to another account that is stored on this device. */
export const ChangeAccountModal = ({ open, onClose }: { open: boolean; onClose: () => void }) => {
  const text = useText({ namespace: 'accountManagement' });
  // The empty default keeps the modal closed until there is an account to show, even if `open` is
  // already true.
  const { data: accounts = [] } = useUserAccounts(open);
  const { user } = useUser();
  const { changeUser } = useUserLoad();

  // `finally` closes the modal after a failed switch as well, and passes the failure on to
  // `withOverlay`.
  const change = (username: string) =>
    AppUtils.withOverlay(() => changeUser(username).finally(onClose));

  return (
    <SvModal
      open={open && accounts.length > 0}
      onClose={onClose}
      title={text('change')}
      enableDynamicSizing
    >
      <SvView style={[GlobalStyles.p4, GlobalStyles.gp4]}>
        {accounts.map((account) => (
          <AccountRow
            key={account.username}
            account={account}
            isCurrent={account.user.sId === user?.sId}
            onPress={() => void change(account.username)}
          />
        ))}
      </SvView>
    </SvModal>
  );
};
