/** The chat's entries in the device's store. Whatever cannot be read counts as nothing stored. */
import { deflateSync, inflateSync, strFromU8, strToU8 } from 'fflate';
import { veltro } from '@/framework/veltro';
import { isRecord, type JsonRecord, parseRecord } from '@/model/wire/json';
import type { ChatChannelData } from './conversations';

export enum ChatKey {
  UserId = 'ChatUserId',
  LastTime = 'ChatLastTime',
  Users = 'ChatUsers',
  Private = 'PrivateChat',
  Crush = 'CrushChat',
  Public = 'PublicChat',
}

/** For the owner's id and the time of the newest message. */
export const NONE = -1;

const LATIN1 = true;

/** Whether the device took it. */
export function writePacked(key: ChatKey, record: object): boolean {
  return veltro.storage.set(key, btoa(strFromU8(deflateSync(strToU8(JSON.stringify(record))), LATIN1)));
}

function readPacked(key: ChatKey): JsonRecord | undefined {
  const packed = veltro.storage.get(key);
  try {
    return packed ? parseRecord(strFromU8(inflateSync(strToU8(atob(packed), LATIN1)))) : undefined;
  } catch {
    console.warn(`The stored ${key} is damaged`);
    return undefined;
  }
}

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

const isMessage = (value: unknown): value is JsonRecord =>
  isRecord(value) && isRecord(value.Sender) && typeof value.Time === 'number';

export const readUsers = (): number[] => listOf(readPacked(ChatKey.Users)?.users).map(Number).filter(Number.isFinite);

export const readHostChannels = (): string[] => listOf(readPacked(ChatKey.Crush)?.chatChannelIDs).map(String);

/** By channel id. The keys are the exact ids, so they overrule what the entries say. */
export function readConversations(): Record<string, ChatChannelData> {
  const stored = readPacked(ChatKey.Private)?.ChatDatas;
  const entries = Object.entries(isRecord(stored) ? stored : {}).flatMap(([ChatChannelID, entry]) => {
    if (!isRecord(entry)) return [];
    const Data = listOf(entry.Data)
      .filter(isMessage)
      .map((message) => ({ ...message, ChatChannelID }));
    return [[ChatChannelID, { ...entry, ChatChannelID, RedNum: Number(entry.RedNum) || 0, Data }]];
  });
  return Object.fromEntries(entries);
}

export function eraseChat(newOwner: number): void {
  for (const key of [ChatKey.Public, ChatKey.Private, ChatKey.Crush, ChatKey.Users]) veltro.storage.set(key, '');
  veltro.storage.set(ChatKey.LastTime, NONE);
  veltro.storage.set(ChatKey.UserId, newOwner);
}
