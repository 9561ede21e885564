/*
 * Shows the market and currency pickers working against shared selections. Pickers calls the
 * market job hooks, then holds one state value for each kind of choice. Pickers of the same kind
 * read and write the same value, so choosing in one variant updates its siblings.
 */
import { useState } from 'react';
import {
  CurrencyInputSelector,
  CurrencySelect,
  CurrencySliderTextInput,
  MarketSelect,
  MarketsBox,
  MarketsSortRow,
  MarketsTypeRow,
  RecentMarkets,
} from '#/components';
import { useCurrenciesJob, useLastTradesJob, usePairsJob } from '#/jobs/marketJobs';
import type { MarketSortType } from '#/models/sorting';
import { Sample } from '../Sample';

export const Pickers = () => {
  useCurrenciesJob();
  usePairsJob();
  useLastTradesJob();
  // Shared by the four MarketSelect samples and written by RecentMarkets too, so pressing a recent
  // market also changes the selects above.
  const [pairId, setPairId] = useState(11);
  const [currencyId, setCurrencyId] = useState(1);
  // onChange is setMoney itself, which replaces the whole object and merges nothing, so the
  // selector has to report amount and currencyId together.
  const [money, setMoney] = useState({ amount: '', currencyId: 9 });
  const [share, setShare] = useState('');
  // null is the value before any sort is picked, so the type has to allow it.
  const [sort, setSort] = useState<MarketSortType | null>(null);

  const market = { pairId, onItemPress: setPairId };
  // Spread into the CurrencySelect samples, which keeps them on one currency id while variant and
  // listVariant differ. Props written after the spread would override it.
  const currency = { currencyId, onItemPress: setCurrencyId };
  return (
    <>
      <Sample name="MarketSelect">
        <MarketSelect {...market} variant="select" />
        <MarketSelect {...market} variant="text" withLeverage withTrendingChanges touchable />
        <MarketSelect {...market} variant="avatar" />
        <MarketSelect {...market} variant="textInput" />
      </Sample>
      <Sample name="MarketsBox">
        <MarketsBox currencyId={1} />
      </Sample>
      <Sample name="CurrencySelect">
        <CurrencySelect {...currency} storageName="search" listVariant="list" />
        <CurrencySelect {...currency} listVariant="asset" fullScreen backgroundSeparator />
        <CurrencySelect {...currency} variant="text" listVariant="simple" currenciesId={[1, 3]} />
        <CurrencySelect {...currency} variant="simple" withRial dividerSeparator />
      </Sample>
      <Sample name="CurrencyInputSelector, CurrencySliderTextInput">
        <CurrencyInputSelector label="مبلغ" value={money} onChange={setMoney} />
        <CurrencySliderTextInput
          value={share}
          onChange={setShare}
          totalValue={3}
          precision={2}
          side="BUY"
        />
      </Sample>
      <Sample name="RecentMarkets, MarketsTypeRow, MarketsSortRow">
        <RecentMarkets onPress={setPairId} />
        <MarketsTypeRow onChange={() => undefined} />
        <MarketsSortRow value={sort} onChange={setSort} />
      </Sample>
    </>
  );
};
