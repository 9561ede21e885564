import type { TextProps, TextStyle } from 'react-native';
import { osName } from '#/platform/appInfo';

type Flow = { textAlign?: TextStyle['textAlign']; ltr?: boolean; children?: TextProps['children'] };

/** Phones swap left and right in a mirrored layout, so "left" is the start edge there. */
export const textFlow = ({ textAlign }: Flow): Pick<TextProps, 'style'> => ({
  style: { textAlign: textAlign ?? (osName === 'ios' ? 'left' : undefined) },
});

/** A line box of a fixed height with the text in its middle. */
export const lineBox = (lineHeight: number): TextStyle =>
  osName === 'android'
    ? { textAlignVertical: 'center', height: lineHeight, paddingTop: 3 }
    : { textAlignVertical: 'center', lineHeight };

/** The box shows the focus, so its field needs no ring of its own. */
export const noFocusRing: TextStyle = {};
