/*
 * Renders samples of the kit's tab components from one shared list of titles that mixes Persian
 * and Latin text. At module load the titles are mapped into the shapes the components take: items
 * with a numeric value, tabs with a path and a component, and routes with a key. Strip, Selector
 * and Paths keep the selection in their own state, so pressing a tab in one sample leaves the
 * others alone. The SvTabView and SvTabNavigator samples are given no selected value from here.
 */
import { type ComponentProps, useState } from 'react';
import {
  SvScrollableTabController,
  SvTabBarView,
  SvTabController,
  SvTabNavigator,
  SvTabView,
  SvTabViewController,
  SvText,
  SvView,
} from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { Sample } from '../Sample';

const TITLES = ['همه', 'سفارش‌های باز', 'تاریخچه', 'Margin', 'علاقه‌مندی‌ها', 'تازه‌ها', 'Meme'];
/**
 * The value is the title's index, so 'Margin' gets 3 and an initial selection of 0 means the first
 * title.
 */
const ITEMS = TITLES.map((title, value) => ({ title, value }));
/**
 * The title doubles as the path, so two equal titles would give two tabs the same path.
 */
const TABS = TITLES.slice(0, 3).map((title) => ({
  path: title,
  title,
  component: <SvText>{title}</SvText>,
}));
const MANY_TABS = TITLES.map((title) => ({
  path: title,
  title,
  component: <SvText>{title}</SvText>,
}));
const ROUTES = TITLES.slice(0, 3).map((title) => ({ key: title, title }));

/**
 * The caller's props are spread first, so items, selected and onChange from here win over any that
 * are passed in.
 */
const Strip = (props: Partial<ComponentProps<typeof SvScrollableTabController<number>>>) => {
  const [selected, setSelected] = useState(0);
  return (
    <SvScrollableTabController
      {...props}
      items={ITEMS}
      selected={selected}
      onChange={setSelected}
    />
  );
};

const Selector = ({ isV2 }: { isV2?: boolean }) => {
  const [selected, setSelected] = useState(0);
  // The selection is kept as a number, so the isV2 branch converts what it is handed with Number()
  // before storing it.
  return isV2 ? (
    <SvTabController
      isV2
      items={ITEMS.slice(0, 3)}
      selected={selected}
      onChange={(value) => setSelected(Number(value))}
      action={<SvText>action</SvText>}
    />
  ) : (
    <SvTabController items={ITEMS} selected={selected} onChange={setSelected} />
  );
};

const Paths = () => {
  const [path, setPath] = useState(TABS[0]?.path);
  return <SvTabViewController tabs={TABS} value={path} onChange={setPath} color="secondary" />;
};

/**
 * SvTabNavigator calls this with its own arguments. The SvTabBarView sample passes a fixed index
 * of 0, so its pages all end in 0.
 */
const page = (key: string, index: number) => (
  <SvView style={GlobalStyles.p4}>
    <SvText>{`${key} ${index}`}</SvText>
  </SvView>
);

export const Tabs = () => (
  <>
    <Sample name="SvScrollableTabController">
      <Strip />
      <Strip variant="button" withBorder={false} />
    </Sample>
    <Sample name="SvTabController">
      <Selector />
      <Selector isV2 />
    </Sample>
    <Sample name="SvTabViewController secondary">
      <Paths />
    </Sample>
    <Sample name="SvTabView">
      <SvTabView tabs={TABS} />
      <SvTabView tabs={MANY_TABS} scrollableController />
      <SvTabView tabs={TABS} isV2 defaultActiveTab={TABS[1]?.path} />
      <SvTabView tabs={MANY_TABS} isV2 autoWidth scrollEnabled action={<SvText>action</SvText>} />
    </Sample>
    <Sample name="SvTabNavigator">
      <SvTabNavigator routes={ROUTES} renderScene={page} wrapperStyle={{ height: 120 }} />
      <SvTabNavigator
        routes={ROUTES}
        renderScene={page}
        tabBarProps={{ scrollEnabled: true, equalWidth: true, variant: 'caption-medium' }}
        wrapperStyle={{ height: 120 }}
      />
    </Sample>
    <Sample name="SvTabBarView">
      <SvView style={{ height: 120 }}>
        <SvTabBarView routes={ROUTES} renderScene={({ route }) => page(route.key, 0)} />
      </SvView>
    </Sample>
  </>
);
