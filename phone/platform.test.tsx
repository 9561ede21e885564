/*
 * Tests the app's platform code on both systems: web pages, cookies, picked pictures, typed
 * amounts, biometrics, the network and the files of a person. Native libraries are mocked at their
 * edge, and the tests call the handlers that those libraries receive, as the system would.
 * `mockSettings` records the props of each rendered web view. Files are kept in a temporary folder
 * of the computer, which `put` fills and `filesThere` lists.
 */
import {
  type Dirent,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { act, render, screen } from '@testing-library/react-native';
import { Camera } from 'expo-camera';
import { Paths } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import * as LocalAuthentication from 'expo-local-authentication';
import { CookieJar, JSDOM } from 'jsdom';
import { useState } from 'react';
import { AppState, type AppStateStatus, DeviceEventEmitter, Linking, Platform } from 'react-native';
import { Provider } from 'react-redux';
import { NetInfoProvider } from '#/app/feedback/NetInfoProvider';
import { MoneyField } from '#/kit/MoneyField';
import { SvImageInput } from '#/kit/SvImageInput';
import { useMoneyText } from '#/kit/useMoneyText';
import { getBiometricSupport } from '#/platform/biometrics';
import { saveTextFile, toFileUri } from '#/platform/files';
import { host } from '#/platform/host';
import { configureReachability, type NetworkState, onNetworkChange } from '#/platform/network';
import { deletePersonalFiles } from '#/platform/pickedFiles';
import { WebView, type WebViewProps } from '#/platform/webView';
import { store } from '#/state/store';
import { setToastHost } from '#/utils/toastHost';

const isAndroid = Platform.OS === 'android';

const mockSettings = jest.fn();
/** Numbers of the mounted web views. */
const mockPages = new Set<number>();
jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    mockSettings(props);
    require('react').useEffect(() => {
      // The number of renders so far has grown by the time a page is replaced, so the new page
      // gets a number of its own. The empty dependency list keeps that number until the page is
      // unmounted.
      const number = mockSettings.mock.calls.length;
      mockPages.add(number);
      return () => mockPages.delete(number);
    }, []);
    return null;
  },
}));

const PAGE = 'https://exchange.example/app';

/** The props that the web view's library receives. */
const settingsOf = async (props: Partial<WebViewProps> = {}) => {
  await render(<WebView source={{ uri: PAGE }} allowedOrigins={[PAGE]} {...props} />);
  return mockSettings.mock.lastCall?.[0];
};

// The columns after the address tell whether it is for the whole page, whether the web view may
// load it, and how often it goes to the system. A foreign frame stays within the page, whereas a
// foreign page, a call or a mail is handed over.
test.each([
  ['its own pages', `${PAGE}/next`, true, true, 0],
  ['a foreign page', 'https://foreign.example', true, false, 1],
  ['a foreign frame', 'https://foreign.example', false, true, 0],
  ['a call', 'tel:+982100', true, false, 1],
  ['a mail', 'mailto:help@exchange.example', true, false, 1],
])('a web view and %s', async (_name, url, isTopFrame, isShown, handedOver) => {
  // The spy is shared by the cases, so the reset keeps calls of earlier ones out of the count.
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const { onShouldStartLoadWithRequest } = await settingsOf();
  // Android does not send `isTopFrame` for whole pages.
  const event = isAndroid && isTopFrame ? { url } : { url, isTopFrame };
  expect(onShouldStartLoadWithRequest(event)).toBe(isShown);
  expect(open).toHaveBeenCalledTimes(handedOver);
});

