/*
 * Draws one pressable currency row and reports the currency's id when pressed. The outer part sets
 * the height, the padding and the dimmed look of a disabled row, while the variant selects what
 * goes inside. Only the `asset` layout reads the balance, which has to be set on the `Currency`
 * beforehand to be shown.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { CoinIcon } from '#/components/CoinIcon/CoinIcon';
import { ValueSymbolText } from '#/components/ValueSymbolText/ValueSymbolText';
import { EMPTY_STRING } from '#/constants/identifiers';
import { SvPressable, SvView } from '#/kit';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import type { CurrencyListVariant } from './selectCurrencies';

type RowProps = { currency: Currency };

const ListItemList = ({ currency }: RowProps) => (
  <CoinAvatar currency={currency} variant="primary" size="lg" />
);

/** Without an `asset`, the balance is unknown. */
const availableOf = ({ asset }: Currency) => {
  if (!asset) return EMPTY_STRING;
  // Tests the total, not the available amount: a total of 5 with 0 available still goes through
  // `availableStr`, and only a total of 0 gives the plain '0'.
  return asset.total === 0 ? '0' : asset.availableStr();
};

const ListItemAsset = ({ currency }: RowProps) => (
  <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.flex1, GlobalStyles.gp3]}>
    <CoinAvatar currency={currency} variant="primary" size="lg" />
    <ValueSymbolText
      value={availableOf(currency)}
      // Not `symbol`, which can have the suffix "(gold)": the avatar already shows that.
      symbol={currency.currencySymbol.toUpperCase()}
      symbolProps={{ numberOfLines: 1 }}
      containerStyle={GlobalStyles.flexShrink}
    />
  </SvView>
);

const ListItemSimple = ({ currency }: RowProps) => (
  <CoinIcon
    currency={currency}
    showName
    showSymbol={false}
    nameTextProps={{ variant: 'body1-regular', color: 'textTitle' }}
  />
);

/**
 * Indexed by `CurrencyListVariant`, so a variant added to that type needs an entry here too.
 */
const ROWS = { list: ListItemList, asset: ListItemAsset, simple: ListItemSimple };

type CurrencyListItemProps = RowProps & {
  variant?: CurrencyListVariant;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onItemPress?: (currencyId: number) => void;
};

/**
 * Props are compared by reference, so a balance changed inside the same `Currency` object doesn't
 * redraw the row by itself. Pass a new instance to show new data.
 */
export const CurrencyListItem = memo(
  ({ currency, variant = 'list', disabled, style, onItemPress }: CurrencyListItemProps) => {
    const Row = ROWS[variant];
    return (
      <SvPressable
        touchable
        disabled={disabled}
        onPress={() => onItemPress?.(currency.currencyId)}
        style={[
          GlobalStyles.flexRowStart,
          GlobalStyles.px4,
          { height: 56, opacity: disabled ? 0.5 : 1 },
          style,
        ]}
      >
        <Row currency={currency} />
      </SvPressable>
    );
  },
);
