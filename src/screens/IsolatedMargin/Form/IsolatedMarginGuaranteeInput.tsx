/*
 * Renders the amount a user puts up for an isolated margin position, and a balance row with a
 * deposit button. The controller binds the `guarantee` form field to three checks, then hands the
 * value, the error key and the handlers to a memoised input that knows nothing of the form.
 * Limits, leverage and balance come from the form context, and a change in them runs the checks
 * again only while the field has an error. The balance row reads the same context but does not
 * write to the form.
 */
import { memo, useEffect } from 'react';
import { useController } from 'react-hook-form';
import { KeyValue } from '#/components';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvCurrencySliderInput, SvIconButton, SvText, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import type { UserFund } from '#/models/userFund';
import type { OrderSide } from '#/services/isolatedMargin/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma, convertNumberToText } from '#/utils/numberUtils';
import { ISOLATED_MARGIN_ERRORS } from '../constants';
import { useIsolatedMarginFormContext } from './IsolatedMarginFormProvider';
import { lowFundValidation, maxPositionValidation, minInvestmentValidation } from './positionSums';

type IsolatedMarginGuaranteeInputProps = {
  pair: Pair;
  orderSide: OrderSide;
  precision: number;
  minInvest: number;
  maxPositionSize: number;
  /**
   * Left undefined when the balance is unknown: the slider then gets no total, and the balance
   * check lets the amount pass.
   */
  quoteFund?: UserFund;
  value: string;
  /** A translation key of the `isolatedMargin` namespace. */
  error?: string;
  onChange: (value: string) => void;
  onBlur: () => void;
};

/**
 * Space for the error message, in points. The message changes when the field loses focus, and must
 * not move the button that is being pressed.
 */
const HELPER_ROOM = 40;

/**
 * `memo` compares props shallowly, so an inline object or a fresh handler from the caller would
 * make it render every time.
 */
export const IsolatedMarginGuaranteeInput = memo(
  ({
    pair,
    orderSide,
    precision,
    minInvest,
    maxPositionSize,
    quoteFund,
    value,
    error,
    onChange,
    onBlur,
  }: IsolatedMarginGuaranteeInputProps) => {
    const text = useText({ namespace: 'isolatedMargin' });
    // Only rial markets spell the amount out. The words share the helper slot with the error,
    // which replaces them as long as it is set.
    const inWords = pair.isRialMarket() ? convertNumberToText(value, text) : '';
    return (
      <SvCurrencySliderInput
        showLabel
        showPlaceholder={false}
        noActions
        center={false}
        ltr
        label={text('guarantee')}
        tooltip={{ info: text('guaranteeDesc'), title: text('guarantee') }}
        precision={precision}
        endText={pair.quoteSymbol()}
        error={Boolean(error)}
        helperRoom={HELPER_ROOM}
        helperComponent={
          <SvText
            variant="caption-regular"
            color={error ? 'error' : 'textSecondary'}
            aria-live={error ? 'polite' : 'off'}
          >
            {error
              ? text(error, {
                  min: addComma(minInvest, { precision: 0 }),
                  max: addComma(maxPositionSize, { precision: 0 }),
                  symbol: pair.quoteCurrencyName(),
                })
              : inWords}
          </SvText>
        }
        side={orderSide}
        totalValue={quoteFund?.available}
        testID="position-guarantee"
        value={value}
        onChange={onChange}
        onBlur={onBlur}
      />
    );
  },
);

export const IsolatedMarginGuaranteeInputController = () => {
  const {
    control,
    pair,
    quoteCurrency,
    orderSide,
    leverage,
    minInvest,
    maxPositionSize,
    quoteFund,
    trigger,
  } = useIsolatedMarginFormContext();
  // A validator passes by returning undefined. A returned string marks the field as invalid and
  // becomes `fieldState.error.message`, which the input uses as a translation key.
  const { field, fieldState } = useController({
    control,
    name: 'guarantee',
    rules: {
      validate: {
        // The minimum itself is accepted: with a minimum of 2, "2" passes and "1.99" returns the
        // error key.
        [ISOLATED_MARGIN_ERRORS.MIN_INVESTMENT]: (value) =>
          minInvestmentValidation(value, minInvest),
        // The cap applies to the leveraged size, not to the guarantee alone: 20,000,001 at 5x
        // makes 100,000,005 and fails a cap of 100,000,000.
        [ISOLATED_MARGIN_ERRORS.MAX_INVESTMENT]: (value) =>
          maxPositionValidation(value, leverage, maxPositionSize),
        // An unknown balance is not checked here: the server rejects the request if it is too low.
        [ISOLATED_MARGIN_ERRORS.QUOTE_NOT_ENOUGH_FUND]: (value) =>
          quoteFund && lowFundValidation(value, quoteFund.available),
      },
    },
  });

  // Read through `.current` so that the effect sees the newest error state without running each
  // time an error appears or clears.
  const hasError = useLatest(Boolean(fieldState.error));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed limit may resolve the error
  useEffect(() => {
    // Without this condition, a limit or balance that arrives late would flag a field the user has
    // not finished. With it, an existing error can clear itself: 20,000,001 fails a cap of
    // 100,000,000 at 5x, but passes once the leverage drops to 4x, as the size is then 80,000,004.
    if (hasError.current) void trigger('guarantee');
  }, [leverage, minInvest, maxPositionSize, quoteFund?.available, trigger, hasError]);

  return (
    <IsolatedMarginGuaranteeInput
      pair={pair}
      orderSide={orderSide}
      precision={quoteCurrency.precision}
      minInvest={minInvest}
      maxPositionSize={maxPositionSize}
      quoteFund={quoteFund}
      value={field.value}
      error={fieldState.error?.message}
      onChange={field.onChange}
      onBlur={field.onBlur}
    />
  );
};

const RIAL_DEPOSIT = { screen: 'RIAL_DEPOSIT', tab: 'RIAL_DEPOSIT' } as const;

export const IsolatedMarginFund = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { navigate } = useAppNavigation();
  const isLoggedIn = useIsLoggedIn();
  const { pair, quoteFund, quoteFundLoading } = useIsolatedMarginFormContext();
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
      <KeyValue
        label={`${text('fund')}:`}
        labelProps={{ variant: 'caption-regular' }}
        value={`${quoteFund?.availableStr() ?? EMPTY_STRING} ${pair.quoteSymbol()}`}
        valueProps={{ variant: 'caption-medium', ltr: true, testID: 'position-fund' }}
        loading={quoteFundLoading}
        style={GlobalStyles.flex1}
      />
      <SvIconButton
        icon="add_circle_Fill"
        size={20}
        iconColor="main2"
        aria-label={text('deposit', { isCommon: true })}
        hitSlop={10}
        onPress={() => {
          // Guests are sent to sign in or sign up, since a deposit needs an account.
          if (isLoggedIn) navigate('DEPOSIT', RIAL_DEPOSIT);
          else navigate('LOGIN_SIGNUP');
        }}
      />
    </SvView>
  );
};
