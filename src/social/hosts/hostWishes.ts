/** A host's wish may be announced in a room, before the match whose wish-list bar shows it. */
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import type { AnchorWishlistNotifyResp } from '@/model/wire/ludo';

/** The latest wish. An `anchorId` of 0 means that there is no host. */
export const roomData = { anchorId: 0, wishlist: [] as NonNullable<AnchorWishlistNotifyResp['wishlist']> };

/** Where it was announced. It does not follow the player into another room's match. */
let roomId = '';

export const isWishHere = () => roomData.anchorId !== 0 && (!roomId || roomId === ModelLocator.roomId);

export function loadData(_event: string, { anchorId = 0, wishlist = [] }: AnchorWishlistNotifyResp): void {
  Object.assign(roomData, { anchorId, wishlist });
  roomId = ModelLocator.roomId;
}

/** From now on every wish is kept, whatever screen is open. */
export function keepHostWishes(): void {
  veltro.message.off(GameEvent.AnchorWishListNotify, loadData, roomData);
  veltro.message.on(GameEvent.AnchorWishListNotify, loadData, roomData);
}
