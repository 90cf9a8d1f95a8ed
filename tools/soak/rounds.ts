/** What the trials share: a trial is a test file whose rounds each have a seed of their own. */

import { Chance } from '@standins/server/core/Chance';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { screen } from '@/engine';
import { seededRandom } from '@/engine/random';
import { report } from '@/engine/report';
import { device, takeFaults, testClock } from '@/engine/testing/stage';
import { Logger } from '@/framework/log/Logger';
import { UIID } from '@/model/UIID';
import { UNOPENED } from './unopened';

/** The part of a soak that one process runs. Without one, as under `npm test`, a trial runs its sample. */
export interface Share {
  seed: number;
  size: number;
  index: number;
  of: number;
}

export type Counts = Record<string, number>;

declare module 'vitest' {
  interface ProvidedContext {
    share?: Share;
  }
  interface TaskMeta {
    counts?: Counts;
    screens?: UIID[];
  }
}

const SAMPLE_SEED = 1;
/** Mostly slow phones, on which more happens in one frame, and an hour of play costs less. */
const FRAME_RATES = [20, 20, 20, 20, 30, 60];
/** From 16:9 to 21:9. */
const WINDOWS = [
  { width: 360, height: 640 },
  { width: 390, height: 844 },
  { width: 360, height: 840 },
];
const CASES_SAMPLED = 4;
const ROUND_TIMEOUT_MS = 10 * 60_000;
const STEPS_TOLD = 14;
const A_YEAR_MS = 365 * 24 * 60 * 60_000;

/** One seeded run of a trial: its luck, what it has counted, and its last steps. */
export class Round {
  readonly chance: Chance;
  readonly counts: Counts = {};
  readonly screens: UIID[] = [];
  /** What a trial throws on purpose. The game may report it. */
  readonly sabotage = new Error('This was made to fail');
  private readonly steps: string[] = [];

  constructor(
    readonly index: number,
    readonly seed: number,
    private readonly isSample: boolean,
  ) {
    this.chance = new Chance(seed);
  }

  /** The rounds take these in turn. */
  inTurn<T>(cases: readonly T[]): T {
    return cases[this.index % cases.length] ?? expect.unreachable('There are no cases');
  }

  /** A soak takes them all, and a sample a few. */
  allOrSome<T>(cases: readonly T[]): readonly T[] {
    return this.isSample ? this.chance.shuffled(cases).slice(0, CASES_SAMPLED) : cases;
  }

  count(what: string, more = 1): void {
    this.counts[what] = (this.counts[what] ?? 0) + more;
  }

  reach(screen: UIID): void {
    if (this.screens.includes(screen)) return;
    const reason = UNOPENED.get(screen);
    if (reason) throw new Error(`${UIID[screen]} came up, though it ${reason}`);
    this.screens.push(screen);
  }

  /** The last few steps are told when the round fails. */
  note(step: string): void {
    if (this.steps.push(step) > STEPS_TOLD) this.steps.shift();
  }

  /** Fails at once on anything that the engine has reported. */
  expectNoFault(): void {
    const faults = takeFaults().filter((fault) => fault !== this.sabotage);
    if (faults.length > 0) throw faults[0] instanceof Error ? faults[0] : new Error(`Reported: ${String(faults[0])}`);
  }

  explain(error: unknown): unknown {
    if (error instanceof Error) error.message += this.steps.map((step) => `\n  after ${step}`).join('');
    return error;
  }
}

/** The client logs every message, which at this size would cost more than the game does. */
function hushConsole(): void {
  const spoken = { ...console };
  const onRejection = (reason: unknown) => report('exception', reason ?? 'a promise was rejected without a reason');
  beforeAll(() => {
    for (const level of ['debug', 'log', 'info', 'warn', 'error'] as const) console[level] = () => {};
    Logger.isOpen = () => false;
    process.on('unhandledRejection', onRejection);
  });
  afterAll(() => {
    Object.assign(console, spoken);
    process.off('unhandledRejection', onRejection);
  });
}

function seedOfRound(seed: number, index: number): number {
  const draw = (from: number) => Math.floor(seededRandom(from)() * 2 ** 32);
  return draw(draw(seed) + index);
}

/** Declares a trial's rounds: `full` of them in a soak of size 1, and the first `sample` under `npm test`. */
export function rounds({ full, sample }: { full: number; sample: number }, play: (round: Round) => unknown): void {
  const share = inject('share');
  const total = share ? Math.ceil(full * share.size) : sample;
  hushConsole();
  for (let index = share?.index ?? 0; index < total; index += share?.of ?? 1) {
    test(`round ${index}`, { timeout: ROUND_TIMEOUT_MS }, async ({ task }) => {
      const round = new Round(index, seedOfRound(share?.seed ?? SAMPLE_SEED, index), !share);
      task.meta.counts = round.counts;
      task.meta.screens = round.screens;
      testClock.random = seededRandom(round.chance.between(0, 2 ** 31));
      testClock.setDate(Date.UTC(2026, 0) + round.chance.between(0, A_YEAR_MS));
      device.frame = 1 / round.chance.pick(FRAME_RATES);
      screen.resize(round.chance.pick(WINDOWS));
      try {
        await play(round);
        round.expectNoFault();
      } catch (error) {
        takeFaults();
        throw round.explain(error);
      }
    });
  }
}
