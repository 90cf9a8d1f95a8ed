import { onTestFinished } from 'vitest';
import { director, input, type Node } from '@/engine';
import { device, run, tap } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { UIID } from '@/model/UIID';
import { relaunch } from '@/startup/testing/launchClient';
import { openScreens, textsOf } from '@/ui/testing/startUi';
import { topScreen } from '../Monkey';
import { inReach, type Move, play, press, type Way } from './moves';
import type { Player } from './players';

const GLANCE = 0.2;
/** People give up when nothing leads on for so long. */
const SECONDS = { betweenMoves: 0.6, untilTappedAgain: 3, whileItWorks: 12, patience: 50, afterwards: 3 };
/** Here people wait for what is to come. */
const PLACES = [UIID.Hall, UIID.Ludo, UIID.RoomView, UIID.RaceMain, UIID.SystemRankMatching, UIID.CrushRoom];
/** For a screen that is not on the way, the likeliest first. */
const ANSWERS = [
  'menuMc/playBtn',
  'RetryButton',
  'retryBtn',
  'acceptBtn',
  'okBtn',
  'sureBtn',
  'goodBtn',
  'getBtn',
  'nextBtn',
  'collectBtn',
  'closeBtn',
  'cancelBtn',
  'backBtn',
  'blackBgBtn',
];

/** A player gets something done as people do: whatever shows no effect is tapped again. */
export class Walker {
  /** What was tapped, and on which screens. */
  readonly taps: string[] = [];
  private readonly hands: HeadlessPlayer;
  private hasAppEnded = false;
  /** What the latest tap was on, and what was to be seen then. */
  private latest?: { node?: Node; sight: string };

  constructor(private readonly player: Player) {
    this.hands = new HeadlessPlayer(player);
    for (const event of ['end', 'restart'] as const) director.on(event, this.onAppEnd, this);
    onTestFinished(() => this.rest());
  }

  /** Whether the player gets there before losing patience. */
  async walk({ begin, moves: named = [], until }: Way): Promise<boolean> {
    const moves = named.map((move) => (typeof move === 'string' ? press(move) : move));
    await begin?.(this.player);
    let [next, furthest, idle, since] = [0, 0, 0, 0];
    while (idle < SECONDS.patience) {
      if (next === moves.length && until(this.player)) {
        await this.pass(SECONDS.afterwards);
        return true;
      }
      if (since >= (this.isAtWork ? SECONDS.whileItWorks : SECONDS.untilTappedAgain)) {
        since = 0;
        next = this.tryAgain(moves, next);
      }
      const move = moves[next];
      if (move && this.make(move)) {
        next++;
        since = 0;
        if (next > furthest) idle = 0;
        furthest = Math.max(next, furthest);
        await this.pass(SECONDS.betweenMoves);
        continue;
      }
      this.hands.act();
      await this.pass(GLANCE);
      since += GLANCE;
      idle += GLANCE;
    }
    return false;
  }

  async pass(seconds: number): Promise<void> {
    for (let passed = 0; passed < seconds; passed += device.frame) {
      await run();
      if (!this.hasAppEnded) continue;
      this.hasAppEnded = false;
      this.taps.push('a new start');
      await relaunch();
    }
  }

  rest(): void {
    director.offOwner(this);
  }

  private onAppEnd(): void {
    this.hasAppEnded = true;
  }

  /** The latest tap has changed something, or a match is on. */
  private get isAtWork(): boolean {
    return topScreen() === UIID.Ludo || (!!this.latest && this.latest.sight !== this.sightOf(this.latest.node));
  }

  private sightOf(node?: Node): string {
    const words = node?.isValid ? textsOf(node).join().replace(/\d/g, '') : '';
    return `${openScreens()} ${words} ${veltro.gui?.notify.waitOpened}`;
  }

  private make(move: Move): boolean {
    const node = move.find?.();
    if (move.find && !node) return false;
    this.look(node);
    move.make(this.player, node);
    return true;
  }

  private look(node?: Node): void {
    this.taps.push(`${node?.name ?? 'no tap'} [${openScreens()}]`);
    this.latest = { node, sight: this.sightOf(node) };
  }

  /** Gives the move that comes next: the latest of those made that can be made again. Without any, it answers what is there. */
  private tryAgain(moves: Move[], next: number): number {
    const again = moves.slice(0, next).findLastIndex((move) => move.find?.());
    if (again >= 0) return again;
    const answer = this.findAnswer();
    if (!answer && PLACES.includes(topScreen() ?? UIID.Hall)) return next;
    this.look(answer);
    if (answer) tap(answer);
    else input.keyDown('GoBack');
    return next;
  }

  private findAnswer(): Node | undefined {
    const top = topScreen() ?? UIID.Hall;
    // Whoever was on the way to a match takes the one that is offered.
    if (top === UIID.Schema) return play.find?.();
    if (top === UIID.Hall) return inReach('matchBtn');
    // A guest may have gone.
    if (top === UIID.RoomView) return inReach('vacancy');
    return PLACES.includes(top) ? undefined : ANSWERS.map(inReach).find(Boolean);
  }
}
