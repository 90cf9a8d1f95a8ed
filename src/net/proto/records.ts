import protobuf, { type IField, type Type } from 'protobufjs/light.js';
import { idKind } from './idKinds';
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
for (const type of root.nestedArray) if (type instanceof protobuf.Type) fitIds(type);

/** Where the schema has ids of another kind than the game knows, they are turned on the way in and out. */
function fitIds(type: Type): void {
  const others = type.fieldsArray.flatMap((field) => {
    const kind = idKind(type.name, field.name);
    const isOther = kind && kind !== (field.type === 'string' ? 'string' : 'number');
    return isOther ? [{ name: field.name, fit: kind === 'string' ? String : Number }] : [];
  });
  if (others.length === 0) return;
  const { toObject, fromObject } = type.setup();
  type.toObject = (message, ...rest) => {
    const record = toObject.call(type, message, ...rest);
    for (const { name, fit } of others) {
      // From the message, whose 64-bit integers are still exact.
      const value = Reflect.get(message, name);
      if (name in record) record[name] = Array.isArray(value) ? value.map((id) => fit(id)) : fit(value);
    }
    return record;
  };
  type.fromObject = (record, ...rest) => {
    const isNoId = ([name, value]: [string, unknown]) => value === '' && others.some((other) => other.name === name);
    const given = Object.entries(record).filter((field) => !isNoId(field));
    return fromObject.call(type, Object.fromEntries(given), ...rest);
  };
}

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
