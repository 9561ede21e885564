/*
 * Lists the user's active sessions and lets them end one session or all the others. Pressing
 * delete on a card stores its id in `chosenId`, confirming sends the request for that id, and
 * `forget` clears it again. The confirmation sheet has no open flag of its own: it is open exactly
 * while the chosen id is found among the other sessions.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';
import { PaginatedListFailed } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvItemSeparator, SvModal, SvText } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { CardLayout, ConfirmModalLayout, ListLayout, ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { ActiveSessionCard } from './ActiveSessionCard';
import { ActiveSessionsHeader } from './ActiveSessionsHeader';
import { useGetActiveSessions, useRemoveAllSession, useRemoveSession } from './sessions';

type ConfirmationModalProps = { open: boolean; onClose: () => void; onDelete: () => void };

/**
 * `closeOnConfirm={false}` keeps the sheet up while the request runs. It closes when the parent
 * clears the chosen id or the session leaves the list, so it stays open for another try if no
 * reply arrives.
 */
const ConfirmationModal = ({ open, onClose, onDelete }: ConfirmationModalProps) => {
  const text = useText({ namespace: 'security' });
  return (
    <SvModal open={open} title={text('removeDevice')} enableDynamicSizing onClose={onClose}>
      <ConfirmModalLayout
        enableDynamicSizing
        confirmText={text('remove')}
        confirmButtonProps={{ isSell: true }}
        closeOnConfirm={false}
        onCancel={onClose}
        onConfirm={onDelete}
      >
        <SvText variant="body1-regular">{text('removeConfirmation')}</SvText>
      </ConfirmModalLayout>
    </SvModal>
  );
};

const DevicesView = () => {
  const { sessions, isLoading, isEmpty, isUnknown, refetch } = useGetActiveSessions();
  // The session that waits for confirmation, or undefined if there is none.
  const [chosenId, setChosenId] = useState<number>();
  // Serves both ways out: the user cancels, or the server has replied to the removal.
  const forget = () => setChosenId(undefined);
  const { onRemoveSession } = useRemoveSession(chosenId, forget);
  const { removeAllSessions } = useRemoveAllSession();

  // A failed first load is passed as empty too, so that the layout shows the retry view. A current
  // session alone does not count as empty: with one current and no other session, the list has no
  // rows but still shows its header, with the button disabled.
  return (
    <CardLayout>
      <ListLayout
        isLoading={isLoading}
        isEmpty={isEmpty || isUnknown}
        emptyComponent={isUnknown ? <PaginatedListFailed onRetry={refetch} /> : undefined}
      >
        <FlatList
          data={sessions.other}
          keyExtractor={({ id }) => String(id)}
          renderItem={rowWithErrorBoundary(({ item }) => (
            <ActiveSessionCard session={item} onDelete={setChosenId} />
          ))}
          ItemSeparatorComponent={SvItemSeparator}
          ListHeaderComponent={
            <ActiveSessionsHeader
              currentSession={sessions.current[0]}
              disabled={sessions.other.length === 0}
              onDeleteAll={removeAllSessions}
            />
          }
          showsVerticalScrollIndicator={false}
          contentContainerStyle={GlobalStyles.p4}
        />
      </ListLayout>
      <ConfirmationModal
        // Closes the sheet if the session has ended in the meantime.
        open={sessions.other.some(({ id }) => id === chosenId)}
        onClose={forget}
        onDelete={onRemoveSession}
      />
    </CardLayout>
  );
};

export const DevicesScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <DevicesView />
  </ScreenWrapper>
);
