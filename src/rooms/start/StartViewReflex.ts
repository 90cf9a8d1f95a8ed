/*
 * Runs the waiting room from the player's taps. An action is posted, the room is fetched, its
 * seats are stored in ModelLocator, and everything is drawn from there. If the fetched room is no
 * longer waiting, the match opens instead. One flag lets a single action run at a time. A
 * countdown is started from outside and carries a type, so a change in the seats can stop one kind
 * and leave the other running.
 */
import { type Button, escapeMarkup } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { ModelLocator } from '@/model/ModelLocator';
import type { SeatInfo } from '@/model/records/modelRecords';
import { GameStatus } from '@/model/wire/ludo';
import { Routing } from '@/net/api/Routing';
import type { RoomPlayer } from '@/net/api/rooms';
import { ask, askQuietly, succeeds } from '@/net/http/ask';
import { openMatch } from '@/ui/match/openMatch';
import { Countdown } from '@/ui/view/Countdown';
import { isReady } from '../room/RoomSeats';
import { drawSeat } from './drawSeat';
import { RelatedStartView } from './StartView.layout';

const { SeatJoin, SeatLeave, SeatReady, SeatCancelReady, SeatGameStart, RoomInfo } = Routing.apis;
type SeatPath = typeof SeatJoin | typeof SeatLeave | typeof SeatReady | typeof SeatCancelReady | typeof SeatGameStart;

/**
 * Language key of the words before the seconds. The keys of this object are also the countdown
 * types, so a new kind starts here.
 */
const COUNTDOWN_TEXTS = { startGame: 'room_game_starts_in', autoQuit: 'room_ready_within' };
type CountdownType = keyof typeof COUNTDOWN_TEXTS;

const SECONDS_COLOR = '#FFD200';
const LOCKED_SECONDS = 3;

/**
 * A missing, null or zero id becomes an empty string, which the seat filter counts as free;
 * String(0) alone would give '0', which is truthy. The map call passes the list index as sitNo, so
 * it starts at 0.
 */
function seatOf({ userId, nickname, avatar, readyStatus, isMaster, lockStatus }: RoomPlayer, sitNo: number): SeatInfo {
  const player = { userId: String(userId || ''), nickName: nickname, avatar, readyStatus, isMaster, lockStatus };
  return { ...player, sitNo, curGift: '', imStatus: 0, equip: {} };
}

/** A room's seats without the socket: it posts each action, and then asks for the room again. */
export class StartViewReflex extends RelatedStartView {
  httpRequesting = false;
  isSitDown = false;
  readyStatus = 0;
  countdownType: CountdownType | '' = '';
  private readonly countdown = new Countdown(this, {
    tick: (left) => this.showTime(left),
    end: () => this.stopCountdown(),
    runs: 'awake',
  });

  /** The button with which the player backs out of a start. */
  private get backOutBtn(): Button {
    // A visitor gets Cancel rather than Quit: a start needs everyone seated to be ready, and a
    // ready visitor is shown only Cancel.
    return ModelLocator.isMaster ? this.masterQuitBtn : this.visitorCancelBtn;
  }

