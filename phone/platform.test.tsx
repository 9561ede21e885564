import { fireEvent, render } from '@testing-library/react-native';
import * as LocalAuthentication from 'expo-local-authentication';
import { Linking, Platform } from 'react-native';
import { MoneyField } from '#/kit/MoneyField';
import { useMoneyText } from '#/kit/useMoneyText';
import { getBiometricSupport } from '#/platform/biometrics';
import { openFile, toFileUri } from '#/platform/files';
import { deletePersonalFiles } from '#/platform/pickedFiles';
import { WebView, type WebViewProps } from '#/platform/webView';

const isAndroid = Platform.OS === 'android';

const mockSettings = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    mockSettings(props);
    return null;
  },
}));

const PAGE = 'https://exchange.example/app';

/** What the web view's library is told. */
const settingsOf = async (props: Partial<WebViewProps> = {}) => {
  await render(<WebView source={{ uri: PAGE }} allowedOrigins={[PAGE]} {...props} />);
  return mockSettings.mock.lastCall?.[0];
};

test.each([
  ['its own pages', `${PAGE}/next`, true, true, 0],
  ['a foreign page', 'https://foreign.example', true, false, 1],
  ['a foreign frame', 'https://foreign.example', false, true, 0],
  ['a call', 'tel:+982100', true, false, 1],
  ['a mail', 'mailto:help@exchange.example', true, false, 1],
])('a web view and %s', async (_name, url, isTopFrame, isShown, handedOver) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const { onShouldStartLoadWithRequest } = await settingsOf();
  // Android says nothing about whole pages.
  const event = isAndroid && isTopFrame ? { url } : { url, isTopFrame };
  expect(onShouldStartLoadWithRequest(event)).toBe(isShown);
  expect(open).toHaveBeenCalledTimes(handedOver);
});

test.each([true, false])('a page that uses the camera (%s) can ask for it', async (usesCamera) => {
  const getUserMedia = () => {};
  class MediaDevices {}
  Object.assign(MediaDevices.prototype, { getUserMedia });
  const settings = await settingsOf({ usesCamera });
  new Function(
    'window',
    'MediaDevices',
    'Navigator',
    settings.injectedJavaScriptBeforeContentLoaded,
  )({ MediaDevices }, MediaDevices, class {});
  const isLeft = Object(MediaDevices.prototype).getUserMedia === getUserMedia;
  expect(isLeft).toBe(usesCamera);
  expect(settings.mediaCapturePermissionGrantType).toBe(usesCamera ? 'prompt' : 'deny');
});

const Amount = ({ onChange }: { onChange: (amount: string) => void }) => {
  const { shown, edit } = useMoneyText({ value: '1250', precision: 2, disabled: false, onChange });
  return <MoneyField value={shown} onEdit={edit} />;
};

const place = (start: number, end = start) => ({ selection: { start, end } });

test.each([
  ['is pasted over everything', [place(0, 5)], '1.25'],
  [
    'is pasted, and Android tells the new place of the caret first',
    [place(0, 5), place(4)],
    '1.25',
  ],
  ['is left by the delete key', [place(5)], '125'],
  ['is left by the delete key after a selection', [place(0, 5), place(5), place(4)], '125'],
])('where 1,250 stood, a 1,25 that %s', async (_name, selections, amount) => {
  const onChange = jest.fn();
  const { getByDisplayValue } = await render(<Amount onChange={onChange} />);
  const field = getByDisplayValue('1,250');
  for (const nativeEvent of selections) {
    await fireEvent(field, 'selectionChange', { nativeEvent });
  }
  await fireEvent(field, 'change', { nativeEvent: { text: '1,25', ...place(4) } });
  expect(onChange).toHaveBeenCalledWith(amount);
});

test.each([
  ['weak', LocalAuthentication.SecurityLevel.BIOMETRIC_WEAK, false],
  ['strong', LocalAuthentication.SecurityLevel.BIOMETRIC_STRONG, true],
])('%s biometrics', async (_name, level, isOffered) => {
  jest.spyOn(LocalAuthentication, 'getEnrolledLevelAsync').mockResolvedValue(level);
  jest.spyOn(LocalAuthentication, 'supportedAuthenticationTypesAsync').mockResolvedValue([2]);
  expect((await getBiometricSupport()).available).toBe(isOffered);
});

test('a saved file keeps the address that the system gave it', () => {
  for (const address of ['content://downloads/7', 'file:///data/a.csv']) {
    expect(toFileUri(address)).toBe(address);
  }
  expect(toFileUri('/data/a.csv')).toBe(isAndroid ? 'file:///data/a.csv' : '/data/a.csv');
});

const mockFiles = new Set<string>();
jest.mock('expo-file-system', () => {
  const { join } = jest.requireActual('expo-file-system').Paths;
  const home = require('react-native').Platform.select({
    android: {
      cache: '/data/user/10/com.sorvena.app/cache',
      document: '/data/user/10/com.sorvena.app/files',
    },
    ios: { cache: '/var/app/Library/Caches', document: '/var/app/Documents' },
  });
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = join(...parts);
    }
    get name() {
      return this.uri.split('/').pop();
    }
    get exists() {
      return this.list().length > 0;
    }
    list() {
      return [...mockFiles].filter((one) => one.startsWith(this.uri)).map((one) => new Entry(one));
    }
    create() {
      mockFiles.add(this.uri);
    }
    write() {}
    async bytes() {}
    delete() {
      for (const { uri } of this.list()) mockFiles.delete(uri);
    }
  }
  const Paths = {
    cache: new Entry(`file://${home.cache}`),
    document: new Entry(`file://${home.document}`),
  };
  return { Paths, File: Entry, Directory: Entry };
});

test('no picture or trade of the last person stays on the phone', async () => {
  const [cache, ofPages] = isAndroid
    ? [
        '/data/user/10/com.sorvena.app/cache',
        '/storage/emulated/10/Android/data/com.sorvena.app/files',
      ]
    : ['/var/app/Library/Caches', '/var/app/tmp'];
  const others = `file://${cache}/http-cache/1`;
  for (const path of ['Camera/1.mp4', 'DocumentPicker/1.jpg'])
    mockFiles.add(`file://${cache}/${path}`);
  mockFiles.add(`file://${ofPages}/image-1.jpg`).add(others);
  await openFile('content://downloads/trades.csv', 'text/csv');
  expect([...mockFiles].join()).toContain(`${cache}/HandedOut/trades.csv`);
  deletePersonalFiles();
  expect([...mockFiles]).toEqual([others]);
});
