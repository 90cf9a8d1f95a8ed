/** How a player's `onlineStatus` shows beside the portrait. */
import type { Sprite } from '@/engine';
import { OnlineStatus } from '@/model/records/players';
import { ResCtrl } from '../res/ResCtrl';
import { showWhenLoaded } from '../rewards/showProp';

/** The same in every language. */
const WORDS: Record<number, string> = {
  [OnlineStatus.InHall]: 'lobby',
  [OnlineStatus.InMatch]: 'gaming',
  [OnlineStatus.Offline]: 'offline',
};

export const presenceWord = (onlineStatus: number): string => WORDS[onlineStatus] ?? '--';

export function showPresence(sprite: Sprite, onlineStatus = 0): void {
  sprite.spriteFrame = ResCtrl.Ins.getFriendState(onlineStatus);
  void showWhenLoaded(sprite, ResCtrl.Ins.getFriendStateAsync(onlineStatus));
}
