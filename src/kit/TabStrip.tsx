/*
 * Maps items to tab buttons and marks the one whose value equals `selected`. The strip holds no
 * selection itself: a press only calls `onChange`, and the highlight moves once the caller passes
 * the new value. The hook is given the selected value and supplies the props of the scroll view as
 * well as a layout handler for each tab.
 */
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import type { TabItem } from './SvScrollableTabController';
import { TAB_STRIP, TabButton } from './TabButton';
import { useTabStrip } from './tabInSight';

type TabStripProps<Value> = {
  items: TabItem<Value>[];
  selected?: Value;
  onChange?: (value: Value) => void;
  color?: string;
  textVariant?: TextVariant;
  tabStyle?: StyleProp<ViewStyle>;
  /** Style of the row that contains the tabs. */
  style?: StyleProp<ViewStyle>;
};

/** Tabs as buttons, in a row that scrolls if it is wider than the screen. */
export const TabStrip = <Value extends string | number>({
  items,
  selected,
  onChange,
  color,
  textVariant,
  tabStyle,
  style,
}: TabStripProps<Value>) => {
  const { stripProps, measureTab } = useTabStrip(selected);
  // The hook's props come first, so the ones set here win. `flexGrow: 0` stops the scroll view
  // from taking the free height of a column, and 'handled' lets a tab react to the first tap while
  // the keyboard is open.
  return (
    <ScrollView
      {...stripProps}
      horizontal
      role="tablist"
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[TAB_STRIP, { flexGrow: 0 }]}
      contentContainerStyle={[GlobalStyles.gp1, style]}
    >
      {items.map(({ title, value }) => (
        <TabButton
          key={String(value)}
          title={title}
          active={value === selected}
          color={color}
          variant={textVariant}
          style={tabStyle}
          onLayout={measureTab(value)}
          onPress={() => onChange?.(value)}
        />
      ))}
    </ScrollView>
  );
};
