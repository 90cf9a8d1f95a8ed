/** Derives the record types and the codec's field table from the schema. */

import protobuf, { type Enum, type Field, type Type } from 'protobufjs';
import { idKind } from '@/net/proto/idKinds';

export const SCHEMA_FILE = 'src/net/proto/ludo.proto';

const HEADER = '// Generated from ludo.proto by `npm run proto`. Do not edit.\n';
const SCALARS: Record<string, string> = { string: 'string', bool: 'boolean', bytes: 'Uint8Array' };

const doc = ({ comment }: Enum | Type) => (comment ? `/** ${comment.replaceAll('\n', ' ')} */\n` : '');

function fieldType(field: Field): string {
  const single =
    idKind(field.parent?.name ?? '', field.name) ?? field.resolvedType?.name ?? SCALARS[field.type] ?? 'number';
  return field.repeated ? `${single}[]` : single;
}

function enumeration(source: Enum): string {
  const { name } = source;
  const members = Object.entries(source.values).map(([member, value]) => `  ${member}: ${value},\n`);
  // Ids travel as numbers; the other enumerations are decoded to their members' names.
  const type = name === 'MsgId' ? '(typeof MsgId)[keyof typeof MsgId]' : `keyof typeof ${name}`;
  return `${doc(source)}export const ${name} = {\n${members.join('')}} as const;\nexport type ${name} = ${type};\n`;
}

/** What every message of the server begins with stands in `CommonResp` alone. */
function record(source: Type): string {
  const { name, fieldsArray } = source;
  const isReply = name !== 'CommonResp' && fieldsArray[0]?.name === 'respCode';
  const fields = fieldsArray.slice(Number(isReply)).map((field) => `  ${field.name}?: ${fieldType(field)};\n`);
  if (fields.length === 0) return `export type ${name} = ${isReply ? 'CommonResp' : 'Record<string, never>'};\n`;
  return `${doc(source)}export interface ${name} ${isReply ? 'extends CommonResp ' : ''}{\n${fields.join('')}}\n`;
}

function recordsById(name: string, suffix: string, ids: Enum, records: Type[]): string {
  const known = Object.keys(ids.values).filter((id) => records.some((type) => type.name === id + suffix));
  return `export interface ${name} {\n${known.map((id) => `  [MsgId.${id}]: ${id}${suffix};\n`).join('')}}\n`;
}

function fieldRow({ name, fieldsArray }: Type): string {
  const fields = fieldsArray.map((field) => `${field.id} ${field.name} ${field.type}${field.repeated ? ' *' : ''}`);
  return `  ${name}: '${fields.join(',')}',\n`;
}

/** The generated files by path. */
export function generate(schema: string): Record<string, string> {
  const { root } = protobuf.parse(schema, { keepCase: true, alternateCommentMode: true });
  root.resolveAll();
  const ids = root.lookupEnum('MsgId');
  const members = ids.parent?.nestedArray ?? [];
  const enums = members.filter((member) => member instanceof protobuf.Enum);
  const records = members.filter((member) => member instanceof protobuf.Type);
  const carried = enums.filter((one) => records.some((type) => type.fieldsArray.some((f) => f.resolvedType === one)));
  const names = carried.map(({ name }) => name).join(', ');
  return {
    'src/model/wire/ludo.ts': [
      HEADER,
      ...enums.map(enumeration),
      ...records.map(record),
      recordsById('Requests', 'Req', ids, records),
      recordsById('Replies', 'Resp', ids, records),
    ].join('\n'),
    'src/net/proto/ludo.fields.ts': [
      `${HEADER}import { ${names} } from '@/model/wire/ludo';\n`,
      `export const ENUMERATIONS = { ${names} };\n`,
      '/** The fields of each record: number, name, type and a star for a list. */',
      `export const FIELDS: Record<string, string> = {\n${records.map(fieldRow).join('')}};\n`,
    ].join('\n'),
  };
}