test('a page reports each load once, and a reload too', async () => {
  const onNavigate = jest.fn();
  const settings = await settingsOf({ onNavigate });
  const load = (url: string, isLink = true) => {
    // Android asks about links, but not about a first load or a reload, so the request is left out
    // for those.
    if (isLink || !isAndroid) settings.onShouldStartLoadWithRequest({ url, isTopFrame: true });
    settings.onLoadStart({ nativeEvent: { url } });
    // The same URL is reported before and after the end of the load, so a handler that passed on
    // each change would count the page twice.
    settings.onNavigationStateChange({ url });
    settings.onLoadEnd?.();
    settings.onNavigationStateChange({ url });
  };
  load(PAGE, false);
  load(`${PAGE}/next`);
  // A reload has the same URL as the page before it. Ignoring repeated URLs would avoid double
  // reports but lose this one.
  load(`${PAGE}/next`, false);
  expect(onNavigate.mock.calls.flat()).toEqual([PAGE, `${PAGE}/next`, `${PAGE}/next`]);
});

test.each([true, false])('a page that uses the camera (%s) can ask for it', async (usesCamera) => {
  const getUserMedia = () => {};
  class MediaDevices {}
  Object.assign(MediaDevices.prototype, { getUserMedia });
  const settings = await settingsOf({ usesCamera });
  // Runs the injected script with the test's own objects under the three names, so the globals of
  // the test environment stay as they are.
  new Function(
    'window',
    'MediaDevices',
    'Navigator',
    settings.injectedJavaScriptBeforeContentLoaded,
  )({ MediaDevices }, MediaDevices, class {});
  // Still finding the very same function means that the script has left it alone.
  const isLeft = Object(MediaDevices.prototype).getUserMedia === getUserMedia;
  expect(isLeft).toBe(usesCamera);
  expect(settings.mediaCapturePermissionGrantType).toBe(usesCamera ? 'prompt' : 'deny');
});

test('a page that uses the camera opens on Android once the person has answered', async () => {
  let answer = (_: { granted: boolean }) => {};
  jest.spyOn(Camera, 'requestCameraPermissionsAsync').mockReturnValueOnce(
    new Promise((resolve) => {
      // A promise calls its executor at once, so `answer` is the real resolver before the page is
      // rendered.
      answer = resolve as typeof answer;
    }),
  );
  mockSettings.mockClear();
  await settingsOf({ usesCamera: true });
  // Android has to hold the page back until there is an answer, while on an iPhone it is rendered
  // at once.
  expect(mockSettings).toHaveBeenCalledTimes(isAndroid ? 0 : 1);
  // A refusal opens the page as well: what counts is that the person has answered.
  await act(async () => answer({ granted: false }));
  expect(mockSettings).toHaveBeenCalled();
});

test('a cookie is there before its page on Android, for its own host alone, and can be taken away', async () => {
  const cookieJar = new CookieJar();
  const cookiesFor = (url: string) => cookieJar.getCookieStringSync(url);
  const found: string[] = [];
  // Where there is a host, it puts the cookie straight into the jar that the simulated pages also
  // use. Elsewhere the injected script has to set it.
  if (host) host.setCookie = async (url, text) => void cookieJar.setCookieSync(text, url);
  const open = async (maxAge: number) => {
    // Looks into the jar at the moment of rendering, so `found` tells whether the cookie was there
    // before the page.
    mockSettings.mockImplementationOnce(() => found.push(cookiesFor(PAGE)));
    const settings = await settingsOf({ cookies: [{ name: 'token', value: 'ab', maxAge }] });
    // Runs the script on a foreign page too, where it must not set the cookie.
    for (const url of [PAGE, 'https://foreign.example']) {
      const { window } = new JSDOM('', { url, cookieJar, runScripts: 'outside-only' });
      window.eval(settings.injectedJavaScriptBeforeContentLoaded);
    }
  };

  await open(60);
  expect(cookiesFor(PAGE)).toBe('token=ab');
  const others = ['foreign.example', 'any.exchange.example'].map((name) => `https://${name}`);
  // Besides the foreign host, a subdomain and the unencrypted address of the same host must not
  // get the cookie.
  for (const url of [...others, 'http://exchange.example']) expect(cookiesFor(url)).toBe('');
  await open(0);
  expect(cookiesFor(PAGE)).toBe('');
  // Android has the cookie at the first rendering and has lost it by the second. On iPhones the
  // script acts after the rendering, so the first finds nothing and the second still finds the old
  // cookie.
  expect(found).toEqual(isAndroid ? ['token=ab', ''] : ['', 'token=ab']);
  // With this setting an iPhone keeps a second copy of each cookie and restores deleted ones.
  expect(mockSettings.mock.lastCall?.[0].sharedCookiesEnabled).toBeFalsy();
});

