/*
 * Renders sample blocks for avatars, price changes, key-value rows, copy controls and small
 * badges. Figures calls the market job hooks and then mounts the sections. Avatars reads a pair
 * and the currency list through data hooks, while the other sections work from literals or local
 * state. Pair 11 is the common example, passed either as a loaded pair or as a bare id.
 */
import { useState } from 'react';
import {
  AnimatedText,
  ApproximateIcon,
  ArrowButton,
  ArrowIcon,
  CoinAvatar,
  CoinIcon,
  CopyableValue,
  CopyCode,
  CountdownTimer,
  DetailArrowButton,
  FailIcon,
  InfoModalText,
  KeyValue,
  LeverageBadge,
  NumberedGuide,
  PairTrendingChanges,
  PrivateText,
  ProfitValue,
  SuccessIcon,
  TitleLine,
  TrendingChanges,
  ValueSymbolText,
  VerticalListText,
} from '#/components';
import { useCurrencies } from '#/data/markets/currencies';
import { usePair } from '#/data/markets/pairs';
import { useCurrenciesJob, useLastTradesJob, usePairsJob } from '#/jobs/marketJobs';
import { SvButton2, SvView } from '#/kit';
import { Sample } from '../Sample';

/**
 * The const assertion keeps the literal sizes; without it the array would be string[], and its
 * items would no longer fit a prop typed as a union of sizes.
 */
const SIZES = ['sm', 'md', 'lg', 'xl', 'xxl'] as const;

/**
 * Mixes single-currency, pair and list inputs so the same avatar can be compared across variants
 * and sizes. LeverageBadge receives just the pair id, so no pair data reaches it from here.
 */
const Avatars = () => {
  const pair = usePair(11);
  // The list may be shorter than the samples ask for. With two currencies, index 2 gives undefined
  // and slice(0, 5) gives two items without throwing.
  const currencies = useCurrencies();
  // This picks by position, not by currency id: it is the third entry of whatever order the list
  // has. The CoinAvatar samples below check it first and leave out the currency avatar while it is
  // undefined.
  const currency = currencies[2];
  return (
    <>
      {(['primary', 'secondary', 'tertiary', 'quaternary'] as const).map((variant) => (
        <Sample key={variant} name={`CoinAvatar ${variant}`} row>
          {currency && <CoinAvatar variant={variant} currency={currency} />}
          <CoinAvatar variant={variant} pair={pair} />
        </Sample>
      ))}
      <Sample name="CoinAvatar sizes" row>
        {SIZES.map((size) => (
          <CoinAvatar key={size} size={size} variant="quaternary" pair={pair} />
        ))}
      </Sample>
      <Sample name="CoinAvatar list, LeverageBadge" row>
        <CoinAvatar currencyList={currencies.slice(0, 3)} />
        <CoinAvatar currencyList={currencies.slice(0, 5)} size="xl" />
        <LeverageBadge pairId={11} size="md" />
      </Sample>
      <Sample name="CoinIcon" row>
        <CoinIcon currency={currency} showName />
        <CoinIcon currency={currency} showSymbol={false} showName inline />
        <CoinIcon variant="pair" pair={pair} />
      </Sample>
    </>
  );
};

/**
 * The price goes to AnimatedText twice, as the price prop and as the visible child, so both must
 * come from the same state. Pressing + moves it from 100 to 101, and pressing - then brings it
 * back to 100. This gives a way to trigger a rise and a fall by hand.
 */
const Flash = () => {
  const [price, setPrice] = useState(100);
  return (
    <Sample name="AnimatedText" row>
      <AnimatedText price={price} variant="subtitle1-bold" textAlign="center">
        {price}
      </AnimatedText>
      <SvButton2 testID="rise" size="sm" isBuy onPress={() => setPrice(price + 1)}>
        +
      </SvButton2>
      <SvButton2 testID="fall" size="sm" isSell onPress={() => setPrice(price - 1)}>
        -
      </SvButton2>
    </Sample>
  );
};

/**
 * The number lists cover a gain, a loss, zero and a value above one thousand. Both mapped lists
 * contain 2.5, -0.75 and 0 as keys, which is allowed because React compares keys within one array,
 * not across sibling arrays. Within a single list the numbers must stay distinct.
 */
