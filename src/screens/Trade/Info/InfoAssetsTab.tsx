import { CoinIcon } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { useFocusPairFundJob, useFocusUserFundsJob } from '#/jobs/fundJobs';
import { SvCard, SvDivider, SvPressable, SvText, SvView } from '#/kit';
import type { UserFund } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';
import { useTradeLayoutContext } from '../TradeLayout/TradeLayoutContext';

const AssetRow = ({ asset }: { asset: UserFund }) => {
  const { navigate } = useAppNavigation();
  const { currencyId, getCurrency: currency } = asset;
  return (
    <SvPressable
      touchable
      onPress={() => navigate('WALLET_SPOT_ID', { currencyId })}
      style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2, GlobalStyles.py3]}
    >
      <CoinIcon
        showName
        showSymbol={false}
        size={24}
        currency={currency}
        nameTextProps={{ numberOfLines: 1, ellipsizeMode: 'tail' }}
        style={GlobalStyles.flexShrink}
      />
      <SvView ltr style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
        <SvText ltr>{asset.pureAssetStr()}</SvText>
        <SvText uppercase color="textSecondary">
          {currency.symbol}
        </SvText>
      </SvView>
    </SvPressable>
  );
};

export const AssetsList = ({ assets }: { assets: UserFund[] }) => (
  <SvCard bgColor="background" topRounded bottomRounded disablePadding style={GlobalStyles.px3}>
    {assets.map((asset, place) => (
      <SvView key={asset.currencyId}>
        <AssetRow asset={asset} />
        {place < assets.length - 1 ? <SvDivider /> : null}
      </SvView>
    ))}
  </SvCard>
);

export const InfoAssetsTab = () => {
  const text = useText({ namespace: 'trade' });
  const { pair, accountType } = useTradeLayoutContext();
  const { data: funds } = useFocusUserFundsJob({ accountType });
  const pairFunds = useFocusPairFundJob(pair.pairId, { accountType });
  const ownIds = [pair.baseCurrency.currencyId, pair.quoteCurrency.currencyId];
  const otherFunds = funds.filter(
    (fund) => !ownIds.includes(fund.currencyId) && fund.pureAsset() !== 0,
  );
  return (
    <SvView style={[GlobalStyles.px4, GlobalStyles.pb4, GlobalStyles.gp3]}>
      <SvText variant="body1-medium">{text('funds.thisMarket')}</SvText>
      <AssetsList assets={pairFunds} />
      <SvText variant="body1-medium">{text('funds.otherMarkets')}</SvText>
      <AssetsList assets={otherFunds} />
    </SvView>
  );
};
