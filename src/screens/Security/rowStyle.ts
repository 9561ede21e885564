/** For rows that are lower than the default `SvListItem`. */
export const ROW_STYLE = { height: 40 };
