import { stopTweens, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Countdown } from '@/ui/view/Countdown';
import type { RelatedRoomView } from './RoomView.layout';

/** Of either countdown of a full room. */
export const FULL_ROOM_SECONDS = 10;
const LOCKED_SECONDS = 3;
const POP = { seconds: 0.3, from: 2 };
const TICK_SOUND = 'audios/clock';

/** To the match, once all are ready. */
export class StartCountdown {
  readonly countdown: Countdown;

  constructor(
    private readonly view: RelatedRoomView,
    private readonly hooks: { onLocked(): void; onEnd(): void },
  ) {
    this.countdown = new Countdown(view, { tick: (left) => this.show(left), end: () => this.end(), runs: 'awake' });
  }

  /** Stands at its start while it does not run. */
  get restTime(): number {
    return this.countdown.left || FULL_ROOM_SECONDS;
  }

  /** In the last seconds nobody may back out. */
  get isLocked(): boolean {
    return !this.countdown.isPaused && this.restTime <= LOCKED_SECONDS;
  }

  start(): void {
    this.view.rest.active = true;
    this.countdown.start(FULL_ROOM_SECONDS);
  }

  stop(): void {
    this.countdown.stop();
    this.view.restTimeTxt.string = '';
    this.view.rest.active = false;
  }

  private end(): void {
    this.stop();
    this.hooks.onEnd();
  }

  private show(left: number): void {
    const { restTimeTxt } = this.view;
    restTimeTxt.string = `${left}s`;
    stopTweens(restTimeTxt.node);
    tween(restTimeTxt.node).set({ scale: POP.from }).to(POP.seconds, { scale: 1 }).start();
    if (left > LOCKED_SECONDS) return;
    veltro.audio.playEffect(TICK_SOUND);
    this.hooks.onLocked();
  }
}
