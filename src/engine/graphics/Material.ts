import { Asset } from '../assets/kinds';
import { Dirty } from '../Box';
import { director } from '../director';

export type MaterialProperties = Readonly<Record<string, unknown>>;

/** What a material does to a sprite. Every effect here is a blur; they differ in the properties that steer it. */
export class Effect extends Asset {
  constructor(
    /** How far the blur reaches, in the picture's pixels. */
    readonly reachOf: (properties: MaterialProperties) => number,
    /** A colour, as 0xRRGGBB, that takes the place of the sprite's own. */
    readonly tintOf: (properties: MaterialProperties) => number | undefined = () => undefined,
  ) {
    super();
  }
}

const GAUSS_SAMPLES_EACH_WAY = 10;
const GLASS_REACH = 24;
const SHAPELESS_REACH = 40;
const DEBUG_BLUE = 0x4080ff;

export enum BlurDebugMode {
  Normal,
  Unblurred,
  /** The colours that the blur is fed with, run together until no shape is left. */
  SourceColor,
  /** Blue, so that one sees that the material is on. */
  Forced,
}

function blurReachOf({ radius, debugMode }: MaterialProperties): number {
  if (debugMode === BlurDebugMode.Unblurred) return 0;
  if (debugMode === BlurDebugMode.SourceColor) return SHAPELESS_REACH;
  return Number(radius) || 0;
}

export const EFFECTS = {
  gauss: new Effect(({ blurSize }) => GAUSS_SAMPLES_EACH_WAY * (Number(blurSize) || 0)),
  blur: new Effect(blurReachOf, ({ debugMode }) => (debugMode === BlurDebugMode.Forced ? DEBUG_BLUE : undefined)),
  glass: new Effect(() => GLASS_REACH),
} as const;

/** An effect with its settings, for a sprite's `material`. */
export class Material extends Asset {
  private readonly properties: Record<string, unknown> = {};

  constructor(
    readonly effect: Effect,
    readonly switches: Readonly<Record<string, boolean>> = {},
  ) {
    super();
  }

  get blurReach(): number {
    return this.effect.reachOf(this.properties);
  }

  get tint(): number | undefined {
    return this.effect.tintOf(this.properties);
  }

  setProperty(name: string, value: unknown): void {
    this.properties[name] = value;
    director.scene.markDirty(Dirty.Look);
  }

  copy(): Material {
    const twin = new Material(this.effect, this.switches);
    Object.assign(twin.properties, this.properties);
    return twin;
  }
}
