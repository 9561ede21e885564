import { useNavigationState, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, use } from 'react';
import { InChosenTab } from '#/kit/inChosenTab';

/** Around a tab's page: what it lays over the app stays away while another tab is chosen. */
export const ChosenTab = ({ children }: PropsWithChildren) => {
  const { key } = useRoute();
  // Not its focus, which a tab also loses under a pushed page.
  const isChosen = useNavigationState(({ routes, index }) => routes[index].key === key);
  return <InChosenTab value={use(InChosenTab) && isChosen}>{children}</InChosenTab>;
};
