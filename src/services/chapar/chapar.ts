import axios, { isAxiosError } from 'axios';
import { JS_VERSION, NATIVE_VERSION } from '#/constants/env';
import { osName } from '#/platform/appInfo';
import { AppUtils } from '#/utils/appUtils';
import { injected } from '#/utils/injected';
import { Logger } from '#/utils/logger';
import { toPlainText } from '#/utils/mathLib';
import { BASE_URL } from './baseUrls';
import { isReachable, noteResponse } from './connection';
import { isStartedByUser, isStartedSilently } from './silently';
import type {
  ChaparFailure,
  ChaparInterceptors,
  ChaparMeta,
  ChaparRequestOptions,
  ChaparResponse,
  ChaparResult,
  Envelope,
  PageArgs,
  RequestTarget,
  ServerMessage,
} from './types';

export const SUCCESS_STATUS_CODE = [200, 201];
export const DEFAULT_PAGINATION_LIMIT = 30;
const TOO_MANY_REQUESTS = 429;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const envelopeOf = (body: unknown): Envelope => (isRecord(body) ? (body as Envelope) : {});

/**
 * Gateways and proxies send error pages of their own, and some send a record that has a `status`
 * too. So a 5xx response only counts as the exchange's if it has a `description`.
 */
const isOfExchange = (httpStatus: number, body: unknown) =>
  isRecord(body) &&
  ('description' in body || (httpStatus < 500 && ('status' in body || 'data' in body)));
const isPage = (body: string) => body.trimStart().startsWith('<');

/**
 * The exchange responds with JSON, or with an empty body if there is no payload. Only files are
 * sent as plain text; any other text is a truncated response or a gateway's.
 */
const isOfAgreedForm = (
  body: unknown,
  { method, dto, onlyStatusCounts }: ChaparRequestOptions<never, unknown>,
) => {
  if (onlyStatusCounts) return !isPage(String(body));
  if (body === undefined || body === '') return !dto;
  if (typeof body === 'string') return method === 'get' && !dto && !isPage(body);
  return typeof body === 'object' && body !== null;
};

const isText = (value: unknown) =>
  typeof value === 'string' ||
  (Array.isArray(value) && value.every((one) => typeof one === 'string'));

/** The server's message if it can be displayed. Some failures have none, or an unknown format. */
export const readableMessage = (body: unknown): ServerMessage | undefined => {
  const { description } = envelopeOf(body);
  if (typeof description === 'string') return description.trim() ? description : undefined;
  const hasText = isRecord(description) && (isText(description.en) || isText(description.fa));
  return hasText ? description : undefined;
};

export const setToken = (token: string) => `Bearer ${token}`;

/** The authorization header of the current session; empty if no user is signed in. */
export const setAuthToken = () => {
  const token = injected.token();
  return token ? setToken(token) : '';
};

export const beforeRequest = () => AppUtils.showLoading();
export const afterRequest = () => AppUtils.hideLoading();

/** Displays the server's message if the response reports a failure. */
export const onFail = (body: unknown, isUnprompted?: boolean) => {
  const { status } = envelopeOf(body);
  const message = readableMessage(body);
  if (status !== 0 && status !== undefined && message) {
    AppUtils.showSnackbar({ variant: 'error', message, isUnprompted });
  }
};

/**
 * Called after HTTP errors and failed uploads, with status 0 if no response arrived. Does nothing
 * at present.
 */
export const onError = (_status: number, _info: { apiName: string }) => {};

const isAccepted = (body: unknown) => {
  const { status } = envelopeOf(body);
  return status === undefined || status === 0 || typeof status === 'string';
};

export const checkStatusFunc = (httpStatus: number, body: unknown) =>
  isAccepted(body) && SUCCESS_STATUS_CODE.includes(httpStatus);

export const metaDataFn = (body: unknown): ChaparMeta => ({
  pagination: { count: envelopeOf(body).count || 0 },
});

export const setPaginationQueries = (page?: PageArgs) => {
  const limit = page?.limit || DEFAULT_PAGINATION_LIMIT;
  return { offset: Number(page?.offset ?? 0) * limit, limit };
};

