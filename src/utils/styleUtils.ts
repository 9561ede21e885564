/** Converts a colour such as "#ffc117" to "rgb(...)", or with `alpha` to "rgba(...)". */
export const convertHexToRgba = (hex?: string | null, alpha?: number): string => {
  if (!hex) return '';
  // Needs the leading hash and six digits, since the pairs are read at fixed offsets: '#ffc117'
  // gives 255, 193 and 23.
  const channels = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16));
  return alpha ? `rgba(${channels.join(', ')}, ${alpha})` : `rgb(${channels.join(', ')})`;
};

export const changesColor = (value: number): string => {
  if (value > 0) return 'success.main';
  return value < 0 ? 'error.main' : 'grays.700';
};

/**
 * Where active entries set the same property, the later one wins, so their order matters. With
 * none active the result is an empty object.
 */
export const createStyles = <Style extends object>(
  entries: readonly { styles: Style; active: boolean }[],
): Partial<Style> =>
  Object.assign({}, ...entries.filter(({ active }) => active).map(({ styles }) => styles));

export const StylesUtils = { convertHexToRgba, changesColor, createStyles };
