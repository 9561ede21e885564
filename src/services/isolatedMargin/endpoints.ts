/**
 * Relative URLs for isolated margin positions: opening, closing and funding use the bots path,
 * while reading and changing use the margins path.
 */
export const OPEN_POSITION_EP = 'bot/v2/bots';
export const BOT_POSITION_EP = (id: number): string => `bot/v2/bots/${id}`;
export const GET_OPEN_POSITIONS_EP = 'bot/v2/margins/paginated';
export const POSITION_EP = (id: number): string => `bot/v2/margins/${id}`;
export const GET_ISOLATED_MARGIN_CONFIG_EP = 'bot/v2/margins/config';
export const ADD_GUARANTEE_EP = (id: number): string => `${BOT_POSITION_EP(id)}/transferences`;
