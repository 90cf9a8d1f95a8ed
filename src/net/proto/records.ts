import protobuf, { type IField, type Type } from 'protobufjs/light.js';
import { ENUMERATIONS, FIELDS } from './ludo.fields';

const root = new protobuf.Root();

function parseField(text: string): [string, IField] {
  const [id, name = '', type = '', star] = text.split(' ');
  return [name, { id: Number(id), type, rule: star && 'repeated' }];
}

for (const [name, values] of Object.entries(ENUMERATIONS)) {
  root.add(protobuf.Enum.fromJSON(name, { edition: 'proto2', values }));
}
for (const [name, row] of Object.entries(FIELDS)) {
  const fields = Object.fromEntries(row.split(',').filter(Boolean).map(parseField));
  root.add(protobuf.Type.fromJSON(name, { edition: 'proto2', fields }));
}
root.resolveAll();

function recordType(name: string): Type | undefined {
  const found = root.get(name);
  return found instanceof protobuf.Type ? found : undefined;
}

export function hasRecord(name: string): boolean {
  return recordType(name) !== undefined;
}

/** Writes the fields that are given, zeros included. */
export function encodeRecord(name: string, values: object): Uint8Array {
  const type = recordType(name);
  if (!type) throw new Error(`The schema has no record ${name}`);
  return type.encode(type.fromObject(values)).finish();
}

/**
 * Exactly the fields that the bytes carry, with enumerations as names and 64-bit integers as numbers.
 * Nothing when there is no such record or the bytes are not one.
 */
export function decodeRecord(name: string, bytes: Uint8Array): object | undefined {
  const type = recordType(name);
  try {
    return type?.toObject(type.decode(bytes), { longs: Number, enums: String });
  } catch {
    return undefined;
  }
}
