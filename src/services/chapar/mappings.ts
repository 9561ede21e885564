import type { ChaparMeta, CodeValidity, PageCount } from './types';

/** A missing amount is unknown rather than 0, so it becomes NaN. */
export const amountDTO = (amount: number | string | null | undefined): number =>
  amount === null || amount === '' ? Number.NaN : Number(amount);

/** Throws if a number lost digits in JSON parsing: coins sent with a wrong memo are lost. */
export const memoDTO = (memo?: number | string | null): string | null | undefined => {
  if (typeof memo !== 'number') return memo;
  if (!Number.isSafeInteger(memo)) throw new Error('The memo is not an exact number');
  return String(memo);
};

export const paginationDTO = (pagination: ChaparMeta['pagination']): PageCount => ({
  count: pagination.count,
});

export const cursorPaginationDTO = (payload: { next: string | null }) => ({ next: payload.next });

/** Wraps the validity period of a sent code, in seconds. */
export const otpDTO = (expireTime: number): { otp: CodeValidity } => ({ otp: { expireTime } });

export const orderSideDTO = (side: string | undefined): 'SELL' | 'BUY' =>
  side === 'sell' ? 'SELL' : 'BUY';
