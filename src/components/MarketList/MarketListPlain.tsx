/*
 * Draws a market list as ordinary nested views, without virtualization or scrolling of its own.
 * The header comes first, then the empty slot or the rows, then the footer; each slot passes
 * through `drawSlot`, so callers may give an element or a component.
 */
import {
  type ComponentType,
  createElement,
  Fragment,
  isValidElement,
  type ReactElement,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SvView } from '#/kit';
import type { MarketListFrameProps, MarketRowsProps } from './parts';

type MarketListPlainProps = MarketRowsProps &
  MarketListFrameProps & { ListFooterComponentStyle?: StyleProp<ViewStyle> };

/** Renders a slot of a list, which is either an element or a component. */
export const drawSlot = (slot?: ComponentType | ReactElement | null) =>
  !slot || isValidElement(slot) ? slot : createElement(slot as ComponentType);

/**
 * Market ids serve as keys, so they must be unique; a reordered row then keeps its state.
 * Separators precede every row but the first: three rows get two. The empty slot appears between
 * header and footer, which stay visible without rows.
 */
export const MarketListPlain = ({
  data,
  renderItem,
  ItemSeparatorComponent,
  ListHeaderComponent,
  ListHeaderComponentStyle,
  ListFooterComponent,
  ListFooterComponentStyle,
  ListEmptyComponent,
  contentContainerStyle,
}: MarketListPlainProps) => (
  <SvView style={contentContainerStyle}>
    {ListHeaderComponent ? (
      <SvView style={ListHeaderComponentStyle}>{drawSlot(ListHeaderComponent)}</SvView>
    ) : null}
    {data.length === 0 ? drawSlot(ListEmptyComponent) : null}
    {data.map((item, index) => (
      <Fragment key={item}>
        {index > 0 && ItemSeparatorComponent ? <ItemSeparatorComponent /> : null}
        {renderItem({ item, index })}
      </Fragment>
    ))}
    {ListFooterComponent ? (
      <SvView style={ListFooterComponentStyle}>{drawSlot(ListFooterComponent)}</SvView>
    ) : null}
  </SvView>
);
