/*
 * Shows the notifications in two tabs, all and unread, with a button that marks everything as
 * read. The current tab is kept in `NotificationsView`, above the button, because the button needs
 * it to choose the list to refetch and changes it afterwards. The page's header is a separate
 * component, handed out through a function.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useMemo, useState } from 'react';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvTabView } from '#/kit';
import { CardLayout, ScreenWrapper, SvAppbar } from '#/layouts';
import { UserChapar } from '#/services/user/userChapar';
import { QueryFunctions } from '#/state/queryClient';
import { GlobalStyles } from '#/theme/globalStyles';
import { NotificationsListView } from './NotificationsListView';
import { notificationsKey } from './useNotifications';

type Tab = 'all' | 'unread';

/**
 * Milliseconds between the response and the refetch, because the server marks the notifications as
 * read only after it has responded.
 */
const MARKING_TIME = 250;

type NotificationsActionProps = { tab: Tab; onChangeTab: (tab: Tab) => void };

const NotificationsAction = ({ tab, onChangeTab }: NotificationsActionProps) => {
  const text = useText({ namespace: 'notifications' });
  const { onSendPostRequest } = usePostRequest({
    // The wrapper takes no arguments, so whatever the hook passes to its service is dropped.
    service: () => UserChapar.readAllNotification(),
    // After a press in the unread tab, this waits 250 ms, fetches the list under the unread key
    // and then turns to "all". With `noReply` the tab stays, since it is not known whether
    // anything was marked.
    onSuccess: ({ data }) =>
      setTimeout(() => {
        // Also after an error: the request may have been carried out.
        QueryFunctions.fetchQuery(notificationsKey(tab === 'unread'));
        if (!data.noReply) onChangeTab('all');
      }, MARKING_TIME),
  });
  return (
    <SvButton2
      variant="text"
      size="xsm"
      icon="check"
      withPaddingX
      // Only vertical: at the page's edge, a horizontal `hitSlop` would make the page wider.
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={() => void onSendPostRequest()}
    >
      {text('readAll')}
    </SvButton2>
  );
};

const NotificationsView = () => {
  const text = useText({ namespace: 'notifications' });
  const [tab, setTab] = useState<Tab>('all');
  // The paths have to be values of `Tab`, because `onChange` casts the path it gets without
  // checking it.
  const tabs = useMemo(
    () => [
      { path: 'all', title: text('all'), component: <NotificationsListView /> },
      { path: 'unread', title: text('unread'), component: <NotificationsListView unread /> },
    ],
    [text],
  );
  return (
    <CardLayout>
      <SvTabView
        isV2
        tabs={tabs}
        defaultActiveTab={tab}
        onChange={(path) => setTab(path as Tab)}
        scrollEnabled={false}
        action={<NotificationsAction tab={tab} onChangeTab={setTab} />}
        style={GlobalStyles.flex1}
        contentContainerStyle={GlobalStyles.flex1}
      />
    </CardLayout>
  );
};

export const NotificationsScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <NotificationsView />
  </ScreenWrapper>
);

const NotificationsAppbar = (props: NativeStackHeaderProps) => {
  const text = useText();
  return <SvAppbar {...props} title={text('title.notifications')} />;
};

/**
 * Returns an element rather than calling the component as a function: `NotificationsAppbar` uses a
 * hook and has to be rendered by React.
 */
export const generateNotificationHeader = (props: NativeStackHeaderProps) => (
  <NotificationsAppbar {...props} />
);