const Changes = () => (
  <>
    <Sample name="TrendingChanges" row>
      {[2.5, -0.75, 0, 1234.56].map((changes) => (
        <TrendingChanges key={changes} highlight changes={changes} />
      ))}
      {[2.5, -0.75, 0].map((changes) => (
        <TrendingChanges key={changes} changes={changes} />
      ))}
      <TrendingChanges highlight withParentheses changes={-1} />
      <TrendingChanges highlight transparent changes={-1.2} />
      <TrendingChanges highlight transparent changes={1.2} isWithIcon={false} />
      <PairTrendingChanges highlight pairId={11} />
    </Sample>
    <Flash />
    <Sample name="ProfitValue">
      <ProfitValue profit={-1234.567} profitPercent={-3.456} precision={2} symbol="USDT" />
      <ProfitValue profit={1234.567} profitPercent={12.5} precision={2} symbol="تومان" />
      <ProfitValue profit={0} profitPercent={0} precision={2} symbol="USDT" />
    </Sample>
    <Sample name="ValueSymbolText, ApproximateIcon" row>
      <ValueSymbolText value="1,234.5" symbol="USDT" withApproximateIcon />
      <ValueSymbolText value="1,234.5" symbol="ریال" />
      <ApproximateIcon isApproximate={false} />
    </Sample>
  </>
);

/**
 * One sentence serves the four KeyValue rows that have info and the InfoModalText description, so
 * editing it changes all five.
 */
const INFO = 'کارمزد از مبلغ سفارش کم می‌شود و به سطح کاربری شما بستگی دارد.';

/**
 * infoType and infoButtonType are set independently, and the four rows with info cover the
 * combinations: neither, modal alone, icon alone, and both. The loading row passes no value.
 */
const Rows = () => (
  <Sample name="KeyValue">
    <KeyValue label="کارمزد" value="0.25" />
    <KeyValue label="کارمزد" value="1,234.5" postfix="USDT" />
    <KeyValue label="Fee" value="1,234.5" postfix="0.2 /" privateText />
    <KeyValue label="کارمزد تقریبی" value="0.25" info={INFO} />
    <KeyValue label="Fee" value="0.25" info={INFO} infoType="modal" />
    <KeyValue label="کارمزد" value="0.25" info={INFO} infoButtonType="icon" />
    <KeyValue label="کارمزد" value="0.25" info={INFO} infoButtonType="icon" infoType="modal" />
    <KeyValue label="کارمزد" loading />
    <KeyValue label="کارمزد" value="0.25" vertical gap={3} />
    <PrivateText>1,234</PrivateText>
    <InfoModalText title="کارمزد" description={INFO} withNoticeButton>
      InfoModalText
    </InfoModalText>
  </Sample>
);

const CODE = 'ABCD-1234';

/**
 * The third CopyCode gets a real code together with isLoading, so the loading look is shown with a
 * value already present. The share row uses a long value to show how the row copes with width.
 */
const Copies = () => (
  <Sample name="CopyCode, CopyableValue, CountdownTimer">
    <SvView row>
      <CopyCode item={CODE} />
      <CopyCode item="" />
      <CopyCode item={CODE} isLoading />
    </SvView>
    <CopyableValue label="کد دعوت" value={CODE} />
    <CopyableValue
      label="لینک"
      action="share"
      variant="transparent"
      value="https://example.com/a/very/long/link/to/share"
    />
    <CountdownTimer timer={65} />
  </Sample>
);

/**
 * Just the middle step sets a colour and an icon, so the list shows plain and decorated items side
 * by side. The const assertion stops 'success' from widening to string.
 */
const STEPS = [
  { text: 'ثبت سفارش' },
  { text: 'انجام معامله', color: 'success' as const, icon: 'check_circle' },
  { text: 'واریز به کیف پول' },
];

/**
 * TitleLine takes a ready element as its action, so the DetailArrowButton sample is reused there
 * as well as standing alone in the first block.
 */
const Badges = () => (
  <>
    <Sample name="ArrowButton, ArrowIcon, DetailArrowButton" row>
      <ArrowButton>مشاهده همه</ArrowButton>
      <ArrowButton size="md" color="primary">
        See all
      </ArrowButton>
      <ArrowIcon />
      <ArrowIcon reverse />
      <DetailArrowButton />
    </Sample>
    <Sample name="SuccessIcon, FailIcon" row>
      <SuccessIcon />
      <FailIcon />
    </Sample>
    <Sample name="NumberedGuide, TitleLine, VerticalListText">
      <NumberedGuide sideNumber={3} text="مبلغ را وارد کنید." />
      <TitleLine title="جزئیات" action={<DetailArrowButton />} />
      <VerticalListText items={STEPS} />
    </Sample>
  </>
);

/**
 * The job hooks run unconditionally before the return, as React requires the same hook order on
 * each render. They sit in the parent, so they stay mounted as long as any section below is on
 * screen.
 */
export const Figures = () => {
  useCurrenciesJob();
  usePairsJob();
  useLastTradesJob();
  return (
    <>
      <Avatars />
      <Changes />
      <Rows />
      <Copies />
      <Badges />
    </>
  );
};
