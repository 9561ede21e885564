/*
 * Lets the user choose between a limit and a market order, either in a tab switcher or in a select
 * with a leverage button beside it. The choice is not kept here: it comes in as value, and a new
 * one goes out through onChange. The leverage button is part of the select variant only, and takes
 * the market and the order side along to the isolated-margin page.
 */
import { memo, useMemo } from 'react';
import { ArrowButton } from '#/components';
import { useLeveragePairConfig } from '#/data/markets/pairs';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvSelect, SvTabController, SvView } from '#/kit';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';
import type { OrderSide, OrderType } from '../OrderForm/orderSums';

type FormOrderTypeSelectProps = {
  value?: OrderType;
  pairId: number;
  orderSide: OrderSide;
  variant?: 'switcher' | 'select';
  onChange: (type: OrderType) => void;
};

/**
 * In points. In a narrower window, the leverage button gets a shorter label, so that the select
 * next to it has space for its text.
 */
const NARROW_WINDOW = 360;

/** The height of the select next to the button. */
const NARROW = { height: 32 };

/** Opens the isolated-margin page of the market; hidden if the market has no leverage. */
const LeverageButton = ({ pairId, side }: { pairId: number; side: OrderSide }) => {
  const text = useText({ namespace: 'trade' });
  const { navigateTradeScreen } = useAppNavigation();
  const { maxLeverage: leverage } = useLeveragePairConfig(pairId);
  // At a width of exactly 360 the full label still shows; at 359 a leverage of 5 is written as 5X.
  const isNarrow = useWindowSize().width < NARROW_WINDOW;
  // The negated comparison also hides the button for undefined or NaN, which a test for leverage
  // <= 0 would let through.
  if (!(leverage > 0)) return null;
  return (
    <ArrowButton
      size="xsm"
      edge={undefined}
      style={NARROW}
      contentStyle={[NARROW, { gap: 2, paddingHorizontal: 4 }]}
      bgColor="primary50"
      textColor="textMain"
      onPress={() => navigateTradeScreen({ pairId, side }, 'ISOLATED_MARGIN')}
    >
      {isNarrow ? `${leverage}X` : text('maxMarginLeverage', { leverage })}
    </ArrowButton>
  );
};

/**
 * The comparison at the end leaves out onChange, so a new callback alone causes no render and the
 * one from the last render stays in use. Callers must pass a callback that still works when it is
 * old, such as one that only calls a state setter.
 */
export const FormOrderTypeSelect = memo(
  ({ value, pairId, orderSide, variant = 'switcher', onChange }: FormOrderTypeSelectProps) => {
    const text = useText({ namespace: 'trade' });
    const types = useMemo<{ value: OrderType; label: string; title: string }[]>(
      () =>
        (
          [
            ['LIMIT', text('limit')],
            ['MARKET', text('market')],
          ] as const
        ).map(([type, name]) => ({ value: type, label: name, title: name })),
      [text],
    );

    // Without a value the switcher marks LIMIT, while the select below gets undefined as it is.
    if (variant === 'switcher') {
      return <SvTabController items={types} selected={value || 'LIMIT'} onChange={onChange} />;
    }
    return (
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
        <SvView style={GlobalStyles.flex1}>
          <SvSelect
            size="sm"
            modalTitle={text('form.orderType')}
            items={types}
            value={value}
            onChange={onChange}
          />
        </SvView>
        <LeverageButton pairId={pairId} side={orderSide} />
      </SvView>
    );
  },
  (before, after) =>
    (['value', 'pairId', 'orderSide', 'variant'] as const).every(
      (name) => before[name] === after[name],
    ),
);
