/** A numeric id (a text if it comes from route parameters) or a slug. */
export type Id = number | string;

const inserted = (value: Id): string => encodeURIComponent(value);

export const CHECK_USER_BOT_ACTIVATION = (sId: Id) => `bot/authentication/users/${inserted(sId)}/`;
export const GET_USER_BOT_OVERVIEW = 'bot/user-bots/overview/';
export const GET_USER_BOT = (id: Id) => `bot/user-bots/bots/${inserted(id)}`;
export const GET_BOT_OPEN_ORDERS = (id: Id) => `bot/orders/${inserted(id)}/open/`;
export const GET_BOT_EXECUTED_ORDERS = (id: Id) => `bot/executions/${inserted(id)}/all/`;

export const SPOT_GRID_GET_ACTIVE_BOTS = 'bot/spotgrid-bots/alive/';
export const SPOT_GRID_GET_NOT_ACTIVE_BOTS = 'bot/spotgrid-bots/not_alive/';
export const SPOT_GRID_SINGLE_BOT = (id: Id) => `bot/spotgrid-bots/${inserted(id)}/detail_info/`;
export const SPOT_GRID_GET_AUTO_PARAMETERS = 'bot/spotgrid-bots/auto_parameters/';
export const SPOT_GRID_GET_GRID_INFO = 'bot/spotgrid-bots/grid_info/';
export const SPOT_GRID_GET_GRID_NUMBER_RANGE = 'bot/spotgrid-bots/max_grid_number/';
export const SPOT_GRID_GET_START_PARAMETERS = 'bot/spotgrid-bots/start_parameters/';
export const SPOT_GRID_START = 'bot/spotgrid-bots/start/';
export const SPOT_GRID_STOP = (id: Id) => `bot/spotgrid-bots/${inserted(id)}/manual_stop/`;
export const GET_SPOT_GRID_LEADER_BOARD = 'bot/spotgrid-bots/leader_board/';
export const SPOT_GRID_MARKET_ACTIVATION_STATUS = 'bot/spotgrid-bots/pair_is_active/';

export const MARTINGALE_START = 'v1/martingale/start/';
export const GET_ACTIVE_MARTINGALE_BOTS = 'v1/martingale/alive/';
export const GET_NOT_ACTIVE_MARTINGALE_BOTS = 'v1/martingale/not-alive/';
export const GET_SINGLE_MARTINGALE_BOT = (id: Id) => `v1/martingale/${inserted(id)}/`;
export const GET_MARTINGALE_BOT_ROUNDS = (slug: Id) => `v1/martingale/${inserted(slug)}/rounds/`;
export const MATRINGALE_STOP = (slug: Id) => `v1/martingale/${inserted(slug)}/stop/`;
export const MARTINGALE_STOP_LOSS = (slug: Id) => `v1/martingale/${inserted(slug)}/stop-loss/`;
export const GET_MARKET_ACTIVATION_STATUS = 'v1/martingale/pair-is-active/';
export const GET_MARTINGALE_LEADERBOARD = 'v1/martingale/leaderboard/';

export const GET_REBALANCE_LEADERBOARD = 'bot/v2/rebalances/leaderboard';
