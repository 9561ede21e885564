import { createContext } from 'react';

/**
 * False inside a `ChosenTab` while another tab is selected. Sheets and popovers are hidden
 * meanwhile, without calling `onClose`, so they reappear with the tab.
 */
export const InChosenTab = createContext(true);
