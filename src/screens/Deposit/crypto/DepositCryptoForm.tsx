/*
 * Lets the user pick the currency and network of a crypto deposit and shows the hints that go with
 * them. All data comes from the deposit context, where another currency brings another network
 * list and clears the chosen network. An undefined list means loading or failed, while an empty
 * one means that there is no network to offer.
 */
import { Controller } from 'react-hook-form';
import {
  CryptoCurrencyField,
  DepositWithdrawMinAmountHint,
  NetworkSelect,
  RetryHint,
} from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvHint, SvItemSeparator, SvView } from '#/kit';
import type { Currency } from '#/models/currency';
import { BASE_RADIUS, GlobalStyles, pickerHeights } from '#/theme/globalStyles';
import { useDepositCryptoContext } from './DepositCryptoProvider';

/**
 * Used for the height calculation and for the style of the rows, which must agree for the list to
 * fit its sheet. `GAP` enters only the calculation; the space itself is drawn by
 * `SvItemSeparator`.
 */
const ROW_HEIGHT = 56;
const GAP = 16;

/**
 * Disables currencies in the picker that do not take deposits.
 */
const isClosed = ({ hasDeposit }: Currency) => !hasDeposit;

const NetworkField = () => {
  const { colors } = useAppTheme();
  const { control, networks, onRetryNetworks } = useDepositCryptoContext();
  // Counts 0 rows until the networks arrive, then is worked out again: three networks give a
  // calculation with 3 rows of 56 and a gap of 16.
  const heights = pickerHeights(networks?.length ?? 0, ROW_HEIGHT, GAP);
  // The retry callback exists only after a failure, so a missing list without it means that
  // loading is still under way. The form stores "no choice" as null, which is turned into
  // undefined for the select.
  return (
    <Controller
      control={control}
      name="networkId"
      rules={{ required: true }}
      render={({ field }) => (
        <NetworkSelect
          type="deposit"
          networks={networks}
          loading={!networks && !onRetryNetworks}
          value={field.value ?? undefined}
          onChange={field.onChange}
          useFlatList
          height={heights.sheet}
          listWrapperStyle={{ height: heights.list }}
          listItemStyle={[
            GlobalStyles.mx4,
            {
              height: ROW_HEIGHT,
              borderWidth: 1,
              borderColor: colors.border,
              borderRadius: BASE_RADIUS * 2,
            },
          ]}
          ItemSeparatorComponent={SvItemSeparator}
        />
      )}
    />
  );
};

export const DepositCryptoForm = () => {
  const text = useText({ namespace: 'deposit' });
  // The minimum is shown only above 0, formatted with 0 as the precision if the currency has none.
  // The hint for an empty list compares the length with 0, so it stays hidden while `networks` is
  // undefined.
  const { currency, networks, selectedNetwork, onRetryNetworks } = useDepositCryptoContext();
  return (
    <SvView style={GlobalStyles.gp4}>
      <CryptoCurrencyField storageName="deposit" disableRule={isClosed} />
      <NetworkField />
      {selectedNetwork && selectedNetwork.depositMin > 0 ? (
        <DepositWithdrawMinAmountHint
          type="deposit"
          currency={currency}
          network={selectedNetwork.name}
          minAmount={selectedNetwork.depositMinStr(currency.precision ?? 0)}
        />
      ) : null}
      {networks?.length === 0 ? <SvHint variant="error">{text('inactive.empty')}</SvHint> : null}
      {onRetryNetworks ? <RetryHint message={text('notLoaded')} onRetry={onRetryNetworks} /> : null}
    </SvView>
  );
};
