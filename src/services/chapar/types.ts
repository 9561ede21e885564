import type { BaseUrlType } from './baseUrls';

/** The server's word on a reply: a plain text, or one text (or list of texts) per language. */
export type ServerMessage = string | { en?: string | string[]; fa?: string | string[] };

export interface BilingualText {
  en: string;
  fa: string;
}

/** What every exchange service wraps its payload in; outside services answer without it. */
export interface Envelope<T = unknown> {
  status?: number | string | null;
  data?: T;
  description?: ServerMessage;
  count?: number;
}

export interface PageCount {
  count: number;
}

export interface ChaparMeta {
  pagination: PageCount;
}

/** Nothing came, or something that is not the exchange's: a gateway's page, an unreadable payload. */
export type NoReply = 'nothing' | 'unreadable';

export interface ChaparResult<T = unknown> {
  success: boolean;
  /** Absent after a failure. */
  data?: T;
  /** After a failure what the person was shown; absent when nobody has told them anything. */
  message?: ServerMessage;
  /** Set when no answer of the exchange itself came; the client says nothing about it. */
  noReply?: NoReply;
  /** Set beside `noReply` when the call was to change something: it may have been carried out. */
  mayBeDone?: true;
}

export interface PagedList<T> {
  dataList: T[];
  pagination: PageCount;
}

export interface CursorPagedList<T> {
  dataList: T[];
  /** `next` is the address of the following page, null on the last one. */
  pagination: { next: string | null };
}

/** `offset` is the index of the page, 0 first; not the index of its first row. */
export interface PageArgs {
  offset?: number | string;
  limit?: number;
}

export interface CodeValidity {
  /** Seconds that a sent code stays valid. */
  expireTime: number;
}

export type RequestTarget = string | { url: string; queries?: Record<string, unknown> };

export interface ChaparRequestOptions<TPayload = unknown, TData = TPayload> {
  method: 'get' | 'post' | 'put' | 'delete' | 'patch';
  /**
   * True where a call changes nothing although it is no GET, and also where it only sends a code or brings
   * an offer: a lost answer leaves nothing in doubt.
   */
  readsOnly?: boolean;
  baseUrlType?: BaseUrlType;
  /** Sends the stored token of the signed-in user. */
  setToken?: boolean;
  headers?: Record<string, string>;
  body?: Record<string, unknown>;
  dto?: (payload: TPayload, meta: ChaparMeta) => TData;
  /** Shows the loading overlay for the length of the call. */
  callTimingFn?: boolean;
  callOnFail?: boolean;
  /** Makes a failed call reject instead of resolving with `success` false. */
  throwError?: boolean;
}

export type ChaparFailure = Omit<ChaparResult<never>, 'data'>;

/** What the interceptors see of a reply; after an error without a reply only `config` is there. */
export interface ChaparResponse {
  config: { method: string; url: string; data?: string };
  /** Whose session was open when the call went out, as `setAuthToken` names it; empty for a guest. */
  session: string;
  status?: number;
  data?: unknown;
}

export interface ChaparInterceptors {
  /** The session that is open was refused; not told of other refused tokens or passwords. */
  on401Callback: () => void;
  on403Callback: () => void;
  on400Callback: (error: unknown) => void;
  onResponseFulfilled: (response: ChaparResponse) => void;
  onResponseRejected: (response: ChaparResponse) => void;
}