test('a page that the system has ended makes room for a new one as soon as somebody can see it', async () => {
  jest.useFakeTimers();
  // Has to be in place before the web view is rendered, because `show` finds the listeners among
  // the recorded calls.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const show = (state: AppStateStatus) =>
    act(async () => {
      AppState.currentState = state;
      // The spy records registrations, not removals, so listeners that have been removed since are
      // called too.
      for (const [, listener] of listen.mock.calls) listener(state);
    });
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  const end = async () => {
    await act(async () => {
      const page = mockSettings.mock.lastCall?.[0];
      (isAndroid ? page.onRenderProcessGone : page.onContentProcessDidTerminate)();
    });
    // Lets timers without a delay run, so a replacement that comes at once is mounted by now.
    await pass(0);
  };
  /** The web views that `countNew` has already counted. */
  const seen = new Set<number>();
  // Counts the mounted pages that are new since the last call. A page that has merely stayed adds
  // nothing, so 1 means a real replacement.
  const countNew = () => {
    const pages = [...mockPages].filter((page) => !seen.has(page));
    for (const page of pages) seen.add(page);
    return pages.length;
  };

  await settingsOf();
  expect(countNew()).toBe(1);
  await show('background');
  await end();
  // Nobody can see the app now, so the new page has to wait until it is active again.
  expect(mockPages.size).toBe(0);
  await show('active');
  expect(countNew()).toBe(1);

  // The page has now lasted for 30 seconds, so its end is not taken for the start of a loop and it
  // is replaced at once.
  await pass(30_000);
  await end();
  expect(countNew()).toBe(1);
  // A page that the system soon ends again is not replaced at once, to avoid an endless loop.
  await end();
  expect(mockPages.size).toBe(0);
  await show('background');
  await show('active');
  expect(countNew()).toBe(1);
  // The system may report only now that it ended a page while the app was in the background.
  await end();
  expect(mockPages.size).toBe(0);
  // The app stays in front this time, so the passing of time alone has to bring the new page.
  await pass(30_000);
  expect(countNew()).toBe(1);
  jest.useRealTimers();
});

/**
 * Two mebibytes, the same limit that the test sets with `sizeLimit={2}`.
 */
const LIMIT = 2 * 1048576;
const folderOf = (library: string) => `${Paths.cache.uri}/${library}`;

/** The phone's image resizer; its result is so grainy that it compresses badly. */
const drawGrainy = () => {
  const resize = ({ width = 0 }) => {
    // The picture is 4:3, so its height is three quarters of its width. A width of 2828 gives
    // about 6 million pixels, hence the name '6.jpg' and, at a fifth of a byte per pixel, a file
    // of about 1.2 MB, which is below the limit.
    const pixels = (width * width * 3) / 4;
    const uri = `${folderOf('ImageManipulator')}/${Math.round(pixels / 1e6)}.jpg`;
    const saveAsync = async () => {
      put(new URL(uri).pathname, pixels / 5);
      return { uri };
    };
    return { renderAsync: async () => ({ saveAsync, release() {} }), release() {} };
  };
  return { resize } as never;
};

