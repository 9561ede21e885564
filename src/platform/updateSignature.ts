import { ed25519 } from '@noble/curves/ed25519.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export type ScriptVersion = number | string;

/** The file's SHA-256 in lowercase hexadecimal digits. */
export const bundleDigest = (content: Uint8Array): string => bytesToHex(sha256(content));

/**
 * What the update server signs: a script's version and digest separated by a space, or the `meta`
 * of its response. Without the version, an old script would pass as a new one.
 */
export const scriptBytes = (version: ScriptVersion, digest: string): Uint8Array =>
  utf8ToBytes(`${version} ${digest}`);
export const metaBytes = (meta: unknown): Uint8Array => utf8ToBytes(JSON.stringify(meta));

/** `signature` and `publicKey` are Ed25519, in hexadecimal digits. Malformed values are invalid. */
export const isSigned = (message: Uint8Array, signature: string, publicKey: string): boolean => {
  try {
    return ed25519.verify(hexToBytes(signature), message, hexToBytes(publicKey));
  } catch {
    return false;
  }
};
