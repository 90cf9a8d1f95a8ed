import { Monetary } from '@/model/Monetary';
import { progressOf, type UserRecord } from '@/model/records/modelRecords';
import type { LoginReply } from '@/net/api/account';

/** Servers differ in what they write as a text and what as a number, so a value takes the type of the field. */
function fitted(value: unknown, current: unknown): unknown {
  if (typeof current === 'number') return Number(value) || 0;
  return typeof current === 'string' ? String(value || '') : value;
}

/** Writes a login reply into the record that screens are bound to. Fields that the record lacks are added. */
export function applyLoginReply(user: UserRecord, { extraInfo, presetAvatar, ...fields }: LoginReply): void {
  for (const [name, value] of Object.entries(fields)) {
    const inherited = name in Object.prototype;
    if (!inherited) Reflect.set(user, name, fitted(value, Reflect.get(user, name)));
  }
  if (extraInfo) {
    user.extraInfo = extraInfo;
    user.frame = Number(extraInfo.frameId) || 0;
    Monetary.Ins.doubleExp = Number(extraInfo.doubleExpLeftSeconds);
  }
  if (presetAvatar !== undefined) user.locally = Number(presetAvatar);
  user.progressExp = progressOf(user);
  user.avatar = user.facebookAvatar || user.avatar;
  user.gender = fields.gender;
}
