import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useFocusScrollTop } from '#/data/ui/screenEvents';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvItemSeparator, SvScrollView } from '#/kit';
import { useWalletContext } from './WalletContext';
import { WalletDataListView } from './WalletDataListView';
import { WalletHeader } from './WalletHeader';

export const WalletView = () => {
  const { colors } = useAppTheme();
  const { refreshWallet } = useWalletContext();
  const page = useRef<ScrollView>(null);
  useFocusScrollTop(page);
  return (
    <SvScrollView ref={page} fullscreen nestedScrollEnabled onRefresh={refreshWallet}>
      <WalletHeader />
      <SvItemSeparator size={8} style={{ backgroundColor: colors.background }} />
      <WalletDataListView />
    </SvScrollView>
  );
};
