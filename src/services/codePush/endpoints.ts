/**
 * Paths relative to the `CODE_PUSH` base URL, without a leading slash.
 */
export const GET_VERSION_EP = 'version';
export const CHECK_UPDATE_EP = 'check-update';
