/** A host's pictures and standing. Cards are reused for one host after another, so no picture may land late. */
import type { Sprite, SpriteFrame } from '@/engine';
import { veltro } from '@/framework/veltro';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { OnlineStatus } from '@/model/records/players';
import { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';
import { isOwnAvatar, ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';

export type Looks = Pick<CrushAnchor, 'presetAvatar' | 'avatar'>;

export const isOnline = ({ onlineStatus }: CrushAnchor): boolean => onlineStatus === OnlineStatus.InHall;

export function openPlayerCard({ userId }: CrushAnchor): void {
  veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId: Number(userId), source: PlayerInfoSource.Crush });
}

/** Takes the former picture away at once, and puts the new one there at once if it is `known`. */
export function replacePicture(sprite: Sprite, coming: Promise<SpriteFrame | null>, known?: SpriteFrame | null) {
  sprite.spriteFrame = known ?? null;
  return showWhenLoaded(sprite, coming);
}

async function uploadedOrDefault(url: string | undefined): Promise<SpriteFrame | null> {
  const uploaded = isOwnAvatar(url) ? await ResCtrl.Ins.probeAvatar(url) : null;
  return uploaded ?? ResCtrl.Ins.getDefaultPortraitAsync();
}

export function showPortrait(sprite: Sprite, { avatar, presetAvatar = '' }: Looks): Promise<void> {
  const catalog = ResCtrl.Ins;
  return Number(presetAvatar) > 0
    ? replacePicture(sprite, catalog.getAvatarPortraitAsync(presetAvatar), catalog.getAvatarPortrait(presetAvatar))
    : replacePicture(sprite, uploadedOrDefault(avatar), catalog.avatarMaps.get(avatar ?? ''));
}

export function showFlag(sprite: Sprite, countryCode = ''): Promise<void> {
  const { getCountryFlag } = ResCtrl.Ins;
  return replacePicture(sprite, getCountryFlag.load(countryCode), getCountryFlag(countryCode));
}
