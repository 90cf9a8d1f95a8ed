import type { SpriteFrame } from '../assets/kinds';
import { pictures } from '../assets/pictures';
import { clock } from '../clock';
import { type PlacedPicture, QuadGraphic } from '../graphics/Graphic';
import { type Color, compose, DEGREE, lerp } from '../math';

/** Each particle draws its own value from between the two. */
type Range = readonly [min: number, max: number];

interface Particle {
  x: number;
  y: number;
  vx: number;
  vy: number;
  spin: number;
  age: number;
  life: number;
  color: Color;
}

const MAX_PARTICLES = 300;
/** The share of its life over which a particle fades out. */
const FADE = 0.4;

const within = ([min, max]: Range) => lerp(min, max, clock.random());

/** Throws copies of one picture out of its node's box. It starts by itself. */
export class ParticleSystem extends QuadGraphic {
  static override readonly cloned = ['autoRemoveOnFinish'];

  static assetsOf({ picture }: Partial<ParticleSystem>): (string | undefined)[] {
    return [picture];
  }

  picture = '';
  /** Particles at the start, and each second from then on. */
  burst = 0;
  rate = 0;
  /** Seconds of emission. */
  duration = Number.POSITIVE_INFINITY;
  life: Range = [0.6, 1];
  speed: Range = [100, 200];
  /** Degrees counter-clockwise from three o'clock. */
  direction: Range = [0, 360];
  /** Degrees a second. */
  spin: Range = [0, 0];
  /** Units a second squared; negative pulls down. */
  gravity = 0;
  startScale = 1;
  endScale = 1;
  colors: readonly Color[] = ['#FFFFFF'];
  timeScale = 1;
  /** Destroys the node when the emission is over and the last particle is gone. */
  autoRemoveOnFinish = false;

  private particles: Particle[] = [];
  private frame: SpriteFrame | null = null;
  private elapsed = 0;
  private emitted = 0;
  private emitting = true;

  get particleCount(): number {
    return this.particles.length;
  }

  get finished(): boolean {
    return !this.emitting && this.particles.length === 0;
  }

  get quads(): readonly PlacedPicture[] {
    const { frame, blend } = this;
    if (!frame) return [];
    return this.particles.map(({ x, y, spin, age, life, color }) => {
      const scale = lerp(this.startScale, this.endScale, age / life);
      const alpha = Math.min((1 - age / life) / FADE, 1);
      return { frame, matrix: compose(x, y, spin * age, scale, scale), alpha, color, blend };
    });
  }

  /** Clears the particles and emits from the start. */
  resetSystem(): void {
    this.particles = [];
    this.elapsed = 0;
    this.emitted = 0;
    this.emitting = true;
    this.redraw();
  }

  override async start(): Promise<void> {
    if (this.picture) this.frame = pictures.source.get(this.picture) ?? (await pictures.source.load(this.picture));
  }

  override update(frameTime: number): void {
    if (this.node.isInWings) return;
    if (!this.finished) {
      const dt = frameTime * this.timeScale;
      this.move(dt);
      if (this.emitting) this.emit(dt);
      this.redraw();
    }
    if (this.finished && this.autoRemoveOnFinish) this.node.destroy();
  }

  private move(dt: number): void {
    for (const particle of this.particles) {
      particle.age += dt;
      particle.vy += this.gravity * dt;
      particle.x += particle.vx * dt;
      particle.y += particle.vy * dt;
    }
    this.particles = this.particles.filter(({ age, life }) => age < life);
  }

  private emit(dt: number): void {
    this.elapsed = Math.min(this.elapsed + dt, this.duration);
    const due = this.burst + Math.floor(this.rate * this.elapsed);
    for (; this.emitted < due; this.emitted++) {
      if (this.particles.length < MAX_PARTICLES) this.particles.push(this.spawn());
    }
    this.emitting = this.rate > 0 && this.elapsed < this.duration;
  }

  private spawn(): Particle {
    const { w, h, anchor_x, anchor_y } = this.node;
    const direction = within(this.direction) * DEGREE;
    const speed = within(this.speed);
    return {
      x: (clock.random() - anchor_x) * w,
      y: (clock.random() - anchor_y) * h,
      vx: Math.cos(direction) * speed,
      vy: Math.sin(direction) * speed,
      spin: within(this.spin),
      age: 0,
      life: within(this.life),
      color: this.colors[this.emitted % this.colors.length] ?? '#FFFFFF',
    };
  }
}
