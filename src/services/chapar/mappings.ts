import type { ChaparMeta, CodeValidity, PageCount } from './types';

export const paginationDTO = (pagination: ChaparMeta['pagination']): PageCount => ({
  count: pagination.count,
});

export const cursorPaginationDTO = (payload: { next: string | null }) => ({ next: payload.next });

/** Wraps the validity of a sent code, in seconds. */
export const otpDTO = (expireTime: number): { otp: CodeValidity } => ({ otp: { expireTime } });

export const orderSideDTO = (side: string | undefined): 'SELL' | 'BUY' =>
  side === 'sell' ? 'SELL' : 'BUY';
