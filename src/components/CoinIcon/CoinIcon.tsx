/*
 * Shows a currency as an icon with its symbol and name beside it, or a market as an icon with its
 * full name underneath. The `variant` selects one of two layouts, and the remaining props pass
 * through unchanged. The two treat missing data differently: a missing currency renders nothing, a
 * missing pair throws.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SvAvatar, SvText, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import type { Currency } from '#/models/currency';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * The pair layout uses only `size`, `nameTextProps` and `contentStyle`; the other options apply to
 * currencies alone.
 */
type LookProps = {
  size?: number;
  /**
   * On by default for currencies, so `inline` repeats the symbol unless this is set to false.
   */
  showSymbol?: boolean;
  showName?: boolean;
  /** Shows the symbol in parentheses after the name. */
  inline?: boolean;
  /**
   * Spread after the defaults, so these can override the style of the separate symbol. The inline
   * symbol in parentheses does not receive them.
   */
  symbolTextProps?: Partial<SvTextProps>;
  nameTextProps?: Partial<SvTextProps>;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

const CoinIconFullVariant = ({
  currency,
  size = 32,
  showSymbol = true,
  showName,
  inline,
  symbolTextProps,
  nameTextProps,
  contentStyle,
  style,
}: LookProps & { currency?: Currency | null }) => {
  // Lets a caller render the icon while its currency is still unknown.
  if (!currency) return null;
  return (
    <SvView row style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp2, style]}>
      <SvAvatar src={currency.iconUrl()} size={size} />
      <SvView style={[GlobalStyles.alignItemsStart, contentStyle]}>
        {showSymbol && (
          <SvText
            variant="body2-regular"
            color="textSecondary"
            uppercase
            forceEn
            {...symbolTextProps}
          >
            {currency.symbol}
          </SvText>
        )}
        <SvView row style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
          {showName && (
            <SvText variant="body2-medium" lineHeight={24} uppercase {...nameTextProps}>
              {currency.nameText()}
            </SvText>
          )}
          {inline && (
            <SvText variant="body2-regular" color="textSecondary" uppercase>
              {`(${currency.symbol})`}
            </SvText>
          )}
        </SvView>
      </SvView>
    </SvView>
  );
};

const CoinIconPairVariant = ({
  pair,
  size = 32,
  nameTextProps,
  contentStyle,
}: LookProps & { pair?: Pair | null }) => {
  // Thrown during rendering, so it reaches the nearest error boundary. Callers must have the pair
  // before they choose this variant.
  if (!pair) throw new Error('Should pass Pair');
  return (
    <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp4, contentStyle]}>
      <SvAvatar src={pair.iconUrl()} size={size} />
      <SvText variant="subtitle2-medium" {...nameTextProps}>
        {pair.fullName()}
      </SvText>
    </SvView>
  );
};

type CoinIconProps = LookProps & {
  variant?: 'currency' | 'pair';
  currency?: Currency | null;
  pair?: Pair | null;
};

/**
 * The comparison is shallow: style or text props created inline by the parent differ on each
 * render and defeat the memo.
 */
export const CoinIcon = memo(({ variant = 'currency', currency, pair, ...look }: CoinIconProps) =>
  variant === 'pair' ? (
    <CoinIconPairVariant pair={pair} {...look} />
  ) : (
    <CoinIconFullVariant currency={currency} {...look} />
  ),
);
