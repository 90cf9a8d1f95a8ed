/*
 * Shows one won chest as a picture above an unlock button. The chest's kind is looked up in the
 * chest configuration for its grade, which picks the picture. The button closes the result screen
 * and asks for the chest screen, whichever chest it belongs to.
 */
import type { Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { button, picture, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { showChest } from '../look/emblem';

export interface WonChestParams {
  /** The chest's kind. */
  data: number;
  index: number;
}

const layout = prefab(
  'ChestSettleItem',
  { w: 176, h: 180 },
  picture('chestSpr', { y: 30, size: 124, active: false }),
  button('unlockBtn', { text: 'translate_28', tone: 'blue', y: -60, w: 164, h: 56 }),
);

export class RelatedChestSettleItem extends bindingOf(layout)<WonChestParams> {}

/** One chest that a match has won. */
export class ChestSettleItemReflex extends RelatedChestSettleItem {
  get cfg(): WonChestParams {
    return this.params;
  }

  override initUI(): Promise<void> {
    return showChestOfKind(this.chestSpr, this.cfg.data);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { unlockBtn: leaveForChests });
  }
}

/** The sprite stays hidden when the kind is not known. */
export async function showChestOfKind(sprite: Sprite, chestId: number): Promise<void> {
  // A failed request ends like an unknown kind: no grade, so the picture stays hidden while the
  // button still works.
  const kinds = await Apps.rankMatchProxy.listChestConfig().catch(() => undefined);
  const grade = kinds?.[chestId]?.grade;
  // The screen may have been closed while the configuration was loading.
  if (grade === undefined || !sprite.isValid) return;
  sprite.node.active = true;
  await showChest(sprite, grade);
}

export function leaveForChests(): void {
  veltro.gui.remove(UIID.RankMatchSettle);
  Apps.facade.sendNotification(Notices.RankMatch.APP_RankMatch_OpenRankMatchChest);
}
