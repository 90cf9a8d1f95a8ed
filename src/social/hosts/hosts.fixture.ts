/** Hosts and a gift for the stories and tests. */
import { Money } from '@/model/EnumLocator';
import type { CrushAnchor } from '@/net/api/chat';

/** Hosts of the stand-in: two who accept, one in a match, and the one who declines. */
export const [VALERIA, NOOR, FIONA, GRETA] = ['9100001', '9100002', '9100003', '9100006'];

export const COFFEE = { id: '100003', giftName: 'Coffee', giftWorth: 100, worthType: Money.Gold, aniType: 0 };

export function hostRecord(userId: number, more: Partial<CrushAnchor> = {}): CrushAnchor {
  const standing = { level: 12, likeNum: 340, gender: 2, onlineStatus: 1, countryCode: 'IN' };
  return { userId: String(userId), nickname: `Host ${userId}`, presetAvatar: '106013', ...standing, ...more };
}

export const HOSTS = [
  hostRecord(1, { nickname: '<b>Maximiliana the Great</b>', level: 120, likeNum: 1_234_567 }),
  hostRecord(2, { nickname: 'ليلى', presetAvatar: '106007', gender: 0, onlineStatus: 2, countryCode: 'EG' }),
  hostRecord(3, { nickname: 'Sam', presetAvatar: '', gender: 1, onlineStatus: 3 }),
];
