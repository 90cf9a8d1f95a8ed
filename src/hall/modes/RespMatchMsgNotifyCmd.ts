/*
 * Handles the server's word that a search has ended. A found match goes by its entrance's game
 * type to the Crush path or to a plain opening, while a failure closes the Crush search screen.
 * Either way the ranked search and then the game event are told last, after any opening has been
 * asked for. Both commands here share one function for matches with a host.
 */
import { clock } from '@/engine';
import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import type { Notices } from '@/model/Notices';
import { countSameGame } from '@/model/player/sameGameCount';
import { entranceOf, type TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { hearSearchResult } from '@/ranked/search/rankedSearch';
import { openMatch } from '@/ui/match/openMatch';

type MatchNotice = typeof Notices.Game.APP_GAME_MATCH_MSG_NOTIFY_RESP;
type HostMatchNotice = typeof Notices.Crush.APP_CRUSH_MATCHING_SUC_NOTIFY;

/** The end of every search. Opens a found match where no screen will, then tells the screens that wait. */
export class RespMatchMsgNotifyCmd extends Command<MatchNotice> {
  execute({ body }: Notification<MatchNotice>): void {
    // Noted for failures as well, before the result is examined.
    Apps.seatKeeper.noteResult();
    if (body.respCode?.errCode === 'SUCC') this.onFound(body);
    // One that is still loading would not hear it.
    else veltro.gui.remove(UIID.CrushMatching);
    hearSearchResult(body);
    veltro.message.dispatchEvent(GameEvent.RespMatchingMsgNotify, body);
  }

  /**
   * A registered mediator stands for an open match screen, which hears the result through the
   * event that execute sends.
   */
  private get isMatchScreenUp(): boolean {
    return this.facade.hasMediator('LudoViewMediator');
  }

  private onFound(match: MatchMsgNotifyResp): void {
    const row = entranceOf(match.entranceId);
    // Crush opens even when a match screen is up. Rank opens nothing at this point; its result
    // travels on through hearSearchResult.
    if (row.gameType === GameMatchingType.Crush) this.CrushMatchingSuc(match, row);
    else if (row.gameType !== GameMatchingType.Rank && !this.isMatchScreenUp) openMatch(match, clock.uptime());
  }

  private CrushMatchingSuc(match: MatchMsgNotifyResp, row: TableQueriesShowings): void {
    FirebaseAnalysis.analytics('home_crush_play_suc');
    openHostMatch(match, row, clock.uptime());
  }
}

/** Opens a found match with a host, without the analytics event and the start time. Start-up leaves it unbound. */
export class CrushMatchingSucNotifyCmd extends Command<HostMatchNotice> {
  execute({ body }: Notification<HostMatchNotice>): void {
    if (body.respCode?.errCode === 'SUCC') openHostMatch(body, entranceOf(body.entranceId));
  }
}

/**
 * A caller without a start time leaves it undefined for openMatch. A table row without a game mode
 * is counted as CLASSIC.
 */
function openHostMatch(match: MatchMsgNotifyResp, row: TableQueriesShowings, startMatchingTime?: number): void {
  openMatch(match, startMatchingTime);
  veltro.gui.remove(UIID.PlayerInfoNew);
  void veltro.audio.playEffect('audios/hall/match_suc');
  countSameGame(GameMatchingType.Crush, row.gameMode ?? GameMatchingMode.CLASSIC);
}
