import { type ComponentType, createContext, useContext } from 'react';

export type HelpButtonProps = { color?: string; hitSlop?: number };

const HelpButtonContext = createContext<ComponentType<HelpButtonProps> | undefined>(undefined);

/** The help button comes from the app's root: headers can't import the layer that defines it. */
export const HelpButtonProvider = HelpButtonContext.Provider;
export const useHelpButton = () => useContext(HelpButtonContext);
