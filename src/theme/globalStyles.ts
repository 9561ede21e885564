/*
 * Builds the table of small layout styles that views combine, along with the shared sizes for
 * spacing, corners, bars and sheets. Spacing and percentage styles are generated: a list of
 * numbers is mapped to pairs of name and style, which `record` turns into an object whose type
 * knows each name. Flex and alignment styles are written out, partly with the helpers `grow`,
 * `row` and `column`. All of them end up in one `StyleSheet.create` call, where a later spread
 * would replace an earlier style of the same name.
 */
import { type FlexStyle, StyleSheet, type ViewStyle } from 'react-native';

/** Margins, paddings and gaps are multiples of this value. */
export const BASE_SPACE = 4;
/**
 * Corner styles are multiples of this: `radius3` is 6.
 */
export const BASE_RADIUS = 2;
/** Extra touch area on each side of a small icon button. */
export const HIT_SLOP_SIZE = 8;
/** Separates a sheet from the sheet or page below it. */
export const SHEET_SHADOW = {
  // On a dark background a shadow alone is invisible: the first value draws a thin outline.
  boxShadow: '0 0 0 1px rgba(128, 136, 144, 0.3), 0 0 24px rgba(0, 0, 0, 0.6)',
};
/**
 * `AppbarStyles` takes its height from here, so layouts that leave room for the bar can use the
 * same value.
 */
export const APPBAR_HEIGHT = 48;
export const AUTH_BANNER_HEIGHT = 48;

/**
 * `extra` is the height besides the rows. With the defaults, 5 rows need 5 * 56 + 80 = 360.
 */
export const LIST_BOTTOM_SHEET_HEIGHT = (rows: number, rowHeight = 56, extra = 80): number =>
  rowHeight * rows + extra;

const MAX_PICKER_LIST = 300;

/** Heights of a picker's sheet and its list, which scrolls if it is higher than 300 points. */
export const pickerHeights = (rows: number, rowHeight: number, gap: number) => {
  // There is one gap fewer than rows. For 4 rows of 40 with gaps of 8 the list is 160 + 24 + 80 =
  // 264 high, and its sheet 304.
  const list = LIST_BOTTOM_SHEET_HEIGHT(rows, rowHeight, gap * (rows - 1) + 80);
  // A list of exactly 300 already takes the second branch. 5 rows of 40 with gaps of 8 come to
  // 312, so the list is cut to 300 and the sheet is 420 high.
  return list < MAX_PICKER_LIST
    ? { list, sheet: list + 40 }
    : { list: MAX_PICKER_LIST, sheet: MAX_PICKER_LIST + 120 };
};

/**
 * `as const` keeps the numbers as literal types, from which the style names are derived. Without
 * it `Step` would be just `number`, and a wrong name such as `px11` would compile.
 */
const STEPS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
type Step = (typeof STEPS)[number];

/**
 * Widths include 25 percent but heights do not: `w25` exists, `h25` does not.
 */
const WIDTHS = [10, 20, 25, 30, 40, 50, 60, 70, 80, 90, 100] as const;
const HEIGHTS = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100] as const;

type Atoms<Name extends string> = Record<Name, FlexStyle>;

/**
 * `Object.fromEntries` forgets the names, so the cast restores them. The compiler can't check it:
 * the type argument must describe the same names that the caller builds at run time.
 */
const record = <Name extends string>(atoms: [string, FlexStyle][]) =>
  Object.fromEntries(atoms) as Atoms<Name>;

/** One style for each step, such as `px0` to `px10`. */
const steps = <Name extends string>(name: Name, property: keyof FlexStyle) =>
  record<`${Name}${Step}`>(
    STEPS.map((step) => [`${name}${step}`, { [property]: step * BASE_SPACE }]),
  );

/**
 * Sizes are percentages of the parent: `w` with 25 gives `w25: { width: '25%' }`.
 */
const shares = <Name extends string, Size extends number>(
  name: Name,
  property: 'width' | 'height',
  sizes: readonly Size[],
) => record<`${Name}${Size}`>(sizes.map((size) => [`${name}${size}`, { [property]: `${size}%` }]));

/**
 * With a basis of 0 the space is divided by the factors alone, not by content: beside a `flex`
 * view, a `flex2` view gets two thirds.
 */
const grow = (flexGrow: number): FlexStyle => ({ flexGrow, flexShrink: 1, flexBasis: 0 });

const row = (justifyContent: FlexStyle['justifyContent']): FlexStyle => ({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent,
});

/**
 * Unlike `row`, this sets the cross axis and leaves `justifyContent` to the caller, as
 * `flexColBetween` does.
 */
