import { useNavigationState, useRoute } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { InChosenTab } from '#/kit/inChosenTab';

/** Phones hide the tabs that are out of view by themselves, but not what these lay over the app. */
export const TabScene = ({ children }: PropsWithChildren) => {
  const { key } = useRoute();
  // Not its focus, which a tab also loses under a pushed page.
  const isChosen = useNavigationState(({ routes, index }) => routes[index].key === key);
  return <InChosenTab value={isChosen}>{children}</InChosenTab>;
};
