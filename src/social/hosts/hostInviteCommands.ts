import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { Routing } from '@/net/api/Routing';
import { ask, bare, succeeds } from '@/net/http/ask';
import { matchRequestOf } from '@/net/matchRequest';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';
import { CrushMatchingState } from './CrushMatchingState';
import { closeUnreadyWait } from './waiting/unreadyWait';

const HOST_ENTRANCE = 20003;

const hostSearch = () => matchRequestOf(entranceOf(HOST_ENTRANCE));

const report = (state: CrushMatchingState) =>
  veltro.message.dispatchEvent(GameEvent.CrushUpdateReqMatchingState, state);

function fail(state: CrushMatchingState): void {
  tellFailure();
  closeUnreadyWait();
  report(state);
}

/** Asks one host for a paid match. The sender has checked the balance; the match is announced on the socket. */
export class CrushInviteAnchorPlayCmd extends Command<'APP_CRUSH_INVITE_ANCHOR_PLAY'> {
  async execute({ body }: Notification<'APP_CRUSH_INVITE_ANCHOR_PLAY'>): Promise<void> {
    const { crushProxy } = Apps;
    const invitation = { isSent: false };
    crushProxy.invitation = invitation;
    const equipped = await succeeds(whileSignedIn(Apps.httpProxy.userEquip()));
    await crushProxy.lastAnswer;
    if (crushProxy.invitation !== invitation) return;
    if (!equipped) return fail(CrushMatchingState.ReqNoFinish);
    const search = { directAnchorId: Number(body.anchorUserId), ...hostSearch() };
    invitation.isSent = true;
    crushProxy.lastAnswer = succeeds(ask(Routing.apis.Matching, search, bare));
    const accepted = await crushProxy.lastAnswer;
    if (crushProxy.invitation !== invitation) return;
    if (accepted) report(CrushMatchingState.ReqOk);
    else fail(CrushMatchingState.ReqFail);
  }
}

/**
 * Takes that request back. One that the server has not heard of is simply never sent. After a refusal the player just
 * goes on waiting.
 */
export class CrushInviteAnchorPlayCancelCmd extends Command<'APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL'> {
  async execute(): Promise<void> {
    const { crushProxy } = Apps;
    const { invitation } = crushProxy;
    if (invitation?.isSent === false) {
      crushProxy.invitation = undefined;
      return report(CrushMatchingState.MatchingCancel);
    }
    if (crushProxy.cancelling) await crushProxy.cancelling;
    if (crushProxy.invitation !== invitation) return;
    // The server reads the entrance id as text in a search, and here as a number.
    crushProxy.cancelling = succeeds(ask(Routing.apis.CancelMatch, { ...hostSearch(), entranceId: HOST_ENTRANCE }));
    const cancelled = await crushProxy.cancelling;
    crushProxy.cancelling = undefined;
    if (!cancelled || crushProxy.invitation !== invitation) return;
    crushProxy.invitation = undefined;
    report(CrushMatchingState.MatchingCancel);
  }
}
