import { COOKIE_CIPHER } from './sharedSettings';

/**
 * Settings that connect a build to one exchange; by default that is the sandbox. The bundler
 * replaces environment variables only if their names are written out in full.
 */

const LOCAL_SANDBOX = 'http://localhost:8080';

/** In browsers the sandbox serves the app too, so both have the same origin. */
const pageOrigin = (): string | undefined => {
  const origin = typeof window === 'undefined' ? undefined : window.location?.origin;
  return origin?.startsWith('http') ? origin : undefined;
};

const ORIGIN = process.env.EXPO_PUBLIC_EXCHANGE_ORIGIN || pageOrigin() || LOCAL_SANDBOX;

/** Base URLs with a scheme and without a trailing slash. */
export const HOSTS = {
  web: process.env.EXPO_PUBLIC_WEB_HOST || ORIGIN,
  api: process.env.EXPO_PUBLIC_API_HOST || ORIGIN,
  secondApi: process.env.EXPO_PUBLIC_SECOND_API_HOST || ORIGIN,
  publicApi: process.env.EXPO_PUBLIC_PUBLIC_API_HOST || ORIGIN,
  club: process.env.EXPO_PUBLIC_CLUB_HOST || ORIGIN,
  content: process.env.EXPO_PUBLIC_CONTENT_HOST || ORIGIN,
  botStaging: process.env.EXPO_PUBLIC_BOT_STAGING_HOST || ORIGIN,
  websocket: process.env.EXPO_PUBLIC_WEBSOCKET_HOST || ORIGIN.replace(/^http/, 'ws'),
  stagingWebApp: process.env.EXPO_PUBLIC_STAGING_WEB_APP_HOST || ORIGIN,
  cdn: process.env.EXPO_PUBLIC_CDN_HOST || ORIGIN,
  publicAssets: process.env.EXPO_PUBLIC_PUBLIC_ASSETS_HOST || ORIGIN,
  spreadsheet: process.env.EXPO_PUBLIC_SPREADSHEET_HOST || `${ORIGIN}/sheet`,
  location: process.env.EXPO_PUBLIC_LOCATION_HOST || `${ORIGIN}/location`,
  appStore: process.env.EXPO_PUBLIC_APP_STORE_HOST || `${ORIGIN}/store`,
  liveChat: process.env.EXPO_PUBLIC_LIVE_CHAT_HOST || `${ORIGIN}/chat`,
};

/** Third-party services. Together with the sandbox they may be the real ones. */
const OUTSIDE_SERVICES = ['spreadsheet', 'location', 'appStore', 'liveChat'];

const isPlain = (root: string): boolean => /^(http|ws):/.test(root);

/**
 * The sandbox uses http. A real exchange needs https, the only protocol that release builds
 * support. One https host is enough to recognise an exchange, in case another host is mistyped.
 */
const IS_SANDBOX = Object.entries(HOSTS).every(
  ([name, root]) => isPlain(root) || OUTSIDE_SERVICES.includes(name),
);

/** For values from this repository. They are public, so a real exchange must not use them. */
const forSandbox = (value: string): string => (IS_SANDBOX ? value : '');