// A file of exactly 2,097,152 bytes is taken as it is, and one more byte makes it go through the
// resizer. The other kind of picture is converted although it has just one byte. Null stands for a
// file that must not be accepted.
test.each([
  ['small enough', '1.jpeg', 'image', LIMIT, 'ImagePicker/1.jpeg'],
  ['too large', '1.jpeg', 'image', LIMIT + 1, 'ImageManipulator/6.jpg'],
  ['of another kind', '1.webp', 'image', 1, 'ImageManipulator/6.jpg'],
  ['no picture', '1.pdf', null, 1, null],
])('a picture that is %s, and the original was larger', async (_name, file, type, size, taken) => {
  const uri = `${folderOf('ImagePicker')}/${file}`;
  put(new URL(uri).pathname, size);
  jest.spyOn(ImageManipulator, 'manipulate').mockImplementation(drawGrainy);
  const choose = jest.spyOn(ImagePicker, 'launchImageLibraryAsync').mockReset();
  let finish = (_: ImagePicker.ImagePickerResult) => {};
  choose.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const onChange = jest.fn();
  await render(
    <Provider store={store}>
      <SvImageInput sizeLimit={2} onChange={onChange} />
    </Provider>,
  );
  const box = screen.getByRole('button');
  // The testing library's press functions would wait until the picker closes.
  const press = () => act(async () => box.props.onClick({}));
  await press();
  // The picker is still open, so this second press must not open another.
  await press();
  expect(choose).toHaveBeenCalledTimes(1);
  expect(box).toBeBusy();
  // These values describe the original, not the copy. Its 5 MB exceed the limit even in the case
  // that is small enough, so the size has to come from the copied file.
  const original = { fileName: '1.heic', fileSize: 5e6, mimeType: 'image/heic' };
  const copy = { ...original, uri, type, width: 8000, height: 6000 };
  await act(async () => finish({ canceled: false, assets: [copy] } as never));
  expect(box).not.toBeBusy();
  const picture = taken && {
    name: taken.split('/')[1],
    uri: `${Paths.cache.uri}/${taken}`,
    type: 'image/jpeg',
  };
  // For a file that is no picture, the list is empty: `onChange` must not be called at all.
  expect(onChange.mock.calls).toEqual([picture ? [picture] : []]);
});

/**
 * Holds the amount itself and passes it back to the field, so each edit starts from the result of
 * the one before.
 */
const Amount = ({ start, onChange }: { start: string; onChange: (amount: string) => void }) => {
  const [value, setValue] = useState(start);
  const { shown, edit } = useMoneyText({
    value,
    precision: 2,
    onChange: (amount) => {
      setValue(amount);
      onChange(amount);
    },
  });
  return <MoneyField value={shown} onEdit={edit} />;
};

/** A text is the field after an edit, with "|" as the caret; two numbers are a selection. */
test.each([
  ['a text is pasted over everything', '1250', [[0, 5], '1,25|'], '1.25'],
  ['Android puts the caret to the end before it does so', '1500', [[0, 5], [5, 5], '1,5|'], '1.5'],
  ['and before a key replaces what is selected', '1182', [[2, 4], [4, 4], '1,8|2'], '182'],
  ['a tap ends the selection', '1250', [[0, 5], [5, 5], '1,25|'], '125'],
  ['several digits come before the field is drawn', '1234', ['1,2345|', '1,23456|'], '123456'],
  ['a separator is deleted before', '1234567', ['1|234,567', '19|234,567'], '9234567'],
  ['a comma comes before', '1234567', ['1,234,567,|', '1,234,567,2|'], '1234567.2'],
])('%s', async (_name, start, events, amount) => {
  const onChange = jest.fn();
  const { getByDisplayValue } = await render(<Amount start={start} onChange={onChange} />);
  // The handlers are taken once, so all events of a case reach those of the first drawing, as when
  // keys come faster than the field is redrawn.
  const { props } = getByDisplayValue(/./);
  await act(async () => {
    for (const event of events) {
      if (typeof event === 'string') {
        // '1,25|' becomes the text '1,25' with the caret at 4, and the marker itself is removed.
        const caret = event.indexOf('|');
        const selection = { start: caret, end: caret };
        props.onChange({ nativeEvent: { text: event.replace('|', ''), selection } });
      } else {
        const [from, to] = event;
        props.onSelectionChange({ nativeEvent: { selection: { start: from, end: to } } });
      }
    }
  });
  // A comma can group digits or begin the decimals. '1,250' that is wholly selected and becomes
  // '1,25' was pasted over, which gives 1.25. If the selection has shrunk to the end first, the
  // same text is what one backspace leaves, which gives 125. But '1,500' can't become '1,5' by one
  // deletion, so that is 1.5 even then.
  expect(onChange).toHaveBeenLastCalledWith(amount);
});

