import { Monetary } from '@/model/Monetary';
import { progressOf, type UserRecord } from '@/model/records/modelRecords';
import type { LoginReply } from '@/net/api/account';

/** An empty value takes the type that the field already has. */
function fitted(value: unknown, current: unknown): unknown {
  if (typeof current === 'number') return value || 0;
  return typeof current === 'string' ? value || '' : value;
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
  user.experience = Number(user.experience);
  user.nextExp = Number(user.nextExp);
  user.progressExp = progressOf(user);
  user.avatar = user.facebookAvatar || user.avatar;
  user.gender = fields.gender;
}
