import { MsgId, type Replies, type Requests } from '@/model/wire/ludo';

export type MsgName = keyof typeof MsgId;
/** The ids that the client may send, and those that the server may. */
export type RequestId = keyof Requests;
export type ReplyId = keyof Replies;

const NAMES = new Map<number, MsgName>(Object.entries(MsgId).map(([name, id]) => [id, name as MsgName]));

export function messageName(id: MsgId): MsgName;
export function messageName(id: number): MsgName | undefined;
export function messageName(id: number): MsgName | undefined {
  return NAMES.get(id);
}