  override initUI(): void {
    ModelLocator.isGaming = false;
    this.masterOperate.active = ModelLocator.isMaster;
    this.visitorOperate.active = !ModelLocator.isMaster;
    this.stopCountdown();
    // Draws the list already in ModelLocator, so the seats don't wait for the server.
    this.drawSeats();
    if (!ModelLocator.isRob) return;
    // Cleared before the post, so that opening the view again doesn't join by itself.
    ModelLocator.isRob = false;
    void this.post(SeatJoin);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      masterJoinBtn: () => this.post(SeatJoin),
      visitorJoinBtn: () => this.post(SeatJoin),
      masterQuitBtn: () => this.post(SeatLeave),
      visitorQuitBtn: () => this.post(SeatLeave),
      visitorReadyBtn: () => this.post(SeatReady),
      visitorCancelBtn: () => this.post(SeatCancelReady),
      masterStartBtn: () => this.post(SeatGameStart),
    });
  }

  override reload(): Promise<void> {
    return this.refresh();
  }

  showCountdownAnim(seconds: number, type: CountdownType): void {
    // Set before the countdown starts, since showTime draws nothing while the type is empty.
    this.countdownType = type;
    this.countdownMc.active = true;
    this.countdown.start(seconds);
  }

  /** Whatever comes of it, the room is asked for again. A request without an answer ends by its time-out. */
  private async post(path: SeatPath): Promise<void> {
    // A tap during a request is dropped, not queued for later.
    if (this.httpRequesting) return console.log('[StartView] The last request is still under way');
    const { userId, roomId } = ModelLocator;
    const body = { userId, roomId };
    this.httpRequesting = true;
    await succeeds(ask(path, body));
    this.httpRequesting = false;
    // The view can be gone by the time the request ends, and must then not touch its nodes.
    if (!this.isValid) return;
    // The redraw stops this countdown only for a player who is seated and ready, so leaving has to
    // stop it here.
    if (path === SeatLeave) this.stopCountdown('autoQuit');
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    // Read before the wait, so the match opens for the room that was asked about even if
    // ModelLocator changes meanwhile.
    const { roomId } = ModelLocator;
    const room = await askQuietly(RoomInfo, { roomId }).catch(() => undefined);
    // A failed fetch leaves the last known seats on the screen.
    if (!room || !this.isValid) return;
    ModelLocator.entranceId = room.entranceId;
    ModelLocator.seatInfoList = room.playerList.map(seatOf);
    if (room.gameStatus === GameStatus.WAITING) this.drawSeats();
    else openMatch({ gRoomId: roomId, battleId: room.playNo, entranceId: room.entranceId });
  }

  private drawSeats(): void {
    const { seatInfoList, userId } = ModelLocator;
    // Walks the drawn seats, not the list: a seat past the end of the list gets undefined and is
    // drawn as free, which wipes its former player.
    for (const [index, node] of this.seatMc.children.entries()) drawSeat(node, seatInfoList[index]);
    const seated = seatInfoList.filter((seat) => seat.userId);
    const own = seated.find((seat) => seat.userId === userId);
    // The owner has to be ready too. One ready player gives false, two ready give true, and a
    // third who isn't ready makes it false again.
    const canStart = seated.length > 1 && seated.every(isReady);
    this.isSitDown = own !== undefined;
    this.readyStatus = own?.readyStatus ?? 0;
    if (own && isReady(own)) this.stopCountdown('autoQuit');
    // Someone left or took back their ready status, so the start is off. Stopping also unlocks the
    // back-out button.
    if (!canStart) this.stopCountdown('startGame');
    this.showButtons(canStart);
  }

  /**
   * Reads isSitDown and readyStatus from the view itself, so drawSeats has to set both first.
   */
  private showButtons(canStart: boolean): void {
    const { isSitDown } = this;
    const ready = isReady(this);
    this.masterJoinBtn.node.active = !isSitDown;
    this.masterQuitBtn.node.active = isSitDown;
    this.masterStartBtn.interactable = canStart;
    this.visitorJoinBtn.node.active = !isSitDown;
    this.visitorQuitBtn.node.active = isSitDown && !ready;
    this.visitorReadyBtn.node.active = isSitDown && !ready;
    this.visitorCancelBtn.node.active = isSitDown && ready;
  }

  private showTime(left: number): void {
    const type = this.countdownType;
    if (!type) return;
    // Locks at 3 seconds left and stays locked until stopCountdown enables the button again.
    if (type === 'startGame' && left <= LOCKED_SECONDS) this.backOutBtn.interactable = false;
    // The result goes into rich text, so translated words are escaped and only the color tag
    // around the seconds works as markup.
    const [before, after] = [COUNTDOWN_TEXTS[type], 'room_seconds'].map((key) =>
      escapeMarkup(LanguageData.getLangByID(key)),
    );
    this.timeRtx.string = `${before} <color=${SECONDS_COLOR}>${left}</color> ${after}`;
  }

  /** Any countdown, or only one of this type. */
  private stopCountdown(type = this.countdownType): void {
    // With nothing running the type is empty, and a call without an argument still passes. That
    // makes it a full reset of strip and button, as initUI uses it.
    if (type !== this.countdownType) return;
    this.countdown.stop();
    this.countdownType = '';
    this.countdownMc.active = false;
    this.backOutBtn.interactable = true;
  }
}
