/*
 * Draws the balance card of one currency in the cross-margin wallet: the total with its
 * equivalent, then a grid of six figures. The fund comes from a job tied to the currency, and the
 * quote type decides whether values are in rial or tether. Until the fund arrives its texts are
 * empty and the loading flag drives the placeholders. All strings are derived again in each
 * render, so they follow the prices in the store.
 */
import { ApproximateIcon, KeyValue, PrivacyModeIcon, PrivateText } from '#/components';
import { EMPTY_STRING, RIAL_CURRENCY_ID, TETHER_RIAL_PAIR_ID } from '#/constants/identifiers';
import { useCurrency } from '#/data/markets/currencies';
import { usePairLastTradePrice } from '#/data/markets/pairs';
import { useWalletQuoteType } from '#/data/money/quoteFund';
import { useText } from '#/data/ui/useText';
import { useFocusFundJob } from '#/jobs/fundJobs';
import { SvCard, SvShimmer, SvText, SvView } from '#/kit';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import type { UserFund } from '#/models/userFund';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * The order here is the order on the card. Each name is also the last part of a translation key,
 * such as wallet.currencyInfo.credit, so a new figure needs both a text and an entry in figuresOf.
 */
const FIGURES = [
  'available',
  'inTransaction',
  'credit',
  'pureAsset',
  'creditValue',
  'pureAssetValue',
] as const;

type Figure = (typeof FIGURES)[number];

/**
 * The first four strings take no account of the quote type. The last two switch with inRials, and
 * price matters only when it is false. The Record type makes a missing figure a type error.
 */
const figuresOf = (fund: UserFund, inRials: boolean, price: number): Record<Figure, string> => ({
  available: fund.availableStr(),
  inTransaction: fund.inOrderStr(),
  credit: fund.debtStr(),
  pureAsset: fund.pureAssetStr(),
  creditValue: inRials ? fund.debtRialEqStr() : fund.debtUsdtEqStr(price),
  pureAssetValue: inRials ? fund.pureAssetRialEqStr() : fund.pureAssetUsdtEqStr(price),
});

/** The user's balance and debt in one currency of the cross-margin account. */
export const WalletMarginIdOverviewView = ({ currencyId }: { currencyId: number }) => {
  const text = useText({ namespace: 'margin' });
  const { data: fund, isPending: isLoading } = useFocusFundJob(currencyId, {
    accountType: 'CROSS_MARGIN',
  });
  const symbol = useCurrency(currencyId).symbol.toUpperCase();
  const { quoteType, quoteFund } = useWalletQuoteType();
  const tetherPrice = usePairLastTradePrice(TETHER_RIAL_PAIR_ID);
  // Re-renders on new market data: the values are calculated from the last prices in the store.
  useAppSelector(DictionarySelectors.valuationSelector);
  const inRials = quoteType === 'rial';
  // Stays undefined while there is no fund, and the grid then falls back to empty strings.
  const figures = fund && figuresOf(fund, inRials, tetherPrice);

  // Gives the text after the approximate sign. For rial it is a tether equivalent whatever the
  // quote type is, since rial expressed in rial would only repeat the total. For other currencies
  // the translated quote type follows the number: with 'rial', rialEqStr() comes first and then
  // text('rial').
  const equivalent = () => {
    if (!fund) return EMPTY_STRING;
    if (currencyId === RIAL_CURRENCY_ID) return fund.tetherEqStr(true);
    return `${inRials ? fund.rialEqStr() : fund.tetherEqStr()} ${text(quoteType)}`;
  };

  return (
    <SvCard topRounded roundSize="lg" style={GlobalStyles.gp4}>
      <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
        <SvText variant="h6-medium">{text('wallet.assetAmount')}</SvText>
        <PrivacyModeIcon />
      </SvView>
      <SvShimmer loading={isLoading} variant="text" width={200} height={20}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, { flexWrap: 'wrap' }]}>
          <PrivateText ltr variant="subtitle1-medium">
            {fund ? `${fund.totalStr()} ${symbol}` : EMPTY_STRING}
          </PrivateText>
          <ApproximateIcon color="textSecondary" />
          <PrivateText
            ltr={currencyId === RIAL_CURRENCY_ID}
            variant="body1-regular"
            color="textSecondary"
          >
            {equivalent()}
          </PrivateText>
        </SvView>
      </SvShimmer>
      {/* Aligns the values of a row, even if one of the labels wraps. */}
      <SvView
        style={[GlobalStyles.flexRow, { flexWrap: 'wrap', rowGap: 16, alignItems: 'flex-end' }]}
      >
        {FIGURES.map((name) => {
          const label = text(`wallet.currencyInfo.${name}`);
          // Only these two depend on the quote type, so their labels carry the name of the quote
          // fund in brackets. The tooltip title keeps the plain label.
          const isValue = name === 'creditValue' || name === 'pureAssetValue';
          return (
            <SvView key={name} style={GlobalStyles.w50}>
              <KeyValue
                vertical
                yAlign="flex-start"
                privateText
                label={isValue ? `${label} (${quoteFund.nameText()})` : label}
                info={name === 'pureAsset' ? text('wallet.overview.assetsValueTips') : undefined}
                infoType="modal"
                InfoTooltipProps={{ title: label }}
                value={figures?.[name] ?? EMPTY_STRING}
                valueProps={{ ltr: true, variant: 'body1-medium' }}
                loading={isLoading}
              />
            </SvView>
          );
        })}
      </SvView>
    </SvCard>
  );
};
