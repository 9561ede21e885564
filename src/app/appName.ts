/**
 * Both fields hold the same text, so a rename has to change both.
 */
export const AppNameRecord = { name: 'Sorvena', displayName: 'Sorvena' };
