import { ChosenTab } from '#/layouts/ChosenTab';

/** Phones hide inactive tabs themselves, but not the sheets that were opened there. */
export const TabScene = ChosenTab;
