import type { Texture } from '../assets/kinds';
import { PackedTexture, unpackedTextures } from '../assets/PackedTexture';
import { tracked } from '../assets/pendingLoads';
import { clock } from '../clock';
import { report } from '../report';
import type { Bitmap, DrawList } from './DrawList';
import { bytesOf, type Painter } from './Painter';

/** Room for all that a match shows in the course of play. */
const BUDGET_BYTES = 48e6;
const SWEEP_EVERY_MS = 250;
/** What has just been loaded is about to be shown. */
const GRACE_MS = 1000;
/** A picture that failed to unpack holds no frame up for this long. */
const RETRY_MS = 5000;

/** Keeps the decoded pictures within a budget, by letting go of those that have not been shown for the longest. */
export class PictureMemory {
  private readonly underWay = new Set<PackedTexture>();
  private readonly failedAt = new WeakMap<PackedTexture, number>();
  /** Since the last sweep. This takes in what is not listed: a row out of sight, the source of a blur. */
  private readonly askedFor = new Set<Bitmap>();
  private sweptAt = clock.uptime();

  constructor(
    private readonly painter: Pick<Painter, 'forget'>,
    private readonly budget = BUDGET_BYTES,
  ) {}

  /** Whether pixels that were asked for are still on their way back. */
  get isUnpacking(): boolean {
    return this.underWay.size > 0;
  }

  /** A texture's pixels. If they were let go, there are none yet, and they are sent for. */
  pixelsOf(texture: Texture): Bitmap | null {
    if (texture.pixels) this.askedFor.add(texture.pixels);
    else if (texture instanceof PackedTexture) this.sendFor(texture);
    return texture.pixels;
  }

  /** Between frames. `listed` is all that the scene shows, covered or not. */
  sweep(listed: DrawList): void {
    const now = clock.uptime();
    if (now - this.sweptAt < SWEEP_EVERY_MS || this.isUnpacking) return;
    this.sweptAt = now;
    const textures = unpackedTextures();
    for (const { bitmap } of listed) this.askedFor.add(bitmap);
    for (const texture of textures) if (texture.pixels && this.askedFor.has(texture.pixels)) texture.neededAt = now;
    this.askedFor.clear();

    let excess = bytesOf(textures) - this.budget;
    for (const texture of textures.sort((a, b) => a.neededAt - b.neededAt)) {
      if (excess <= 0 || now - texture.neededAt < GRACE_MS) return;
      excess -= bytesOf([texture]);
      if (texture.pixels) this.painter.forget(texture.pixels);
      texture.letGo();
    }
  }

  private sendFor(texture: PackedTexture): void {
    const hasJustFailed = clock.uptime() < (this.failedAt.get(texture) ?? Number.NEGATIVE_INFINITY) + RETRY_MS;
    if (this.underWay.has(texture) || hasJustFailed) return;
    this.underWay.add(texture);
    const unpacking = texture
      .unpack()
      .catch((error) => {
        this.failedAt.set(texture, clock.uptime());
        report('missing-asset', error);
      })
      .finally(() => this.underWay.delete(texture));
    void tracked(unpacking);
  }
}
