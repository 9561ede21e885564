import { createContext } from 'react';

/**
 * False in a `ChosenTab` while another tab is chosen. Its sheets and popovers stay away so long;
 * their owner is not told, so they return with the tab.
 */
export const InChosenTab = createContext(true);
