/** Path prefixes of the API's services, which share one origin. */
export const MAIN = '/exchange/api/v1.0/exchange';
export const MAIN_V2 = '/exchange/api/v2.0/exchange';
export const KYC = '/exchange/api/v1.0';
export const WALLET = '/wallet/api/v1';
export const BOTS = '/bot-v2';
export const CONTENT = '/api/v1';
export const CODE_PUSH = `${MAIN_V2}/code-push`;
export const BLOG = '/blog';
export const SHEET = '/sheet/api/v1';
export const LOCATION = '/location';
