/** How a player's `onlineStatus` shows beside the portrait. */
import type { Sprite } from '@/engine';
import { say } from '@/framework/language/say';
import { OnlineStatus } from '@/model/records/players';
import { ResCtrl } from '../res/ResCtrl';
import { showWhenLoaded } from '../rewards/showProp';

/**
 * Keys for `say`. A status without an entry shows as '--', so a new status needs its word here.
 */
const WORDS: Record<number, string> = {
  [OnlineStatus.InHall]: 'presence_lobby',
  [OnlineStatus.InMatch]: 'presence_gaming',
  [OnlineStatus.Offline]: 'presence_offline',
};

export const presenceWord = (onlineStatus: number): string => say(WORDS[onlineStatus] ?? '--');

export function showPresence(sprite: Sprite, onlineStatus = 0): void {
  // The picture at hand goes in first, so a reused sprite does not wait for loading; the
  // asynchronous one follows and is not awaited.
  sprite.spriteFrame = ResCtrl.Ins.getFriendState(onlineStatus);
  void showWhenLoaded(sprite, ResCtrl.Ins.getFriendStateAsync(onlineStatus));
}
