/*
 * Draws the tournament room from the shared `RaceMainProxy` and turns its taps into commands.
 * Opening builds the bracket and draws everything once; after that, events redraw as little as
 * they can, and `updateUI` remains the full redraw for new room data. Two timers run apart from
 * each other: the room's clock, once a second against server time, and the countdown before a
 * round. Closing is only requested here, by a notification, and the command that receives it
 * decides whether to confirm, close or tell the server.
 */
import { clock } from '@/engine';
import { captioned } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import { succeeds } from '@/net/http/ask';
import { copyText } from '@/platform/withoutHost';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { listsOf } from '../kindLists';
import { RaceSound } from '../look/raceArt';
import { closeRoom } from '../roomCommands';
import { Bracket } from './Bracket';
import { RelatedRaceMain } from './RaceMain.layout';
import { COUNT_DOWN_TIME, StartCountdown } from './StartCountdown';
import { clockAt, mayClose, tipFor } from './standing';

/** A recruiting room cannot be left this soon after opening, nor this shortly before recruitment ends. */
const STAY_SECONDS = { afterOpening: 30, beforeEnd: 300 };

/**
 * Used just to measure how long the room has been open, so a device clock that differs from the
 * server's does no harm.
 */
const deviceSeconds = () => Math.floor(clock.now() / 1000);

/** The tournament room, drawn from `RaceMainProxy`. The back key does nothing here. */
export class RaceMain extends RelatedRaceMain {
  private readonly room = Apps.raceMainProxy;
  private readonly startCountdown = new StartCountdown(this);
  private bracket!: Bracket;
  private openedAt = 0;

