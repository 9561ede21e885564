/*
 * Starts the app while the exchange offers a forced script update, and holds the downloads back
 * until the native calls are replaced by ones that record their order. Once the downloads end, the
 * script must be installed before the app reloads. A second start with a lower offered version
 * must reach the home tab.
 */
import { Platform } from 'react-native';
import { bundleDigest } from '#/platform/updateSignature';
import { signBundle } from '../sandbox/updateKey';
import { exchange, startApp } from './app';

const SCRIPT = Uint8Array.of(1, 2, 3);
const SCRIPT_URL = 'https://updates.example/2.hbc';

const mockDownload = jest.fn<Promise<{ uri: string }>, [url: string]>();
jest.mock('expo-file-system', () => {
  class Entry {
    /**
     * The arrow looks up `mockDownload` only when called, because the mock can be loaded before
     * that constant has its value.
     */
    static downloadFileAsync = (url: string) => mockDownload(url);
    create() {}
  }
  return { Paths: {}, File: Entry, Directory: Entry };
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('a forced update keeps the app shut, sets its script and starts over', async () => {
  // In development, the app does not download scripts.
  Object.assign(globalThis, { __DEV__: false });
  const offer = {
    type: 'js_update',
    js_force: true,
    latest_js_version: 2,
    bundle_url: SCRIPT_URL,
    bundle_signature: signBundle(2, SCRIPT),
  };
  exchange.state.domainStates.set('update', { offer });
  let endDownloads = () => {};
  const ended = new Promise<void>((resolve) => (endDownloads = resolve));
  const lastFile = () => `file:///cache/${mockDownload.mock.calls.length}`;
  mockDownload.mockImplementation(async () => {
    // The name is taken before the wait, while the count still belongs to this call: the first
    // download gets `/cache/1`, the second `/cache/2`. Taken afterwards, both could get the same
    // name.
    const uri = lastFile();
    await ended;
    return { uri };
  });

  const { screen } = await startApp();
  await screen.findByText('JS Force Update');

  const steps: string[] = [];
  Object.assign(require('#/platform/host').host, {
    digest: async () => bundleDigest(SCRIPT),
    installScript: async (uri: string) => steps.push(uri),
  });
  Object(globalThis).expo.reloadAppAsync = async () => steps.push('reload');
  // Only now may the downloads end, since what follows them calls the replaced functions.
  endDownloads();
  const { waitFor } = require('@testing-library/react-native/pure');
  await waitFor(() => expect(steps).toContain('reload'));

  // The background job downloads the script too, but the update screen's download is the last one.
  expect(steps.slice(-2)).toEqual([lastFile(), 'reload']);
  expect(mockDownload).toHaveBeenLastCalledWith(SCRIPT_URL);
  expect(screen.queryByTestId('tab-HOME', { includeHiddenElements: true })).toBeNull();

  exchange.state.domainStates.set('update', { offer: { ...offer, latest_js_version: 1 } });
  const updated = await startApp();
  await updated.screen.findByTestId('tab-HOME');
});
