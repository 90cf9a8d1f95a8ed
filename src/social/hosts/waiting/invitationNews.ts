/** What the screens that wait for a host hear and say. */
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import type { Id } from '@/net/api/common';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import type { EventHandlers } from '@/ui/view/BaseReflection';
import { prices } from '../buttons/prices';
import { CrushMatchingState } from '../CrushMatchingState';
import type { Looks } from '../look/hostLook';

/** The seconds at the start of an invitation in which it cannot be taken back. */
export const crushPlayWaitTime = 3;

/** An invitation has been sent, or may from now on be cancelled. */
export interface WaitStage extends Looks {
  userId: number;
  state: 'start' | 'waitingEnd';
}

const { MatchingCancel, ReqFail, ReqNoFinish } = CrushMatchingState;
const NO_SEARCH_RUNS = [MatchingCancel, ReqFail, ReqNoFinish];

export const isFailure = ({ respCode }: MatchMsgNotifyResp): boolean => respCode?.errCode !== 'SUCC';

/** The events that end a wait without a match. A match that is found closes every screen by itself. */
export const whenNoMatchComes = (endWait: () => void): EventHandlers => ({
  [GameEvent.CrushUpdateReqMatchingState]: (state) => NO_SEARCH_RUNS.includes(state) && endWait(),
  [GameEvent.RespMatchingMsgNotify]: (result) => isFailure(result) && endWait(),
});

/**
 * Asks a host for a match, which costs diamonds. False when the player has too few. The invitation ends with the screen in
 * front, so one that covers the wait is opened by `showWait`.
 */
export function inviteHost(hostId: Id, showWait?: () => void): boolean {
  FirebaseAnalysis.analytics('home_crush_play');
  if (!Monetary.Ins.consumptionVerification(prices().inviteDiamond, Money.Diamond)) return false;
  showWait?.();
  Apps.facade.sendNotification(Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId: Number(hostId) });
  return true;
}

export function cancelInvitation(): void {
  Apps.facade.sendNotification(Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL);
}
