import type { MaterialTopTabNavigationOptions } from '@react-navigation/material-top-tabs';
import { SvText } from '#/kit';
import { useGenerateTabScreenTopBarScreenOptions } from '#/layouts/topBars';

const TAB_COUNT = 3;

const label = ({ focused, children }: { focused: boolean; children: string }) => (
  <SvText
    variant={focused ? 'caption-medium' : 'caption-regular'}
    color={focused ? 'textPrimary' : 'textSecondary'}
    textAlign="center"
  >
    {children}
  </SvText>
);

/** Options for a bar with three tabs that are visually connected to the page below. */
export const useGenerateBotTopBarScreenOptions = (): MaterialTopTabNavigationOptions => ({
  ...useGenerateTabScreenTopBarScreenOptions(TAB_COUNT),
  tabBarLabel: label,
});
