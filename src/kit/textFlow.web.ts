import type { TextProps, TextStyle } from 'react-native';
import { DeviceFunction } from '#/utils/deviceFunction';

type Flow = { textAlign?: TextStyle['textAlign']; ltr?: boolean; children?: TextProps['children'] };

const PERSIAN_LETTER = /[\u0621-\u064a\u066e-\u06d5]/;
/** A Persian date or name inside an English sentence, enclosed in Unicode direction marks. */
const ISOLATED = /[\u2067\u2068][^\u2069]*\u2069/g;

const holdsPersian = (children: TextProps['children']): boolean =>
  typeof children === 'string'
    ? PERSIAN_LETTER.test(children.replace(ISOLATED, ''))
    : Array.isArray(children) && children.some(holdsPersian);

/**
 * Browsers don't swap left and right, and derive "start" from the first letter of the text. So the
 * edge is set explicitly, and a Persian sentence that begins with a Latin word stays right to left.
 */
export const textFlow = ({ textAlign = 'left', ltr, children }: Flow): Pick<TextProps, 'style'> => {
  const [start, end] = DeviceFunction.isRTL()
    ? (['right', 'left'] as const)
    : (['left', 'right'] as const);
  const edges: Partial<Record<string, TextStyle['textAlign']>> = { left: start, right: end };
  // Not the `dir` attribute, which would also swap the start and end margins of the text.
  const writingDirection = ltr ? 'ltr' : holdsPersian(children) ? 'rtl' : undefined;
  return { style: { textAlign: edges[textAlign] ?? textAlign, writingDirection } };
};

export const lineBox = (lineHeight: number): TextStyle => ({ lineHeight });

/** The box around a field shows the focus, so the field needs no focus ring of its own. */
export const noFocusRing = { outlineStyle: 'none' } as unknown as TextStyle;
