/*
 * Provides a tab header without pages, drawn either as a strip or as underlined tabs. The
 * selection is owned by the caller: it comes in as `selected` and presses go out through
 * `onChange`. The underlined bar expects a pager's state, so the values are turned into string
 * route keys and an animated position is derived from the selected index.
 */
import { type ReactNode, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useWindowSize } from '#/platform/windowSize';
import type { TextVariant } from '#/theme/textVariants';
import type { ColorToken } from '#/theme/tokens';
import type { TabItem } from './SvScrollableTabController';
import { SvView } from './SvView';
import { TabBarViewController, TabLine } from './TabBarViewController';
import { TabStrip } from './TabStrip';
import { useTabPosition } from './tabPosition';

type TabControllerV2Props = {
  items: TabItem[];
  selected?: string | number;
  indicatorColor?: ColorToken;
  action?: ReactNode;
  variant?: TextVariant;
  autoWidth?: boolean;
  onChange?: (key: string) => void;
};

const TabControllerV2 = ({
  items,
  selected,
  indicatorColor,
  action,
  variant = 'subtitle2-medium',
  autoWidth = true,
  onChange,
}: TabControllerV2Props) => {
  const layout = useWindowSize();
  // Keys are strings, so the values 1 and '1' would clash in one list. Memoised so that the routes
  // keep their identity while `items` does.
  const routes = useMemo(
    () => items.map(({ title, value }) => ({ key: String(value), title })),
    [items],
  );
  // Both sides are compared as strings, so a selected 2 finds the key '2'. A missing or unknown
  // selection gives -1, which is raised to 0: the first tab is highlighted without a call to
  // `onChange`.
  const index = Math.max(
    0,
    routes.findIndex(({ key }) => key === String(selected)),
  );
  // No pager drives this bar, so the position has to be made from the index.
  const position = useTabPosition(index);
  return (
    <TabBarViewController
      isV2
      navigationState={{ index, routes }}
      position={position}
      layout={layout}
      count={items.length}
      jumpTo={(key) => onChange?.(key)}
      indicatorColor={indicatorColor}
      action={action}
      variant={variant}
      autoWidth={autoWidth}
    />
  );
};

/**
 * `NoInfer` makes `Value` follow from `items` and `selected` alone, so a handler with a wrong
 * parameter type is an error instead of widening `Value`. `isV2` decides which handler type
 * applies.
 */
type SvTabControllerProps<Value extends string | number> = {
  items: TabItem<Value>[];
  selected?: Value;
  textVariant?: TextVariant;
  /**
   * The two `v2` props and `action` matter only for underlined tabs; `textVariant` is passed on in
   * both looks.
   */
  v2IndicatorColor?: ColorToken;
  v2AutoWidth?: boolean;
  action?: ReactNode;
  style?: StyleProp<ViewStyle>;
} & (
  | { isV2?: false; onChange?: (value: NoInfer<Value>) => void }
  /** Underlined tabs report strings, even if the values are numbers. */
  | { isV2: true; onChange?: (value: string) => void }
);

export const SvTabController = <Value extends string | number>({
  items,
  selected,
  textVariant,
  v2IndicatorColor = 'primary800',
  v2AutoWidth = true,
  action,
  style,
  ...kind
}: SvTabControllerProps<Value>) => {
  // `isV2` and `onChange` stay together in `kind`, because checking `kind.isV2` then narrows the
  // type of `kind.onChange`. Destructured separately from the other props, they would lose that
  // link.
  if (kind.isV2) {
    return (
      <SvView>
        <TabLine />
        <TabControllerV2
          items={items}
          selected={selected}
          variant={textVariant}
          indicatorColor={v2IndicatorColor}
          autoWidth={v2AutoWidth}
          action={action}
          onChange={kind.onChange}
        />
      </SvView>
    );
  }
  return (
    <TabStrip
      items={items}
      selected={selected}
      textVariant={textVariant}
      style={style}
      onChange={kind.onChange}
    />
  );
};
