/** The two countdowns of a full room: to the match when all are ready, and else to the removal of those who are not. */
import { stopTweens, tween } from '@/engine';
import { TimerUtil } from '@/framework/time/TimerUtil';
import { veltro } from '@/framework/veltro';
import type { RelatedRoomView } from './RoomView.layout';

const SECONDS = 10;
const LOCKED_SECONDS = 3;
const POP = { seconds: 0.3, from: 2 };
const TICK_SOUND = 'audios/clock';

export class StartCountdown {
  /** Stands at its start while it does not run. */
  restTime = SECONDS;

  constructor(
    private readonly view: RelatedRoomView,
    private readonly hooks: { onLocked(): void; onEnd(): void },
  ) {}

  /** In the last seconds nobody may back out. */
  get isLocked(): boolean {
    return this.restTime <= LOCKED_SECONDS;
  }

  start(): void {
    this.restTime = SECONDS;
    this.view.rest.active = true;
    this.show();
    this.view.schedule(this.tick, 1);
  }

  stop(): void {
    this.restTime = SECONDS;
    this.view.restTimeTxt.string = '';
    this.view.rest.active = false;
    this.view.unschedule(this.tick);
  }

  private readonly tick = (): void => {
    this.restTime--;
    this.show();
    if (this.isLocked) veltro.audio.playEffect(TICK_SOUND);
    if (this.restTime === LOCKED_SECONDS) this.hooks.onLocked();
    if (this.restTime > 0) return;
    this.stop();
    this.hooks.onEnd();
  };

  private show(): void {
    const { restTimeTxt } = this.view;
    restTimeTxt.string = `${this.restTime}s`;
    stopTweens(restTimeTxt.node);
    tween(restTimeTxt.node).set({ scale: POP.from }).to(POP.seconds, { scale: 1 }).start();
  }
}

/** It runs on the clock, so that a device in the background still asks for the removal. */
export class RemovalCountdown {
  private timer = 0;

  constructor(
    private readonly view: RelatedRoomView,
    private readonly hooks: { concernsPlayer(): boolean; onEnd(): void },
  ) {}

  start(): void {
    this.stop();
    this.timer = TimerUtil.update(1000, (passed) => this.tick(SECONDS - passed));
    this.tick(SECONDS);
  }

  stop(): void {
    TimerUtil.clear(this.timer);
    this.view.ready.active = false;
    this.view.readyTimeTxt.string = '0s';
  }

  private tick(left: number): void {
    this.view.ready.active = this.hooks.concernsPlayer();
    this.view.readyTimeTxt.string = `${left}s`;
    if (left > 0) return;
    this.stop();
    this.hooks.onEnd();
  }
}
