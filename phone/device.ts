import { JSDOM, VirtualConsole } from 'jsdom';
import { WebSocket } from 'ws';

/** What the phone stores between runs of the app. Mocks may only use variables named "mock...". */
const mockKept = {
  stores: new Map<string, unknown>(),
  secrets: new Map<string, string>(),
  isRightToLeft: true,
};

type SecretOptions = { keychainService: string };
const mockSecretName = (key: string, { keychainService }: SecretOptions) =>
  `${keychainService}/${key}`;

/** The phone's folders are empty. */
class NoFile {
  exists = false;
  uri = '';
  validatePath() {}
}

const MODULES: Record<string, object> = {
  ExpoApplication: { nativeApplicationVersion: '3.4.0', nativeBuildVersion: '1' },
  SorvenaHost: { lastScript: () => null },
  FileSystem: { FileSystemDirectory: NoFile, FileSystemFile: NoFile },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string, options: SecretOptions) =>
      mockKept.secrets.get(mockSecretName(key, options)) ?? null,
    setValueWithKeyAsync: async (text: string, key: string, options: SecretOptions) => {
      mockKept.secrets.set(mockSecretName(key, options), text);
    },
    deleteValueWithKeyAsync: async (key: string, options: SecretOptions) => {
      mockKept.secrets.delete(mockSecretName(key, options));
    },
  },
};

/** Native modules that a built app lacks: Expo's own tools and, on iPhones, `modules/host`. */
const mockMissing = ['ExpoGo', 'ExpoUpdates', process.env.EXPO_OS === 'ios' && 'SorvenaHost'];

/** A mock of a native module; functions that `MODULES` does not define resolve to null. */
const mockModule = (name: string) => {
  if (mockMissing.includes(name)) throw new Error(`There is no ${name}.`);
  const module: Record<string | symbol, unknown> = {
    addListener: () => ({ remove: () => {} }),
    ...MODULES[name],
  };
  return new Proxy(module, {
    get: (target, key) => {
      if (!(key in target) && typeof key === 'string' && key !== 'then' && key !== '__esModule') {
        target[key] = async () => null;
      }
      return target[key];
    },
  });
};
jest.mock('expo-modules-core', () => ({
  ...jest.requireActual('expo-modules-core'),
  requireNativeModule: mockModule,
  requireOptionalNativeModule: (name: string) =>
    mockMissing.includes(name) ? null : mockModule(name),
}));

const { XMLHttpRequest } = new JSDOM('', {
  url: process.env.EXPO_PUBLIC_EXCHANGE_ORIGIN,
  // Hides the errors of connections that are cut when the app ends.
  virtualConsole: new VirtualConsole(),
}).window;
Object.assign(globalThis, { WebSocket, XMLHttpRequest, IS_REACT_ACT_ENVIRONMENT: true });

// Mocks that the libraries provide for their native code.
jest.mock('react-native-nitro-modules', () => ({}));
jest.mock('react-native-mmkv', () => {
  const { createMockMMKV } = require('react-native-mmkv/lib/createMMKV/createMockMMKV');
  return {
    createMMKV: ({ id } = { id: '' }) => {
      if (!mockKept.stores.has(id)) mockKept.stores.set(id, createMockMMKV({ id }));
      return mockKept.stores.get(id);
    },
  };
});
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
require('react-native-gesture-handler/jestSetup');

jest.mock('react-native/Libraries/ReactNative/NativeI18nManager', () => ({
  __esModule: true,
  default: {
    getConstants: () => ({ isRTL: mockKept.isRightToLeft, doLeftAndRightSwapInRTL: true }),
    allowRTL: () => {},
    forceRTL: (on: boolean) => {
      mockKept.isRightToLeft = on;
    },
  },
}));
// biome-ignore lint/suspicious/noReactNativeDeepImports: the list of native modules has no public name
const { default: nativeModules } = require('react-native/Libraries/BatchedBridge/NativeModules');
Object.assign(nativeModules, {
  RNCWebViewModule: { shouldStartLoadWithLockIdentifier: () => {} },
  ToastAndroid: { getConstants: () => ({}), show: () => {} },
});

// The preset's mock of `TextInput` lacks this method. The factory runs at each start of the app.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () => {
  const field = jest.requireActual('@react-native/jest-preset/jest/mocks/TextInput');
  Object.assign(field.default.prototype, { setSelection: () => {} });
  return field;
});
