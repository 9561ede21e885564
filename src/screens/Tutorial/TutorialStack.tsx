/*
 * Builds the tutorial's three tabs and its header. The product comes from the route's params, is
 * handed to each tab as initial params, and reaches the views as a plain prop through a wrapper
 * that also adds the page layout. The tab bar starts from the app's shared options and overrides
 * only the label, the item width and the indicator's position.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import type { RouteProp } from '@react-navigation/native';
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import type { RootStackParamList } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { CLIPPED } from '#/kit/clipped';
import { TabScreenLayout } from '#/layouts';
import ModalAppbar from '#/layouts/ModalAppbar';
import { drawTopBar, labelOfWidth, useGenerateTopBarScreenOptions } from '#/layouts/topBars';
import { TutorialNotesView } from './TutorialNotesView';
import { TutorialTermsView } from './TutorialTermsView';
import { TutorialTypesView } from './TutorialTypesView';

type TutorialProps = { route: RouteProp<RootStackParamList, 'TUTORIAL'> };
type TabParams = Record<
  'TUTORIAL_TYPES' | 'TUTORIAL_NOTES' | 'TUTORIAL_TERMS',
  { product: string }
>;

const Tab = createMaterialTopTabNavigator<TabParams>();

/**
 * Makes a tab's component out of a view that takes just a product. Call it at module level only: a
 * call during render would create a new component type each time, and React would remount the tab
 * and lose its state.
 */
const inTab = (View: (props: { product: string }) => React.ReactNode) =>
  function TutorialTab({ route }: { route: { params: { product: string } } }) {
    return (
      <TabScreenLayout withPadding>
        <View product={route.params.product} />
      </TabScreenLayout>
    );
  };

/**
 * The titles are translation keys, looked up when the tabs are rendered. The names must match the
 * keys of TabParams.
 */
const TABS = [
  { name: 'TUTORIAL_TYPES', title: 't', component: inTab(TutorialTypesView) },
  { name: 'TUTORIAL_NOTES', title: 'notes', component: inTab(TutorialNotesView) },
  { name: 'TUTORIAL_TERMS', title: 'terms', component: inTab(TutorialTermsView) },
] as const;

/**
 * A component of its own because it calls a hook. The cast relies on the route having a product in
 * its params. The title stands after the spread props so that it wins over a title among them.
 */
const TutorialStackScreenAppbar = (props: NativeStackHeaderProps) => {
  const text = useText({ namespace: 'tutorial' });
  const { product } = props.route.params as { product: string };
  const nameKey: string = `${product}.t`;
  return <ModalAppbar {...props} title={`${text('t')} ${text(nameKey)}`} />;
};

/**
 * Calls no hooks itself, so it can be used as a plain render function for the header.
 */
export const generateTutorialStackHeader = (props: NativeStackHeaderProps) => (
  <TutorialStackScreenAppbar {...props} />
);

/** Fits the longest title. */
const TAB_WIDTH = 112;
/**
 * The indicator is centred under its tab by a start margin of half the remaining width: (112 - 16)
 * / 2 = 48.
 */
const INDICATOR_WIDTH = 16;
const TabLabel = labelOfWidth(TAB_WIDTH);

/** The tutorial of a product, with tabs for the introduction, notes and terms. */
export const TutorialStack = ({ route }: TutorialProps) => {
  const text = useText({ namespace: 'tutorial' });
  // With swiping between tabs off, horizontal drags are left to the carousels and the seek bar
  // inside the tabs.
  const barOptions = useGenerateTopBarScreenOptions(true, { disableSwipe: true });
  const screenOptions: MaterialTopTabNavigationOptions = {
    ...barOptions,
    tabBarLabel: TabLabel,
    tabBarItemStyle: [barOptions.tabBarItemStyle, { width: TAB_WIDTH }],
    tabBarIndicatorStyle: [
      barOptions.tabBarIndicatorStyle,
      { marginStart: (TAB_WIDTH - INDICATOR_WIDTH) / 2 },
    ],
  };
  return (
    // The back button closes the tutorial instead of returning to the previous tab.
    <Tab.Navigator
      tabBar={drawTopBar}
      backBehavior="none"
      style={CLIPPED}
      screenOptions={screenOptions}
    >
      {TABS.map(({ name, title, component }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          options={{ title: text(title) }}
          initialParams={route.params}
        />
      ))}
    </Tab.Navigator>
  );
};
