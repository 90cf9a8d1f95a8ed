import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import type { PlayerSeatInfo } from '@/model/wire/ludo';
import type { UserRoomInfo } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { succeeds } from '@/net/http/ask';
import { obtain } from '@/ui/match/insist';
import { isInRoom } from '@/ui/match/reEntry';
import { Countdown } from '@/ui/view/Countdown';
import { ActionButton } from './ActionButton';
import { isReady } from './RoomSeats';
import type { RelatedRoomView } from './RoomView.layout';
import { FULL_ROOM_SECONDS, StartCountdown } from './StartCountdown';

const { SeatReady, SeatCancelReady, SeatGameStart } = Routing.apis;

const isOwn = ({ userId }: PlayerSeatInfo) => userId === ModelLocator.userId;

/** Getting ready and starting. Only the server's ready states change anything here, never a request that was granted. */
export class Readiness {
  isOwner = false;
  /** Not kept for the owner. */
  isReady = false;
  readonly button: ActionButton;
  readonly startCountdown: StartCountdown;
  /** To the removal of those in a full room who are not ready. */
  private readonly removalCountdown: Countdown;
  /** No ready state has yet come as far as the auto-ready. */
  private firstStatus = true;
  private seatList: readonly PlayerSeatInfo[] = [];
  private canStart = false;
  /** The latest that the server was asked for. An earlier one is not repeated. */
  private wish = '';
  private pressedAt = Number.NEGATIVE_INFINITY;
  /** What the countdown under way goes by. */
  private told = '';

  constructor(private readonly view: RelatedRoomView) {
    this.button = new ActionButton(view);
    this.startCountdown = new StartCountdown(view, {
      onLocked: () => this.button.setEnabled(false),
      onEnd: () => this.startOrWait(),
    });
    this.removalCountdown = new Countdown(view, {
      tick: (left) => this.warnUnready(left),
      end: () => this.removeUnready(),
      runs: 'awake',
    });
  }

  /** Whoever enters the room again may be told nothing new. Then the countdown goes on. */
  update(seatList: readonly PlayerSeatInfo[], people: number, isNews: boolean): void {
    const told = JSON.stringify([this.isOwner, seatList]);
    const goesOn = !isNews && told === this.told && this.countdowns.some(({ remaining }) => remaining > 0);
    this.told = told;
    const isFull = seatList.length === people;
    const allReady = seatList.filter(isReady).length >= people;
    const othersReady = seatList.every((entry) => isOwn(entry) || isReady(entry));
    this.seatList = seatList;
    this.canStart = isFull && othersReady;
    this.hold(false);
    if (!goesOn) {
      this.showButton();
      this.stop();
      if (allReady) this.startCountdown.start();
      else if (isFull) this.removalCountdown.start(FULL_ROOM_SECONDS);
      // The warning stands in the same place.
      this.view.waitingTip.active = !allReady && !(this.isOwner && this.canStart) && !this.view.ready.active;
    }

    // What undoes their last tap was only late. What comes later than any request is from their other device.
    const remedy = this.isReady ? SeatCancelReady : SeatReady;
    const isLate = clock.uptime() - this.pressedAt < veltro.http.timeout;
    if (!this.isOwner && this.wish === remedy && isLate) void this.post(remedy);
    const ownerWaits = this.isOwner && isFull && !othersReady;
    if (!ownerWaits) void this.autoReady();
  }

  press(): Promise<unknown> {
    this.pressedAt = clock.uptime();
    return this.isOwner ? this.startGame() : this.post(this.isReady ? SeatCancelReady : SeatReady);
  }

  /** Until the next update. */
  hold(isPaused = true): void {
    for (const countdown of this.countdowns) countdown.isPaused = isPaused;
  }

  stop(): void {
    this.startCountdown.stop();
    this.removalCountdown.stop();
    this.warnUnready(0);
  }

  private get countdowns(): Countdown[] {
    return [this.startCountdown.countdown, this.removalCountdown];
  }

  /** No ready state follows a failure, so the button that the countdown has locked must come back by itself. */
  private async startGame(): Promise<void> {
    const started = await this.post(SeatGameStart);
    if (!started && this.view.isValid && !this.startCountdown.isLocked) this.showButton();
  }

  /** The owner's device starts the match. While its player is away, the others may change their minds. */
  private startOrWait(): void {
    if (this.isOwner && ModelLocator.isConnectedServer) return void this.startGame();
    this.view.waitingTip.active = true;
    this.showButton();
  }

  private showButton(): void {
    const { button, isOwner } = this;
    this.isReady = !isOwner && this.seatList.some((entry) => isOwn(entry) && isReady(entry));
    if (isOwner) button.show('btn_start_game', 'green');
    else if (this.isReady) button.show('room_cancel', 'red');
    else button.show('room_ready', 'green');
    button.setEnabled(!isOwner || this.canStart, { breathe: isOwner });
  }

  /** One that has failed is made up for with the next ready state. */
  private async autoReady(): Promise<void> {
    if (!this.firstStatus) return;
    this.firstStatus = false;
    const isWanted = Number(this.view.params.autoReady ?? true) === 1 && !this.isReady;
    if (isWanted) this.firstStatus = !(await this.post(SeatReady));
  }

  private warnUnready(left: number): void {
    this.view.ready.active = left > 0 && !this.isOwner && !this.isReady;
    this.view.readyTimeTxt.string = `${left}s`;
  }

  /** Every device in the room asks, so most are refused. Without a line, somebody may have got ready unheard. */
  private removeUnready(): void {
    if (!ModelLocator.isConnectedServer) return;
    for (const { userId } of this.seatList.filter((entry) => !isReady(entry))) {
      if (userId) Apps.httpProxy.kickOut(userId, this.view.params.roomId).catch(console.log);
    }
  }

  private async post(path: typeof SeatReady | typeof SeatCancelReady | typeof SeatGameStart): Promise<boolean> {
    const { roomId } = this.view.params;
    this.wish = path;
    const isOver = (place: UserRoomInfo) =>
      this.wish !== path || !this.view.isValid || place.roomId !== roomId || !isInRoom(place);
    const isGranted = await succeeds(obtain(path, { roomId }, isOver));
    if (!isGranted && this.wish === path) this.wish = '';
    return isGranted;
  }
}
