import axios, { isAxiosError } from 'axios';
import { JS_VERSION, NATIVE_VERSION } from '#/constants/env';
import { osName } from '#/platform/appInfo';
import { getState } from '#/state/access';
import { AppUtils } from '#/utils/appUtils';
import { Logger } from '#/utils/logger';
import { toPlainText } from '#/utils/mathLib';
import { BASE_URL } from './baseUrls';
import type {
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

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const envelopeOf = (body: unknown): Envelope => (isRecord(body) ? (body as Envelope) : {});

export const setToken = (token: string) => `Bearer ${token}`;

/** The stored token at this moment; empty while nobody is signed in. */
export const setAuthToken = () => {
  const token = getState().User.userToken?.token;
  return token ? setToken(token) : '';
};

export const beforeRequest = () => AppUtils.showLoading();
export const afterRequest = () => AppUtils.hideLoading();

/** Shows the server's reason of a reply that says itself that it failed. */
export const onFail = (body: unknown) => {
  const { status, description } = envelopeOf(body);
  if (status !== 0 && status !== undefined) {
    AppUtils.showSnackbar({ variant: 'error', message: description });
  }
};

/** Told of every HTTP error, status 0 when no reply came. Nothing needs to happen there yet. */
export const onError = (_status: number, _info: { apiName: string }) => {};

export const checkStatusFunc = (httpStatus: number, body: unknown) => {
  const { status } = envelopeOf(body);
  const accepted = status === undefined || status === 0 || typeof status === 'string';
  return accepted && SUCCESS_STATUS_CODE.includes(httpStatus);
};

export const metaDataFn = (body: unknown): ChaparMeta => ({
  pagination: { count: envelopeOf(body).count || 0 },
});

export const setPaginationQueries = (page?: PageArgs) => {
  const limit = page?.limit || DEFAULT_PAGINATION_LIMIT;
  return { offset: Number(page?.offset ?? 0) * limit, limit };
};

/**
 * Rejection of a call made with `throwError`. Its `message` is empty when the client has already
 * shown the reason, so that whoever catches it does not show it again.
 */
export class ChaparError extends Error {
  override name = 'ChaparError';
  constructor(
    message: string,
    readonly status: number,
    readonly description?: ServerMessage,
  ) {
    super(message);
  }
}

const config = {
  baseUrl: BASE_URL,
  /** Seconds. */
  timeout: 50,
  dataKey: 'data',
  messageKey: 'description',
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

/** A value as addresses carry it: small amounts in plain digits. */
export const plainText = (value: unknown) =>
  typeof value === 'number' ? toPlainText(value) : String(value);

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

  // Browsers refuse some headers: their fetch leaves them out quietly, XHR complains each time.
  private http = axios.create({ adapter: osName === 'web' ? ['fetch', 'xhr', 'http'] : undefined });

  constructor(private config: ChaparConfig) {}

  setupInterceptors(interceptors: ChaparInterceptors) {
    this.interceptors = interceptors;
  }

  async sendChapar<TPayload = unknown, TData = TPayload>(
    target: RequestTarget,
    options: ChaparRequestOptions<TPayload, TData>,
  ): Promise<ChaparResult<TData>> {
    if (options.callTimingFn) this.config.beforeRequest();
    try {
      return await this.run(target, options);
    } finally {
      if (options.callTimingFn) this.config.afterRequest();
    }
  }

  private async run<TPayload, TData>(
    target: RequestTarget,
    options: ChaparRequestOptions<TPayload, TData>,
  ): Promise<ChaparResult<TData>> {
    const path = targetPath(target);
    const request = {
      method: options.method,
      url: `${this.config.baseUrl[options.baseUrlType ?? 'MAIN_API_URL']}/${path}`,
      data: options.body && JSON.stringify(options.body),
    };
    const authorization =
      options.headers?.Authorization ?? (options.setToken ? this.config.authToken() : '');

    let response: ChaparResponse & { status: number };
    try {
      const reply = await this.http.request({
        ...request,
        timeout: this.config.timeout * 1000,
        headers: {
          ...this.config.headers,
          ...(request.data !== undefined && { 'Content-Type': 'application/json' }),
          ...options.headers,
          ...(authorization && { Authorization: authorization }),
        },
      });
      response = { config: request, status: reply.status, data: reply.data };
    } catch (error) {
      const reply = isAxiosError(error) ? error.response : undefined;
      const failed = { config: request, status: reply?.status, data: reply?.data };
      this.announceError(error, failed, authorization);
      return this.handleError(path, failed, options.throwError);
    }

    this.announce((interceptors) => interceptors.onResponseFulfilled(response));
    return this.judge(response, path, options);
  }

  private judge<TPayload, TData>(
    { status, data: body }: { status: number; data?: unknown },
    path: string,
    options: ChaparRequestOptions<TPayload, TData>,
  ): ChaparResult<TData> {
    const message = envelopeOf(body)[this.config.messageKey];
    if (!this.config.checkStatusFunc(status, body)) {
      const { callOnFail } = { ...this.config.defaultConfigs, ...options };
      if (callOnFail !== false) this.config.onFail(body);
      return this.fail(status, message, options.throwError, callOnFail !== false);
    }
    const payload = (
      isRecord(body) && this.config.dataKey in body ? body[this.config.dataKey] : body
    ) as TPayload;
    try {
      const data = options.dto
        ? options.dto(payload, this.config.metaDataFn(body))
        : (payload as unknown as TData);
      return { success: true, data, message };
    } catch (error) {
      // A payload of another form than agreed: nothing in it can be trusted.
      Logger.log({ fileName: 'chapar', description: path.split('?')[0], log: error });
      return this.fail(status, undefined, options.throwError, false);
    }
  }

  private handleError(
    apiName: string,
    { status = 0, data: body }: ChaparResponse,
    throwError?: boolean,
  ): ChaparResult<never> {
    const message = envelopeOf(body)[this.config.messageKey];
    if (message) AppUtils.showSnackbar({ variant: 'error', message });
    this.config.onError(status, { apiName });
    return this.fail(status, message, throwError, true);
  }

  private fail(
    status: number,
    description: ServerMessage | undefined,
    throwError: boolean | undefined,
    isShown: boolean,
  ): ChaparResult<never> {
    if (throwError) {
      const text = !isShown && typeof description === 'string' ? description : '';
      throw new ChaparError(text, status, description);
    }
    return { success: false, message: description, ...(status === 0 && { noReply: true }) };
  }

  private announceError(error: unknown, response: ChaparResponse, authorization: string) {
    // A refused password or a refused new token says nothing about the session that is open.
    const isSessionRefused =
      response.status === 401 && authorization !== '' && authorization === this.config.authToken();
    this.announce((interceptors) => interceptors.onResponseRejected(response));
    this.announce((interceptors) => {
      if (response.status === 400) interceptors.on400Callback(error);
      if (isSessionRefused) interceptors.on401Callback();
      if (response.status === 403) interceptors.on403Callback();
    });
  }

  /** What the app does with a reply on the side never changes the outcome of the call. */
  private announce(tell: (interceptors: ChaparInterceptors) => void) {
    try {
      if (this.interceptors) tell(this.interceptors);
    } catch (error) {
      Logger.log({ fileName: 'chapar', description: 'interceptors', log: error });
    }
  }
}

export const chapar = new ChaparClient(config);
