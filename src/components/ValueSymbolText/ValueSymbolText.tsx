/*
 * Lays out a value and its symbol in one row, optionally with `≈` before them and an action after
 * them. Value and symbol are separate texts, so each can be styled through its own props, which
 * override the defaults.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';
import { ApproximateIcon } from './ApproximateIcon';

type ValueSymbolTextProps = {
  value: ReactNode;
  /**
   * An empty symbol is left out entirely, so it adds no gap to the row.
   */
  symbol?: string;
  withApproximateIcon?: boolean;
  valueProps?: Partial<SvTextProps>;
  symbolProps?: Partial<SvTextProps>;
  /** Content after the symbol. */
  action?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * True by default, which keeps the value before its symbol in a right-to-left layout too.
   */
  ltr?: boolean;
};

export const ValueSymbolText = ({
  value,
  symbol,
  withApproximateIcon,
  valueProps,
  symbolProps,
  action,
  containerStyle,
  ltr = true,
}: ValueSymbolTextProps) => (
  <SvView
    ltr={ltr}
    style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp1, containerStyle]}
  >
    {withApproximateIcon && <ApproximateIcon />}
    <SvText ltr={ltr} variant="body2-medium" {...valueProps}>
      {value}
    </SvText>
    {symbol ? (
      <SvText variant="body2-regular" color="textSecondary" {...symbolProps}>
        {symbol}
      </SvText>
    ) : null}
    {action}
  </SvView>
);
