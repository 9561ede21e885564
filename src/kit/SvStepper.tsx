/*
 * Draws progress through a list of steps, either as a row with one shared content area below it or
 * as a column with each step's content beside its icon. The exported component works out the
 * current index and hands both layouts the same `stateOf` function, so the rule for done, current
 * and future steps lives in one place. Icons and connectors take their look from that state. The
 * vertical layout also measures its rows and feeds the heights back into the connectors.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import { DashLine } from './DashLine';
import { SvIcon } from './SvIcon';
import { SvText } from './SvText';
import { SvView } from './SvView';

/**
 * `key` is matched against `activeStep` and is also the React key, so it must be unique within the
 * list.
 */
export type StepperItem = { key: string; title: string; component?: ReactNode };

type SvStepperProps = {
  items: StepperItem[];
  activeStep?: string;
  /** Overrides `activeStep` for the marks of the steps; the content still follows `activeStep`. */
  activeIndex?: number;
  /**
   * Marks every step as done, whatever the current index is.
   */
  isDone?: boolean;
  variant?: 'horizontal' | 'vertical';
  /**
   * Read by the horizontal layout only; the vertical one shows each step's `component` and no
   * title.
   */
  enableTitle?: boolean;
};

type StepState = 'done' | 'current' | 'future';
type Steps = { items: StepperItem[]; stateOf: (index: number) => StepState };

/**
 * Besides sizing the circles, this is the distance by which the vertical connector is shortened
 * and overlaps the next row.
 */
const ICON_SIZE = 16;

/**
 * The minimum sizes repeat the fixed ones so that a tight row cannot squash the circle, and half
 * the size as radius makes it round.
 */
const StepperStepIcon = ({ style, children }: { style: ViewStyle; children: ReactNode }) => (
  <View
    style={[
      {
        width: ICON_SIZE,
        height: ICON_SIZE,
        minWidth: ICON_SIZE,
        minHeight: ICON_SIZE,
        borderRadius: ICON_SIZE / 2,
        alignItems: 'center',
        justifyContent: 'center',
      },
      style,
    ]}
  >
    {children}
  </View>
);

/**
 * Shows a check for a done step, a dot in a ring for the current one and a number for a future
 * one. In the ring, the 16 point box loses 2 points of border on each side; the 8 point dot then
 * has a gap of 2 all round. `index` counts from zero, hence the `+ 1` in the number.
 */
const StepIcon = ({ state, index }: { state: StepState; index: number }) => {
  const { colors } = useAppTheme();
  if (state === 'done') {
    return (
      <StepperStepIcon style={{ backgroundColor: colors.secondary }}>
        <SvIcon name="check" size={10} color={colors.textWhite} />
      </StepperStepIcon>
    );
  }
  if (state === 'current') {
    return (
      <StepperStepIcon style={{ borderWidth: 2, borderColor: colors.iconMain2 }}>
        <View style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: colors.iconMain2 }} />
      </StepperStepIcon>
    );
  }
  return (
    <StepperStepIcon style={{ backgroundColor: colors.secondary400 }}>
      <SvText variant="caption-regular" color="textWhite">
        {index + 1}
      </SvText>
    </StepperStepIcon>
  );
};

/**
 * A connector belongs to the step it leaves, so only the line after the current step is dashed.
 * `as const` keeps `type` as the literals 'dash' and 'solid' instead of widening it to string.
 */
const useConnector = (state: StepState) => {
  const { colors } = useAppTheme();
  return {
    type: state === 'current' ? 'dash' : 'solid',
    dashColor: colors.border1,
    dashThickness: 1,
  } as const;
};

/**
 * With a zero basis and equal growth, the connectors share evenly the width that the icons leave.
 * Three icons in a row 300 points wide leave 300 - 48 = 252, so each of the two lines gets 126.
 */
const FREE_WIDTH: ViewStyle = { flexGrow: 1, flexBasis: 0 };
const AcrossConnector = ({ state }: { state: StepState }) => (
  <DashLine {...useConnector(state)} style={FREE_WIDTH} />
);

/**
 * Titles are positioned absolutely and are usually wider than the icon. The first is pinned to the
 * start and the last to the end, so they extend inwards and not past the row; those between are
 * centred on their icon.
 */
const EDGES = {
  first: { box: 'flex-start', text: 'left', place: { start: 0 } },
  last: { box: 'flex-end', text: 'right', place: { end: 0 } },
  between: { box: 'center', text: 'center', place: {} },
} as const;

