/*
 * Shows the user's past logins as a paginated list of cards. The pagination hook fetches pages
 * through UserChapar and turns each entry into a LoginHistory model, whose methods supply the
 * texts on the card. The list then drives the hook: it asks for more pages and can retry after an
 * error.
 */
import { KeyValue, PaginatedList } from '#/components';
import { useChaparPagination } from '#/data/requests/useChaparPagination';
import { useText } from '#/data/ui/useText';
import { SvCard, SvItemSeparator, SvText } from '#/kit';
import { CardLayout, ScreenWrapper } from '#/layouts';
import { LoginHistory } from '#/models/logins';
import { UserChapar } from '#/services/user/userChapar';
import { GlobalStyles } from '#/theme/globalStyles';

const LABEL = { variant: 'subtitle2-regular' } as const;
const VALUE = { ...LABEL, ltr: true } as const;
/**
 * Each constant extends the one before, so IP has the label's variant, left-to-right direction and
 * forceEn. Changing LABEL therefore changes the values too.
 */
const IP = { ...VALUE, forceEn: true } as const;

const LoginHistoryCard = ({ loginHistory }: { loginHistory: LoginHistory }) => {
  const text = useText({ namespace: 'security' });
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp2}>
      <SvText fitView>{loginHistory.getAgent()}</SvText>
      <KeyValue label={text('ip')} labelProps={LABEL} value={loginHistory.ip} valueProps={IP} />
      <KeyValue
        label={text('date')}
        labelProps={LABEL}
        value={loginHistory.date()}
        valueProps={VALUE}
      />
    </SvCard>
  );
};

const LoginHistoryView = () => {
  const { list, isLoading, isError, hasNextPage, onFetchMore, refetch } = useChaparPagination({
    queryKey: ['login-history'],
    // The page parameter is sent as an offset, so it counts entries to skip and isn't a page
    // number.
    queryFn: ({ pageParam }) => UserChapar.getLoginHistory({ offset: pageParam }),
    // The cards call getAgent() and date(), which need the model and not the raw entry.
    select: (login) => new LoginHistory(login),
  });
  // onRetry is passed just while there is an error, so the list can tell a failed load from an
  // empty history.
  return (
    <CardLayout bgColor="surface">
      <PaginatedList
        list={list}
        renderItem={({ item }) => <LoginHistoryCard loginHistory={item} />}
        isLoading={isLoading}
        hasMore={hasNextPage}
        onFetchMore={onFetchMore}
        onRetry={isError ? refetch : undefined}
        ItemSeparatorComponent={SvItemSeparator}
        contentContainerStyle={{ padding: 16 }}
      />
    </CardLayout>
  );
};

export const LoginHistoryScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <LoginHistoryView />
  </ScreenWrapper>
);
