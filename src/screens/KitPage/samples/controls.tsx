/*
 * Shows switches, sliders, steppers and dashed lines. Some samples respond through wrappers that
 * hold their value, while others get a fixed value without a handler, to show one state.
 */
import { type ComponentProps, useState } from 'react';
import { SvSlider, SvStepper, SvSwitch, SvSwitchController, SvText, SvView } from '#/kit';
import { DashLine } from '#/kit/DashLine';
import { Sample } from '../Sample';

/**
 * The state comes after the spread, so a value passed in has no effect; the switch starts off.
 */
const Toggle = (props: ComponentProps<typeof SvSwitch>) => {
  const [on, setOn] = useState(false);
  return <SvSwitch {...props} value={on} onChange={() => setOn(!on)} />;
};

const Share = (props: ComponentProps<typeof SvSlider>) => {
  // The value prop only sets the start. After that the slider follows this state, and the text
  // below prints it.
  const [value, setValue] = useState(props.value);
  return (
    <SvView style={{ gap: 8, paddingTop: 24 }}>
      <SvSlider {...props} value={value} onChange={setValue} />
      <SvText ltr>{String(value)}</SvText>
    </SvView>
  );
};

/**
 * The keys are the indexes as strings, so activeStep="1" means the second step.
 */
const STEPS = ['تایید ایمیل', 'مدارک', 'تایید نهایی'].map((title, index) => ({
  key: String(index),
  title,
  component: <SvText>{`${title}: در این مرحله مدارک خود را بارگذاری کنید.`}</SvText>,
}));

/**
 * The third slider has the marks of a market with a maximum leverage of 10. They count from min,
 * so mark 4 stands for 2 + 4 = 6, its starting value.
 */
export const Controls = () => (
  <>
    <Sample name="SvSwitch" row>
      <Toggle />
      <SvSwitch value />
      <SvSwitch value color="success" />
    </Sample>
    <Sample name="SvSwitchController" row>
      <SvSwitchController values={['تومان', 'تتر']} selectedIndex={0} />
      <SvSwitchController values={['Rial', 'Tether']} selectedIndex={1} variant="secondary" />
      <SvSwitchController values={['Day', 'Week', 'Month']} selectedIndex={1} variant="tertiary" />
    </Sample>
    <Sample name="SvSlider">
      <Share value={33} />
      <Share side="SELL" value={75} />
      <Share
        min={2}
        max={10}
        step={8}
        value={6}
        customMarks={[0, 2, 4, 6, 8]}
        pureValue
        equal={false}
      />
      <Share
        min={0}
        max={25}
        step={5}
        distance={5}
        value={10}
        customMarks={[0, 5, 10, 15, 20, 25]}
      />
    </Sample>
    <Sample name="SvStepper">
      <SvStepper items={STEPS} activeStep="1" enableTitle />
      <SvStepper items={STEPS} activeStep="1" variant="vertical" />
      <SvStepper items={STEPS} isDone />
      <SvStepper items={STEPS} />
    </Sample>
    <Sample name="DashLine">
      <DashLine />
      <DashLine type="solid" dashThickness={2} />
    </Sample>
  </>
);
