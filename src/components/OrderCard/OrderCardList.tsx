import { SvStatus, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { OrderCardFrame, type OrderCardVariantProps } from './OrderCardFrame';
import { useOrderLabels } from './orderLabels';

/** An order in a wallet's trade history. It is at least partly filled, so its status is green. */
export const OrderCardList = ({ order, pair, onPress }: OrderCardVariantProps) => {
  const labels = useOrderLabels(order);
  return (
    <OrderCardFrame bgColor="background" onPress={onPress}>
      {/* The same inner width as the deposit and transfer cards in the wallet. */}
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
