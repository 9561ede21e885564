/*
 * Lists the user's accounts and lets each be made current or removed. Both card callbacks go
 * through `run`, which carries out the change and then the refetch inside one
 * `AppUtils.withOverlay` call. The current account is marked by comparing each `username` with
 * `currentUser`, so the names must be unique, as they are also the list keys. The footer button
 * leaves through `replace` and tells the login route that an account is being added.
 */
import { FlatList } from 'react-native';
import { useUserLoad } from '#/data/person/session/useUserLoad';
import { useUserAccounts } from '#/data/person/user';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvItemSeparator } from '#/kit';
import { ListLayout, ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';
import { AccountCard } from './AccountCard';

/** Keeps the last card above the footer. */
const LIST_STYLE = [GlobalStyles.p4, { paddingBottom: 80 }];

const AccountManagementView = () => {
  const { data: accounts, isLoading, refetch } = useUserAccounts();
  const { currentUser, changeUser, removeSpecificUser } = useUserLoad();

  /** Reloads the accounts even after an error: a part of the change may have been carried out. */
  const run = (change: (username: string) => Promise<void>, username: string) =>
    AppUtils.withOverlay(async () => {
      // The catch ends a failed change here. Without it the rejection would leave this callback
      // before the refetch.
      try {
        await change(username);
      } catch (error) {
        Logger.log({ fileName: 'AccountManagementView', log: error });
      }
      // Awaited, so the overlay callback settles after the reload and not right after the change.
      await refetch();
    });

  // Before the accounts arrive, `accounts?.length` is undefined and `isEmpty` is false; a loaded
  // list of length 0 makes it true.
  return (
    <SvCard fullscreen topRounded disablePadding>
      <ListLayout isLoading={isLoading} isEmpty={accounts?.length === 0}>
        <FlatList
          data={accounts}
          keyExtractor={({ username }) => username}
          ItemSeparatorComponent={SvItemSeparator}
          contentContainerStyle={LIST_STYLE}
          renderItem={({ item }) => (
            <AccountCard
              account={item}
              isActive={item.username === currentUser}
              onChange={(username) => void run(changeUser, username)}
              removeUser={(username) => void run(removeSpecificUser, username)}
            />
          )}
        />
      </ListLayout>
    </SvCard>
  );
};

const AccountManagementScreenFooter = () => {
  const text = useText({ namespace: 'accountManagement' });
  const { replace } = useAppNavigation();
  return (
    <SvButton2
      icon="add"
      style={GlobalStyles.flex1}
      onPress={() => replace('LOGIN_SIGNUP', { isAddingNewAccount: true })}
    >
      {text('add')}
    </SvButton2>
  );
};

export const AccountManagementScreen = () => (
  <ScreenWrapper
    fullScreen
    topSpace
    withBottomSafeView
    footerComponent={<AccountManagementScreenFooter />}
  >
    <AccountManagementView />
  </ScreenWrapper>
);
