import { ed25519 } from '@noble/curves/ed25519.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import {
  bundleDigest,
  metaBytes,
  type ScriptVersion,
  scriptBytes,
} from '../src/platform/updateSignature';

/** Not a secret: only apps configured for the sandbox accept signatures made with this key. */
const SECRET_KEY = hexToBytes('ad2fbd90260ad00833066cc3b703068c6c951f7600d93aef4fabf22e5261ae86');

const sign = (message: Uint8Array): string => bytesToHex(ed25519.sign(message, SECRET_KEY));

/** The `meta_signature` of an update response. `meta` must be the object that is sent. */
export const signMeta = (meta: unknown): string => sign(metaBytes(meta));

/** The `bundle_signature` of a script; `version` is the `latest_js_version` of the response. */
export const signBundle = (version: ScriptVersion, content: Uint8Array): string =>
  sign(scriptBytes(version, bundleDigest(content)));