  override initUI(): void {
    // The bracket must exist before `updateUI`, which redraws it.
    this.bracket = new Bracket(this);
    this.openedAt = deviceSeconds();
    this.updateUI();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      closeBtn: this.onClickClose,
      codePasteBtn: () => copyText(this.room.raceId),
      shareBtn: () => veltro.gui.open(UIID.RaceSharePopView),
      playerBtn: () => veltro.gui.open(UIID.RacePlayerListView),
    });
    this.wireEvents(on, {
      [GameEvent.RaceRoomDataUpdate]: this.updateUI,
      [GameEvent.RaceRoomPlayerChange]: this.onPlayerChange,
      [GameEvent.RaceRoomStatusUpdate]: this.onStatusUpdate,
      [GameEvent.RaceRoomBracketInfoUpdate]: this.onBracketUpdate,
    });
  }

  override handleBackEvent(): void {}

  /** The room's data comes by the socket. But the player may be out: the answer to a withdrawal can get lost. */
  override async reload(isFirst = false): Promise<void> {
    void this.showPrize();
    // The question is only worth asking when an already open room is loaded again while
    // recruiting, the stage in which a player can withdraw.
    if (isFirst || this.room.raceRoomStatus !== Status.RECRUITING) return;
    const seat = await Apps.seatKeeper.askWhereSeated(true);
    // Without an answer the room stays open. The wait may outlast the screen, hence `isValid`.
    if (seat && !seat.tournamentRoom && this.isValid) closeRoom();
  }

  updateUI(): void {
    const { room } = this;
    this.nameTxt.string = room.raceName;
    this.codeTxt.string = captioned('translate_458', room.raceId);
    this.playerNumTxt.string = String(room.playerCount);
    this.bracket.redraw();
    this.showStanding();
    this.showTop();
    // Zero means that no start is waiting to be shown.
    if (room.readyStartNotifyTime <= 0) return;
    // The countdown joins in where it should be by now: 3 seconds after the notice it restarts
    // from 7. After 12 seconds it restarts from -2, and `StartCountdown` then lets no number
    // through. The lower bound of 0 keeps a server time slightly behind the notice from giving
    // more than 10.
    const missed = Math.max(Apps.httpProxy.serverTime - room.readyStartNotifyTime, 0);
    this.startCountdown.restart(COUNT_DOWN_TIME - missed);
    // Used up, or the next full redraw would start the countdown again.
    room.readyStartNotifyTime = 0;
  }

  private onPlayerChange(): void {
    const { raceRoomStatus, playerCount } = this.room;
    if (raceRoomStatus !== Status.RECRUITING) return;
    this.playerNumTxt.string = String(playerCount);
    this.bracket.markTaken(playerCount);
    veltro.audio.playEffect(RaceSound.seat);
  }

  private onStatusUpdate(): void {
    const status = this.room.raceRoomStatus;
    this.showStanding();
    this.showTop();
    // The status has only just changed, so nothing is subtracted here as it is in `updateUI`.
    if (status === Status.READY_TO_START || status === Status.READY_FINAL) this.startCountdown.restart(COUNT_DOWN_TIME);
    if (status === Status.COMPLETED || status === Status.DISMISSED) this.bracket.drawFinal();
    // Reads what `showTop` has just set, so it must come after it. A full redraw shows a champion
    // without the sound.
    if (this.championNode.active) veltro.audio.playEffect(RaceSound.champion);
  }

  private onBracketUpdate(isFinal: boolean): void {
    // A result in the groups redraws the final as well, but one in the final leaves the groups as
    // they are.
    if (!isFinal) this.bracket.drawGroups();
    this.bracket.drawFinal();
    // The result may be the player's own.
    this.showStanding();
  }

  /** The tip, the clock and the close button. */
  private showStanding(): void {
    const { userId } = ModelLocator.user;
    // There is one tip or none, so at most one of the four nodes below is active.
    const tip = tipFor(this.room, userId);
    this.waitStartTxt.node.active = tip === 'recruiting';
    this.waitTipsNode.active = tip === 'waiting';
    this.eliminatedTipsNode.active = tip === 'eliminated';
    this.endTipsNode.active = tip === 'ended';
    this.closeBtn.interactable = mayClose(this.room, userId);
    // Scheduled before the first call, so that `showClock` can cancel it at once in a status
    // without a clock. In the other order the timer would live on until its first tick.
    this.schedule(this.showClock, 1);
    this.showClock();
  }

  /**
   * One function value for the life of the screen, since `unschedule` has to be given the same one
   * that was scheduled.
   */
  private readonly showClock = (): void => {
    // While recruiting it counts down: an end at 1000 and a server time of 940 give 60. In a
    // running round it counts up from the start: 1000 and 1075 give 75. A 0 is still shown; only
    // undefined hides the clock.
    const seconds = clockAt(this.room, Apps.httpProxy.serverTime);
    this.beforeEndNode.active = seconds !== undefined;
    if (seconds === undefined) this.unschedule(this.showClock);
    else this.timeTxt.string = Utils.TimeUtils.FormatTimeToHHMMSS(seconds);
  };

  /** The room's name and prize, or its champion. */
  private showTop(): void {
    const champion = this.room.getWinPlayerInFinalRace();
    this.unfinishAwardNode.active = !champion;
    this.championNode.active = !!champion;
    void this.showPrize();
    if (!champion) return;
    this.winnerNameTxt.string = champion.nickName ?? '';
    showAvatar(this.headNode, avatarOf(champion));
  }

  /**
   * Fills the award label of both layouts, so it need not know whether there is a champion. If the
   * configuration, the kind or its prize is not to be had, the labels keep their text.
   */
  private async showPrize(): Promise<void> {
    const lobby = Apps.raceRoomListProxy;
    if (!(await succeeds(lobby.fetchTournamentConfig())) || !this.isValid) return;
    const kind = lobby.getTournamentConfigById(String(this.room.raceCfgId));
    const prize = kind && listsOf(kind).prize;
    if (prize === undefined) return;
    this.unfinishAwardTxt.string = String(prize);
    this.finishAwardTxt.string = String(prize);
  }

  /**
   * Both limits hold only while recruiting. A room opened 12 seconds ago is too soon to leave, and
   * one with 200 seconds of recruitment left is too late; opened 40 seconds ago with 600 left, it
   * may be left. The button stays enabled in that stage, so a refused tap gets a toast as its
   * answer.
   */
  private onClickClose(): void {
    const { raceRoomStatus, autoStartOrDisbandTime, raceId } = this.room;
    const isTooSoon = deviceSeconds() - this.openedAt < STAY_SECONDS.afterOpening;
    const isTooLate = autoStartOrDisbandTime - Apps.httpProxy.serverTime < STAY_SECONDS.beforeEnd;
    if (raceRoomStatus === Status.RECRUITING && (isTooSoon || isTooLate)) veltro.gui.toast('translate_514', true);
    else Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_LEAVE_ROOM, raceId);
  }
}