/** The exchange's domain without a scheme, as it is displayed. */
export const WEB_DOMAIN =
  process.env.EXPO_PUBLIC_WEB_DOMAIN || HOSTS.web.replace(/^https?:\/\//, '');

export const SUPPORT_PHONE = process.env.EXPO_PUBLIC_SUPPORT_PHONE || '02100000000';
export const LIVE_CHAT_LICENSE = process.env.EXPO_PUBLIC_LIVE_CHAT_LICENSE || 'sandbox';
export const SPREADSHEET_API_ID = process.env.EXPO_PUBLIC_SPREADSHEET_API_ID || 'sandboxsheet1';

export const CAPTCHA = {
  siteKey: process.env.EXPO_PUBLIC_CAPTCHA_SITE_KEY || forSandbox('sandboxkey'),
  scriptUrl: process.env.EXPO_PUBLIC_CAPTCHA_SCRIPT_URL || `${ORIGIN}/captcha/widget.js`,
};

/** Store pages of an authenticator app. */
export const AUTHENTICATOR_STORES = {
  googlePlay:
    process.env.EXPO_PUBLIC_AUTHENTICATOR_GOOGLE_PLAY ||
    'https://play.google.com/store/apps/details?id=com.google.android.apps.authenticator2',
  bazaar:
    process.env.EXPO_PUBLIC_AUTHENTICATOR_BAZAAR ||
    'https://cafebazaar.ir/app/com.google.android.apps.authenticator2',
  appStore:
    process.env.EXPO_PUBLIC_AUTHENTICATOR_APP_STORE ||
    'https://apps.apple.com/app/google-authenticator/id388497605',
};

/** If an exchange has no key of its own, its users are not signed in to the web app's pages. */
export const HAS_COOKIE_KEY = IS_SANDBOX || Boolean(process.env.EXPO_PUBLIC_COOKIE_KEY);

/**
 * Public Ed25519 key that verifies updates, in hexadecimal digits. The sandbox's private key is no
 * secret, so an exchange without a key of its own gets no updates.
 */
export const UPDATE_VERIFY_KEY =
  process.env.EXPO_PUBLIC_UPDATE_VERIFY_KEY ||
  forSandbox('3cac50c8c65ef6b61f9f1c4555d28361fd58f7e060f4c349d30c022023c40a00');

/** The stream with which the sandbox sends push messages to browsers. Empty for a real exchange. */
export const PUSH_STREAM_URL =
  process.env.EXPO_PUBLIC_PUSH_STREAM_URL || forSandbox(`${ORIGIN}/sandbox/push`);

const CRASH_REPORT_HOST = process.env.EXPO_PUBLIC_CRASH_REPORT_HOST || '';
const CRASH_REPORT_KEY =
  process.env.EXPO_PUBLIC_CRASH_REPORT_KEY || '9c3e71a0b5d84f26e07c1b9a4d58f3e2';
const CRASH_REPORT_PROJECT = process.env.EXPO_PUBLIC_CRASH_REPORT_PROJECT || '8428';

/** Empty if no server is configured, which turns crash reporting off. */
export const CRASH_REPORT_DSN =
  CRASH_REPORT_HOST && `https://${CRASH_REPORT_KEY}@${CRASH_REPORT_HOST}/${CRASH_REPORT_PROJECT}`;

const ROOT = /^https?:\/\/[^\s/]+(\/[^\s]*[^\s/])?$/;
const SOCKET_ROOT = /^wss?:\/\/[^\s/]+$/;

/** Logs all invalid settings in one line, because later errors would be harder to understand. */
export const checkSettings = (): void => {
  const faults = Object.entries(HOSTS)
    .filter(([name, root]) => !(name === 'websocket' ? SOCKET_ROOT : ROOT).test(root))
    .map(([name, root]) => `host "${name}" is no address without a closing slash: "${root}"`);
  for (const [name, root] of Object.entries(HOSTS)) {
    if (!IS_SANDBOX && isPlain(root)) faults.push(`host "${name}" is not encrypted: "${root}"`);
  }
  const keys = {
    EXPO_PUBLIC_COOKIE_KEY: HAS_COOKIE_KEY,
    EXPO_PUBLIC_CAPTCHA_SITE_KEY: CAPTCHA.siteKey,
    EXPO_PUBLIC_UPDATE_VERIFY_KEY: UPDATE_VERIFY_KEY,
  };
  for (const [name, key] of Object.entries(keys)) {
    if (!key) faults.push(`${name} is missing, and the sandbox's own is not for an exchange`);
  }
  if (COOKIE_CIPHER.key.length !== 16) {
    faults.push('EXPO_PUBLIC_COOKIE_KEY must have 32 hexadecimal digits');
  }
  if (COOKIE_CIPHER.counterBlock.length !== 16) {
    faults.push('EXPO_PUBLIC_COOKIE_COUNTER_START must be a whole number below 2^128');
  }
  if (CRASH_REPORT_HOST && /[\s/@]/.test(CRASH_REPORT_HOST)) {
    faults.push('EXPO_PUBLIC_CRASH_REPORT_HOST must be a host name without a scheme or path');
  }
  if (faults.length) console.error(`Settings: ${faults.join('; ')}`);
};

export const BUILD = {
  mainEnv: process.env.NEXT_PUBLIC_MAIN_ENV,
  nodeEnv: process.env.NEXT_PUBLIC_NODE_ENV,
};
