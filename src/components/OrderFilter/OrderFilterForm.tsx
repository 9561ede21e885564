/*
 * Connects the filter's input components to a form that the caller passes in as `filter`. Each
 * input writes its choice with `setValue`, and the watched values flow back into the inputs.
 * Nothing is applied to the list until confirm or clear calls `onSubmit`.
 */
import type { ComponentProps } from 'react';
import { useWatch } from 'react-hook-form';
import { FilterForm } from '#/components/FilterForm/FilterForm';
import { MarketSelect } from '#/components/MarketSelect/MarketSelect';
import type { OrderFilterContext } from './createOrderFilter';
import { OrderSideBoxes } from './OrderSideBoxes';
import { OrderStatusBoxes } from './OrderStatusBoxes';

/**
 * The props for the boxes are picked from the components themselves, so their types stay in step.
 */
type OrderFilterFormProps = Pick<ComponentProps<typeof FilterForm>, 'clearFirst'> &
  Pick<ComponentProps<typeof OrderSideBoxes>, 'keepsOne'> &
  Pick<ComponentProps<typeof OrderStatusBoxes>, 'statuses' | 'cellWidth' | 'columnGap'> & {
    filter: OrderFilterContext;
  };

/** Filters by market and side, and in the order history also by status. */
export const OrderFilterForm = ({
  filter: { control, setValue, handleSubmit, getValues, onSubmit },
  clearFirst,
  keepsOne,
  ...statusBoxes
}: OrderFilterFormProps) => {
  // Subscribes to the form: `setValue` alone wouldn't render this component again, and the inputs
  // would keep showing the old choice.
  const { pairId, orderSide, orderStatus, tab } = useWatch({ control });
  // Clearing bypasses the form and submits only the tab, so the user stays on the same list
  // without any filter values.
  return (
    <FilterForm
      clearFirst={clearFirst}
      onConfirm={handleSubmit(onSubmit)}
      onClear={() => onSubmit({ tab: getValues('tab') })}
    >
      <MarketSelect
        variant="select"
        pairId={pairId}
        onItemPress={(chosen) => setValue('pairId', chosen)}
      />
      <OrderSideBoxes
        keepsOne={keepsOne}
        value={orderSide}
        onChange={(side) => setValue('orderSide', side)}
      />
      {tab === 'ordersHistory' ? (
        <OrderStatusBoxes
          {...statusBoxes}
          value={orderStatus}
          onChange={(statuses) => setValue('orderStatus', statuses)}
        />
      ) : null}
    </FilterForm>
  );
};
