import { useAppTheme } from '#/data/ui/useAppTheme';

/** Labels are written as the app's other texts are: in its language and with its digits. */
export const useChartFont = (fontSize = 10) => {
  const { font } = useAppTheme();
  return { ...font('regular'), fontSize };
};
