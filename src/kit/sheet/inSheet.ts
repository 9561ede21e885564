import { createContext } from 'react';

/** True inside a sheet. */
export const InSheet = createContext(false);
