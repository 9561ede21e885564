import { useWatch } from 'react-hook-form';
import { FilterForm, MarketSelect } from '#/components';
import { OrderSideBoxes } from '#/components/OrderFilter/OrderSideBoxes';
import { OrderStatusBoxes } from '#/components/OrderFilter/OrderStatusBoxes';
import type { OrderFilterParams } from '#/constants/routes';
import { SvCard } from '#/kit';
import { useOrdersSpotFilterContext } from './OrdersSpotFilterProvider';

type FieldProps<Name extends keyof OrderFilterParams> = {
  value: OrderFilterParams[Name];
  onChange: (value: OrderFilterParams[Name]) => void;
};

/** Neither side can be chosen too; then both are listed. */
const OrderSide = (props: FieldProps<'orderSide'>) => <OrderSideBoxes {...props} />;

const OrderStatus = (props: FieldProps<'orderStatus'>) => (
  <OrderStatusBoxes
    {...props}
    statuses={['OPEN', 'CANCELED', 'EXECUTED', 'PARTIALLY_EXECUTED']}
    cellWidth="30%"
    columnGap={40}
  />
);

export const OrdersSpotFilterView = () => {
  const { control, setValue, handleSubmit, getValues, onSubmit } = useOrdersSpotFilterContext();
  const { pairId, orderSide, orderStatus, tab } = useWatch({ control });
  return (
    <SvCard fullscreen>
      <FilterForm
        onConfirm={handleSubmit(onSubmit)}
        onClear={() => onSubmit({ tab: getValues('tab') })}
      >
        <MarketSelect
          variant="select"
          pairId={pairId}
          onItemPress={(chosen) => setValue('pairId', chosen)}
        />
        <OrderSide value={orderSide} onChange={(side) => setValue('orderSide', side)} />
        {tab === 'ordersHistory' ? (
          <OrderStatus
            value={orderStatus}
            onChange={(statuses) => setValue('orderStatus', statuses)}
          />
        ) : null}
      </FilterForm>
    </SvCard>
  );
};
