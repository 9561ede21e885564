export const RANDOM_COLORS = [
  '#f44336',
  '#9c27b0',
  '#673ab7',
  '#3f51b5',
  '#2196f3',
  '#00bcd4',
  '#009688',
  '#4caf50',
  '#8bc34a',
  '#cddc39',
  '#ffc107',
  '#ff9800',
  '#ff5722',
  '#9e9e9e',
] as const;

/** Colours of wallet accounts, by account id. */
export const CHART_COLORS: readonly string[] = [
  '#F7C213',
  '#13F7C2',
  '#F71343',
  '#F713A3',
  '#1343F7',
  '#13F769',
];

export const getRandomColor = (): string =>
  RANDOM_COLORS[Math.floor(Math.random() * RANDOM_COLORS.length)] ?? RANDOM_COLORS[0];