/**
 * Rejection of a call made with `throwError`. `message` is empty if the client has already
 * displayed the reason, so that the caller does not display it again.
 */
export class ChaparError extends Error {
  override name = 'ChaparError';
  readonly description?: ServerMessage;
  constructor(
    message: string,
    readonly status: number,
    /** The result that the call would have resolved to without `throwError`. */
    readonly result: ChaparFailure = { success: false },
  ) {
    super(message);
    this.description = result.message;
  }
}

const config = {
  baseUrl: BASE_URL,
  /** In seconds. */
  timeout: 50,
  dataKey: 'data',
  defaultConfigs: { callOnFail: true },
  headers: { platform: `${osName}-${NATIVE_VERSION}.${JS_VERSION}` },
  checkStatusFunc,
  authToken: setAuthToken,
  onFail,
  metaDataFn,
  beforeRequest,
  afterRequest,
  onError,
} as const;

type ChaparConfig = typeof config;

/** A value for URLs. Small numbers are written as plain digits, not as "1e-7". */
export const plainText = (value: unknown) =>
  typeof value === 'number' ? toPlainText(value) : String(value);

type FailureOptions = Pick<ChaparRequestOptions, 'method' | 'readsOnly' | 'throwError'>;

/** How the message of a failed request is displayed. */
interface Display {
  isSilent: boolean;
  isUnprompted: boolean;
}

