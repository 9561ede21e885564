/*
 * Covers the user's login history, sessions, two-factor settings, preference flags and favorite
 * actions. Most reads pass through a DTO that renames fields, and the two paged or listed
 * histories also go through `readRows`. Both second factors involve several calls in a fixed
 * order: an authenticator key is generated and then confirmed with a code, and the SMS factor is
 * toggled by asking for a code and then sending it back. Preference flags are read and written
 * through one endpoint, with `PREFERENCE_FLAGS_KEY_MAP` translating the names both ways.
 */
import type { QuickActionEnum } from '#/constants/enums';
import { chapar, setPaginationQueries } from '../chapar/chapar';
import { otpDTO, paginationDTO } from '../chapar/mappings';
import { readRows } from '../chapar/readRows';
import type { ChaparMeta, PageArgs, PagedList } from '../chapar/types';
import { PREFERENCE_FLAGS_KEY_MAP } from './constants';
import type {
  LoginRecord,
  PreferenceFlagKey,
  PreferenceFlags,
  ServerLogin,
  ServerSession,
  ServerSettings,
  SessionRecord,
} from './types';

export const GET_LOGIN_HISTORY_EP = 'users/me/login_history';
export const GET_ACTIVE_SESSIONS_EP = 'users/me/listSession';
export const REMOVE_ALL_ACTIVE_SESSIONS_EP = 'users/me/deleteSession';
export const REMOVE_ACTIVE_SESSION_EP = 'users/me/deleteSessionById';
export const GENERATE_GA_PRIVATE_EP = 'users/me/get_new_ga_private_key2';
export const CONFIRM_GA_TOKEN_EP = 'users/me/confirm_ga2fa_token2';
export const TOGGLE_GA_EP = 'users/me/toggle_ga2fa_conf2';
export const TOGGLE_TWO_FA_EP = 'users/me/send_toggle_sms2fa';
export const CONFIRM_TOGGLE_TWO_FA_EP = 'users/me/toggle_sms2fa_conf';
export const USER_SETTINGS_URL = 'user/settings';
export const CREATE_SUB_ACCOUNT = 'users/me/wallet/enable/';
export const USER_FAVORITE_ACTIONS_URL = 'users/favorite-actions';

/**
 * `status` holds the server's `status_name` here. A session keeps that text as `statusName` and
 * has a separate `status`, so the two records are not interchangeable.
 */
export const loginHistoryTransformer = (login: ServerLogin): LoginRecord => ({
  createdAt: login.created_at_ms,
  id: login.id,
  agent: login.agent,
  ip: login.ip,
  status: login.status_name,
});

/**
 * `current` is passed on as it came, so that a caller can tell the entries apart before it removes
 * one by id.
 */
export const activeSessionTransformer = (session: ServerSession): SessionRecord => ({
  createdAt: session.created_at_ms,
  id: session.id,
  agent: session.agent,
  ip: session.ip,
  statusName: session.status_name,
  current: session.current,
  status: session.status,
});

/**
 * The rows come from the payload and the paging data from the meta part; a missing payload gives
 * an empty list.
 */
export const getLoginHistoryDTO = (
  payload: ServerLogin[] | undefined,
  { pagination }: ChaparMeta,
): PagedList<LoginRecord> => ({
  dataList: readRows(payload ?? [], loginHistoryTransformer),
  pagination: paginationDTO(pagination),
});

export const getActiveSessionsDTO = (payload?: ServerSession[]) => ({
  activeSessions: readRows(payload ?? [], activeSessionTransformer),
});

export const generateGAPrivateDTO = (payload: { private_key: string }) => ({
  privateKey: payload.private_key,
});

/**
 * Combines what `otpDTO` makes of the remaining time with the phone number, which is set last and
 * so wins over a member of the same name.
 */
export const toggleTwoFaDTO = (payload: { remained: number; cell_number: string }) => ({
  ...otpDTO(payload.remained),
  phoneNumber: payload.cell_number,
});

/**
 * Walks the name map, not the payload, so settings without an entry there are ignored. For
 * example, `ai` takes the value of `disclaimer_ai_filled`. A mapped setting that the answer lacks
 * comes out undefined despite the type; the assertion is needed because `Object.fromEntries` loses
 * the key names.
 */
export const getPreferenceFlagsDTO = (payload: ServerSettings): PreferenceFlags =>
  Object.fromEntries(
    Object.entries(PREFERENCE_FLAGS_KEY_MAP).map(([flag, serverKey]) => [
      flag,
      serverKey ? payload[serverKey] : true,
    ]),
  ) as PreferenceFlags;

/**
 * Gives undefined if the answer or its `items` is missing, which differs from an empty list;
 * callers have to handle both.
 */
