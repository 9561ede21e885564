import { otpDTO } from '../chapar/mappings';
import type { CodeValidity } from '../chapar/types';
import type { ServerToken, ServerTwoFaStatus, TwoFaStatusRecord, UserToken } from './types';

export const tokenTransformer = (payload: ServerToken): UserToken => ({
  token: payload.token,
  refreshToken: payload.refresh_token,
});

export const loginWithPassDTO = (payload: ServerToken) => ({
  userToken: tokenTransformer(payload),
});

export const postLoginSignupOTPDTO = (payload: { expire_time: number }): CodeValidity => ({
  expireTime: payload.expire_time,
});

export const verifyLoginSignupOTPDTO = (payload: ServerToken & { otpType: string }) => ({
  ...tokenTransformer(payload),
  otpType: payload.otpType,
});

export const twoFaStatusDTO = (payload: ServerTwoFaStatus): { twoFaStatus: TwoFaStatusRecord } => ({
  twoFaStatus: {
    isTwoFaEnable: payload.sms_2fa_enable,
    isTwoFaOk: payload.sms_2fa_token,
    isGAuthEnable: payload.ga_enable,
    isGAuthOk: payload.ga_token,
    isApproved: payload.is_approved,
  },
});

export const sendTwoFaSMSDTO = (payload: { remained: number }) => otpDTO(payload.remained);

export const setPasswordSendCodeDTO = (payload: {
  remained: number;
  communication_method: string;
}) => ({
  ...otpDTO(payload.remained),
  /** The phone number or e-mail address that the code was sent to. */
  username: payload.communication_method,
});

export const forgetPasswordSendCode = (payload: { expire_time: number }) =>
  otpDTO(payload.expire_time);

export const sendPhoneNumberOTPDTO = (payload: { remained: number }) => payload.remained;

export const sendGADeactivationOTPDTO = postLoginSignupOTPDTO;
