/*
 * Runs the app's platform code against a simulated native side: script updates, SMS codes,
 * preferences, push messages and broken requests. On Android the mocked host records calls in
 * `mockSide`, and `emit` sends events to the listeners kept there. On iPhones the host is null,
 * and the tests declared with `onAndroid` are skipped. Tests that need a fresh start set their
 * mock variable first, then reset the modules and require them again, since the imports above
 * belong to the earlier start.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { AppState, DeviceEventEmitter, NativeModules, Platform } from 'react-native';
import { forgetPerson } from '#/data/person/session/forgetPerson';
import { type PushMessage, push } from '#/platform/push';
import { listenForSmsCode } from '#/platform/smsCode';
import { SVCodePushModule } from '#/platform/updateModule';
import { scriptBytes } from '#/platform/updateSignature';
import { chapar } from '#/services/chapar/chapar';
import '#/state/store';
import { UserSIdStorage } from '#/state/userRecords';

const isAndroid = Platform.OS === 'android';

type Listener = (event: object) => void;

/** The state of the mocked `modules/host`, which only Android has. */
const mockSide = {
  listeners: new Map<string, Set<Listener>>(),
  installScript: jest.fn(async () => undefined),
  scriptHasStarted: jest.fn(async () => undefined),
  preferences: new Map<string, string>(),
};
let mockLastScript: string | undefined;
jest.mock('#/platform/host', () => {
  const host = {
    // In these tests, the digest of a file is the URL from which it was downloaded.
    digest: async (uri: string) => mockDownloads.get(uri),
    // The empty tuple satisfies the type of the mock, which declares no parameters. At run time
    // the arguments are still handed on and recorded.
    installScript: (...file: []) => mockSide.installScript(...file),
    lastScript: () => mockLastScript,
    scriptHasStarted: () => mockSide.scriptHasStarted(),
    setPreference: (key: string, text: string) => mockSide.preferences.set(key, text),
    addListener: (name: string, listener: Listener) => {
      const listeners = mockSide.listeners.get(name) ?? new Set();
      // `add` returns the set itself, so the first listener of a name stores a new set and later
      // ones join it.
      mockSide.listeners.set(name, listeners.add(listener));
      return { remove: () => listeners.delete(listener) };
    },
  };
  return { host: require('react-native').Platform.OS === 'android' ? host : null };
});
const emit = (name: string, event: object) => {
  // Goes through a copy, because a listener may remove itself while the event is being delivered.
  for (const listener of [...(mockSide.listeners.get(name) ?? [])]) listener(event);
};

const mockDownloads = new Map<string, string>();
jest.mock('expo-file-system', () => {
  class Entry {
    exists = false;
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    create() {}
    static async downloadFileAsync(url: string, file: Entry) {
      // Nothing is fetched. The map leads from the file's URI to its URL, which `digest` returns
      // later, so '600d' is both the address and the digest of a script.
      mockDownloads.set(file.uri, url);
      return file;
    }
  }
  const Paths = { cache: new Entry('file:///cache'), document: new Entry('file:///files') };
  return { Paths, File: Entry, Directory: Entry };
});

const mockListen = jest.fn((_listener: Listener) => ({ remove: () => {} }));
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications'),
  // Hands the listener to a jest mock, from whose last call a test can take it to deliver a
  // message.
  addNotificationReceivedListener: (listener: Listener) => mockListen(listener),
}));

let mockScript = '';
jest.mock('react-native/Libraries/NativeModules/specs/NativeSourceCode', () => ({
  __esModule: true,
  default: { getConstants: () => ({ scriptURL: mockScript }) },
}));

const onAndroid = isAndroid ? test : test.skip;

onAndroid('only the very file that was found to be signed is installed', async () => {
  const secret = ed25519.utils.randomSecretKey();
  const key = bytesToHex(ed25519.getPublicKey(secret));
  const [good, evil] = ['600d', 'e711'];
  // The signature covers the number 2 together with the digest, so `verifyBundle` has to be given
  // the same number.
  const signature = bytesToHex(ed25519.sign(scriptBytes(2, good), secret));

  const file = await SVCodePushModule.downloadBundle(good);
  const other = await SVCodePushModule.downloadBundle(evil);
  expect(await SVCodePushModule.verifyBundle(file, signature, key, 2)).toBe(true);
  // Signature, key and number are the same as before, but this file's digest is 'e711', so the
  // signed bytes differ.
  expect(await SVCodePushModule.verifyBundle(other, signature, key, 2)).toBe(false);
  // That another file has just passed the check must not help this one.
  await expect(SVCodePushModule.setBundle(other)).rejects.toThrow();
  await SVCodePushModule.setBundle(file);
  // The host gets the verified digest along with the file. The single recorded call also shows
  // that the refused file never got this far.
  expect(mockSide.installScript.mock.calls).toEqual([[file, good]]);
});

