import { gcmsiv } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { strFromU8, strToU8 } from 'fflate';

const NONCE_BYTES = 12;
const LATIN1 = true;

const digest = (text: string) => md5(utf8ToBytes(text));
const toBase64 = (bytes: Uint8Array) => btoa(strFromU8(bytes, LATIN1));
const fromBase64 = (text: string) => strToU8(atob(text), LATIN1);

/** GCM-SIV stays sound under one fixed vector, and tells a damaged text from a real one. */
const cipher = (key: string, iv: string) => gcmsiv(digest(key), digest(iv).subarray(0, NONCE_BYTES));

/** Digests and the cipher of local storage. The seeds ship with the client, so this obscures; it does not protect. */
export class EncryptUtil {
  private static key = '';
  private static iv = '';

  /** Sets the key and vector of the calls that name none. */
  static initCrypto(key: string, iv: string): void {
    EncryptUtil.key = key;
    EncryptUtil.iv = iv;
  }

  static md5(text: string): string {
    return bytesToHex(digest(text));
  }

  static aesEncrypt(text: string, key = EncryptUtil.key, iv = EncryptUtil.iv): string {
    return toBase64(cipher(key, iv).encrypt(utf8ToBytes(text)));
  }

  /** Null for anything that was not encrypted under this key and vector. */
  static aesDecrypt(text: string, key = EncryptUtil.key, iv = EncryptUtil.iv): string | null {
    try {
      return new TextDecoder('utf-8', { ignoreBOM: true }).decode(cipher(key, iv).decrypt(fromBase64(text)));
    } catch {
      return null;
    }
  }
}
