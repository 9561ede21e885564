import * as Application from 'expo-application';
import { Platform } from 'react-native';

export type OsName = 'android' | 'ios' | 'web';
export type DeviceInfo = {
  os: string;
  osVersion: string;
  /** Brand name such as "samsung". */
  brand: string;
  /** Brand and model such as "samsung SM-S911B"; empty on iPhones and in browsers. */
  model: string;
  browser: string;
};

export const osName: OsName = Platform.OS === 'ios' ? 'ios' : 'android';

export const nativeVersion = Application.nativeApplicationVersion ?? '';

/** The app's id in the app stores. */
export const packageId = Application.applicationId ?? '';

type Constants = { Brand?: string; Model?: string; Release?: string };

export const getDeviceInfo = (): DeviceInfo => {
  const constants = Platform.constants as Constants;
  return {
    os: osName,
    osVersion: constants.Release ?? String(Platform.Version),
    brand: constants.Brand ?? (osName === 'ios' ? 'Apple' : ''),
    model: [constants.Brand, constants.Model].filter(Boolean).join(' '),
    browser: '',
  };
};
