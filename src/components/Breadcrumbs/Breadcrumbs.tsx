/*
 * Draws a trail in which the last item is plain text and the items before it are links, each
 * followed by an arrow. A press hands the whole item to `onSelect`, so the caller decides where it
 * leads.
 */
import { Fragment } from 'react';
import { ArrowIcon } from '#/components/ArrowButton/ArrowIcon';
import { SvPressable, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Labels are used as keys and must be unique within the list. A single item gives just its text,
 * without link or arrow.
 */
type BreadcrumbsProps<Item> = { items: readonly Item[]; onSelect: (item: Item) => void };

/** Links to the parent pages, followed by the name of the current page. */
export const Breadcrumbs = <Item extends { label: string }>({
  items,
  onSelect,
}: BreadcrumbsProps<Item>) => (
  <SvView role="navigation" style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
    {items.map((item, index) =>
      index === items.length - 1 ? (
        <SvText key={item.label} variant="body2-medium" color="textPrimary">
          {item.label}
        </SvText>
      ) : (
        <Fragment key={item.label}>
          <SvPressable touchable role="link" hitSlop={10} onPress={() => onSelect(item)}>
            <SvText variant="body2-regular" color="textSecondary">
              {item.label}
            </SvText>
          </SvPressable>
          <ArrowIcon size={16} />
        </Fragment>
      ),
    )}
  </SvView>
);
