import type { BaseUrlType } from './baseUrls';

/** The server's message: a plain text, or one text (or list of texts) per language. */
export type ServerMessage = string | { en?: string | string[]; fa?: string | string[] };

export interface BilingualText {
  en: string;
  fa: string;
}

/** The exchange's own services wrap their payload in this envelope; third-party services don't. */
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

/**
 * "nothing": no response arrived. "unreadable": a gateway responded, or the payload is invalid.
 * Uploads report both as "unreadable". "unsent": the device is offline, so the change was not sent.
 */
export type NoReply = 'nothing' | 'unreadable' | 'unsent';

export interface ChaparResult<T = unknown> {
  success: boolean;
  /** Absent after a failure. */
  data?: T;
  /**
   * The server's message. After a failure the client has already displayed it; if it is absent, the
   * client has displayed nothing.
   */
  message?: ServerMessage;
  /** Set if no valid response of the exchange arrived; the client displays no message for that. */
  noReply?: NoReply;
  /**
   * Set with `noReply` if the request changes something, unless it is "unsent": the server may have
   * carried the request out.
   */
  mayBeDone?: true;
  /**
   * Set if the same request may succeed later: no valid response arrived, or the exchange responded
   * with HTTP 5xx or 429 (too many requests).
   */
  isTemporary?: true;
}

export interface PagedList<T> {
  dataList: T[];
  pagination: PageCount;
}

export interface CursorPagedList<T> {
  dataList: T[];
  /** `next` is the URL of the next page, `null` on the last page. */
  pagination: { next: string | null };
}

/** `offset` is the page index from 0, not the index of the first row. */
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
   * Set for requests that change nothing although they are not GET, and for those that only send a
   * code or create an offer. After a lost response the user can just retry, so `mayBeDone` stays
   * unset.
   */
  readsOnly?: boolean;
  /** For third-party services whose response body is not read. An HTML page is still an error. */
  onlyStatusCounts?: boolean;
  baseUrlType?: BaseUrlType;
  /** Sends the stored token of the signed-in user. */
  setToken?: boolean;
  headers?: Record<string, string>;
  body?: Record<string, unknown>;
  dto?: (payload: TPayload, meta: ChaparMeta) => TData;
  /** Shows the loading overlay during the call. */
  callTimingFn?: boolean;
  callOnFail?: boolean;
  /** Makes a failed call reject instead of resolving with `success` false. */
  throwError?: boolean;
}

export type ChaparFailure = Omit<ChaparResult<never>, 'data'>;

/** The response that interceptors receive. If none arrived, `status` and `data` are missing. */
export interface ChaparResponse {
  config: { method: string; url: string; data?: string };
  /** The session at the time of the request, as returned by `setAuthToken`; empty if signed out. */
  session: string;
  status?: number;
  data?: unknown;
}

export interface ChaparInterceptors {
  /** Called if the current session's token is refused, not for other tokens or for passwords. */
  on401Callback: () => void;
  on403Callback: () => void;
  on400Callback: (error: unknown) => void;
  onResponseFulfilled: (response: ChaparResponse) => void;
  onResponseRejected: (response: ChaparResponse) => void;
}
