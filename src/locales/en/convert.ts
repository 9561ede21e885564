/**
 * Exports an empty object, so there are no English texts here.
 */
export default {};
