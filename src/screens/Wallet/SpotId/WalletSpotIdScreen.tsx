/*
 * Builds the page of one currency in the spot wallet, with its app bar, scrolling content and
 * footer. The app bar and the screen both get the currency from the route through `currencyOf`, so
 * they agree even when the parameter is missing.
 */
import type { RouteProp } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { TESSALY_CURRENCY_ID } from '#/constants/identifiers';
import type { RootStackParamList } from '#/constants/routes';
import { SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { CurrencyAppbar, currencyOf } from '../currencyPage/CurrencyAppbar';
import { WalletSpotIdScreenFooter } from './WalletSpotIdScreenFooter';
import { WalletSpotIdView } from './WalletSpotIdView';

export const generateWalletSpotIdHeader = (props: NativeStackHeaderProps) => (
  <CurrencyAppbar {...props} />
);

type WalletSpotIdScreenProps = { route: RouteProp<RootStackParamList, 'WALLET_SPOT_ID'> };

export const WalletSpotIdScreen = ({ route }: WalletSpotIdScreenProps) => {
  // A parameter of `'5'` gives 5, while a missing, zero or non-numeric one gives rial.
  const currencyId = currencyOf(route.params);
  // The `key` remounts the content when the route changes to another currency, so the scroll
  // position and a selected record don't carry over.
  return (
    <ScreenWrapper
      fullScreen
      footerComponent={
        // This currency can only be traded, so there are no buttons for deposits and withdrawals.
        currencyId === TESSALY_CURRENCY_ID ? null : (
          <WalletSpotIdScreenFooter currencyId={currencyId} />
        )
      }
    >
      <SvScrollView key={currencyId} fullscreen topSpace>
        <WalletSpotIdView currencyId={currencyId} />
      </SvScrollView>
    </ScreenWrapper>
  );
};
