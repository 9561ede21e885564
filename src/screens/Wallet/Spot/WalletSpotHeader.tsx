/*
 * Draws the card above the list of spot funds, with the total worth, yesterday's profit or loss
 * and the transaction buttons. Only the total reads the wallet context, in a component of its own,
 * so a context change doesn't by itself redraw the rest of the card.
 */
import {
  ArrowButton,
  DashLine,
  TransactionButtons,
  WalletOverview,
  YesterdayPNL,
} from '#/components';
import { WalletFunctions } from '#/data/money/walletFigures';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCard } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useWalletSpotContext } from './WalletSpotContext';

/**
 * The total is taken over all funds of the context, before search and the small funds switch
 * apply. Typing in the search bar therefore changes the rows but not this figure.
 */
const HeaderWalletOverview = () => {
  const text = useText({ namespace: 'wallet' });
  const { navigate } = useAppNavigation();
  const { funds, fundsIsLoading, fundsIsError } = useWalletSpotContext();
  return (
    <WalletOverview
      title={text('spotAssets')}
      value={WalletFunctions.calcUserFundTotalRialEq(funds)}
      loading={fundsIsLoading}
      error={fundsIsError}
      variant="outlined"
      showQuote
      titleEndComponent={
        <ArrowButton size="xsm" color="tertiary" onPress={() => navigate('TRANSACTIONS_SPOT', {})}>
          {text('transactions')}
        </ArrowButton>
      }
    />
  );
};

export const WalletSpotHeader = () => (
  <SvCard style={[GlobalStyles.gp4, { minHeight: 186 }]}>
    <HeaderWalletOverview />
    <DashLine />
    <YesterdayPNL usage="spot" />
    <TransactionButtons />
  </SvCard>
);
