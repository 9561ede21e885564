/*
 * Provides the two kinds of rows used on the settings page, both fully controlled by their props.
 */
import { SvListItem, SvSwitch } from '#/kit';

type SwitchItemProps = { title: string; value: boolean; onToggle: () => void };

/**
 * The row and its switch call the same handler, so either can be pressed. No new value is passed
 * on: the switch moves only when the parent supplies a changed `value`.
 */
export const SwitchItem = ({ title, value, onToggle }: SwitchItemProps) => (
  <SvListItem
    title={title}
    textColor="textSecondary"
    right={<SvSwitch value={value} onChange={onToggle} />}
    onPress={onToggle}
  />
);

type PageItemProps = { title: string; value: string; onPress: () => void };

/** Shows the value of a setting that has its own page. */
export const PageItem = ({ title, value, onPress }: PageItemProps) => (
  <SvListItem
    title={title}
    textColor="textSecondary"
    rightText={value}
    arrowEnd
    onPress={onPress}
  />
);
