import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

const ASCII_END = 0x80;

/**
 * The MD5 of a package as the content server makes it: not of the bytes themselves, but of the UTF-8 form of a text
 * with one character for each byte. Empty without a file.
 */
export function packageDigest(bytes: Uint8Array | null): string {
  if (!bytes) return '';
  const encoded = new Uint8Array(bytes.length * 2);
  let length = 0;
  for (const byte of bytes) {
    if (byte >= ASCII_END) encoded[length++] = 0xc0 | (byte >> 6);
    encoded[length++] = byte < ASCII_END ? byte : 0x80 | (byte & 0x3f);
  }
  return bytesToHex(md5(encoded.subarray(0, length)));
}
