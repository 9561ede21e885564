/*
 * Draws the deposit and withdraw buttons of a currency's page. Rial and the other currencies use
 * different tabs of the same two routes, so each handler picks the tab from the id before it
 * navigates.
 */
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

export const WalletSpotIdScreenFooter = ({ currencyId }: { currencyId: number }) => {
  const text = useText();
  const { navigate } = useAppNavigation();
  const isRial = currencyId === RIAL_CURRENCY_ID;

  // Rial opens `RIAL_DEPOSIT` and any other id `CRYPTO_DEPOSIT`. The name is sent twice: as
  // `screen`, which React Navigation uses to choose a nested screen, and as the plain parameter
  // `tab`.
  const deposit = () => {
    const tab = isRial ? 'RIAL_DEPOSIT' : 'CRYPTO_DEPOSIT';
    navigate('DEPOSIT', { screen: tab, tab, currencyId });
  };
  const withdraw = () => {
    const tab = isRial ? 'RIAL_WITHDRAW' : 'CRYPTO_WITHDRAW';
    navigate('WITHDRAW', { screen: tab, tab, currencyId });
  };
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRow, GlobalStyles.gp2]}>
      <SvButton2 style={GlobalStyles.flex1} onPress={deposit}>
        {text('deposit')}
      </SvButton2>
      <SvButton2 variant="outlined" color="secondary" style={GlobalStyles.flex1} onPress={withdraw}>
        {text('withdraw')}
      </SvButton2>
    </SvView>
  );
};
