import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import type { Id } from '@/net/api/common';
import type { MatchRequest } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { ask, bare, onSuccessOnly, toasted } from '@/net/http/ask';
import { CrushMatchingState } from './CrushMatchingState';

const HOST_ENTRANCE = 20003;

/** The server reads the entrance id as text in a search and as a number in its cancel. */
function searchAt(entranceId: Id): MatchRequest {
  const { gameType, gameMode } = new TableQueriesShowings().init(HOST_ENTRANCE);
  return { userId: ModelLocator.userId, gameId: ModelLocator.gameId, entranceId, gameType, matchType: gameMode };
}

const succeeds = (request: Promise<unknown>) =>
  request.then(
    () => true,
    () => false,
  );

const report = (state: CrushMatchingState) =>
  veltro.message.dispatchEvent(GameEvent.CrushUpdateReqMatchingState, state);

/** Asks one host for a paid match. The sender has checked the balance; the match is announced on the socket. */
export class CrushInviteAnchorPlayCmd extends Command<'APP_CRUSH_INVITE_ANCHOR_PLAY'> {
  async execute({ body }: Notification<'APP_CRUSH_INVITE_ANCHOR_PLAY'>): Promise<void> {
    if (!(await succeeds(Apps.httpProxy.userEquip()))) return report(CrushMatchingState.ReqNoFinish);
    const search = { directAnchorId: Number(body.anchorUserId), ...searchAt(String(HOST_ENTRANCE)) };
    const accepted = await succeeds(ask(Routing.apis.Matching, search, toasted(bare)));
    report(accepted ? CrushMatchingState.ReqOk : CrushMatchingState.ReqFail);
  }
}

/** Takes that request back. After a refusal the player just goes on waiting. */
export class CrushInviteAnchorPlayCancelCmd extends Command<'APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL'> {
  async execute(): Promise<void> {
    await onSuccessOnly(ask(Routing.apis.CancelMatch, searchAt(HOST_ENTRANCE)));
    report(CrushMatchingState.MatchingCancel);
  }
}
