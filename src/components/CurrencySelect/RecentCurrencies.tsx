import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { RecentChip } from '#/components/RecentList/RecentChip';
import { RecentList } from '#/components/RecentList/RecentList';
import { type RecentCurrenciesKind, useRecentCurrencies } from '#/data/app/recents';
import type { Currency } from '#/models/currency';
import type { DisableRule } from './CurrencyList';

type RecentCurrenciesProps = {
  name: RecentCurrenciesKind;
  /** The currencies of the list below. Recent currencies that are missing there are hidden. */
  currencies: readonly Currency[];
  disableRule?: DisableRule;
  onPress: (currencyId: number) => void;
};

/** The last selected currencies, read once on mount so that the chips don't move. */
export const RecentCurrencies = ({
  name,
  currencies,
  disableRule,
  onPress,
}: RecentCurrenciesProps) => {
  const stored = useRecentCurrencies(name).readRecentCurrencies();
  const recent = currencies.filter((listed) =>
    stored.some(({ currencyId }) => currencyId === listed.currencyId),
  );
  return (
    <RecentList
      recent={recent}
      keyOf={({ currencyId }) => currencyId}
      renderItem={(currency) => (
        <RecentChip disabled={disableRule?.(currency)} onPress={() => onPress(currency.currencyId)}>
          <CoinAvatar currency={currency} variant="primary" size="sm" />
        </RecentChip>
      )}
    />
  );
};
