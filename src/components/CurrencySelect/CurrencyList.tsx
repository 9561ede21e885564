/*
 * Renders currencies as rows in one of three containers: a sheet list, a FlashList, or plain views
 * for use inside another scroll view. All three draw their rows through the same memoised
 * `renderItem`, which works out the stripes and the disabled state and passes presses up as a
 * currency id. The caller decides which currencies appear and in what order.
 */
import { FlashList } from '@shopify/flash-list';
import { type ComponentType, Fragment, type ReactElement, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvDivider, SvView } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { SheetFlatList } from '#/kit/sheet/SheetLists';
import type { Currency } from '#/models/currency';
import { CurrencyListItem } from './CurrencyListItem';
import type { CurrencyListVariant } from './selectCurrencies';

/**
 * Returns true for a currency that stays in the list but can't be chosen.
 */
export type DisableRule = (currency: Currency) => boolean;

type CurrencyListProps = {
  currencies: Currency[];
  variant?: CurrencyListVariant;
  disableRule?: DisableRule;
  backgroundSeparator?: boolean;
  dividerSeparator?: boolean;
  /** Set if the list is inside a bottom sheet. */
  inModal?: boolean;
  /** Renders all rows at once, for use inside another scroll view. */
  noFlashList?: boolean;
  ListHeaderComponent?: ReactElement;
  ListHeaderComponentStyle?: StyleProp<ViewStyle>;
  ListEmptyComponent?: ComponentType | ReactElement;
  contentContainerStyle?: ViewStyle;
  /**
   * Applied after the stripe colour, so a background set here replaces it. It is also a dependency
   * of `renderItem`: an object created on each render gives a new `renderItem` each time.
   */
  rowStyle?: StyleProp<ViewStyle>;
  onItemPress?: (currencyId: number) => void;
};

const keyOf = ({ currencyId }: Currency) => String(currencyId);

export const CurrencyList = ({
  currencies,
  variant = 'list',
  disableRule,
  backgroundSeparator = false,
  dividerSeparator = false,
  inModal = false,
  noFlashList = false,
  rowStyle,
  onItemPress,
  ...frame
}: CurrencyListProps) => {
  const { colors } = useAppTheme();
  const { surface } = colors;
  // Odd indexes get this colour and even ones get `surface`. Without `backgroundSeparator` the two
  // are equal, so no stripes show; with it, row 0 is plain and row 1 is tinted.
  const oddColor = backgroundSeparator ? colors.backgroundSurfaceSecondary : surface;

  // FlashList doesn't re-render a row that only moves: without a new `renderItem`, the row would
  // keep the background of its old position.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list needs a new function
  const renderItem = useMemo(
    () =>
      rowWithErrorBoundary(({ item, index }: { item: Currency; index: number }) => (
        <CurrencyListItem
          currency={item}
          variant={variant}
          disabled={disableRule?.(item) ?? false}
          style={[{ backgroundColor: index % 2 ? oddColor : surface }, rowStyle]}
          onItemPress={onItemPress}
        />
      )),
    [variant, disableRule, oddColor, surface, rowStyle, onItemPress, currencies],
  );

  // Only the header and the container style are used from `frame` here. Dividers go before each
  // row except the first, which puts them between rows as in the other containers.
  if (noFlashList) {
    const { ListHeaderComponent, ListHeaderComponentStyle, contentContainerStyle } = frame;
    return (
      <SvView style={contentContainerStyle}>
        <SvView style={ListHeaderComponentStyle}>{ListHeaderComponent}</SvView>
        {currencies.map((item, index) => (
          <Fragment key={keyOf(item)}>
            {dividerSeparator && index > 0 ? <SvDivider /> : null}
            {renderItem({ item, index })}
          </Fragment>
        ))}
      </SvView>
    );
  }

  const List = inModal ? SheetFlatList<Currency> : FlashList<Currency>;
  return (
    <List
      {...frame}
      data={currencies}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ItemSeparatorComponent={dividerSeparator ? SvDivider : undefined}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    />
  );
};
