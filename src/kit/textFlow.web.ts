import type { TextProps, TextStyle } from 'react-native';
import { DeviceFunction } from '#/utils/deviceFunction';

type Flow = { textAlign?: TextStyle['textAlign']; ltr?: boolean; children?: TextProps['children'] };

const PERSIAN_LETTER = /[\u0621-\u064a\u066e-\u06d5]/;
/** A Persian date or name within an English sentence, kept together by direction marks. */
const ISOLATED = /[\u2067\u2068][^\u2069]*\u2069/g;

const holdsPersian = (children: TextProps['children']): boolean =>
  typeof children === 'string'
    ? PERSIAN_LETTER.test(children.replace(ISOLATED, ''))
    : Array.isArray(children) && children.some(holdsPersian);

/**
 * Browsers neither swap left and right nor agree with phones on "start": they take it from the
 * text's own first letter. So the edge is named outright, and a sentence that only begins with a
 * Latin word still runs right to left.
 */
export const textFlow = ({ textAlign = 'left', ltr, children }: Flow): Pick<TextProps, 'style'> => {
  const [start, end] = DeviceFunction.isRTL()
    ? (['right', 'left'] as const)
    : (['left', 'right'] as const);
  const edges: Partial<Record<string, TextStyle['textAlign']>> = { left: start, right: end };
  // A style, not the `dir` property: that one would also swap the text's own start and end margins.
  const writingDirection = ltr ? 'ltr' : holdsPersian(children) ? 'rtl' : undefined;
  return { style: { textAlign: edges[textAlign] ?? textAlign, writingDirection } };
};

export const lineBox = (lineHeight: number): TextStyle => ({ lineHeight });

/** The box shows the focus, so its field needs no ring of its own. */
export const noFocusRing = { outlineStyle: 'none' } as unknown as TextStyle;
