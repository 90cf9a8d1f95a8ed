import { Component } from './Component';
import { type Easing, type EasingFunction, easings } from './easing';
import { lerp, TIME_TOLERANCE, type Vec2 } from './math';
import { Node } from './Node';
import { guard } from './report';

type Value = number | Vec2;

/** The numbers and points of a target. */
export type TweenValues<T> = {
  [Key in keyof T as T[Key] extends Value ? Key : never]?: T[Key] extends number ? number : Vec2;
};

export interface TweenOptions<T> {
  easing?: Easing | EasingFunction;
  /** Called after every step with the eased progress. */
  onUpdate?: (target: T, progress: number) => void;
}

/** Takes seconds and answers with those left over once it is finished, or null while it is not. */
type Runner = (dt: number) => number | null;
/** Begins one run of a step. `alive` turns false when the tween is stopped under it. */
type Step<T> = (target: T, alive: () => boolean) => Runner;

interface Run {
  target: object;
  advance: Runner;
}

const runs = new Set<Run>();

const exists = (target: object) => !('isValid' in target) || target.isValid !== false;

const isInWings = (target: object) => {
  const node = target instanceof Component ? target.node : target;
  return node instanceof Node && exists(target) && node.isInWings;
};

function mix(from: Value, to: Value, ratio: number, relative: boolean): Value {
  const blend = (a: number, b: number) => (relative ? a + b * ratio : ratio === 1 ? b : lerp(a, b, ratio));
  if (typeof from === 'number' || typeof to === 'number') return blend(Number(from), Number(to));
  return { x: blend(from.x, to.x), y: blend(from.y, to.y) };
}

function change<T extends object>(
  seconds: number,
  values: object,
  options: TweenOptions<T>,
  relative: boolean,
): Step<T> {
  const { easing = 'linear', onUpdate } = options;
  const ease = typeof easing === 'string' ? easings[easing] : easing;
  return (target) => {
    const tracks = Object.entries(values).map(([key, to]) => ({ key, to, from: Reflect.get(target, key) as Value }));
    let elapsed = 0;
    return (dt) => {
      elapsed += dt;
      const finished = !(elapsed < seconds - TIME_TOLERANCE);
      const progress = finished ? 1 : ease(elapsed / seconds);
      for (const { key, from, to } of tracks) Reflect.set(target, key, mix(from, to, progress, relative));
      if (onUpdate) guard(() => onUpdate(target, progress));
      return finished ? Math.max(elapsed - seconds, 0) || 0 : null;
    };
  };
}

function sequence<T>(steps: readonly Step<T>[], times = 1): Step<T> {
  return (target, alive) => {
    let index = 0;
    let current: Runner | undefined;
    return (dt) => {
      let left = dt;
      let leftAtLap: number | undefined;
      while (index < steps.length * times && alive()) {
        if (!current && index % steps.length === 0) {
          // An endless loop whose lap takes no time gets one lap a frame.
          if (left === leftAtLap && !Number.isFinite(times)) return null;
          leftAtLap = left;
        }
        current ??= steps[index % steps.length]?.(target, alive);
        const rest = current?.(left) ?? null;
        if (rest === null) return null;
        left = rest;
        current = undefined;
        index++;
      }
      return left;
    };
  };
}

/** A plan of changes over frame time. It ends by itself when its node or component is destroyed. */
export class Tween<T extends object> {
  private steps: Step<T>[] = [];
  private run: Run | undefined;

  constructor(private readonly target: T) {}

  /** Start values are read when the step begins. */
  to(seconds: number, values: TweenValues<T>, options: TweenOptions<T> = {}): this {
    return this.add(change(seconds, values, options, false));
  }

  by(seconds: number, values: TweenValues<T>, options: TweenOptions<T> = {}): this {
    return this.add(change(seconds, values, options, true));
  }

  set(values: TweenValues<T>): this {
    return this.to(0, values);
  }

  delay(seconds: number): this {
    return this.to(seconds, {});
  }

  call(callback: (target: T) => unknown): this {
    return this.add((target) => (dt) => {
      guard(() => callback(target));
      return dt;
    });
  }

  /** Plays other tweens one after another, each on its own target. */
  sequence(...tweens: Pick<Tween<object>, 'asStep'>[]): this {
    return this.add(sequence(tweens.map((other) => other.asStep())));
  }

  /** Plays other tweens side by side, each on its own target, until the longest ends. */
  parallel(...tweens: Pick<Tween<object>, 'asStep'>[]): this {
    const steps = tweens.map((other) => other.asStep());
    return this.add((target, alive) => {
      let runners = steps.map((step) => step(target, alive));
      return (dt) => {
        const rests = runners.map((runner) => runner(dt));
        runners = runners.filter((_, index) => rests[index] === null);
        return runners.length > 0 ? null : Math.min(dt, ...rests.map(Number));
      };
    });
  }

  /** Plays everything planned so far this many times in all. */
  repeat(times: number): this {
    this.steps = [sequence(this.steps, times)];
    return this;
  }

  repeatForever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  start(): this {
    this.stop();
    const run: Run = { target: this.target, advance: this.asStep()(null, () => runs.has(run)) };
    this.run = run;
    runs.add(run);
    return this;
  }

  /** Leaves the values where they are and skips the remaining calls. */
  stop(): void {
    if (this.run) runs.delete(this.run);
  }

  get running(): boolean {
    return this.run !== undefined && runs.has(this.run);
  }

  /** The whole plan as one step of another tween. */
  asStep(): Step<unknown> {
    const whole = sequence([...this.steps]);
    return (_, alive) => whole(this.target, () => alive() && exists(this.target));
  }

  private add(step: Step<T>): this {
    this.steps.push(step);
    return this;
  }
}

export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

export function stopTweens(target: object): void {
  for (const run of runs) if (run.target === target) runs.delete(run);
}

export function advanceTweens(dt: number): void {
  for (const run of [...runs]) {
    if (isInWings(run.target)) continue;
    let goesOn = false;
    guard(() => {
      goesOn = run.advance(dt) === null;
    });
    if (!goesOn) runs.delete(run);
  }
}
