/*
 * Shows the totals of the margin wallet: all assets with their value in tether, then the value of
 * the assets and the debt, and a button for transfers. The figures are calculated once from the
 * context's funds and handed down, while the parts read the loading and error flags themselves.
 * The totals ignore the list's filters.
 */
import { DashLine, KeyValue, TransferModal, WalletOverview } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useTetherPrice } from '#/data/markets/pairs';
import { MarginFunctions } from '#/data/money/marginFigures';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIconButton, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { useWalletMarginContext } from './WalletMarginContext';

/**
 * The tether value is left out while loading and after an error, since it would be converted from
 * a total that may be incomplete.
 */
const HeaderWalletOverview = ({ totalAssets }: { totalAssets: number }) => {
  const text = useText({ namespace: 'margin' });
  const { navigate } = useAppNavigation();
  const { fundsIsError, fundsIsLoading } = useWalletMarginContext();
  const inTether = useTetherPrice(totalAssets, false, true);
  return (
    <WalletOverview
      title={text('wallet.overview.totalAssets')}
      titleEndComponent={
        <SvIconButton
          icon="history"
          size={24}
          hitSlop={10}
          onPress={() => navigate('TRANSACTIONS_MARGIN', {})}
        />
      }
      value={totalAssets}
      error={fundsIsError}
      loading={fundsIsLoading}
      showQuote
      showRialValue
      // The total is always in rial here, so a picker for the unit would have no effect.
      showQuoteSelect={false}
      secondValue={fundsIsError || fundsIsLoading ? undefined : `${inTether} USDT`}
    />
  );
};

/**
 * The names matter beyond the types: each one also picks its label from the translations under
 * wallet.overview.
 */
type HeaderInfoProps = { assetsValue: number; totalDebt: number };

const HeaderInfo = (figures: HeaderInfoProps) => {
  const text = useText({ namespace: 'margin' });
  const { funds, fundsIsError, fundsIsLoading } = useWalletMarginContext();
  // A failed load without funds would add up to 0, which reads like an empty wallet, so
  // EMPTY_STRING takes the place of the figures. If funds from an earlier load are still there,
  // their totals stay visible despite the error.
  const isUnknown = fundsIsError && funds.length === 0;
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4, { alignItems: 'flex-end' }]}>
      {(['assetsValue', 'totalDebt'] as const).map((name) => (
        <SvView key={name} style={GlobalStyles.flex1}>
          <KeyValue
            vertical
            yAlign="flex-start"
            privateText
            label={`${text(`wallet.overview.${name}`)} (${text('rial')})`}
            labelProps={{ variant: 'caption-regular' }}
            value={isUnknown ? EMPTY_STRING : addComma(figures[name], { precision: 0 })}
            valueProps={{ variant: 'body1-medium', ltr: true }}
            loading={fundsIsLoading}
          />
        </SvView>
      ))}
    </SvView>
  );
};

/**
 * Every price change brings a new funds array through the context, which renders this again and
 * keeps the totals current.
 */
export const WalletMarginHeader = () => {
  const { funds } = useWalletMarginContext();
  // What remains after totalAssets is spread into HeaderInfo, so the calculation has to return
  // assetsValue and totalDebt under exactly these names.
  const { totalAssets, ...figures } = MarginFunctions.calcMarginWalletCumulativeData(funds);
  return (
    <SvCard style={GlobalStyles.gp4}>
      <HeaderWalletOverview totalAssets={totalAssets} />
      <DashLine />
      <HeaderInfo {...figures} />
      <TransferModal variant="button" buttonProps={{ size: 'md', fullWidth: true }} />
    </SvCard>
  );
};
