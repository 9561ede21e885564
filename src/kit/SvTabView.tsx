/*
 * Shows a tab header in one of three looks above the content of the selected tab. Header and
 * content read the same index and path from one selection, so they cannot disagree. Presses and a
 * changed default both pass through `select`, which checks the path and reports it. A changed list
 * is reconciled during render instead, without a report.
 */
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import { SvScrollableTabController } from './SvScrollableTabController';
import { SvTabViewController } from './SvTabViewController';
import { SvView } from './SvView';
import { TabBarViewController, type TabBarViewControllerProps } from './TabBarViewController';
import { useTabPosition } from './tabPosition';

export type TabViewTab = { path: string; title: string; component?: ReactNode };

type SvTabViewProps = Pick<
  TabBarViewControllerProps,
  'autoWidth' | 'autoScroll' | 'scrollEnabled' | 'action'
> & {
  /** A new array selects `defaultActiveTab` again, so it has to be memoised. */
  tabs: TabViewTab[];
  /**
   * Not just an initial value: when it changes later, the tab is selected and reported through
   * `onChange`. A path that is not in the list is ignored.
   */
  defaultActiveTab?: string;
  onChange?: (path: string) => void;
  isV2?: boolean;
  scrollableController?: boolean;
  variant?: TextVariant;
  fixComponent?: ReactNode;
  /**
   * Spread last on the underlined header, so it overrides the values set here, including the
   * selection wiring if it contains any.
   */
  tabBarViewControllerProps?: TabBarViewControllerProps;
  tabStyle?: StyleProp<ViewStyle>;
  tabsContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

const placeOf = (tabs: TabViewTab[], wanted: string | undefined) =>
  tabs.findIndex(({ path }) => path === wanted);

/** Keeps the selected tab when the list changes; if it is gone, selects the tab at its index. */
const useSelection = ({ tabs, defaultActiveTab, onChange }: SvTabViewProps) => {
  // An unknown or missing default gives -1, which becomes 0. With an empty list the path stays
  // undefined.
  const [selected, setSelected] = useState(() => {
    const index = Math.max(0, placeOf(tabs, defaultActiveTab));
    return { index, path: tabs[index]?.path };
  });

  const place = placeOf(tabs, selected.path);
  // The path wins over the index, so a moved tab stays selected. If it is gone from index 2 and
  // two tabs remain, min(2, 1) gives 1; an empty list gives 0.
  const index = place >= 0 ? place : Math.max(0, Math.min(selected.index, tabs.length - 1));
  const path = tabs[index]?.path;
  // Setting state during render makes React render again before the children, so no frame shows
  // the old selection. The condition ends the loop: on the next pass the stored pair already
  // matches, also for an empty list, where it is 0 and undefined.
  if (index !== selected.index || path !== selected.path) setSelected({ index, path });

  const select = (wanted: string) => {
    const found = placeOf(tabs, wanted);
    // An empty or unknown path changes nothing and is not reported. The selected path does pass,
    // so a repeated press calls `onChange` again.
    if (!wanted || found < 0) return;
    setSelected({ index: found, path: wanted });
    onChange?.(wanted);
  };

  // Lets the effect below read the current path and `select` without depending on them. As
  // dependencies they would run it after each press and throw the user back to the default tab.
  // The ref is refreshed on every render, before effects run.
  const latest = useRef({ path, select });
  latest.current = { path, select };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `tabs` array selects `defaultActiveTab` again
  useEffect(() => {
    // On mount a valid default is already selected, so nothing is reported then.
    if (defaultActiveTab && defaultActiveTab !== latest.current.path) {
      latest.current.select(defaultActiveTab);
    }
  }, [defaultActiveTab, tabs]);

  return { index, path, select };
};

export const SvTabView = (props: SvTabViewProps) => {
  const {
    tabs,
    isV2,
    scrollableController,
    variant = 'body1-regular',
    autoWidth,
    autoScroll,
    scrollEnabled,
    action,
    fixComponent,
    tabBarViewControllerProps,
    tabStyle,
    tabsContainerStyle,
    style,
    contentContainerStyle,
  } = props;
  const { index, path, select } = useSelection(props);
  // There is no pager here, so the header's animated position is derived from the index.
  const position = useTabPosition(index);
  const layout = useWindowSize();
  const routes = useMemo(() => tabs.map((tab) => ({ key: tab.path, title: tab.title })), [tabs]);
  // Falls back to the path where the title is empty; the routes above keep the title as given.
  const items = useMemo(
    () => tabs.map((tab) => ({ title: tab.title || tab.path, value: tab.path })),
    [tabs],
  );

  const header = () => {
    // `isV2` takes precedence, so `scrollableController` has an effect only without it.
    if (isV2) {
      return (
        <TabBarViewController
          isV2
          navigationState={{ index, routes }}
          position={position}
          layout={layout}
          jumpTo={select}
          variant={variant}
          autoWidth={autoWidth}
          autoScroll={autoScroll}
          scrollEnabled={scrollEnabled}
          action={action}
          tabsContainerStyle={tabsContainerStyle}
          {...tabBarViewControllerProps}
        />
      );
    }
    return scrollableController ? (
      <SvScrollableTabController
        items={items}
        selected={path}
        onChange={select}
        variant="button"
        withBorder={false}
        tabStyle={tabStyle}
        style={tabsContainerStyle}
      />
    ) : (
      <SvTabViewController
        tabs={tabs}
        value={path}
        onChange={select}
        tabStyle={tabStyle}
        tabsContainerStyle={tabsContainerStyle}
      />
    );
  };

  // The panel is keyed by path: changing tabs mounts fresh content and drops its local state,
  // while moving the selected tab within the list keeps it.
  return (
    <SvView style={style}>
      {header()}
      {fixComponent}
      <SvView key={path} role="tabpanel" style={[GlobalStyles.pt2, contentContainerStyle]}>
        {tabs[index]?.component}
      </SvView>
    </SvView>
  );
};
