/*
 * Shows a full-screen sheet with a form for the constraint price, the stop loss and the take
 * profit. The form starts from `value`, and each field registers itself through `control` together
 * with its own validator. Pressing the confirm button runs the validators: if one returns a
 * translation key, it appears below its field and nothing is submitted; otherwise all three
 * settings go through `onConfirm` to the caller's `onChange`. The sheet does not close itself
 * after that, because `open` belongs to the caller.
 */
import { type ReactNode, useState } from 'react';
import { type Control, useController, useForm, useFormContext, useWatch } from 'react-hook-form';
import type { ActivateInputValue } from '#/components';
import { useText } from '#/data/ui/useText';
import { MoneyForm, SvButton2, SvHint, SvModal, SvText, SvView } from '#/kit';
import { KeyboardAwareScrollView } from '#/layouts/keyboardScroll';
import { IsolatedMarginFunctions } from '#/models/isolatedMarginFunctions';
import type { Pair } from '#/models/pair';
import type { OrderSide } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { ISOLATED_MARGIN_ERRORS, NO_PRICE, type PositionOptionals } from '../constants';
import { OptionalInput } from './OptionalInput';

type Optionals = Required<PositionOptionals>;

type FormProps = {
  pair: Pair;
  /** The position's side, which the stop loss and the take profit are validated for. */
  orderSide: OrderSide;
  /**
   * The opening price that both validators compare with. OptionalInputsEdit passes the limit price
   * while the position has no opening price, and 0 if there is neither.
   */
  price: number;
  /**
   * Used for the stop loss only. It can be infinite: OptionalInputsEdit passes positive infinity
   * for a short without a liquidation price, and 0 for a long without one.
   */
  liquidPrice: number;
  /** The side of the order that the constraint price limits. Defaults to `orderSide`. */
  constraintOrderSide?: OrderSide;
  /**
   * Hides the field but does not remove `constraintPrice` from the submitted settings, which keep
   * its default value. A caller that hides it has to leave it out of the request, as
   * OptionalInputsEdit does.
   */
  withConstraintPrice?: boolean;
};

/**
 * Keyed by the side of the limited order, not of the position: a buy has a maximum price and a
 * sell a minimum. Closing a long is a sell, so it gets the SELL texts although `orderSide` is BUY.
 */
const CONSTRAINT_TEXTS = {
  BUY: { label: 'maxBuyPrice', placeholder: 'maxBuyPricePlaceholder', tooltip: 'maxPriceInfo' },
  SELL: { label: 'minSellPrice', placeholder: 'minSellPricePlaceholder', tooltip: 'minPriceInfo' },
} as const;

type FieldTexts = Record<'label' | 'placeholder' | 'tooltip', string>;

type PriceFieldProps = {
  control: Control<Optionals>;
  name: keyof Optionals;
  /** Validators that return a translation key of the `isolatedMargin` namespace. */
  validate: Record<string, (setting: ActivateInputValue) => string | undefined>;
  pair: Pair;
  texts: FieldTexts;
  noBorder?: boolean;
  children?: ReactNode;
};

/**
 * Connects one setting of the form to an OptionalInput. A string returned by a validator becomes
 * the error's message, and undefined means valid. The message is passed on as an untranslated key,
 * because OptionalInput translates `helperText` itself; translating it here too would look up the
 * finished text as a key.
 */
const PriceField = ({ control, name, validate, pair, texts, ...inputProps }: PriceFieldProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { field, fieldState } = useController({ control, name, rules: { validate } });
  return (
    <OptionalInput
      {...inputProps}
      pair={pair}
      label={text(texts.label)}
      tooltip={text(texts.tooltip)}
      symbol={pair.quoteCurrency.textBasedOnLang()}
      CurrencyInputProps={{
        precision: pair.quoteCurrency.precision,
        placeholder: text(texts.placeholder),
        testID: `optional-${name}`,
      }}
      error={Boolean(fieldState.error)}
      helperText={fieldState.error?.message}
      value={field.value}
      onChange={field.onChange}
    />
  );
};

const { validateConstraint, validateStopLoss, validateTakeProfit } = IsolatedMarginFunctions;

