import { Asset } from '../assets/kinds';
import { Dirty } from '../Box';
import { director } from '../director';

export type MaterialProperties = Readonly<Record<string, unknown>>;

/** What a material does to a sprite. Every effect here is a blur; they differ in the properties that steer it. */
export class Effect extends Asset {
  constructor(
    /** How far the blur reaches, in the picture's pixels. */
    readonly reachOf: (properties: MaterialProperties) => number,
  ) {
    super();
  }
}

const GAUSS_SAMPLES_EACH_WAY = 10;
const GLASS_REACH = 24;
/** The debug mode of the "blur" effect that shows the picture untouched. */
const UNBLURRED = 1;

export const EFFECTS = {
  gauss: new Effect(({ blurSize }) => GAUSS_SAMPLES_EACH_WAY * (Number(blurSize) || 0)),
  blur: new Effect(({ radius, debugMode }) => (debugMode === UNBLURRED ? 0 : Number(radius) || 0)),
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
