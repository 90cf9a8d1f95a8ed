/** What a broken or hostile server might send. */
import type { Chance } from '@standins/server/core/Chance';
import { parseRecord } from '@/model/wire/json';
import { MsgId } from '@/model/wire/ludo';
import type { HttpAnswer } from '@/net/http/httpTransport';
import { writeFrame } from '@/net/proto/frame';
import { ENUMERATIONS, FIELDS } from '@/net/proto/ludo.fields';
import { messageName } from '@/net/proto/messages';
import { encodeRecord, hasRecord } from '@/net/proto/records';
import { transports } from '@/net/transports';
import type { Session } from '@/startup/testing/launchClient';
import type { Round } from './rounds';

const IDS = Object.values(MsgId);
const REPLY_IDS = IDS.filter((id) => hasRecord(`${messageName(id)}Resp`));
/** Seats, dice, cells, pieces, items and tables, so that a message often means something; and what is none of them. */
const NUMBERS = [
  0,
  0,
  1,
  1,
  2,
  2,
  3,
  4,
  5,
  6,
  7,
  13,
  -1,
  -6,
  99,
  101,
  204,
  301,
  101005,
  10001,
  2 ** 31 - 1,
  -(2 ** 31),
];
const TEXTS = [
  '',
  '0',
  '1',
  '10001',
  '62001',
  '9000001',
  'constructor',
  '../..',
  '<b>{0}',
  '{"a":',
  'null',
  '😀 مرحبا',
  '{"nickname":7,"avatar":{},"taskName":[],"currentValue":null,"bankruptcyBenefitsStartSec":[1]}',
];
/** What a field of a reply may hold in place of its value. `undefined` drops it. */
const MISFITS = [
  undefined,
  undefined,
  null,
  null,
  7,
  -1,
  '',
  'constructor',
  true,
  {},
  [],
  [null],
  [7],
  [{}],
  { a: null },
];
const MOST_FIELDS_SPOILT = 3;
const DEEPEST = 4;

/** The label is for the round's notes. */
type Spoilt = HttpAnswer & { label: string };

const enumerations: Record<string, object | undefined> = ENUMERATIONS;

const someBytes = (chance: Chance, most: number) =>
  Uint8Array.from({ length: chance.between(0, most) }, () => chance.between(0, 255));

/** A record that the schema allows, with some fields missing and any values in the others. */
function someRecord(chance: Chance, name: string, known: string[], depth = 0): object {
  const someValue = (type: string): unknown => {
    const names = enumerations[type];
    if (type === 'ErrCode' && chance.happens(0.8)) return 'SUCC';
    if (names) return chance.pick([...Object.keys(names), 99]);
    if (type in FIELDS) return depth < DEEPEST ? someRecord(chance, type, known, depth + 1) : {};
    if (type === 'string') return chance.pick(chance.happens(0.5) ? known : TEXTS);
    if (type === 'bytes') return someBytes(chance, 12);
    return type === 'bool' ? chance.happens(0.5) : chance.pick(NUMBERS);
  };
  const fields = (FIELDS[name] ?? '').split(',').filter((field) => field && chance.happens(0.8));
  return Object.fromEntries(
    fields.map((field) => {
      const [, key, type = '', star] = field.split(' ');
      return [key, star ? Array.from({ length: chance.between(0, 4) }, () => someValue(type)) : someValue(type)];
    }),
  );
}

/** `known` are ids that the client would recognise. The label is for the round's notes. */
export function someFrame(chance: Chance, known: string[]): { frame: Uint8Array | string; label: string } {
  const luck = chance.next();
  if (luck < 0.03) return { frame: chance.pick(TEXTS), label: 'a text frame' };
  if (luck < 0.1) return { frame: someBytes(chance, 40), label: 'random bytes' };
  const id = chance.pick([0, 0, 0, -1, 3]);
  if (luck < 0.25) {
    const cmd = chance.pick(IDS);
    return { frame: writeFrame({ cmd, id, data: someBytes(chance, 12) }), label: `random ${messageName(cmd)}` };
  }
  const cmd = chance.pick(REPLY_IDS);
  const name = `${messageName(cmd)}Resp`;
  const record = someRecord(chance, name, known);
  const whole = encodeRecord(name, record);
  const data = chance.happens(0.1) ? whole.slice(0, chance.between(0, whole.length)) : whole;
  return { frame: writeFrame({ cmd, id, data }), label: `${name} ${JSON.stringify(record).slice(0, 160)}` };
}

const textOf = ({ body }: HttpAnswer) => (typeof body === 'string' ? body : new TextDecoder().decode(body));

/** The true answer, spoilt as a whole. */
function spoil(chance: Chance, answer: HttpAnswer): Spoilt {
  const text = textOf(answer);
  const bodies = [
    text.slice(0, chance.between(0, text.length - 1)),
    someBytes(chance, 40),
    '<html>Sign in to this network</html>',
    chance.pick(['', 'null', '7', '"ok"', '[]', '{}']),
    JSON.stringify({ code: chance.pick([null, '200', -1, {}]), message: chance.pick([null, 7, {}, '<b>']) }),
    JSON.stringify({ code: 200, data: chance.pick([undefined, null]) }),
    JSON.stringify({ code: 200, data: chance.pick([{}, []]) }),
  ];
  const status = chance.happens(0.9) ? answer.status : chance.pick([204, 404, 500]);
  const body = chance.pick(bodies);
  return { status, body, label: `${status} ${body.slice(0, 60)}` };
}

/** Walks down from `key`, stopping anywhere, so that a long list does not draw every pick. Tells what it did. */
function spoilBelow(chance: Chance, owner: object, key: string): string {
  const value: unknown = Reflect.get(owner, key);
  const inner = value instanceof Object ? Object.keys(value) : [];
  if (value instanceof Object && inner.length > 0 && chance.happens(0.8))
    return `${key}.${spoilBelow(chance, value, chance.pick(inner))}`;
  const misfit = structuredClone(chance.pick(MISFITS));
  Reflect.set(owner, key, misfit);
  return `${key} = ${JSON.stringify(misfit)}`;
}

/** The true answer, with a few of its fields missing, null or of another type. */
function spoilFields(chance: Chance, answer: HttpAnswer): Spoilt {
  const envelope = parseRecord(textOf(answer)) ?? {};
  const changes = Array.from({ length: chance.between(1, MOST_FIELDS_SPOILT) }, () =>
    spoilBelow(chance, envelope, 'data'),
  );
  return { status: answer.status, body: JSON.stringify(envelope), label: changes.join(', ') };
}

/** The share of replies that is spoilt as a whole, and the share of the rest that is spoilt in single fields. */
interface Odds {
  whole: number;
  fields: number;
}

export function spoilReplies(round: Round, { network }: Pick<Session, 'network'>, odds: Odds): void {
  const { chance } = round;
  transports.http = async (call) => {
    const answer = await network.http(call);
    const isWhole = chance.happens(odds.whole);
    if (!isWhole && !chance.happens(odds.fields)) return answer;
    const spoilt = (isWhole ? spoil : spoilFields)(chance, answer);
    round.note(`${new URL(call.url).pathname} answered ${spoilt.label}`);
    round.count(isWhole ? 'malformed replies' : 'replies with spoilt fields');
    return spoilt;
  };
}
