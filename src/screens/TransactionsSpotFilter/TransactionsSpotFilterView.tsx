/*
 * Lets the user pick the currency to filter by. The form lives in the provider's context: a pick
 * is written there, useWatch re-renders the select with it, and confirming goes through
 * handleSubmit to onSubmit.
 */
import { useWatch } from 'react-hook-form';
import { CurrencySelect, FilterForm } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvCard } from '#/kit';
import { useTransactionsSpotFilterContext } from './TransactionsSpotFilterProvider';

export const TransactionsSpotFilterView = () => {
  const text = useText();
  // Clearing passes an empty object straight to onSubmit, past handleSubmit, so the currency held
  // by the form plays no part.
  const { control, setValue, handleSubmit, onSubmit } = useTransactionsSpotFilterContext();
  const currencyId = useWatch({ control, name: 'currencyId' });
  return (
    <SvCard fullscreen>
      <FilterForm onConfirm={handleSubmit(onSubmit)} onClear={() => onSubmit({})}>
        <CurrencySelect
          fullScreen
          variant="select"
          label={text('selectCryptoCurrency')}
          placeholder={text('selectCryptoCurrency')}
          showIcon={false}
          storageName="search"
          currencyId={currencyId}
          onItemPress={(chosen) => setValue('currencyId', chosen)}
        />
      </FilterForm>
    </SvCard>
  );
};