const Form = ({
  control,
  pair,
  orderSide,
  price,
  liquidPrice,
  constraintOrderSide = orderSide,
  withConstraintPrice = true,
}: FormProps & { control: Control<Optionals> }) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // Kept here and not next to the hint, because OptionalInput unmounts its children while the
  // field is empty. Clearing and refilling the price therefore does not bring a dismissed hint
  // back.
  const [isHintRead, setIsHintRead] = useState(false);
  return (
    <SvView style={GlobalStyles.gp4}>
      {withConstraintPrice ? (
        <PriceField
          control={control}
          name="constraintPrice"
          validate={{
            // Checks the setting on its own, without comparing it to `price`, unlike the two
            // validators below.
            [ISOLATED_MARGIN_ERRORS.REQUIRED]: ({ active, value }) =>
              validateConstraint(active, value),
          }}
          pair={pair}
          texts={CONSTRAINT_TEXTS[constraintOrderSide]}
        >
          {isHintRead ? null : (
            <SvHint
              variant="warning"
              dismissible
              textProps={{ variant: 'body2-regular' }}
              onHide={() => setIsHintRead(true)}
            >
              {text('constraintHint2')}
            </SvHint>
          )}
        </PriceField>
      ) : null}
      <PriceField
        control={control}
        name="stopLoss"
        validate={{
          // The property name becomes the error's type in react-hook-form; the text shown to the
          // user comes from the returned key.
          [ISOLATED_MARGIN_ERRORS.INVALID_SL]: ({ active, value }) =>
            validateStopLoss(active, orderSide, liquidPrice, price, value),
        }}
        pair={pair}
        texts={{ label: 'stopLoss', placeholder: 'stopLossPlaceholder', tooltip: 'stopLossInfo' }}
      />
      <PriceField
        control={control}
        name="takeProfit"
        validate={{
          [ISOLATED_MARGIN_ERRORS.INVALID_TP]: ({ active, value }) =>
            validateTakeProfit(active, orderSide, price, value),
        }}
        pair={pair}
        texts={{
          label: 'takeProfit',
          placeholder: 'takeProfitPlaceholder',
          tooltip: 'takeProfitInfo',
        }}
        noBorder
      />
    </SvView>
  );
};

type OptionalInputsSubmitProps = Pick<ContentProps, 'onConfirm'>;

const OptionalInputsSubmit = ({ onConfirm }: OptionalInputsSubmitProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { control, handleSubmit } = useFormContext<Optionals>();
  // Watches just these two fields, so typing in them renders this footer again without rendering
  // the whole sheet. The hint depends on the switches alone and appears even while the price is
  // still empty.
  const [stopLoss, takeProfit] = useWatch({ control, name: ['stopLoss', 'takeProfit'] });
  return (
    <SvView style={GlobalStyles.gp4}>
      {stopLoss.active || takeProfit.active ? (
        <SvHint textProps={{ variant: 'body2-regular' }}>{text('tpslHint')}</SvHint>
      ) : null}
      <SvButton2 fullWidth onPress={handleSubmit(onConfirm)}>
        {text('confirmChanges')}
      </SvButton2>
    </SvView>
  );
};

type ContentProps = FormProps & {
  value?: Partial<Optionals>;
  onConfirm: (optionals: Optionals) => void;
};

/** Mounted each time the sheet opens, so unconfirmed changes are discarded. */
const OptionalInputs = ({ value, onConfirm, ...formProps }: ContentProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  // Default values are read once, on mount. If the position is refetched while the sheet is open,
  // the new `value` does not overwrite what the user is typing. Settings missing from `value`
  // start as NO_PRICE. Nothing is validated before the first submit; after a failed one,
  // react-hook-form checks a field again whenever it changes.
  const form = useForm<Optionals>({
    defaultValues: {
      constraintPrice: NO_PRICE,
      stopLoss: NO_PRICE,
      takeProfit: NO_PRICE,
      ...value,
    },
    mode: 'onSubmit',
    shouldFocusError: false,
  });
  return (
    <MoneyForm {...form}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[GlobalStyles.flexGrow, GlobalStyles.px4, GlobalStyles.gp6]}
      >
        <SvText variant="body2-regular" color="textSecondary">
          {text('optionalSettingsDesc')}
        </SvText>
        <SvView style={GlobalStyles.flexGrow}>
          <Form control={form.control} {...formProps} />
        </SvView>
        <OptionalInputsSubmit onConfirm={onConfirm} />
      </KeyboardAwareScrollView>
    </MoneyForm>
  );
};

type IsolatedMarginOptionalInputsModalProps = FormProps & {
  open: boolean;
  value?: Partial<Optionals>;
  onClose: () => void;
  /** Must close the sheet if the changes are accepted. Until then, it keeps the entered values. */
  onChange: (optionals: Optionals) => void;
};

export const IsolatedMarginOptionalInputsModal = ({
  open,
  onClose,
  onChange,
  ...contentProps
}: IsolatedMarginOptionalInputsModalProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  return (
    <SvModal
      fullScreen
      enableHandlePanningGesture={false}
      enableContentPanningGesture={false}
      title={text('optionalSettings')}
      open={open}
      onClose={onClose}
    >
      <OptionalInputs {...contentProps} onConfirm={onChange} />
    </SvModal>
  );
};
