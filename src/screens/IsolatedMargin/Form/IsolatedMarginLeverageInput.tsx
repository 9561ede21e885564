/*
 * Lets the user choose the leverage of a position through a read-only field that opens a modal.
 * The form in the modal works on its own draft, so typing or dragging leaves the order untouched
 * until the user confirms. Confirming passes the number up, where it is turned into a string,
 * written to the `margin` form field, and the modal is closed. The market's maximum, read from the
 * pair config, bounds the draft and also decides whether the modal can be opened at all.
 */
import { useState } from 'react';
import { useController } from 'react-hook-form';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useMissingMarginList } from '#/data/markets/marketData';
import { useLeveragePairConfig } from '#/data/markets/pairs';
import { useText } from '#/data/ui/useText';
import { SvHint, SvModal, SvText, SvTextInput, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import type { Pair } from '#/models/pair';
import type { OrderSide } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { APP_CUSTOM_MARKS, MIN_MARGIN } from '../constants';
import { AmountWithSliderInput } from './AmountWithSliderInput';
import { useIsolatedMarginFormContext } from './IsolatedMarginFormProvider';

/**
 * The lower bound is inclusive and the upper one is not: 2 shows no hint, 3 and 10 show the
 * warning, 11 shows the error.
 */
const RISKY_FROM = 3;
const VERY_RISKY_ABOVE = 10;

/**
 * Space for the warning, in points. It appears and disappears while the user drags the slider, and
 * must not move what is below it.
 */
const HINT_ROOM = { minHeight: 96 };

/**
 * The colour and the choice of text follow the chosen leverage, but the number put into the text
 * is the market's maximum. The outer view stays mounted when there is no hint, which is what keeps
 * the room reserved.
 */
const RiskHint = ({ leverage, maxLeverage }: { leverage: number; maxLeverage: number }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const isVeryRisky = leverage > VERY_RISKY_ABOVE;
  return (
    <SvView style={HINT_ROOM}>
      {leverage < RISKY_FROM ? null : (
        <SvHint
          variant={isVeryRisky ? 'error' : 'warning'}
          textProps={{ variant: 'body2-regular' }}
        >
          {text(isVeryRisky ? 'tooHighMarginDesc' : 'highMarginDesc', {
            leverage: String(maxLeverage),
          })}
        </SvHint>
      )}
    </SvView>
  );
};

type LeverageFormProps = {
  pair: Pair;
  orderSide: OrderSide;
  maxLeverage: number;
  value: number;
  onConfirm: (leverage: number) => void;
};

const LeverageForm = ({ pair, orderSide, maxLeverage, value, onConfirm }: LeverageFormProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // `value` only seeds the draft. A later change of the prop does not reach a form that is already
  // mounted.
  const [leverage, setLeverage] = useState(value);
  // Both ends are allowed. The check is needed because typing can leave the draft outside the
  // range, even though the slider is given the same bounds.
  const isOffered = (wanted: number) => wanted >= MIN_MARGIN && wanted <= maxLeverage;
  const stepTo = (wanted: number) => {
    // A step that would leave the range is ignored: with a maximum of 5, plus at 5 asks for 6 and
    // the draft stays 5.
    if (isOffered(wanted)) setLeverage(wanted);
  };
  return (
    <ConfirmModalLayout
      enableDynamicSizing
      contentStyle={GlobalStyles.gp4}
      onConfirm={() => {
        // An out-of-range draft is not passed on, so the order keeps its previous leverage.
        if (isOffered(leverage)) onConfirm(leverage);
      }}
    >
      <SvText variant="body2-regular" color="textSecondary">
        {text('marginDesc', { symbol: pair.quoteCurrencyName() })}
      </SvText>
      <AmountWithSliderInput
        inputProps={{
          label: text('margin'),
          showLabel: true,
          showPlaceholder: false,
          autoFocus: true,
          ltr: true,
          precision: 0,
          value: leverage ? String(leverage) : '',
          // Typing is not clamped, so that a number can be entered digit by digit. Cleared or
          // non-numeric text becomes 0, which the field shows as blank and which cannot be
          // confirmed while it is below `MIN_MARGIN`.
          onChange: (typed) => setLeverage(Number(typed) || 0),
          onPlus: () => stepTo(leverage + 1),
          onMinus: () => stepTo(leverage - 1),
        }}
        sliderProps={{
          'aria-label': text('margin'),
          value: leverage,
          min: MIN_MARGIN,
          max: maxLeverage,
          step: Math.max(1, maxLeverage - MIN_MARGIN),
          customMarks: APP_CUSTOM_MARKS[maxLeverage],
          equal: false,
          pureValue: true,
          side: orderSide,
          onChange: setLeverage,
        }}
      />
      <RiskHint leverage={leverage} maxLeverage={maxLeverage} />
    </ConfirmModalLayout>
  );
};

type IsolatedMarginLeverageModalProps = {
  pair: Pair;
  orderSide: OrderSide;
  value: number;
  error?: string;
  onChange: (leverage: string) => void;
};

/**
 * Takes everything about the order through props and does not touch the form context. `value` is a
 * number but `onChange` reports a string, so callers must convert if they keep it as a number.
 */
export const IsolatedMarginLeverageModal = ({
  pair,
  orderSide,
  value,
  error,
  onChange,
}: IsolatedMarginLeverageModalProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { maxLeverage } = useLeveragePairConfig(pair.pairId);
  // A missing maximum alone does not prove that the market has no leverage, because the list may
  // not be there yet. In that case the field is merely disabled, without the "no leverage" text.
  // Keep the hook as the first operand: behind `&&` it would run on some renders only, which React
  // forbids.
  const isWithout = !useMissingMarginList('leveragePairs') && !maxLeverage;
  const [open, setOpen] = useState(false);
  return (
    <>
      <SvTextInput
        readOnly
        ltr
        size="md"
        label={text('margin')}
        value={isWithout ? EMPTY_STRING : `${value}X`}
        endIcon={open ? 'arrow_drop_up' : 'arrow_drop_down'}
        disabled={!maxLeverage}
        error={Boolean(error)}
        helperText={isWithout ? text('noLeverage') : error}
        testID="position-leverage"
        onPress={() => {
          if (maxLeverage) setOpen(true);
        }}
      />
      <SvModal
        enableDynamicSizing
        title={text('margin')}
        open={open}
        onClose={() => setOpen(false)}
      >
        <LeverageForm
          pair={pair}
          orderSide={orderSide}
          maxLeverage={maxLeverage}
          value={value}
          onConfirm={(leverage) => {
            // The form stores the leverage as text, like the guarantee.
            onChange(String(leverage));
            setOpen(false);
          }}
        />
      </SvModal>
    </>
  );
};

export const IsolatedMarginLeverageInput = () => {
  const { control, pair, orderSide, leverage } = useIsolatedMarginFormContext();
  // The controller supplies the error and the setter only. The number on display is the context's
  // `leverage`, not `field.value`.
  const { field, fieldState } = useController({
    control,
    name: 'margin',
    rules: { required: true },
  });
  return (
    <IsolatedMarginLeverageModal
      pair={pair}
      orderSide={orderSide}
      value={leverage}
      error={fieldState.error?.message}
      onChange={field.onChange}
    />
  );
};
