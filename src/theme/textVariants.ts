/**
 * Holds the font sizes and weights of texts and derives the variant names from them. The types
 * follow the keys, so a new entry here extends `TextVariant` by itself; 13 sizes and 4 weights now
 * give 52 variants.
 */
export const FontSizeStyles = {
  h1: { fontSize: 22, lineHeight: 32 },
  h2: { fontSize: 20, lineHeight: 32 },
  h3: { fontSize: 18, lineHeight: 26 },
  h4: { fontSize: 20, lineHeight: 32 },
  h5: { fontSize: 18, lineHeight: 26 },
  h6: { fontSize: 16, lineHeight: 28 },
  body1: { fontSize: 14, lineHeight: 22 },
  body2: { fontSize: 14, lineHeight: 22 },
  subtitle1: { fontSize: 16, lineHeight: 28 },
  subtitle2: { fontSize: 12, lineHeight: 20 },
  overline: { fontSize: 10, lineHeight: 16 },
  orderbook: { fontSize: 10.5, lineHeight: 16 },
  caption: { fontSize: 12, lineHeight: 16 },
} as const;

/**
 * The same names and values as `FONT_WEIGHT_MAP` in the fonts module; keep both in step.
 */
export const FontWeightStyles = {
  regular: '400',
  medium: '500',
  semiBold: '600',
  bold: '700',
} as const;

export type FontSizeName = keyof typeof FontSizeStyles;
export type FontWeightName = keyof typeof FontWeightStyles;
/** Size and weight of a text, such as "body2-regular". */
export type TextVariant = `${FontSizeName}-${FontWeightName}`;
