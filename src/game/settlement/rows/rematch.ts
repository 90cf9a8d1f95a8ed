/** What players say to a rematch. */
import type { Node } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import type { RematchActionNotifyResp } from '@/model/wire/ludo';

export enum RematchAction {
  Decline = 0,
  Ask = 1,
}

/** A player of this room may have left before the result was on the screen. */
export function storedRefusal(): RematchActionNotifyResp | undefined {
  const { rematchNotify: answer, roomId } = ModelLocator;
  return answer?.action === RematchAction.Decline && answer.roomId === roomId ? answer : undefined;
}

/** The echo of the player's own refusal is none. */
export function isNews({ userId, action }: RematchActionNotifyResp): boolean {
  if (!userId) return false;
  return action === RematchAction.Ask || (action === RematchAction.Decline && userId !== ModelLocator.user.userId);
}

export function showRematchAnswer({ action }: RematchActionNotifyResp, wish: Node, refusal: Node): void {
  wish.active = action === RematchAction.Ask;
  refusal.active = !wish.active;
}
