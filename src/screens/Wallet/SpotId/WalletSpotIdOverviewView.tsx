/*
 * Shows the total, available and reserved balance of one currency in the spot wallet. The fund
 * comes from a job that is bound to focus, and a selector on market data triggers further renders
 * so that the approximate worth keeps up with prices. The amounts are formatted by the fund's own
 * methods during render.
 */
import { KeyValue, PrivateText, WalletOverview } from '#/components';
import { EMPTY_STRING, RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useCurrency } from '#/data/markets/currencies';
import { useText } from '#/data/ui/useText';
import { useFocusFundJob } from '#/jobs/fundJobs';
import { SvCard } from '#/kit';
import { DictionarySelectors } from '#/models/dictionarySelectors';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';

const LINE_HEIGHT = 42;

/** The user's spot balance in one currency, with its approximate value. */
export const WalletSpotIdOverviewView = ({ currencyId }: { currencyId: number }) => {
  const text = useText({ namespace: 'wallet' });
  const {
    data: fund,
    isPending: isLoading,
    isError,
  } = useFocusFundJob(currencyId, { accountType: 'MAIN' });
  const symbol = useCurrency(currencyId).symbol.toUpperCase();
  // Re-renders on new market data: the value is calculated from the last prices in the store.
  useAppSelector(DictionarySelectors.valuationSelector);
  // Rial can't usefully be valued in itself, so its second line is in tether. Other currencies get
  // their worth in rial with the unit behind it.
  const isRial = currencyId === RIAL_CURRENCY_ID;
  // Text for a missing fund: the placeholder after an error, nothing while it is still loading. It
  // is reached through `??`, so a fund that is already there is shown even when `isError` is set.
  const unknown = isError ? EMPTY_STRING : '';

  // The symbol and the second value depend on `fund`, so no unit appears without an amount. In the
  // two lines below, `available` reads `availableStr` and `inTransaction` reads `inOrderStr`.
  return (
    <SvCard topRounded roundSize="lg" style={GlobalStyles.gp4}>
      <WalletOverview
        title={text('spotAsset')}
        titleVariant="h6-medium"
        loading={isLoading}
        showQuoteSelect={false}
        valueComponent={
          <PrivateText ltr variant="subtitle1-medium" lineHeight={LINE_HEIGHT}>
            {fund?.totalStr() ?? unknown}
          </PrivateText>
        }
        valuePostfixText={fund && symbol}
        valueStyle={{ flexDirection: 'row-reverse', justifyContent: 'flex-end' }}
        secondValue={
          fund && (isRial ? fund.tetherEqStr(true) : `${fund.rialEqStr()} ${text('rial')}`)
        }
        secondValueProps={{ ltr: isRial }}
      />
      {(['available', 'inTransaction'] as const).map((name) => (
        <KeyValue
          key={name}
          privateText
          label={text(name)}
          loading={isLoading}
          value={(name === 'available' ? fund?.availableStr() : fund?.inOrderStr()) ?? unknown}
          valueProps={{ ltr: true }}
        />
      ))}
    </SvCard>
  );
};
