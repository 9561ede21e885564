/*
 * Describes the app and its surroundings to the rest of the program when it runs in a browser.
 * Version and package id come from the app config; system and browser are found by running the
 * user agent through tables of patterns, where the first matching row wins.
 */
import appConfig from '../../app.json';
import type { DeviceInfo, OsName } from './appInfo';

export type { DeviceInfo, OsName } from './appInfo';

export const osName: OsName = 'web';

export const nativeVersion = appConfig.expo.version;

export const packageId = appConfig.expo.android.package;

/** Order matters: the user agent of most browsers also names Chrome or Safari. */
const BROWSERS: [name: string, pattern: RegExp][] = [
  ['Edge', /Edg\w*\/([\d.]+)/],
  ['Opera', /OPR\/([\d.]+)/],
  ['Samsung Internet', /SamsungBrowser\/([\d.]+)/],
  ['Firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['Safari', /Version\/([\d.]+).*Safari/],
];

/**
 * Android must come before Linux, because Android's user agents name both.
 */
const SYSTEMS: [name: string, pattern: RegExp][] = [
  ['Android', /Android ([\d.]+)/],
  ['iOS', /(?:iPhone|iPad).* OS ([\d_]+)/],
  ['Windows', /Windows NT ([\d.]+)/],
  ['macOS', /Mac OS X ([\d_.]+)/],
  ['Linux', /Linux ?([\w.]*)/],
];

const find = (rows: [string, RegExp][], agent: string): { name: string; version: string } => {
  for (const [name, pattern] of rows) {
    const match = pattern.exec(agent);
    // Apple systems write versions with underscores: "10_15_7" becomes "10.15.7".
    if (match) return { name, version: (match[1] ?? '').replace(/_/g, '.') };
  }
  // An unknown agent gives empty strings, and `trim` then leaves `browser` empty too.
  return { name: '', version: '' };
};

export const getDeviceInfo = (): DeviceInfo => {
  const agent = navigator.userAgent;
  const system = find(SYSTEMS, agent);
  const browser = find(BROWSERS, agent);
  return {
    os: system.name,
    osVersion: system.version,
    brand: '',
    model: '',
    browser: `${browser.name} ${browser.version}`.trim(),
  };
};
