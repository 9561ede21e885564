import * as Application from 'expo-application';
import { Platform } from 'react-native';

export type OsName = 'android' | 'ios' | 'web';
export type DeviceInfo = {
  os: string;
  osVersion: string;
  /** The maker's name, as buyers know it. */
  brand: string;
  /** With its brand. */
  model: string;
  browser: string;
};

export const osName: OsName = Platform.OS === 'ios' ? 'ios' : 'android';

export const nativeVersion = Application.nativeApplicationVersion ?? '';

/** The id under which app stores know this app. */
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
