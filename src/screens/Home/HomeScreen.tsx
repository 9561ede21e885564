/*
 * Assembles the home tab: the app bar and two banners stay in place above a scrolling column that
 * holds the content. Pulling that column down reloads market data and funds, plus the user's own
 * data when logged in.
 */
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { AppBanner, AuthBanner } from '#/components';
import { usePairsData } from '#/data/markets/marketData';
import { useKYCService } from '#/data/person/kyc';
import { useUser } from '#/data/person/user';
import { useInvalidateFunds } from '#/data/requests/invalidate';
import { useFocusScrollTop } from '#/data/ui/screenEvents';
import { usePullToRefresh } from '#/data/ui/usePullToRefresh';
import { SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { HomeAppbar, type HomeScreenProps } from './HomeAppbar';
import { HomeView } from './HomeView';

const useHomeRefresh = () => {
  const { getData } = usePairsData();
  const { invalidateKey } = useInvalidateFunds();
  const { updateKYCStatus } = useKYCService();
  const { isLoggedIn, updateUser } = useUser();
  return usePullToRefresh({
    // `allSettled` waits for all the requests and doesn't reject when one fails, so a single
    // failure neither ends the refresh early nor turns it into an error.
    refreshFn: () =>
      Promise.allSettled([
        getData(),
        invalidateKey(),
        // For unauthenticated users these requests would fail and display an error.
        ...(isLoggedIn ? [updateKYCStatus(), updateUser()] : []),
      ]),
  });
};

export const HomeScreen = ({ navigation, route }: HomeScreenProps) => {
  // One ref shared by the scroll view and `useFocusScrollTop`, which needs it to reach the column.
  const column = useRef<ScrollView>(null);
  useFocusScrollTop(column);
  const { refreshing, onRefresh } = useHomeRefresh();
  return (
    <ScreenWrapper fullScreen>
      <HomeAppbar navigation={navigation} route={route} />
      <AppBanner usage="banner" />
      <AuthBanner />
      <SvScrollView fullscreen ref={column} refreshing={refreshing} onRefresh={onRefresh}>
        <HomeView />
      </SvScrollView>
    </ScreenWrapper>
  );
};
