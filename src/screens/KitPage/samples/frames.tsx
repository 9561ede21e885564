/*
 * Renders the app's layout components inside boxes of fixed height, so that full-screen layouts
 * can be seen within one scrolling page. Refreshed, Form and Sliding hold the state their layouts
 * need, while the remaining samples are static. The row titles and the Row component are shared by
 * the scroll view and list samples, and handlers are local stubs that reach no real navigation or
 * submission.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';
import { useOpenClose } from '#/data/ui/useOpenClose';
import {
  SvButton2,
  SvRefreshControl,
  SvScrollView,
  SvShimmer,
  SvText,
  SvTextInput,
  SvView,
} from '#/kit';
import {
  AnimatedFooterLayout,
  CardLayout,
  EmptyList,
  FormLayout,
  ListLayout,
  ScreenWrapper,
  TabScreenLayout,
} from '#/layouts';
import ModalAppbar from '#/layouts/ModalAppbar';
import { GlobalStyles } from '#/theme/globalStyles';
import { Sample } from '../Sample';

/**
 * Titles run from 1 to 30 because the index is shifted by one. They are unique, which lets the
 * scroll samples use the title itself as the React key.
 */
const ROWS = Array.from({ length: 30 }, (_, index) => `ردیف ${index + 1}`);
/**
 * Stands in for a navigator: it reports that going back is possible, but goBack does nothing, so
 * pressing back keeps the user on this page.
 */
const NAVIGATION = { canGoBack: () => true, goBack: () => undefined };

const Row = ({ title }: { title: string }) => (
  <SvText style={[GlobalStyles.px4, GlobalStyles.py2]}>{title}</SvText>
);

/**
 * Simulates a reload. A pull sets refreshing, and 1200 ms later the counter in the first row goes
 * up and refreshing is cleared, so "refreshed 0" becomes "refreshed 1".
 */
const Refreshed = () => {
  const [refreshing, setRefreshing] = useState(false);
  const [count, setCount] = useState(0);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => {
      // The updater form reads the count at the time the timer fires, not the one captured when
      // the pull began.
      setCount((known) => known + 1);
      setRefreshing(false);
    }, 1200);
  };
  return (
    <SvView style={{ height: 220 }}>
      <SvScrollView fullscreen refreshing={refreshing} onRefresh={refresh} testID="refreshed">
        <Row title={`refreshed ${count}`} />
        {ROWS.map((row) => (
          <Row key={row} title={row} />
        ))}
      </SvScrollView>
    </SvView>
  );
};

/**
 * Both inputs are bound to the same state, so text typed in one appears in the other. Submitting
 * does nothing.
 */
const Form = () => {
  const [name, setName] = useState('');
  return (
    <SvView style={{ height: 360 }}>
      <FormLayout
        onSubmit={() => undefined}
        endComponent={<SvButton2 variant="text">endComponent</SvButton2>}
      >
        <SvTextInput label="نام" value={name} onChange={setName} />
        <SvTextInput label="نام خانوادگی" value={name} onChange={setName} />
      </FormLayout>
    </SvView>
  );
};

/**
 * The button flips open, which drives the footer's show prop. Hidden overflow clips whatever is
 * drawn outside the 200-high box, so it can't cover neighbouring samples.
 */
const Sliding = () => {
  const { open, onToggle } = useOpenClose();
  return (
    <SvView style={{ height: 200, overflow: 'hidden' }}>
      <SvButton2 onPress={onToggle}>show</SvButton2>
      <AnimatedFooterLayout show={open}>
        <SvButton2>ادامه</SvButton2>
        <SvButton2 variant="outlined">انصراف</SvButton2>
      </AnimatedFooterLayout>
    </SvView>
  );
};

/**
 * The bounded heights matter: 30 rows exceed them, which gives the scroll views and the FlatList
 * something to scroll. The FlatList has no keyExtractor and its items are plain strings, so React
 * Native falls back to the index as key. LoadingSkeleton is given the component itself, not an
 * element.
 */
export const Frames = () => (
  <>
    <Sample name="ScreenWrapper, CardLayout, FooterLayout">
      <SvView style={{ height: 240 }}>
        <ScreenWrapper
          fullScreen
          bgColor="backgroundSecondary"
          withPaddingX
          topSpace
          footerComponent={<SvButton2 style={GlobalStyles.flex1}>خرید</SvButton2>}
        >
          <CardLayout>
            <SvScrollView fullscreen>
              {ROWS.map((row) => (
                <Row key={row} title={row} />
              ))}
            </SvScrollView>
          </CardLayout>
        </ScreenWrapper>
      </SvView>
    </Sample>
    <Sample name="ModalAppbar">
      <ModalAppbar title="جزئیات موقعیت" route={{ name: 'X' }} navigation={NAVIGATION} />
    </Sample>
    <Sample name="TabScreenLayout">
      <SvView style={{ height: 80 }}>
        <TabScreenLayout withBorder withPadding>
          <SvText>TabScreenLayout</SvText>
        </TabScreenLayout>
      </SvView>
    </Sample>
    <Sample name="AnimatedFooterLayout">
      <Sliding />
    </Sample>
    <Sample name="FormLayout">
      <Form />
    </Sample>
    <Sample name="SvScrollView with refresh">
      <Refreshed />
    </Sample>
    <Sample name="SvRefreshControl">
      <FlatList
        data={ROWS}
        renderItem={({ item }) => <Row title={item} />}
        refreshControl={<SvRefreshControl />}
        style={{ height: 160 }}
      />
    </Sample>
    <Sample name="ListLayout, EmptyList">
      <ListLayout isLoading />
      <ListLayout isLoading LoadingSkeleton={SvShimmer} />
      <ListLayout isEmpty emptyText="سفارشی ندارید" emptyDescription="سفارش‌ها اینجا می‌آیند." />
      <EmptyList />
    </Sample>
  </>
);
