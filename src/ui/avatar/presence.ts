/** How a player's `onlineStatus` shows beside the portrait. */
import type { Sprite } from '@/engine';
import { ResCtrl } from '../res/ResCtrl';
import { showWhenLoaded } from '../rewards/showProp';

/** The same in every language. */
const WORDS: Record<number, string> = { 1: 'lobby', 2: 'gaming', 3: 'offline' };

export const presenceWord = (onlineStatus: number): string => WORDS[onlineStatus] ?? '--';

export function showPresence(sprite: Sprite, onlineStatus = 0): void {
  sprite.spriteFrame = ResCtrl.Ins.getFriendState(onlineStatus);
  void showWhenLoaded(sprite, ResCtrl.Ins.getFriendStateAsync(onlineStatus));
}
