import { SvStatus, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { OrderCardFrame, type OrderCardVariantProps } from './OrderCardFrame';
import { useOrderLabels } from './orderLabels';

/** A trade in a wallet. Whatever its status, some of it was traded: so the pill tells of success. */
export const OrderCardList = ({ order, pair, onPress }: OrderCardVariantProps) => {
  const labels = useOrderLabels(order);
  return (
    <OrderCardFrame bgColor="background" onPress={onPress}>
      {/* As wide inside as the cards of deposits and transfers beside it. */}
      <SvView style={[GlobalStyles.gp2, GlobalStyles.p1]}>
        <SvView style={GlobalStyles.flexRowBetween}>
          <SvText variant="body2-regular">{labels.side}</SvText>
          <SvText ltr variant="body2-regular">
            {`${order.amountStr(pair.baseCurrency.precision)} ${pair.baseSymbol()}`}
          </SvText>
        </SvView>
        <SvView style={GlobalStyles.flexRowBetween}>
          <SvText ltr variant="caption-regular" color="textSecondary">
            {order.date('HH:mm - YYYY/MM/DD')}
          </SvText>
          <SvStatus variant="success" size="sm" message={labels.status} />
        </SvView>
      </SvView>
    </OrderCardFrame>
  );
};
