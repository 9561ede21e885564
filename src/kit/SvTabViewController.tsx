/*
 * Adapts a list of path and title pairs to the tab strip: a path becomes the value of its item, so
 * `value` and the argument of `onChange` are paths too.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { TabStrip } from './TabStrip';

type SvTabViewControllerProps = {
  tabs: { path: string; title: string }[];
  value?: string;
  onChange?: (path: string) => void;
  color?: string;
  tabStyle?: StyleProp<ViewStyle>;
  tabsContainerStyle?: StyleProp<ViewStyle>;
};

export const SvTabViewController = ({
  tabs,
  value,
  tabsContainerStyle,
  ...strip
}: SvTabViewControllerProps) => (
  <TabStrip
    {...strip}
    items={tabs.map(({ path, title }) => ({ value: path, title }))}
    selected={value}
    style={tabsContainerStyle}
  />
);
