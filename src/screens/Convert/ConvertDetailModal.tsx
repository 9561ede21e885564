/*
 * Asks the user to confirm a quote before it expires. The form field `showConvertDetailModal`
 * opens the modal, and closing it sends `quoteLeft` through `change`. While time remains, the
 * button calls `onVerify`; after that it submits the form again to get a new quote. Currencies and
 * amounts come from the quote in the context, not from the form's current values.
 */
import { useSyncExternalStore } from 'react';
import { useWatch } from 'react-hook-form';
import { CoinIcon } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvHint, SvIcon, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/kit/ConfirmModalLayout';
import { DashLine } from '#/kit/DashLine';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { ConversionRateWrapper } from './ConversionRateWrapper';
import { useConvertContext } from './ConvertProvider';
import { secondsLeft } from './convertRules';
import { useSideLook } from './useSideLook';

/**
 * In milliseconds. Looking four times per second keeps the countdown at most about a quarter of a
 * second behind the clock.
 */
const LOOK_AT_CLOCK = 250;

/**
 * Defined outside the component so that its identity is stable: `useSyncExternalStore` subscribes
 * again whenever it gets another function. A look causes a render only if the number of seconds
 * has changed.
 */
const everyMoment = (look: () => void) => {
  const timer = setInterval(look, LOOK_AT_CLOCK);
  return () => clearInterval(timer);
};

/**
 * Calculated from the clock: timers pause while the phone sleeps, and the price may have expired.
 */
const useSecondsLeft = (expiresAt: number | null) =>
  useSyncExternalStore(everyMoment, () => secondsLeft(expiresAt, Date.now()));

/**
 * For example, 75 seconds give 1 and 15, shown as 01:15. Minutes don't roll over into hours, so
 * 3600 seconds give 60:00.
 */
const countText = (seconds: number) =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');

/**
 * A long amount is cut to one line and shrinks, which leaves room for the symbol. An empty amount
 * is shown as 0.
 */
const QuotedAmount = ({ currency, amount }: { currency: Currency; amount: string }) => (
  <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.flexShrink, GlobalStyles.gp2]}>
      <CoinIcon currency={currency} size={16} showSymbol={false} />
      <SvText ltr variant="subtitle1-medium" numberOfLines={1} style={GlobalStyles.flexShrink}>
        {addComma(amount || '0')}
      </SvText>
    </SvView>
    <SvText variant="body1-medium" uppercase>
      {currency.symbol}
    </SvText>
  </SvView>
);

const QuoteDetails = ({ onVerify }: { onVerify: () => void }) => {
  const text = useText({ namespace: 'convert' });
  const { colors } = useAppTheme();
  const {
    quoted: { base, quote, orderSide },
    conversionRate,
    conversionRateBaseOnAmount,
    createConvertExpireTime,
    handleSubmit,
    onSubmit,
  } = useConvertContext();
  // Uses the side of the quote, so the button describes the trade that will be verified.
  const { label, buttonProps } = useSideLook(text('convert.convert'), orderSide);
  const remaining = useSecondsLeft(createConvertExpireTime);
  // Only null means expired. A remaining time of 0 would still be shown as 00:00, with the button
  // verifying the quote.
  const isExpired = remaining === null;

  return (
    <ConfirmModalLayout
      // Remounts the button when the price expires, so that a late tap to accept it isn't taken for
      // a tap on "refresh": buttons ignore taps just after they are mounted.
      key={String(isExpired)}
      enableDynamicSizing
      closeOnConfirm={false}
      confirmText={isExpired ? text('convert.refresh') : `${label} (${countText(remaining)})`}
      confirmButtonProps={isExpired ? undefined : buttonProps}
      onConfirm={isExpired ? handleSubmit(onSubmit) : onVerify}
    >
      <SvCard variant="outlined" style={GlobalStyles.gp4}>
        <QuotedAmount currency={base} amount={conversionRateBaseOnAmount.base} />
        <SvIcon name="south" size={16} iconColor="secondary" />
        <QuotedAmount currency={quote} amount={conversionRateBaseOnAmount.quote} />
        <DashLine dashColor={colors.border} />
        <ConversionRateWrapper base={base} quote={quote} conversionRate={conversionRate} />
      </SvCard>
      {isExpired ? (
        <SvHint style={GlobalStyles.mt4}>{text('convert.conversionRateIsExpired')}</SvHint>
      ) : null}
    </ConfirmModalLayout>
  );
};

/** The confirmation of a quote, with a countdown to its expiry. */
export const ConvertDetailModal = ({ onVerify }: { onVerify: () => void }) => {
  const text = useText({ namespace: 'convert' });
  const { control, change } = useConvertContext();
  const open = useWatch({ control, name: 'showConvertDetailModal' });
  return (
    <SvModal
      enableDynamicSizing
      open={open}
      title={text('convert.finalConfirmation')}
      onClose={() => change({ type: 'quoteLeft' })}
    >
      <QuoteDetails onVerify={onVerify} />
    </SvModal>
  );
};