const column = (alignItems: FlexStyle['alignItems']): FlexStyle => ({
  flexDirection: 'column',
  alignItems,
});

/**
 * `satisfies` checks each value but keeps the exact names; a type annotation would widen them to
 * `string`, and `GlobalStyles` would accept misspelled names.
 */
const fill = {
  flex1: { flex: 1 },
  center: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  flex: grow(1),
  flex2: grow(2),
  flex3: grow(3),
  flex4: grow(4),
  flex5: grow(5),
  flexGrow: { flexGrow: 1 },
  flexShrink: { flexShrink: 1 },
} satisfies Atoms<string>;

const alignment = {
  flexRow: { flexDirection: 'row' },
  flexRowReverse: { flexDirection: 'row-reverse' },
  flexCol: { flexDirection: 'column' },
  flexColReverse: { flexDirection: 'column-reverse' },
  justifyContentCenter: { justifyContent: 'center' },
  justifyContentStart: { justifyContent: 'flex-start' },
  justifyContentEnd: { justifyContent: 'flex-end' },
  justifyContentBetween: { justifyContent: 'space-between' },
  justifyContentAround: { justifyContent: 'space-around' },
  alignItemsCenter: { alignItems: 'center' },
  alignItemsStart: { alignItems: 'flex-start' },
  alignItemsEnd: { alignItems: 'flex-end' },
  alignItemsBaseline: { alignItems: 'baseline' },
  alignSelfCenter: { alignSelf: 'center' },
  alignSelfStart: { alignSelf: 'flex-start' },
  alignSelfEnd: { alignSelf: 'flex-end' },
  alignContentStart: { alignContent: 'flex-start' },
  alignContentEnd: { alignContent: 'flex-end' },
  alignContentCenter: { alignContent: 'center' },
  alignContentAround: { alignContent: 'space-around' },
  alignContentBetween: { alignContent: 'space-between' },
  flexRowCenter: row('center'),
  flexRowBetween: row('space-between'),
  flexRowAround: row('space-around'),
  flexRowStart: row('flex-start'),
  flexRowEnd: row('flex-end'),
  flexColCenter: column('center'),
  flexColStart: column('flex-start'),
  flexColEnd: column('flex-end'),
  flexColBetween: { ...column('center'), justifyContent: 'space-between' },
} satisfies Atoms<string>;

/**
 * `borderRadius` is not part of `FlexStyle`, so this group can't be checked against `Atoms` like
 * the two above.
 */
const corners = {
  radiusNone: { borderRadius: 0 },
  radius1: { borderRadius: BASE_RADIUS },
  radius2: { borderRadius: BASE_RADIUS * 2 },
  radius3: { borderRadius: BASE_RADIUS * 3 },
  radius4: { borderRadius: BASE_RADIUS * 4 },
  radius5: { borderRadius: BASE_RADIUS * 5 },
  radius6: { borderRadius: BASE_RADIUS * 6 },
  radius7: { borderRadius: BASE_RADIUS * 7 },
};

/**
 * Small styles that views combine in an array. "l" stands for the start edge and "r" for the end
 * edge, so they change sides in Persian.
 */
export const GlobalStyles = StyleSheet.create({
  ...fill,
  ...alignment,
  ...corners,
  ...steps('p', 'padding'),
  ...steps('px', 'paddingHorizontal'),
  ...steps('py', 'paddingVertical'),
  ...steps('pl', 'paddingStart'),
  ...steps('pr', 'paddingEnd'),
  ...steps('pt', 'paddingTop'),
  ...steps('pb', 'paddingBottom'),
  ...steps('m', 'margin'),
  ...steps('mx', 'marginHorizontal'),
  ...steps('my', 'marginVertical'),
  ...steps('ml', 'marginStart'),
  ...steps('mr', 'marginEnd'),
  ...steps('mt', 'marginTop'),
  ...steps('mb', 'marginBottom'),
  mb11: { marginBottom: BASE_SPACE * 11 },
  mb12: { marginBottom: BASE_SPACE * 12 },
  mb13: { marginBottom: BASE_SPACE * 13 },
  ...shares('w', 'width', WIDTHS),
  ...shares('h', 'height', HEIGHTS),
  ...steps('gp', 'gap'),
});

/**
 * `elevation: 0` keeps Android from drawing a shadow under the bar.
 */
export const AppbarStyles = StyleSheet.create({
  container: { ...row('space-between'), elevation: 0, height: APPBAR_HEIGHT } satisfies ViewStyle,
});
