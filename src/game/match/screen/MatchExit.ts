import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType, StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { ApiCode } from '@/net/api/Api';
import { matchRequestOf } from '@/net/matchRequest';
import { netChannel } from '@/net/netChannel';
import { ProtoUtil } from '@/net/ProtoUtil';
import { RECONNECTING, tellFailure } from '@/net/tellFailure';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { closeToHall } from '@/ui/match/backToHall';
import { oneAtATime } from '@/ui/view/oneAtATime';
import { askToQuit } from '../../board/askToQuit';
import { returnToRoom } from '../../settlement/exits';
import { isGoldRush, reportNewcomer } from '../entrance';
import { LudoRoom } from '../LudoRoom';
import type { LudoViewReflex } from '../LudoViewReflex';
import { newcomerRewards } from './prizes';

const RESULT_PATIENCE_MS = 3000;
const RESULT_TRIES = 4;

/** Asks to quit. The heartbeat that follows is answered in any case, but after a line has died on another one. */
function isQuitHeard(): Promise<boolean> {
  const line = netChannel.game?.line;
  LudoRoom.inst.requestQuitRoom();
  const answer = ProtoUtil.send(MsgId.HeartBeat, {}, true).then(() => netChannel.game?.line === line);
  return Promise.race([answer, clock.wait(RESULT_PATIENCE_MS).then(() => false)]);
}

/** The ways out of a match, or out of the search for one. An answer that comes after the screen has gone leads nowhere. */
export class MatchExit {
  /** The search could not be cancelled any more. Where its match is never entered, as without a socket, it can be left. */
  private isFound = false;

  constructor(private readonly view: LudoViewReflex) {}

  /** Tells the player what leaving costs, and lets them think again. Whoever has their place has nothing to lose. */
  ask(): void {
    const { game, newPlayerGame } = this.view;
    FirebaseAnalysis.analytics(FirebaseEventNames.GAME_MENU_EXIT_GAME);
    reportNewcomer(FirebaseEventNames.newPlayer_exit);
    if (game?.isOver || game?.player.isFreeToGo) void this.quitRoom();
    else if (newPlayerGame && newcomerRewards().length > 0) this.askNewcomer();
    else if (isGoldRush() && game?.roomEntered && !game.isSelfBankrupt()) {
      veltro.gui.open(UIID.LudoGiveupDialog, { lost: game.getGiveUpLostCoin(), game });
    } else {
      askToQuit('translate_268', 'translate_269', () => {
        FirebaseAnalysis.analytics(FirebaseEventNames.GAME_MENU_EXIT_GAME_CONFIRM);
        void this.quitRoom();
      });
    }
  }

  async quitRoom(): Promise<void> {
    const { game } = this.view;
    const searches = ModelLocator.matchingMode && !game?.roomEntered && !this.isFound;
    if (searches) return this.cancelSearch();
    veltro.storage.set(StorageKey.MatchRecord, '');
    if (game?.player.isFreeToGo) return void this.goToResult();
    LudoRoom.inst.requestQuitRoom();
    await this.leave();
  }

  /** The server answers with what the place has brought, or does so as the match ends within seconds, or has no result. */
  private readonly goToResult = oneAtATime(async () => {
    const { view } = this;
    const isDone = () => !view.isValid || view.game?.isOver;
    let isHeard = false;
    for (let tries = 0; tries < RESULT_TRIES && !isDone() && !isHeard; tries++) {
      if (tries > 0) tellFailure(RECONNECTING);
      isHeard = await isQuitHeard();
      if (isHeard) await clock.wait(RESULT_PATIENCE_MS);
    }
    if (isDone()) return;
    const isFriends = [GameMatchingType.Privacy, GameMatchingType.VIP].includes(ModelLocator.gameType);
    if (isFriends) returnToRoom({ entranceId: ModelLocator.entranceId });
    else await this.leave();
  });

  private async leave(): Promise<void> {
    if (!ModelLocator.roomId) return closeToHall(UIID.Ludo);
    const left = await Apps.seatKeeper.leaveMatch(ModelLocator.roomId);
    if (left !== false && this.view.isValid) this.levelRoom();
  }

  private askNewcomer(): void {
    veltro.gui.open(UIID.LudoQuitNewPlayer, {
      rewards: newcomerRewards(),
      continueFunc: () => reportNewcomer(FirebaseEventNames.newPlayer_exit_stay),
      quitFunc: () => {
        reportNewcomer(FirebaseEventNames.newPlayer_exit_leave);
        void this.quitRoom();
      },
    });
  }

  /** Leaves the screen for the page from which its match was entered. */
  private levelRoom(): void {
    const gameType = this.view.tqs?.gameType;
    ModelLocator.guidePlayForceQuit = true;
    if (gameType === GameMatchingType.VIP) veltro.gui.replace(UIID.Ludo, UIID.VIP);
    else closeToHall(UIID.Ludo, gameType === GameMatchingType.Rank ? { page: ModelLocator.RankPageIndex } : undefined);
  }

  /** When the server says no, the match is about to begin and the screen stays. */
  private async cancelSearch(): Promise<void> {
    const { gameType, gameMode } = this.view.tqs ?? {};
    FirebaseAnalysis.analytics(FirebaseEventNames.CANCEL_MATCH);
    const search = matchRequestOf({ id: ModelLocator.entranceId, gameType, gameMode });
    const answer = await Apps.seatKeeper.cancelSearch(search);
    this.isFound = answer?.code === ApiCode.Success && !answer.data;
    if (answer?.code !== ApiCode.Success || this.isFound) return;
    FirebaseAnalysis.analytics(FirebaseEventNames.CANCEL_MATCH);
    if (this.view.isValid) closeToHall(UIID.Ludo);
  }
}
