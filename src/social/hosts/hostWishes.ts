/** A host's wish may be announced in a room, before the match whose wish-list bar shows it. */
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import type { AnchorWishlistNotifyResp } from '@/model/wire/ludo';

/** The latest wish. An `anchorId` of 0 means that there is no host. */
export const roomData = { anchorId: 0, wishlist: [] as NonNullable<AnchorWishlistNotifyResp['wishlist']> };

export function loadData(_event: string, { anchorId = 0, wishlist = [] }: AnchorWishlistNotifyResp): void {
  Object.assign(roomData, { anchorId, wishlist });
}

/** From now on every wish is kept, whatever screen is open. */
export function keepHostWishes(): void {
  veltro.message.off(GameEvent.AnchorWishListNotify, loadData, roomData);
  veltro.message.on(GameEvent.AnchorWishListNotify, loadData, roomData);
}
