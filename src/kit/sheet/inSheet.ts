import { createContext } from 'react';

/** True for what a sheet holds. */
export const InSheet = createContext(false);