export const getUserFavActionsDTO = (payload?: { items?: QuickActionEnum[] }) => payload?.items;

export const userSecurityOperations = {
  // Without a page, `setPaginationQueries` receives undefined and decides what is sent.
  getLoginHistory: (page?: PageArgs) =>
    chapar.sendChapar(
      { url: GET_LOGIN_HISTORY_EP, queries: setPaginationQueries(page) },
      { method: 'get', setToken: true, dto: getLoginHistoryDTO },
    ),

  getActiveSessions: () =>
    chapar.sendChapar(GET_ACTIVE_SESSIONS_EP, {
      method: 'get',
      setToken: true,
      dto: getActiveSessionsDTO,
    }),

  removeAllActiveSessions: () =>
    chapar.sendChapar(REMOVE_ALL_ACTIVE_SESSIONS_EP, {
      method: 'post',
      setToken: true,
      callTimingFn: true,
    }),

  // Takes the bare id, while the other operations here that need input take an object.
  removeActiveSession: (id: number) =>
    chapar.sendChapar(REMOVE_ACTIVE_SESSION_EP, {
      method: 'post',
      setToken: true,
      body: { id },
      callTimingFn: true,
    }),

  /** Creates a new authenticator key, which takes effect once `confirmGAToken` succeeds. */
  generateGAPrivate: () =>
    chapar.sendChapar(GENERATE_GA_PRIVATE_EP, {
      method: 'post',
      setToken: true,
      dto: generateGAPrivateDTO,
    }),

  /** `secret` is the code that the authenticator app shows. */
  confirmGAToken: ({ secret }: { secret: string }) =>
    chapar.sendChapar(CONFIRM_GA_TOKEN_EP, {
      method: 'post',
      setToken: true,
      body: { secret },
      callOnFail: true,
      callTimingFn: true,
    }),

  // Needs a current code but no separate request for one, since the authenticator app produces it.
  // The toggle takes no target state, so callers must know the present one.
  toggleGA: ({ secret }: { secret: string }) =>
    chapar.sendChapar(TOGGLE_GA_EP, {
      method: 'post',
      setToken: true,
      body: { secret },
      callOnFail: true,
      callTimingFn: true,
    }),

  // First step of two: the answer tells which phone number is used and what remains of the waiting
  // time. The setting changes only with `confirmToggleTwoFa`, hence `readsOnly` on a POST.
  toggleTwoFa: () =>
    chapar.sendChapar(TOGGLE_TWO_FA_EP, {
      method: 'post',
      readsOnly: true,
      setToken: true,
      body: { sorvena_client_type: 'native' },
      callOnFail: true,
      callTimingFn: true,
      dto: toggleTwoFaDTO,
    }),

  // Second step after `toggleTwoFa`. The code is sent as `token`, whereas the authenticator calls
  // send theirs as `secret`.
  confirmToggleTwoFa: ({ code }: { code: string }) =>
    chapar.sendChapar(CONFIRM_TOGGLE_TWO_FA_EP, {
      method: 'post',
      setToken: true,
      body: { token: code },
      callOnFail: true,
      callTimingFn: true,
    }),

  // Reads from the V2 base URL; `setPreferenceFlagsService` must use the same one, or the two
  // would address different settings.
  getPreferenceFlagsService: () =>
    chapar.sendChapar(USER_SETTINGS_URL, {
      method: 'get',
      baseUrlType: 'MAIN_API_URL_V2',
      setToken: true,
      dto: getPreferenceFlagsDTO,
    }),

  // Changes one flag per call, with the server's name as the computed key: `{ key: 'ai', value:
  // true }` sends `{ disclaimer_ai_filled: true }`.
  setPreferenceFlagsService: ({ key, value }: { key: PreferenceFlagKey; value: boolean }) =>
    chapar.sendChapar(USER_SETTINGS_URL, {
      method: 'post',
      baseUrlType: 'MAIN_API_URL_V2',
      setToken: true,
      body: { [PREFERENCE_FLAGS_KEY_MAP[key]]: value },
    }),

  /** Switches the user to separate wallet accounts per product. */
  createSubAccountService: () =>
    chapar.sendChapar(CREATE_SUB_ACCOUNT, { method: 'post', setToken: true }),

  getUserFavActionsService: () =>
    chapar.sendChapar(USER_FAVORITE_ACTIONS_URL, {
      method: 'get',
      setToken: true,
      dto: getUserFavActionsDTO,
    }),

  // The argument is the request body itself, so `items` is also the name the server reads, the
  // same one that `getUserFavActionsDTO` unpacks.
  setUserFavActionsService: (body: { items: QuickActionEnum[] }) =>
    chapar.sendChapar(USER_FAVORITE_ACTIONS_URL, { method: 'post', setToken: true, body }),
};
