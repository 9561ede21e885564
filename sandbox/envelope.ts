import Big from 'big.js';
import type { FastifyRequest } from 'fastify';
import type { Bilingual } from './dictionary';
import type { Person } from './people';
import type { Session } from './session';

/** The format of the exchange's API responses. */
export type Envelope = {
  status: number;
  data?: unknown;
  description?: Bilingual | string;
  count?: number;
};

/** `count` is the length of the whole list, not of the page in `data`. */
export const ok = (
  data: unknown = {},
  extra: { count?: number; description?: Bilingual } = {},
): Envelope => ({ status: 0, data, ...extra });

export class Refusal extends Error {
  constructor(
    readonly description: Bilingual,
    readonly httpStatus: number,
  ) {
    super(description.en);
  }
}

/** The caller has to throw it: `throw refuse({ en: 'Not enough', fa: 'کافی نیست' })`. */
export const refuse = (description: Bilingual, httpStatus = 200): Refusal =>
  new Refusal(description, httpStatus);

export const bearerToken = (request: FastifyRequest): string =>
  (request.headers.authorization ?? '').replace(/^Bearer\s*/i, '').trim();

/** The session of a request; with `pending`, its second factor may still be unconfirmed. */
export const sessionOf = (request: FastifyRequest, { pending = false } = {}): Session => {
  const session = request.server.sandbox.state.sessions.get(bearerToken(request));
  const isDone = session?.smsPassed && session.authenticatorPassed;
  if (!session || session.endedAt || !(isDone || pending)) {
    throw refuse({ en: 'Please sign in again', fa: 'لطفاً دوباره وارد شوید' }, 401);
  }
  return session;
};

/** The signed-in user who sent the request. Without one the request fails with status 401. */
export const auth = (request: FastifyRequest, options?: { pending?: boolean }): Person => {
  const { personId } = sessionOf(request, options);
  const person = request.server.sandbox.state.people.find((one) => one.id === personId);
  if (!person) throw refuse({ en: 'Please sign in again', fa: 'لطفاً دوباره وارد شوید' }, 401);
  return person;
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Reads the members of a body, a query or path parameters, and refuses the request if one is
 * missing or invalid:
 * `const body = fields(request.body); body.text('address'); body.number('amount')`.
 */
export const fields = (source: unknown) => {
  const record = isRecord(source) ? source : {};
  const wrong = (name: string) =>
    refuse({ en: `"${name}" is missing or not valid`, fa: `مقدار «${name}» معتبر نیست` });
  const optionalText = (name: string): string | undefined => {
    const value = record[name];
    return typeof value === 'number' || typeof value === 'string'
      ? String(value).trim() || undefined
      : undefined;
  };
  const optionalNumber = (name: string): number | undefined => {
    const text = optionalText(name);
    if (text === undefined) return undefined;
    const value = Number(text);
    if (!Number.isFinite(value)) throw wrong(name);
    return value;
  };
  return {
    optionalText,
    optionalNumber,
    text(name: string): string {
      const value = optionalText(name);
      if (value === undefined) throw wrong(name);
      return value;
    },
    number(name: string): number {
      const value = optionalNumber(name);
      if (value === undefined) throw wrong(name);
      return value;
    },
    /** An amount above zero, as an exact decimal. */
    amount(name: string): Big {
      const text = optionalText(name);
      if (!text || !/^\d{1,30}(\.\d{1,30})?(e-?\d{1,2})?$/i.test(text)) throw wrong(name);
      const value = new Big(text);
      if (value.lte(0)) throw wrong(name);
      return value;
    },
    /** True for true, 1, "1" and "true". */
    flag: (name: string): boolean => [true, 1, '1', 'true'].includes(record[name] as never),
    /** A list of numbers; empty when absent. */
    numbers: (name: string): number[] => {
      const value = record[name];
      if (value === undefined || value === null) return [];
      if (!Array.isArray(value)) throw wrong(name);
      return value.map(Number).filter(Number.isFinite);
    },
    has: (name: string): boolean => record[name] !== undefined && record[name] !== null,
    raw: (name: string): unknown => record[name],
  };
};

/** One page of a list, by the `offset` and `limit` of a query or a body. */
export const page = <T, R>(list: T[], source: unknown, toWire: (item: T) => R): Envelope => {
  const read = fields(source);
  const offset = Math.max(0, read.optionalNumber('offset') ?? 0);
  const limit = Math.max(1, read.optionalNumber('limit') ?? 30);
  return ok(list.slice(offset, offset + limit).map(toWire), { count: list.length });
};