const queryText = (queries: Record<string, unknown>) =>
  Object.entries(queries)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(plainText(value))}`)
    .join('&');

const targetPath = (target: RequestTarget) => {
  if (typeof target === 'string') return target;
  const query = queryText(target.queries ?? {});
  if (!query) return target.url;
  return `${target.url}${target.url.includes('?') ? '&' : '?'}${query}`;
};

class ChaparClient {
  private interceptors?: ChaparInterceptors;

  // Browsers forbid some headers: fetch drops them silently, XHR logs an error for each request.
  private http = axios.create({ adapter: osName === 'web' ? ['fetch', 'xhr', 'http'] : undefined });

  constructor(private config: ChaparConfig) {}

  setupInterceptors(interceptors: ChaparInterceptors) {
    this.interceptors = interceptors;
  }

  async sendChapar<TPayload = unknown, TData = TPayload>(
    target: RequestTarget,
    options: ChaparRequestOptions<TPayload, TData>,
  ): Promise<ChaparResult<TData>> {
    if (!options.callTimingFn) return this.run(target, options);
    this.config.beforeRequest();
    try {
      return await this.run(target, options);
    } finally {
      this.config.afterRequest();
    }
  }

  private async run<TPayload, TData>(
    target: RequestTarget,
    options: ChaparRequestOptions<TPayload, TData>,
  ): Promise<ChaparResult<TData>> {
    const path = targetPath(target);
    const { readsOnly = options.method === 'get' } = options;
    const display: Display = {
      isSilent: isStartedSilently(),
      isUnprompted: readsOnly && !isStartedByUser(),
    };
    const request = {
      method: options.method,
      url: `${this.config.baseUrl[options.baseUrlType ?? 'MAIN_API_URL']}/${path}`,
      data: options.body && JSON.stringify(options.body),
    };
    const session = this.config.authToken();
    const authorization = options.headers?.Authorization ?? (options.setToken ? session : '');

    if (!readsOnly && !(await isReachable(request.url))) {
      const result: ChaparFailure = { success: false, noReply: 'unsent', isTemporary: true };
      if (options.throwError) throw new ChaparError('', 0, result);
      return result;
    }

    // An HTTP cache may respond to other requests, also without a connection.
    const isUncached = authorization !== '' || options.method !== 'get';
    let response: ChaparResponse & { status: number };
    try {
      const reply = await this.http.request({
        ...request,
        timeout: this.config.timeout * 1000,
        // With its HTTP cache, Chromium holds back a repeated GET while the first one hangs. Public
        // lists may still be cached.
        ...(authorization && { fetchOptions: { cache: 'no-store' } }),
        headers: {
          ...this.config.headers,
          ...(request.data !== undefined && { 'Content-Type': 'application/json' }),
          ...options.headers,
          ...(authorization && { Authorization: authorization }),
        },
      });
      if (isUncached) noteResponse();
      response = { config: request, session, status: reply.status, data: reply.data };
    } catch (error) {
      const reply = isAxiosError(error) ? error.response : undefined;
      if (reply && isUncached) noteResponse();
      const failed = { config: request, session, status: reply?.status, data: reply?.data };
      this.announceError(error, failed, authorization);
      return this.handleError(path, failed, options, display);
    }

    this.announce((interceptors) => interceptors.onResponseFulfilled(response));
    return this.judge(response, path, options, display);
  }

  private judge<TPayload, TData>(
    { status, data: body }: { status: number; data?: unknown },
    path: string,
    options: ChaparRequestOptions<TPayload, TData>,
    { isSilent, isUnprompted }: Display,
  ): ChaparResult<TData> {
    if (!isOfAgreedForm(body, options)) return this.fail(status, body, options, false);
    if (!this.config.checkStatusFunc(status, options.onlyStatusCounts ? undefined : body)) {
      const { callOnFail } = { ...this.config.defaultConfigs, ...options };
      if (callOnFail !== false && !isSilent) this.config.onFail(body, isUnprompted);
      return this.fail(status, body, options, callOnFail !== false);
    }
    const payload = (
      isRecord(body) && this.config.dataKey in body ? body[this.config.dataKey] : body
    ) as TPayload;
    try {
      const data = options.dto
        ? options.dto(payload, this.config.metaDataFn(body))
        : (payload as unknown as TData);
      return { success: true, data, message: readableMessage(body) };
    } catch (error) {
      // The payload does not have the expected form, so none of it can be trusted.
      Logger.log({ fileName: 'chapar', description: path.split('?')[0], log: error });
      return this.fail(status, undefined, options, false);
    }
  }

  private handleError(
    apiName: string,
    { status = 0, data: body }: ChaparResponse,
    options: FailureOptions,
    { isSilent, isUnprompted }: Display,
  ): ChaparResult<never> {
    const message = readableMessage(body);
    if (message && !isSilent) AppUtils.showSnackbar({ variant: 'error', message, isUnprompted });
    this.config.onError(status, { apiName });
    return this.fail(status, body, options, true);
  }

  private fail(
    status: number,
    body: unknown,
    { method, readsOnly = method === 'get', throwError }: FailureOptions,
    isShown: boolean,
  ): ChaparResult<never> {
    // HTTP 202 and the like: the exchange has taken the request but may not have carried it out yet.
    const isPending = status >= 200 && status < 300 && isAccepted(body);
    // The description of a pending request gives no reason for a failure and is not displayed.
    const message = isPending ? undefined : readableMessage(body);
    const result: ChaparFailure = { success: false, message };
    if ((isPending && !readsOnly) || !isOfExchange(status, body)) {
      result.noReply = status === 0 ? 'nothing' : 'unreadable';
      if (!readsOnly) result.mayBeDone = true;
    }
    if (result.noReply || status >= 500 || status === TOO_MANY_REQUESTS) result.isTemporary = true;
    if (throwError) {
      const text = !isShown && typeof message === 'string' ? message : '';
      throw new ChaparError(text, status, result);
    }
    return result;
  }

  private announceError(error: unknown, response: ChaparResponse, authorization: string) {
    // A refused password or a refused new token does not mean that the current session has ended.
    const isSessionRefused =
      response.status === 401 && authorization !== '' && authorization === this.config.authToken();
    this.announce((interceptors) => interceptors.onResponseRejected(response));
    this.announce((interceptors) => {
      if (response.status === 400) interceptors.on400Callback(error);
      if (isSessionRefused) interceptors.on401Callback();
      if (response.status === 403) interceptors.on403Callback();
    });
  }

  /** Errors in interceptors must not change the result of the request. */
  private announce(tell: (interceptors: ChaparInterceptors) => void) {
    try {
      if (this.interceptors) tell(this.interceptors);
    } catch (error) {
      Logger.log({ fileName: 'chapar', description: 'interceptors', log: error });
    }
  }
}

export const chapar = new ChaparClient(config);
