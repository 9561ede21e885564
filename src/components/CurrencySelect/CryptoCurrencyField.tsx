import { Controller, useFormContext } from 'react-hook-form';
import type { RecentCurrenciesKind } from '#/data/app/recents';
import { useText } from '#/data/ui/useText';
import type { DisableRule } from './CurrencyList';
import { CurrencySelect } from './CurrencySelect';

type CryptoCurrencyFieldProps = {
  /** Under this name the recent choices are kept. */
  storageName: RecentCurrenciesKind;
  disableRule: DisableRule;
  /** For a form where more than the field changes with the currency. */
  onChoose?: (currencyId: number) => void;
};

/** The `currencyId` of the form around it, chosen among the coins that somebody holds. */
export const CryptoCurrencyField = ({
  storageName,
  disableRule,
  onChoose,
}: CryptoCurrencyFieldProps) => {
  const text = useText();
  const { control } = useFormContext<{ currencyId: number | null }>();
  return (
    <Controller
      control={control}
      name="currencyId"
      rules={{ required: true }}
      render={({ field }) => (
        <CurrencySelect
          fullScreen
          backgroundSeparator
          listVariant="asset"
          storageName={storageName}
          label={text('selectCryptoCurrency')}
          placeholder={text('selectCryptoCurrency')}
          disableRule={disableRule}
          currencyId={field.value}
          onItemPress={onChoose ?? field.onChange}
        />
      )}
    />
  );
};
