/*
 * Shows a step indicator above the scene of the current step. The index is owned by the caller:
 * the same `value` drives both the indicator and the tab view.
 */
import type { ReactNode } from 'react';
import { TabView } from 'react-native-tab-view';
import { SvStepper, SvView } from '#/kit';
import { CLIPPED } from '#/kit/clipped';
import type { StepperItem } from '#/kit/SvStepper';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';

type StepperViewProps = {
  routes: StepperItem[];
  /** Index of the current step. */
  value?: number;
  /**
   * Receives an index the tab view asks for. The step changes only once the caller passes it back
   * as `value`.
   */
  onChange?: (index: number) => void;
  renderScene: (scene: { route: StepperItem }) => ReactNode;
};

/** Steps that can't be swiped: only the caller changes them. Each is mounted when first shown. */
export const StepperView = ({ routes, value = 0, onChange, renderScene }: StepperViewProps) => {
  // Gives the tab view a width for its first render, before it has measured itself.
  const { width } = useWindowSize();
  return (
    <SvView style={GlobalStyles.flex1}>
      <SvView style={[GlobalStyles.mx4, { height: 40 }]}>
        <SvStepper items={routes} activeIndex={value} enableTitle />
      </SvView>
      <TabView
        lazy
        style={CLIPPED}
        swipeEnabled={false}
        overScrollMode="never"
        navigationState={{ index: value, routes }}
        onIndexChange={(index) => onChange?.(index)}
        initialLayout={{ width }}
        renderTabBar={() => null}
        renderScene={renderScene}
      />
    </SvView>
  );
};
