/*
 * Turns a bot into rows of label and value. `botDetailsListItems` describes the rows as data, with
 * translation keys in place of texts, and `BotDetails` translates and renders them. Plain values
 * get their style there, while values that need an icon, a button or a fixed text direction bring
 * their own elements.
 */
import type { ReactNode } from 'react';
import { ApproximateIcon, KeyValue } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvCard, SvText, SvView } from '#/kit';
import { InfoBottomSheet } from '#/kit/InfoSheet';
import type { SpotGridBot } from '#/models/bots/spotGridBot';
import { GlobalStyles } from '#/theme/globalStyles';
import { SpotGridDetailsLoader } from './BotDetailsLoader';
import { CopyButton } from './BotDetailsStatus';

/**
 * Used for labels, plain values and custom elements alike, so that all rows have the same text
 * size.
 */
const CAPTION = { variant: 'caption-regular' } as const;

/** Shows that price tracking is on. The limits are in a sheet. */
const HuntingPrice = ({ bot }: { bot: SpotGridBot }) => {
  const text = useText({ namespace: 'bot' });
  // Only null or undefined limits are replaced; `??` lets a limit of 0 through.
  const limits = {
    upper: bot.huntPriceUpper ?? EMPTY_STRING,
    lower: bot.huntPriceLower ?? EMPTY_STRING,
  };
  return (
    <SvCard
      variant="outlined"
      disablePadding
      style={[GlobalStyles.flexRowCenter, GlobalStyles.px2]}
    >
      <InfoBottomSheet
        size={16}
        title={text('details.huntingPrice.label')}
        description={text('details.huntingPrice.note', limits)}
        withNoticeButton
      />
      <SvText {...CAPTION}>{text('details.huntingPrice.enable')}</SvText>
    </SvCard>
  );
};

/**
 * A row without a title continues the one above it: the quote and base amounts stand below the
 * total entry investment.
 */
type Item = {
  /** Translation key of the label, relative to `details`. */
  title?:
    | 'priceRange'
    | 'ordersCount'
    | 'perGridVolume'
    | 'eachOrderProfit'
    | 'entryInvestment'
    | 'startPrice'
    | 'huntingPrice.label'
    | 'slug';
  /** Translation key of the explanation, relative to `details.info`. */
  info?: 'entryInvestment' | 'huntingPrice.d';
  /**
   * Elements and plain values are told apart by `typeof` when the row is rendered, so a string or
   * number needs no wrapper here.
   */
  value: ReactNode;
};

/**
 * A plain function without hooks, which is why it returns keys and leaves the translation to the
 * component.
 */
const botDetailsListItems = (bot: SpotGridBot): Item[] => {
  const quote = bot.pair.quoteCurrencyName();
  const base = bot.pair.baseCurrencyName();
  // The array order is the order on screen. The row for price tracking exists only if it is
  // enabled; otherwise an empty array is spread and no gap remains.
  return [
    {
      title: 'priceRange',
      value: (
        <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp1]}>
          <SvText ltr {...CAPTION}>
            {bot.priceRange()}
          </SvText>
          <SvText {...CAPTION}>{quote}</SvText>
        </SvView>
      ),
    },
    { title: 'ordersCount', value: bot.gridNumber },
    { title: 'perGridVolume', value: `${bot.perGridVolumeStr()} ${base}` },
    {
      title: 'eachOrderProfit',
      value: (
        <SvText
          ltr
          {...CAPTION}
        >{`${bot.maxOrderProfitStr()} - ${bot.minOrderProfitStr()}`}</SvText>
      ),
    },
    {
      title: 'entryInvestment',
      info: 'entryInvestment',
      value: (
        <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp1]}>
          <ApproximateIcon {...CAPTION} />
          <SvText {...CAPTION}>{`${bot.entryInvestingStr()} ${quote}`}</SvText>
        </SvView>
      ),
    },
    {
      value: (
        <SvText {...CAPTION} color="textSecondary">
          {`${bot.entryQuoteInvestmentStr()} ${quote} + ${bot.entryBaseInvestmentStr()} ${base}`}
        </SvText>
      ),
    },
    { title: 'startPrice', value: `${bot.entryPriceStr()} ${quote}` },
    ...(bot.enableHuntPrice
      ? [
          {
            title: 'huntingPrice.label',
            info: 'huntingPrice.d',
            value: <HuntingPrice bot={bot} />,
          } as const,
        ]
      : []),
    {
      title: 'slug',
      value: (
        <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp1]}>
          <SvText ltr {...CAPTION} color="textTitle">
            {bot.slug}
          </SvText>
          <CopyButton value={bot.slug} />
        </SvView>
      ),
    },
  ];
};

/** The settings of a bot. */
export const BotDetails = ({ bot, loading }: { bot?: SpotGridBot; loading: boolean }) => {
  const text = useText({ namespace: 'bot' });
  // Loading is tested first, so the placeholder is shown even if a bot is already there.
  if (loading) return <SpotGridDetailsLoader section="details" />;
  // Neither loading nor a bot: nothing is shown.
  if (!bot) return null;
  // The position serves as key because one row has no title. The order is fixed, and only the
  // price tracking row can shift anything: with it, the slug row moves from place 7 to 8. Elements
  // go to `valueComponent`, while strings and numbers go to `value`.
  return (
    <SvView style={GlobalStyles.gp4}>
      {botDetailsListItems(bot).map(({ title, info, value }, place) => (
        <KeyValue
          key={place}
          label={title && text(`details.${title}`)}
          labelProps={CAPTION}
          info={info && text(`details.info.${info}`)}
          infoType="modal"
          {...(typeof value === 'object' ? { valueComponent: value } : { value })}
          valueProps={{ ...CAPTION, color: 'textPrimary' }}
        />
      ))}
    </SvView>
  );
};
