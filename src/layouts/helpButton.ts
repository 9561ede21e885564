import { type ComponentType, createContext, useContext } from 'react';

export type HelpButtonProps = { color?: string; hitSlop?: number };

const HelpButtonContext = createContext<ComponentType<HelpButtonProps> | undefined>(undefined);

/** The app's root gives the help button here: it lives in a layer above the headers that show it. */
export const HelpButtonProvider = HelpButtonContext.Provider;
export const useHelpButton = () => useContext(HelpButtonContext);
