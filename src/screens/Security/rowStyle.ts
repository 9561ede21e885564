/** For rows that take less room than a list item of the kit. */
export const ROW_STYLE = { height: 40 };
