import type { AnchorWishlistNotifyResp } from '@/model/wire/ludo';

/** So many of one gift, which a host hopes for in a match. */
export interface Wish {
  anchorId: number;
  giftId: string;
  giftNum: number;
  targetGiftNum: number;
}

export const MARKS = [1, 2, 3, 4, 5] as const;

/** The first wish of a notice. Without a host, a wish or a target there is nothing to show. */
export function wishIn({ anchorId, wishlist }: AnchorWishlistNotifyResp): Wish | undefined {
  const { giftId = '', giftNum = 0, targetGiftNum = 0 } = wishlist?.[0] ?? {};
  return Number(anchorId) && targetGiftNum > 0
    ? { anchorId: Number(anchorId), giftId, giftNum, targetGiftNum }
    : undefined;
}

export const marksOf = ({ targetGiftNum }: Wish): number[] =>
  MARKS.map((mark) => Math.round((targetGiftNum * mark) / MARKS.length));

export const progressOf = ({ giftNum, targetGiftNum }: Wish): number =>
  Math.min(Math.max(giftNum / targetGiftNum, 0), 1);
