/** Of the rows that take less room than a list item of its own. */
export const ROW_STYLE = { height: 40 };