/**
 * The first position is tested before the last, so the only step of a one-item list counts as
 * 'first'.
 */
const edgeOf = (index: number, count: number) =>
  EDGES[index === 0 ? 'first' : index === count - 1 ? 'last' : 'between'];

const HorizontalStepper = ({
  items,
  stateOf,
  activeStep,
  enableTitle,
}: Steps & Pick<SvStepperProps, 'activeStep' | 'enableTitle'>) => (
  <SvView style={{ gap: 28, flexGrow: 1 }}>
    <SvView role="list" style={[GlobalStyles.flexRowBetween, GlobalStyles.w100]}>
      {items.map(({ key, title }, index) => {
        const edge = edgeOf(index, items.length);
        const state = stateOf(index);
        // Each step yields its icon and the line after it as siblings, because both must be direct
        // children of the row to share its width. The line needs a key of its own, and the last
        // step has no line.
        return [
          <View
            key={key}
            role="listitem"
            aria-current={state === 'current' ? 'step' : undefined}
            aria-label={title}
            style={{ alignItems: edge.box }}
          >
            <StepIcon state={state} index={index} />
            {enableTitle ? (
              <SvText
                variant="caption-medium"
                color={state === 'current' ? 'textTitle' : 'textSecondary'}
                textAlign={edge.text}
                style={[{ position: 'absolute', top: 20, minWidth: 100 }, edge.place]}
              >
                {title}
              </SvText>
            ) : null}
          </View>,
          index < items.length - 1 ? <AcrossConnector key={`${key}-line`} state={state} /> : null,
        ];
      })}
    </SvView>
    <SvView style={GlobalStyles.flexGrow}>
      {items.find(({ key }) => key === activeStep)?.component}
    </SvView>
  </SvView>
);

/** Line from a step's icon to the next icon, which is 16 points below the top of the next row. */
const DownConnector = ({ state, height }: { state: StepState; height?: number }) => (
  <DashLine
    axis="vertical"
    {...useConnector(state)}
    style={[
      { alignItems: 'center', marginBottom: -ICON_SIZE },
      height === undefined ? GlobalStyles.flexGrow : { height: height - ICON_SIZE },
    ]}
  />
);

const VerticalStepper = ({ items, stateOf }: Steps) => {
  // Content heights by step index, empty until the first layout. Until a height is known the
  // connector simply grows to fill its column; afterwards a content height of 80 gives a line of
  // 80 - 16 = 64. The functional update keeps heights reported by other rows at the same time.
  const [heights, setHeights] = useState<Record<number, number>>({});
  return (
    <SvView role="list">
      {items.map(({ key, component }, index) => (
        <View
          key={key}
          role="listitem"
          aria-current={stateOf(index) === 'current' ? 'step' : undefined}
          style={GlobalStyles.flexRow}
        >
          <View style={[GlobalStyles.pt4, GlobalStyles.alignItemsCenter]}>
            <StepIcon state={stateOf(index)} index={index} />
            {index < items.length - 1 ? (
              <DownConnector state={stateOf(index)} height={heights[index]} />
            ) : null}
          </View>
          <View
            onLayout={({ nativeEvent: { layout } }) =>
              setHeights((known) => ({ ...known, [index]: layout.height }))
            }
            style={[GlobalStyles.flex, { paddingBottom: 12, paddingStart: 12 }]}
          >
            {component}
          </View>
        </View>
      ))}
    </SvView>
  );
};

export const SvStepper = ({
  items,
  activeStep,
  activeIndex,
  isDone = false,
  variant = 'horizontal',
  enableTitle = false,
}: SvStepperProps) => {
  // `??` lets an `activeIndex` of 0 count. If neither prop matches a step the result is -1, which
  // leaves every step in the 'future' state.
  const current = useMemo(
    () => activeIndex ?? items.findIndex(({ key }) => key === activeStep),
    [items, activeStep, activeIndex],
  );
  const stateOf = (index: number): StepState => {
    // With `current` at 1, step 0 is done, step 1 is current and step 2 is future. An
    // `activeIndex` equal to the number of items marks them all as done.
    if (isDone || index < current) return 'done';
    return index === current ? 'current' : 'future';
  };
  // Only the horizontal layout needs `activeStep`, to choose the content it shows; the vertical
  // one renders the content of all steps at once.
  return variant === 'vertical' ? (
    <VerticalStepper items={items} stateOf={stateOf} />
  ) : (
    <HorizontalStepper
      items={items}
      stateOf={stateOf}
      activeStep={activeStep}
      enableTitle={enableTitle}
    />
  );
};
