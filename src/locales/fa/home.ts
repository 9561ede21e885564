/**
 * Exports an empty table, so a lookup in it finds no text.
 */
export default {};
