import { ed25519 } from '@noble/curves/ed25519.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export type ScriptVersion = number | string;

/** The file's SHA-256 in small hexadecimal digits. */
export const bundleDigest = (content: Uint8Array): string => bytesToHex(sha256(content));

/**
 * What an update server signs: a script's version and digest with a space between them, or the text
 * of the answer's meta as it was sent. Without the version any old script would pass as the new one.
 */
export const scriptBytes = (version: ScriptVersion, digest: string): Uint8Array =>
  utf8ToBytes(`${version} ${digest}`);
export const metaBytes = (meta: unknown): Uint8Array => utf8ToBytes(JSON.stringify(meta));

/** Signature and key are Ed25519, written in hexadecimal digits. Anything malformed is not valid. */
export const isSigned = (message: Uint8Array, signature: string, publicKey: string): boolean => {
  try {
    return ed25519.verify(hexToBytes(signature), message, hexToBytes(publicKey));
  } catch {
    return false;
  }
};
