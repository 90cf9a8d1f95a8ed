import { EncryptUtil } from '@/framework/storage/EncryptUtil';
import { TimeUtils } from '@/framework/time/TimeUtils';
import { veltro } from '@/framework/veltro';

/** The address of the gifts that a host has received today. */
export function giftRecordLink(page: string, userId: number): string {
  const key = veltro.config.game.giftRecordKey;
  const receiverId = EncryptUtil.aesEncrypt(JSON.stringify(userId), key, key);
  const today = TimeUtils.getCurrentDate();
  return `${page}?${new URLSearchParams({ receiverId, beginTime: today, endTime: today })}`;
}