test.each([
  ['weak', LocalAuthentication.SecurityLevel.BIOMETRIC_WEAK, false],
  ['strong', LocalAuthentication.SecurityLevel.BIOMETRIC_STRONG, true],
])('%s biometrics', async (_name, level, isOffered) => {
  jest.spyOn(LocalAuthentication, 'getEnrolledLevelAsync').mockResolvedValue(level);
  // The sensor types are the same in both cases, so the level alone decides.
  jest.spyOn(LocalAuthentication, 'supportedAuthenticationTypesAsync').mockResolvedValue([2]);
  expect((await getBiometricSupport()).available).toBe(isOffered);
});

test('an address stays as the system gave it', () => {
  for (const address of ['content://downloads/7', 'file:///data/a.csv']) {
    expect(toFileUri(address)).toBe(address);
  }
  // A bare path gets its scheme on Android only.
  expect(toFileUri('/data/a.csv')).toBe(isAndroid ? 'file:///data/a.csv' : '/data/a.csv');
});

const mockWifi = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };
// The library's real code runs here and only the native module below it is mocked, so its own
// check of the connection takes part in the tests.
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo'),
);
jest.mock('@react-native-community/netinfo/lib/commonjs/internal/nativeModule', () => ({
  getCurrentState: async () => mockWifi,
  configure: () => {},
  addListener: () => {},
  removeListeners: () => {},
}));

/** The exchange responds to each check of the connection. */
const listenToNetwork = () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status: 200 } as Response);
  configureReachability({
    url: 'https://exchange.example/ping',
    method: 'GET',
    isReachable: (status) => status === 200,
    intervalReachableMs: 45_000,
    intervalUnreachableMs: 5_000,
    timeoutMs: 10_000,
  });
};
/** Emits a change of the network as the system does; only Android adds the result of its own check. */
const changeNetwork = (type: 'wifi' | 'cellular' | 'none') => {
  const isConnected = type !== 'none';
  // Claims that there is no Internet although the mocked `fetch` succeeds, so the two sources
  // contradict each other on Android.
  const ownCheck = isAndroid ? { isInternetReachable: false } : {};
  const state = { type, isConnected, details: {}, ...ownCheck };
  DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state);
};

test('the device is online if the exchange responds, also if Android finds no Internet', async () => {
  listenToNetwork();
  const states: NetworkState[] = [];
  const stop = onNetworkChange((state) => states.push(state));
  const pause = () => new Promise((resolve) => setTimeout(resolve, 100));
  await pause();
  changeNetwork('cellular');
  await pause();
  // Only the last state is compared, since earlier ones may stem from before the check had
  // finished.
  expect(states.at(-1)).toEqual({ isConnected: true, isInternetReachable: true });
  stop();
});

test('a lost connection is reported once, a return or a change of the network never', async () => {
  jest.useFakeTimers();
  listenToNetwork();
  const show = jest.fn();
  setToastHost({ show });
  const { unmount } = await render(<NetInfoProvider />);
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  // Lets the first state settle, so the changes that follow start from a working connection.
  await pass(2000);
  const after = async (...changes: Parameters<typeof changeNetwork>[0][]) => {
    // Each call counts its own messages only, but the network stays as the call before left it.
    show.mockClear();
    for (const type of changes) {
      changeNetwork(type);
      await pass(500);
    }
    // Leaves time for a delayed message. With 'none' and 'wifi' the connection is gone for just
    // 500 ms, which must not be reported even after this wait.
    await pass(3000);
    return show.mock.calls.length;
  };
  expect(await after('none')).toBe(1);
  expect(await after('wifi')).toBe(0);
  expect(await after('cellular')).toBe(0);
  expect(await after('none', 'wifi')).toBe(0);
  await unmount();
  // The toast host and the fake timers outlive the component, so both are put back for the tests
  // that follow.
  setToastHost(null);
  jest.useRealTimers();
});

