/**
 * Relative URLs of the deposit card requests, one per deposit kind.
 */
export const GET_DEPOSIT_CARD_LIST = 'deposit/c2c/show_card';
export const GET_DEPOSIT_ACCOUNT_CARD_LIST = 'deposit/a2a/show_card';
export const GET_DEPOSIT_BRIDGE_CARD_LIST = 'deposit/bridge/show_card';
