/** How a chat partner is shown. The nodes are reused for one player after another, so no picture may land late. */
import type { Label, Sprite } from '@/engine';
import type { ChatUserInfo } from '@/net/api/chat';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';

export const nameOf = ({ nickname }: ChatUserInfo) => nickname.replace(/\s+/g, ' ');

/** The label is as wide as the name, so that icons can follow it, and cuts one that would pass `widest`. */
export function showName(label: Label, name: string, widest: number): void {
  label.overflow = 'none';
  label.string = name;
  const { w, h } = label.node;
  if (w <= widest) return;
  label.overflow = 'clamp';
  label.node.setSize(widest, h);
}

export function showDan(sprite: Sprite, rank = 0): void {
  const name = rank > 0 ? `rm-dan-icon-${rank}` : 'rm-dan-default';
  sprite.spriteFrame = ResCtrl.Ins.getRankMatchSprite(name);
  void showWhenLoaded(sprite, ResCtrl.Ins.getRankMatchSprite.load(name));
}
