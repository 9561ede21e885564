import { ChosenTab } from '#/layouts/ChosenTab';

/** Phones hide the tabs that are out of view by themselves, but not what these lay over the app. */
export const TabScene = ChosenTab;
