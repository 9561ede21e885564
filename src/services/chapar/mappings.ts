import type { ChaparMeta, CodeValidity, PageCount } from './types';

/** A missing amount is unknown rather than 0, so it becomes NaN. */
export const amountDTO = (amount: number | string | null | undefined): number =>
  amount === null || amount === '' ? Number.NaN : Number(amount);

export const paginationDTO = (pagination: ChaparMeta['pagination']): PageCount => ({
  count: pagination.count,
});

export const cursorPaginationDTO = (payload: { next: string | null }) => ({ next: payload.next });

/** Wraps the validity period of a sent code, in seconds. */
export const otpDTO = (expireTime: number): { otp: CodeValidity } => ({ otp: { expireTime } });

export const orderSideDTO = (side: string | undefined): 'SELL' | 'BUY' =>
  side === 'sell' ? 'SELL' : 'BUY';
