/*
 * Lists the user's funds in the two currencies of the open pair and prepares the rest for the
 * page. This component draws only the heading of the second group: the filtered funds go to
 * `useAssetRows`, so that heading has to stay last here.
 */
import { useMemo } from 'react';
import { useText } from '#/data/ui/useText';
import { useFocusPairFundJob, useFocusUserFundsJob } from '#/jobs/fundJobs';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useTradeLayoutContext } from '../TradeLayout/TradeLayoutContext';
import { useAssetRows } from '../TradeLayout/TradeScroller';
import { AssetsList } from './AssetRows';

/** The assets in other markets can be hundreds, so the page renders them as rows of its own. */
export const InfoAssetsTab = () => {
  const text = useText({ namespace: 'trade' });
  const { pair, accountType } = useTradeLayoutContext();
  const { data: funds } = useFocusUserFundsJob({ accountType });
  const pairFunds = useFocusPairFundJob(pair.pairId, { accountType });
  const baseId = pair.baseCurrency.currencyId;
  const quoteId = pair.quoteCurrency.currencyId;
  // Drops both currencies of the pair and every fund whose `pureAsset()` is exactly 0. With base
  // 10 and quote 2, non-zero funds in 2, 10 and 50 leave only 50. The memo keeps the same array
  // between renders until the funds or the pair change.
  const otherFunds = useMemo(
    () =>
      funds.filter(
        (fund) => ![baseId, quoteId].includes(fund.currencyId) && fund.pureAsset() !== 0,
      ),
    [funds, baseId, quoteId],
  );
  useAssetRows(otherFunds);
  return (
    <SvView style={[GlobalStyles.pb3, GlobalStyles.gp3]}>
      <SvText variant="body1-medium" style={GlobalStyles.px4}>
        {text('funds.thisMarket')}
      </SvText>
      <AssetsList assets={pairFunds} />
      <SvText variant="body1-medium" style={GlobalStyles.px4}>
        {text('funds.otherMarkets')}
      </SvText>
    </SvView>
  );
};
