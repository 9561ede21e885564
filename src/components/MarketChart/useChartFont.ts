import { useAppTheme } from '#/data/ui/useAppTheme';

/** The app's font for SVG labels. It also determines whether digits are Persian or Latin. */
export const useChartFont = (fontSize = 10) => {
  const { font } = useAppTheme();
  return { ...font('regular'), fontSize };
};
