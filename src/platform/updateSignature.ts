import { ed25519 } from '@noble/curves/ed25519.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

/** What an update server signs: the file's hash, or the text of the answer's meta as it was sent. */
export const bundleDigest = (content: Uint8Array): Uint8Array => sha256(content);
export const metaBytes = (meta: unknown): Uint8Array => utf8ToBytes(JSON.stringify(meta));

/** Signature and key are Ed25519, written in hexadecimal digits. Anything malformed is not valid. */
export const isSigned = (message: Uint8Array, signature: string, publicKey: string): boolean => {
  try {
    return ed25519.verify(hexToBytes(signature), message, hexToBytes(publicKey));
  } catch {
    return false;
  }
};
