/*
 * Arranges the order forms, the order book and the controls around them. The position "same"
 * stacks the order book above a BUY and a SELL form; otherwise a single form for the chosen side
 * stands next to the order book. The order type is kept here, so both forms follow one choice,
 * while the market, the side and the credit setting come from the trade context.
 */
import { useState } from 'react';
import { ChangeOrderSide, LoginChecker } from '#/components';
import { AccountType } from '#/constants/enums';
import { SvView } from '#/kit';
import { useAppSelector } from '#/state/hooks';
import { PrefsSelectors } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';
import { TradeLayoutOrderbookView } from '../Orderbook/TradeLayoutOrderbookView';
import type { OrderType } from '../OrderForm/orderSums';
import { TradeFormContainer } from '../OrderForm/TradeFormContainer';
import { EnableCredit } from './EnableCredit';
import { FormOrderTypeSelect } from './FormOrderTypeSelect';
import { useTradeLayoutContext } from './TradeLayoutContext';

const FORM_STYLE = GlobalStyles.flex1;

/** The order forms and the order book, in the layout that the user has selected. */
export const TradeLayoutFormView = () => {
  const {
    pair,
    orderSide,
    accountType,
    isCreditEnable,
    onOrderbookClick,
    onChangeOrderSide,
    toggleIsCreditEnable,
  } = useTradeLayoutContext();
  const position = useAppSelector(PrefsSelectors.submitOrderPositionSelector);
  // Belongs to this component rather than to a form, so the choice survives a switch between the
  // two layouts.
  const [type, setType] = useState<OrderType>('LIMIT');

  const isSideBySide = position === 'same';
  // What the forms have in common; the side is added where each one is rendered.
  const form = { pair, type, accountType, isCreditEnable };
  const creditSwitch =
    accountType === AccountType.CROSS_MARGIN ? (
      <EnableCredit value={isCreditEnable} onChange={toggleIsCreditEnable} />
    ) : null;
  // An empty choice is ignored, so the forms keep a valid order type. The select may hold on to an
  // older onChange, which makes no difference here because setType stays the same between renders.
  const typeSelect = (
    <FormOrderTypeSelect
      variant={isSideBySide ? 'switcher' : 'select'}
      pairId={pair.pairId}
      orderSide={orderSide}
      value={type}
      onChange={(chosen) => chosen && setType(chosen)}
    />
  );
  const orderbook = (
    <TradeLayoutOrderbookView
      pair={pair}
      accountType={accountType}
      isCreditEnable={isCreditEnable}
      dualForm={isSideBySide}
      style={isSideBySide ? undefined : GlobalStyles.flex1}
      onOrderbookClick={onOrderbookClick}
    />
  );

  if (isSideBySide) {
    return (
      <SvView style={[GlobalStyles.px3, GlobalStyles.pb4, GlobalStyles.gp3]}>
        {orderbook}
        {typeSelect}
        {creditSwitch}
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
          <TradeFormContainer {...form} side="BUY" style={FORM_STYLE} />
          <TradeFormContainer {...form} side="SELL" style={FORM_STYLE} />
        </SvView>
      </SvView>
    );
  }
  // The form column comes first in the code, so "end" reverses the row to move it to the other
  // side of the order book. The column takes 55% of the width, and the order book is given flex1
  // to fill the rest.
  return (
    <SvView
      style={[
        position === 'end' ? GlobalStyles.flexRowReverse : GlobalStyles.flexRow,
        GlobalStyles.px3,
        GlobalStyles.pb4,
        GlobalStyles.gp2,
      ]}
    >
      <SvView style={[{ width: '55%' }, GlobalStyles.gp3]}>
        <ChangeOrderSide value={orderSide} onChange={onChangeOrderSide} />
        <LoginChecker>{creditSwitch}</LoginChecker>
        {typeSelect}
        <TradeFormContainer {...form} side={orderSide} />
      </SvView>
      {orderbook}
    </SvView>
  );
};
