/*
 * Lays out an ActivateInput with a help line, optional extra content and a dashed divider. The
 * help line is the translated `helperText` if there is one, otherwise the entered price in words
 * when the pair belongs to a rial market. No state is kept here: the value and its changes pass
 * straight through to ActivateInput, so the caller owns them.
 */
import type { ComponentProps, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ActivateInput, DashLine } from '#/components';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';
import { convertNumberToText } from '#/utils/numberUtils';

type OptionalInputProps = ComponentProps<typeof ActivateInput> & {
  pair: Pair;
  noBorder?: boolean;
  error?: boolean;
  /** A translation key of the `isolatedMargin` namespace. */
  helperText?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** Shown while the field is not empty. */
  children?: ReactNode;
};

/** A price field that can be switched off. */
export const OptionalInput = ({
  pair,
  noBorder,
  error,
  helperText,
  wrapperStyle,
  children,
  CurrencyInputProps,
  value,
  ...inputProps
}: OptionalInputProps) => {
  const text = useText({ namespace: 'isolatedMargin' });
  const { colors } = useAppTheme();
  const price = value?.value;
  // An empty string is falsy, so an empty field gets no words. The text '0' is not empty and still
  // counts as a price, both here and for showing `children`.
  const inWords = price && pair.isRialMarket() ? convertNumberToText(price, text) : undefined;
  return (
    <SvView style={[GlobalStyles.gp4, wrapperStyle]}>
      <ActivateInput
        {...inputProps}
        value={value}
        CurrencyInputProps={{
          ...CurrencyInputProps,
          error,
          helperText: helperText ? text(helperText) : inWords,
        }}
      />
      {price ? children : null}
      {noBorder ? null : <DashLine dashColor={colors.border} />}
    </SvView>
  );
};