onAndroid('a script that was dropped is known by its signature', () => {
  const secret = ed25519.utils.randomSecretKey();
  const key = bytesToHex(ed25519.getPublicKey(secret));
  const sign = (digest: string) => bytesToHex(ed25519.sign(scriptBytes(2, digest), secret));
  mockLastScript = 'bad0';
  // The module is loaded anew after `mockLastScript` has been set, so the fresh copy finds 'bad0'
  // even if it looks only once.
  jest.resetModules();
  const { SVCodePushModule: next } = require('#/platform/updateModule');
  // No digest is passed here. The signature made over 'bad0' fits the last script, the one made
  // over '600d' does not.
  expect(next.wasTried(sign('bad0'), key, 2)).toBe(true);
  expect(next.wasTried(sign('600d'), key, 2)).toBe(false);
});

test.each(
  isAndroid
    ? [
        ['the installed script', 'assets://index.android.bundle', 'full_path_to_directory_name'],
        ['a fetched script', 'file:///data/fetched-script/script', 'full_path_to_directory_name'],
      ]
    : [
        [
          'the script',
          'file:///app/main.jsbundle',
          'file:///app/assets/full/path/to/directory/name.type',
        ],
      ],
)('%s finds the pictures that came with the app', (_name, script, picture) => {
  mockScript = script;
  // The script's URL is read only once per start, so all modules are loaded again.
  jest.resetModules();
  // Loaded for its effect alone, before the picture is resolved. React Native is then required
  // again, because the copy imported above dates from before the reset.
  require('#/platform/updateModule');
  expect(require('react-native').Image.resolveAssetSource(1).uri).toBe(picture);
});

onAndroid('a script is reported as started once, or it would be dropped', () => {
  SVCodePushModule.reportStart();
  SVCodePushModule.reportStart();
  expect(mockSide.scriptHasStarted).toHaveBeenCalledTimes(1);
});

onAndroid('a code from an SMS reaches the field in front', async () => {
  const [below, above] = [new AbortController(), new AbortController()];
  const codes = [listenForSmsCode(below.signal), listenForSmsCode(above.signal)];
  // Both fields are waiting when the one event arrives, and the one that began to listen last gets
  // the code.
  emit('onSmsCode', { code: '123456' });
  expect(await codes[1]).toBe('123456');
  below.abort();
  expect(await codes[0]).toBeNull();
  // One wait ended with a code and the other by its signal; in both cases the listener has to be
  // removed.
  expect(mockSide.listeners.get('onSmsCode')?.size).toBe(0);
});

onAndroid('messages in the background are for the person who is signed in', async () => {
  UserSIdStorage.write('7');
  // Nothing is awaited after `write`, so the preference has to be set by the time it returns.
  expect(mockSide.preferences.get('USER_SID')).toBe('7');
  await forgetPerson();
  expect(mockSide.preferences.get('USER_SID')).toBe('');
});

test('a message in front arrives whole', () => {
  AppState.currentState = 'active';
  const received: PushMessage[] = [];
  push.onMessage((message) => received.push(message));
  const data = { title: 'Sold', body: '0.5 BTC', userId: '7' };
  if (isAndroid) emit('onPushMessage', data);
  else {
    // The library drops a `body` that is text; the payload contains the whole message.
    const request = { content: { data: null }, trigger: { type: 'push', payload: data } };
    // If no listener had been registered, this would do nothing and the comparison below would
    // fail on an empty list.
    mockListen.mock.lastCall?.[0]({ request });
  }
  expect(received).toEqual([{ data }]);
});

/**
 * The values lack the request's number, which is known only once the request is sent and is then
 * put in front of them.
 */
type NetworkEvent = [name: string, ...values: unknown[]];

/** The HTTP client's event when the connection breaks during a request that it may not repeat. */
const BROKEN: NetworkEvent = ['didCompleteNetworkResponse', 'unexpected end of stream'];

// In the second case the status 200 has arrived before the break, and a completion without an
// error follows it. Neither may turn the failure into a success.
onAndroid.each<[string, NetworkEvent[]]>([
  ['before the answer', [BROKEN]],
  [
    'within the answer',
    [
      ['didReceiveNetworkResponse', 200, {}, 'https://exchange.example'],
      BROKEN,
      ['didReceiveNetworkData', ''],
      ['didCompleteNetworkResponse', null],
    ],
  ],
])('a change whose connection breaks %s may have been made', async (_name, events) => {
  // Makes React Native's real implementation global, so that the emitted events drive the request
  // as native ones would.
  const network = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest');
  Object.assign(globalThis, { XMLHttpRequest: network.default });
  jest.spyOn(NativeModules.Networking, 'sendRequest').mockImplementation((...request) => {
    const [, , id] = request;
    // A request learns its number only after `sendRequest` has returned and ignores events with a
    // number it doesn't know, so they are sent in a later task.
    setTimeout(() => {
      for (const [name, ...values] of events) DeviceEventEmitter.emit(name, [id, ...values]);
    });
  });
  const answer = await chapar.sendChapar('withdraw', { method: 'post', body: { amount: 1 } });
  // A withdrawal reported as simply failed might be sent again and paid twice, hence the separate
  // mark that it may be done.
  expect(answer).toMatchObject({ success: false, noReply: 'nothing', mayBeDone: true });
});