/** A temporary folder of this computer, which contains the phone's folders. */
const mockPhone = mkdtempSync(join(tmpdir(), 'phone-'));
afterAll(() => rmSync(mockPhone, { recursive: true }));
jest.mock('expo-file-system', () => {
  // The paths are joined and split by the library's real code; only the access to files is
  // replaced.
  const { Paths } = jest.requireActual('expo-file-system');
  const fs = require('node:fs');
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
      this.uri = Paths.join(...parts);
    }
    get place() {
      return mockPhone + this.uri.replace('file://', '');
    }
    get exists() {
      return fs.existsSync(this.place);
    }
    get name() {
      return Paths.basename(this.uri);
    }
    delete() {
      // Without `force` this throws if nothing is there, so callers can't delete blindly.
      fs.rmSync(this.place, { recursive: true });
    }
  }
  class File extends Entry {
    get type() {
      // Whatever doesn't end in '.webp' counts as JPEG here, even a PDF, so a file that is no
      // picture has to be recognised in another way.
      return this.uri.endsWith('.webp') ? 'image/webp' : 'image/jpeg';
    }
    get size() {
      return fs.statSync(this.place).size;
    }
    create() {
      this.write('');
    }
    write(text: string) {
      fs.writeFileSync(this.place, text);
    }
  }
  class Directory extends Entry {
    create() {
      fs.mkdirSync(this.place, { recursive: true });
    }
    list() {
      // Each entry is built from this folder and its own name, so its URI is complete and a folder
      // can be listed in turn.
      return fs
        .readdirSync(this.place, { withFileTypes: true })
        .map((entry: Dirent) => new (entry.isFile() ? File : Directory)(this, entry.name));
    }
  }
  return {
    Paths: {
      cache: new Directory(`file://${home.cache}`),
      document: new Directory(`file://${home.document}`),
    },
    File,
    Directory,
  };
});

const put = (path: string, size = 0) => {
  // The parent folders are created as needed, so tests can name a path without preparing it.
  mkdirSync(dirname(mockPhone + path), { recursive: true });
  writeFileSync(mockPhone + path, Buffer.alloc(size));
};
/**
 * Gives bare names of files without their folders. An empty folder doesn't appear, so its
 * existence has to be checked separately.
 */
const filesThere = () =>
  readdirSync(mockPhone, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ name }) => name);

test('no picture or trade of the last person stays on the phone', async () => {
  // On Android the folder of shared pictures lies outside the app's own data and contains the same
  // user number as the cache, here 10. On iPhones it lies beside 'Library'.
  const [cache, ofPages] = isAndroid
    ? [
        '/data/user/10/com.sorvena.app/cache',
        '/storage/emulated/10/Android/data/com.sorvena.app/files',
      ]
    : ['/var/app/Library/Caches', '/var/app/tmp'];
  for (const path of [
    'Camera/1.mp4',
    'ImageManipulator/2.jpg',
    'ImagePicker/1.jpg',
    'http-cache/others',
  ])
    put(`${cache}/${path}`);
  put(`${ofPages}/ReactNative/shared.png`);
  await saveTextFile('trades.csv', 'pair,amount', 'text/csv');
  // Makes sure that the file was really written, as its absence after the deletion would otherwise
  // prove nothing.
  expect(filesThere()).toContain('trades.csv');
  deletePersonalFiles();
  // The HTTP cache holds nothing personal in this test and has to survive, so emptying the whole
  // cache folder would fail here.
  expect(filesThere()).toEqual(['others']);
  // The next shared picture is saved in this folder, which is not created again.
  expect(existsSync(`${mockPhone}${ofPages}/ReactNative`)).toBe(true);
});
