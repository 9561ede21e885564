/*
 * Builds the page of one currency in the cross-margin wallet, along with its header and its fixed
 * footer with the transfer button. The route parameters give the currency, which is handed to the
 * footer and the content. Scroll events feed the back-to-top hook, which returns the fade value
 * for the button and scrolls through a small adapter.
 */
import type { RouteProp } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useMemo, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { BackToTopButton, TransferModal } from '#/components';
import type { RootStackParamList } from '#/constants/routes';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { SvScrollView, SvView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { CurrencyAppbar, currencyOf } from '../currencyPage/CurrencyAppbar';
import { WalletMarginIdView } from './WalletMarginIdView';

export const generateWalletMarginIdHeader = (props: NativeStackHeaderProps) => (
  <CurrencyAppbar {...props} />
);

const WalletMarginIdScreenFooter = ({ currencyId }: { currencyId: number }) => (
  <SvView style={GlobalStyles.flex1}>
    <TransferModal
      variant="button"
      currencyId={currencyId}
      buttonProps={{ size: 'lg', fullWidth: true }}
    />
  </SvView>
);

type WalletMarginIdScreenProps = { route: RouteProp<RootStackParamList, 'WALLET_MARGIN_ID'> };

export const WalletMarginIdScreen = ({ route }: WalletMarginIdScreenProps) => {
  const currencyId = currencyOf(route.params);
  const page = useRef<ScrollView>(null);
  // Gives the ScrollView the scrollToOffset method of a list: an offset of 0 becomes scrollTo({ y:
  // 0 }). It reads page.current at the time of the call, so it also works after the scroll view
  // has been remounted.
  const scroller = useRef({
    scrollToOffset: ({ offset, animated }: { offset: number; animated?: boolean }) =>
      page.current?.scrollTo({ y: offset, animated }),
  });
  const { fadeAnim, handleScroll, scrollToTop } = useBackToTopButton(scroller);
  const footer = useMemo(
    () => <WalletMarginIdScreenFooter currencyId={currencyId} />,
    [currencyId],
  );
  // The key remounts the scroll view for another currency, so the scroll position and the state
  // inside start afresh. With box-none the wrapper of the button lets touches through to the page.
  return (
    <ScreenWrapper fullScreen footerComponent={footer}>
      <SvScrollView
        key={currencyId}
        ref={page}
        fullscreen
        topSpace
        bounces={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
      >
        <WalletMarginIdView currencyId={currencyId} />
      </SvScrollView>
      <SvView pointerEvents="box-none">
        <BackToTopButton visible={fadeAnim} onPress={scrollToTop} />
      </SvView>
    </ScreenWrapper>
  );
};
