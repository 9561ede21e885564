/*
 * Shows the optional stop loss, take profit and price limit of a position as one pressable card,
 * which counts the active ones and opens a modal to edit them. The three live in the form as a
 * single value under `optionals`, so the modal replaces them together. One check compares them
 * with the side, the price and the liquidation price. It serves as the form rule and runs again on
 * render, to tell which setting the message is about.
 */
import { useController } from 'react-hook-form';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIcon, SvPressable, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { ISOLATED_MARGIN_ERRORS, type PositionOptionals } from '../constants';
import { IsolatedMarginOptionalInputsModal } from '../Optionals/OptionalInputsModal';
import { useIsolatedMarginFormContext } from './IsolatedMarginFormProvider';
import { activePrice, findWrongOptional } from './positionSums';

/**
 * Must equal the number of settings listed in `count` below, or the title would show a wrong
 * total.
 */
const TOTAL = 3;

/**
 * A count of 0 is falsy and selects the plain title, so "0 of 3" is never displayed.
 */
const CardTitle = ({ count }: { count: number }) => (
  <SvText variant="body2-regular" color="textTitle" style={GlobalStyles.flexShrink}>
    {count ? (
      <RichText
        ns="isolatedMargin"
        i18nKey="optionalSettingsInputsCount"
        values={{ count, total: TOTAL }}
        components={[<SvText key="count" variant="caption-regular" color="textSecondary" />]}
      />
    ) : (
      <RichText
        ns="isolatedMargin"
        i18nKey="optionalSettingsInputs"
        components={[<SvText key="optional" variant="body2-regular" color="textTitle" />]}
      />
    )}
  </SvText>
);

type IsolatedMarginOptionalInputsCardProps = {
  value: PositionOptionals;
  onChange: (value: PositionOptionals) => void;
};

export const IsolatedMarginOptionalInputsCard = ({
  value,
  onChange,
}: IsolatedMarginOptionalInputsCardProps) => {
  const { pair, orderSide, price, liquidPrice } = useIsolatedMarginFormContext();
  const { open, onToggle, onClose } = useOpenClose();
  const { constraintPrice, stopLoss, takeProfit } = value;
  // Compares with undefined rather than testing for truth, so an active price of 0 would still
  // count. With two active prices the title gets a count of 2 and a total of 3.
  const count = [constraintPrice, stopLoss, takeProfit].filter(
    (setting) => activePrice(setting) !== undefined,
  ).length;
  return (
    <>
      <SvPressable aria-expanded={open} testID="position-optionals" onPress={onToggle}>
        <SvCard variant="outlined" disablePadding style={[GlobalStyles.px3, GlobalStyles.py2]}>
          <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
            <CardTitle count={count} />
            <SvIcon name={open ? 'keyboard_arrow_up' : 'keyboard_arrow_down'} size={20} />
          </SvView>
        </SvCard>
      </SvPressable>
      <IsolatedMarginOptionalInputsModal
        pair={pair}
        orderSide={orderSide}
        price={price}
        liquidPrice={liquidPrice}
        value={value}
        open={open}
        onClose={onClose}
        onChange={(optionals) => {
          onChange(optionals);
          onClose();
        }}
      />
    </>
  );
};

export const IsolatedMarginOptionalInputController = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { control, orderSide: side, price, liquidPrice } = useIsolatedMarginFormContext();
  // Rebuilt on each render, so it judges the settings by the latest side and prices.
  const findWrong = (optionals: PositionOptionals) =>
    findWrongOptional(optionals, { side, price, liquidPrice });
  const { field, fieldState } = useController({
    control,
    name: 'optionals',
    rules: {
      validate: {
        // The rule's key covers one kind of error, but the message can concern any of the settings
        // `findWrongOptional` checks. For example, a stop loss at 95 suits a long at price 100
        // with liquidation at 90, yet fails for a short at 100 with liquidation at 110.
        [ISOLATED_MARGIN_ERRORS.INVALID_SL]: (optionals) => findWrong(optionals)?.error,
      },
    },
  });
  // The stored error holds only a translation key, so the check runs again to get the setting's
  // name. If the price has since moved and everything fits, this is undefined and the message
  // disappears, even before the form validates again.
  const wrong = fieldState.error && findWrong(field.value);
  return (
    <SvView style={GlobalStyles.gp1}>
      <IsolatedMarginOptionalInputsCard value={field.value} onChange={field.onChange} />
      {wrong ? (
        <SvText variant="caption-regular" color="error" aria-live="polite" style={GlobalStyles.px2}>
          {`${text(wrong.name)}: ${text(wrong.error)}`}
        </SvText>
      ) : null}
    </SvView>
  );
};
