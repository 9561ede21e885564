export interface ServerToken {
  token: string;
  refresh_token: string;
}

export interface UserToken {
  token: string;
  refreshToken: string;
}

export interface ServerTwoFaStatus {
  sms_2fa_enable: boolean;
  sms_2fa_token: boolean;
  ga_enable: boolean;
  ga_token: boolean;
  is_approved: boolean;
}

/** Which second factors are enabled, and which of them this session has passed. */
export interface TwoFaStatusRecord {
  isTwoFaEnable: boolean;
  isTwoFaOk: boolean;
  isGAuthEnable: boolean;
  isGAuthOk: boolean;
  isApproved: boolean;
}

/** What the user signs in with: `info` is a phone number for "phone", else an e-mail address. */
export interface SignInIdentifier {
  type: 'phone' | 'email';
  info: string;
}

/** One of the two is set. */
export interface PhoneOrEmail {
  phone?: string;
  email?: string;
}
