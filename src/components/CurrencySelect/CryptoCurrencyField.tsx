import { Controller, useFormContext } from 'react-hook-form';
import type { RecentCurrenciesKind } from '#/data/app/recents';
import { useText } from '#/data/ui/useText';
import type { DisableRule } from './CurrencyList';
import { CurrencySelect } from './CurrencySelect';

type CryptoCurrencyFieldProps = {
  /** The key under which recently selected currencies are stored. */
  storageName: RecentCurrenciesKind;
  disableRule: DisableRule;
  /** Replaces the field's own change handler, for forms that must also update other fields. */
  onChoose?: (currencyId: number) => void;
};

/** Picker for the `currencyId` of the surrounding form. It also shows the user's balances. */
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
