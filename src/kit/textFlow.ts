import type { TextProps, TextStyle } from 'react-native';
import { osName } from '#/platform/appInfo';

type Flow = { textAlign?: TextStyle['textAlign']; ltr?: boolean; children?: TextProps['children'] };

/** Phones swap left and right in a right-to-left layout, so "left" is the start edge there. */
export const textFlow = ({ textAlign }: Flow): Pick<TextProps, 'style'> => ({
  style: { textAlign: textAlign ?? (osName === 'ios' ? 'left' : undefined) },
});

/** A line of fixed height with the text in its vertical centre. */
export const lineBox = (lineHeight: number): TextStyle =>
  osName === 'android'
    ? { textAlignVertical: 'center', height: lineHeight, paddingTop: 3 }
    : { textAlignVertical: 'center', lineHeight };

/** The box around a field shows the focus, so the field needs no focus ring of its own. */
export const noFocusRing: TextStyle = {};
