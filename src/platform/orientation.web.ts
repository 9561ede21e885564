/** The window keeps the form that the person gave it. */
export const lockPortrait = async (): Promise<boolean> => false;
export const lockLandscape = async (): Promise<boolean> => false;
