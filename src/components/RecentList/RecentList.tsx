/*
 * Lays out items in a horizontally scrolling row, leaving the look of each to the caller. Taps on
 * a chip are handled even while the keyboard is open.
 */
import { Fragment, type Key, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { GlobalStyles } from '#/theme/globalStyles';

type RecentListProps<Item> = {
  recent: readonly Item[];
  /**
   * Must be unique within the list. The key sits on a Fragment around the item, so renderItem
   * needn't set one.
   */
  keyOf: (item: Item) => Key;
  renderItem: (item: Item) => ReactNode;
};

/** A row of chips for recent selections; empty if there are none. */
export const RecentList = <Item,>({ recent, keyOf, renderItem }: RecentListProps<Item>) =>
  recent.length > 0 ? (
    <ScrollView
      horizontal
      nestedScrollEnabled
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={GlobalStyles.gp2}
    >
      {recent.map((item) => (
        <Fragment key={keyOf(item)}>{renderItem(item)}</Fragment>
      ))}
    </ScrollView>
  ) : null;
