/*
 * Draws the top card of the wallet: the total of all accounts, yesterday's profit and loss, and
 * the transaction buttons. The total is summed in rial from the same context funds that feed the
 * optional chart, so both follow each price update together.
 */
import { DashLine, TransactionButtons, WalletOverview, YesterdayPNL } from '#/components';
import { WalletFunctions } from '#/data/money/walletFigures';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIconButton } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useWalletContext } from './WalletContext';
import { WalletHeaderChart } from './WalletHeaderChart';

export const WalletHeader = () => {
  const text = useText({ namespace: 'home' });
  const { funds, fundsIsLoading, fundsIsError } = useWalletContext();
  // The icon button toggles this state. The chart is mounted only while it is open, so a closed
  // chart costs no rendering when prices change.
  const chart = useOpenClose();
  return (
    <SvCard style={GlobalStyles.gp4}>
      <WalletOverview
        title={text('assetsOverview')}
        value={WalletFunctions.calcUserFundDetailTotalRialEq(funds)}
        loading={fundsIsLoading}
        error={fundsIsError}
        variant="outlined"
        titleEndComponent={
          <SvIconButton
            icon="insert_chart"
            size={20}
            iconColor={chart.open ? 'main' : 'primary'}
            aria-expanded={chart.open}
            hitSlop={10}
            onPress={chart.onToggle}
          />
        }
      />
      {chart.open ? <WalletHeaderChart data={funds} /> : null}
      <DashLine />
      <YesterdayPNL usage="overview" />
      <TransactionButtons />
    </SvCard>
  );
};
