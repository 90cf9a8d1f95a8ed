/*
 * Unwraps a WOFF font into a TrueType file in memory. It writes a new table directory and appends
 * the tables in their old order, inflating those that were compressed, while a running offset
 * tells the directory where each one begins.
 */
import { readFileSync } from 'node:fs';
import { inflateSync } from 'node:zlib';
import { packageFile } from './files';

const WOFF = { header: 44, entry: 20 };
const TRUE_TYPE = { header: 12, entry: 16 };

/** The Latin font as plain TrueType, for lettering in pictures: the rasteriser cannot read the web's wrapping. */
export function letteringFont(): Buffer {
  const woff = readFileSync(packageFile('@fontsource/baloo-2/files/baloo-2-latin-800-normal.woff'));
  const count = woff.readUInt16BE(12);
  const directory = Buffer.alloc(TRUE_TYPE.header + count * TRUE_TYPE.entry);
  // These four bytes give the kind of font inside, and a TrueType file opens with them.
  woff.copy(directory, 0, 4, 8);
  directory.writeUInt16BE(count, 4);
  const chunks = [directory];
  let offset = directory.length;
  for (let index = 0; index < count; index++) {
    const field = (place: number) => woff.readUInt32BE(WOFF.header + index * WOFF.entry + place * 4);
    const [name, start, storedLength, length, checksum] = [field(0), field(1), field(2), field(3), field(4)];
    const stored = woff.subarray(start, start + storedLength);
    // Tables start at multiples of four: 10 bytes take 12, the last two zero, while the directory
    // keeps the length 10.
    const table = Buffer.alloc(Math.ceil(length / 4) * 4);
    // A table that compression would not shrink is stored as it is, with equal lengths.
    table.set(storedLength < length ? inflateSync(stored) : stored);
    for (const [place, value] of [name, checksum, offset, length].entries()) {
      directory.writeUInt32BE(value, TRUE_TYPE.header + index * TRUE_TYPE.entry + place * 4);
    }
    chunks.push(table);
    offset += table.length;
  }
  return Buffer.concat(chunks);
}
