/**
 * Exports an empty table, in which no key path leads to a text.
 */
export default {};
