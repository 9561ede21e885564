import { useNavigationState, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, use } from 'react';
import { InChosenTab } from '#/kit/inChosenTab';

/** Wraps the page of a tab: its sheets and popovers are hidden while another tab is selected. */
export const ChosenTab = ({ children }: PropsWithChildren) => {
  const { key } = useRoute();
  // Not `useIsFocused`, which is also false while a page is pushed over the tab.
  const isChosen = useNavigationState(({ routes, index }) => routes[index].key === key);
  return <InChosenTab value={use(InChosenTab) && isChosen}>{children}</InChosenTab>;
};
