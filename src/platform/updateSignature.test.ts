/** @jest-environment node */
import { ed25519 } from '@noble/curves/ed25519.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { UPDATE_VERIFY_KEY } from '#/constants/settings';
import { signBundle, signMeta } from '../../sandbox/updateKey';
import { bundleDigest, isSigned, metaBytes, scriptBytes } from './updateSignature';

const META = { bundle_url: 'https://a.b/x.js', latest_js_version: 2 };
const BUNDLE = new TextEncoder().encode('console.log("new")');
/**
 * Only the byte at index 3 differs: the `s` of `console` becomes `t`.
 */
const CHANGED = BUNDLE.map((byte, index) => (index === 3 ? byte + 1 : byte));
/**
 * `bundle(2)` and `bundle(3)` contain the same digest and differ only in the version before it, so
 * the last row fails because of the version alone.
 */
const bundle = (version: number, content = BUNDLE) => scriptBytes(version, bundleDigest(content));
const meta = metaBytes(META);
/**
 * A well-formed signature of the right message, made with a random key: only the key can make it
 * fail.
 */
const stranger = bytesToHex(ed25519.sign(meta, ed25519.utils.randomSecretKey()));

// Each row has a name, the message, a signature and the expected result. The spread keeps the
// order of the keys in `META`, so the changed answer differs only in the value of `bundle_url`.
test.each([
  ['an answer as it was signed', meta, signMeta(META), true],
  ['an answer changed on the way', metaBytes({ ...META, bundle_url: 'x' }), signMeta(META), false],
  ['an answer signed by a stranger', meta, stranger, false],
  ['an answer with nonsense for a signature', meta, 'zz', false],
  ['an answer without a signature', meta, '', false],
  ['a bundle as it was signed', bundle(2), signBundle(2, BUNDLE), true],
  ['a bundle with one byte changed', bundle(2, CHANGED), signBundle(2, BUNDLE), false],
  ['an old bundle under a new version', bundle(3), signBundle(2, BUNDLE), false],
])('%s', (_, message, signature, isValid) => {
  expect(isSigned(message, signature, UPDATE_VERIFY_KEY)).toBe(isValid);
  expect(isSigned(message, signature, '')).toBe(false);
});
