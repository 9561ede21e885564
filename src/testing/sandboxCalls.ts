import { dispatch } from '#/state/access';
import { createSandbox } from '../../sandbox/server';
import { accountOf, balanceOf, type State } from '../../sandbox/state';
import '#/state/store';
import { APP_VERSION } from '#/constants/env';
import { BASE_URL, type BaseUrlType } from '#/services/chapar/baseUrls';
import { chapar, DEFAULT_PAGINATION_LIMIT } from '#/services/chapar/chapar';
import type { ChaparResult } from '#/services/chapar/types';
import { UserSlice } from '#/state/user';
import { setToastHost } from '#/utils/toastHost';
import { mixedUpFields } from './mixedUpFields';
import { openSession } from './openSession';

type Late<T> = T | (() => T);
const now = <T>(value: Late<T>): T => (typeof value === 'function' ? (value as () => T)() : value);

export interface SandboxCall {
  call: () => Promise<ChaparResult>;
  /** Method, base URL and path with query, such as "POST MAIN_API_URL users/me/orders/limit". */
  sends: Late<string>;
  /** The whole JSON body; absent if the request has none. */
  body?: Late<unknown>;
  /** Which token the request carries; by default the stored one. */
  token?: 'none' | 'fresh';
  /** Fields that the result's `data` must contain. */
  returns?: Late<unknown>;
  /** A refused call rejects instead of resolving. */
  rejects?: boolean;
  /** For an outside service, which refuses by HTTP status alone. */
  isOutside?: boolean;
  /** A form upload, which bypasses the HTTP client: its only header is the token. */
  isForm?: boolean;
}

interface SentRequest {
  line: string;
  authorization?: string;
  platform?: string;
  body?: unknown;
}

export const FIRST_PAGE = { offset: 0, limit: DEFAULT_PAGINATION_LIMIT };
/** A token that is not stored yet, as used while signing in. */
export const FRESH_TOKEN = 'fresh';

const REFUSAL = { en: 'Refused for the test', fa: 'برای آزمون رد شد' };

type Sandbox = Awaited<ReturnType<typeof createSandbox>>;

/** Passes a result on, after reading values from it that later calls need. */
export const keep = async <T>(answer: Promise<ChaparResult<T>>, read: (data: T) => void) => {
  const result = await answer;
  if (result.data !== undefined) read(result.data);
  return result;
};

export const availableOf = (state: State, key: string, currencyId: number): number => {
  const person = state.people.find((one) => one.key === key);
  if (!person) throw new Error(`Nobody is called ${key}`);
  return balanceOf(accountOf(state, person), currencyId).available.toNumber();
};

/**
 * Runs the real services against a sandbox of their own. Each call is made twice: first refused by
 * the sandbox, then accepted. Calls build on earlier ones, so a test that runs alone makes those
 * first.
 */
export const testSandboxCalls = (
  person: string,
  calls: Record<string, SandboxCall>,
  setup?: (sandbox: Sandbox) => void | Promise<void>,
) => {
  let sandbox: Sandbox;
  let sent: SentRequest[] = [];
  let shown: string[] = [];
  let response: unknown;
  const storedToken = `stored-${person}`;

  beforeAll(async () => {
    sandbox = await createSandbox({ quiet: true });
    for (const family of Object.keys(BASE_URL) as BaseUrlType[]) {
      BASE_URL[family] = BASE_URL[family].replace(/^https?:\/\/[^/]+/, sandbox.url);
    }
    sandbox.app.server.prependListener('request', ({ method, url = '', headers }) => {
      sent.push({
        line: `${method} ${sandbox.url}${url}`,
        authorization: headers.authorization,
        platform: headers.platform as string | undefined,
      });
    });
    chapar.setupInterceptors({
      on400Callback: () => {},
      on401Callback: () => {},
      on403Callback: () => {},
      onResponseRejected: () => {},
      onResponseFulfilled: ({ config, data }) => {
        response = (data as { data?: unknown })?.data ?? data;
        const request = sent.at(-1);
        if (request && config.data) request.body = JSON.parse(config.data);
      },
    });
    setToastHost({ show: ({ text1 }) => shown.push(text1) });

    for (const token of [storedToken, FRESH_TOKEN]) openSession(sandbox, person, token);
    dispatch(UserSlice.setUserToken({ token: storedToken, refreshToken: '' }));
    await setup?.(sandbox);
  });

  afterAll(async () => {
    setToastHost(null);
    await sandbox.close();
  });

  const rows = Object.values(calls);
  let made = 0;
  test.each(Object.entries(calls))('%s', async (_name, row) => {
    const place = rows.indexOf(row);
    for (const earlier of rows.slice(made, place)) await earlier.call();
    sent = [];
    shown = [];
    const { disturbances } = sandbox.app.sandbox.interference;
    disturbances.push({
      path: '/',
      action: 'refuse',
      times: 1,
      seconds: 0,
      httpStatus: row.isOutside ? 400 : 200,
      description: REFUSAL,
    });
    if (row.rejects) {
      await expect(row.call()).rejects.toMatchObject({ description: REFUSAL });
    } else {
      expect(await row.call()).toMatchObject({ success: false });
    }
    expect([REFUSAL.en, REFUSAL.fa]).toContain(shown.join());

    sent = [];
    shown = [];
    response = undefined;
    made = place + 1;
    const result = await row.call();
    expect({ ...result, shown }).toMatchObject({ success: true, shown: [] });
    const [verb, family, path = ''] = now(row.sends).split(' ');
    const authorization = {
      stored: `Bearer ${storedToken}`,
      fresh: `Bearer ${FRESH_TOKEN}`,
      none: undefined,
    }[row.token ?? 'stored'];
    expect(sent).toEqual([
      {
        line: `${verb} ${BASE_URL[family as BaseUrlType]}/${path}`,
        authorization,
        platform: row.isForm ? undefined : `web-${APP_VERSION}`,
        ...(row.body !== undefined && { body: now(row.body) }),
      },
    ]);
    expect(mixedUpFields(response, result.data)).toEqual([]);
    if (row.returns !== undefined) {
      expect({ data: result.data }).toMatchObject({ data: now(row.returns) });
    }
  });
};
