import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { ApiCode } from '@/net/api/Api';
import { ask } from '@/net/http/ask';
import { matchRequestOf } from '@/net/matchRequest';
import { CrushMatchingState } from './CrushMatchingState';

const HOST_ENTRANCE = 20003;

const hostSearch = () => matchRequestOf(entranceOf(HOST_ENTRANCE));

const report = (state: CrushMatchingState) =>
  veltro.message.dispatchEvent(GameEvent.CrushUpdateReqMatchingState, state);

/** Asks one host for a paid match. The sender has checked the balance; the match is announced on the socket. */
export class CrushInviteAnchorPlayCmd extends Command<'APP_CRUSH_INVITE_ANCHOR_PLAY'> {
  async execute({ body }: Notification<'APP_CRUSH_INVITE_ANCHOR_PLAY'>): Promise<void> {
    let failure = CrushMatchingState.ReqNoFinish;
    const equipment = Apps.httpProxy.userEquip(ask).then(() => {
      failure = CrushMatchingState.ReqFail;
    });
    const search = { directAnchorId: Number(body.anchorUserId), ...hostSearch() };
    try {
      if (await Apps.seatKeeper.search(search, equipment)) report(CrushMatchingState.ReqOk);
    } catch {
      // One that is still loading would not hear it.
      veltro.gui.remove(UIID.CrushMatching);
      report(failure);
    }
  }
}

/** Takes that request back. After a refusal the player just goes on waiting. */
export class CrushInviteAnchorPlayCancelCmd extends Command<'APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL'> {
  async execute(): Promise<void> {
    // The server reads the entrance id as text in a search, and here as a number.
    const answer = await Apps.seatKeeper.cancelSearch({ ...hostSearch(), entranceId: HOST_ENTRANCE });
    if (answer?.code === ApiCode.Success) report(CrushMatchingState.MatchingCancel);
  }
}
