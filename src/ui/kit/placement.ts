import {
  type Blueprint,
  DESIGN_SIZE,
  type Fitting,
  type Named,
  type NamesOf,
  type NodeProps,
  TO_GLASS,
  use,
  Widget,
} from '@/engine';
import { IdleMotion, type Motion } from './IdleMotion';
import { Facing, type Turning } from './mirror';

export const MARGIN = 24;

/** Distances from the parent's edges. Two opposite edges stretch the node. */
export type Pin = Partial<Pick<Widget, 'top' | 'right' | 'bottom' | 'left' | 'centerX' | 'centerY'>>;

/** What every builder takes. Places are from the parent's centre, with y up. */
export interface Placement extends NodeProps {
  /**
   * "fill" is the parent's box. "glass" is for what lies behind or over a whole screen: it runs on behind a phone's notch
   * and home indicator. So does the ground of a bar along the upper edge with "glassAbove", and along the lower one with
   * "glassBelow".
   */
  pin?: Pin | keyof typeof PINS;
  motion?: Motion;
  /** How it turns in a language that is written from right to left. */
  turns?: Turning;
}

export type Children = readonly Blueprint[];

/** A blueprint that gives fields for the names in `Name` and for those of its children. */
export type Built<Name extends string, Inner extends Children = []> = Blueprint<NoInfer<Named<Name> | NamesOf<Inner>>>;

/** For a bar that runs from side to side: a squat phone's screen is wider than the design. */
export const ACROSS = { right: 0, left: 0 } satisfies Pin;
const FILL: Pin = { ...ACROSS, top: 0, bottom: 0 };
export const GLASS: Pin = { ...FILL, top: TO_GLASS, bottom: TO_GLASS };
const PINS = {
  fill: FILL,
  glass: GLASS,
  glassAbove: { ...FILL, top: TO_GLASS },
  glassBelow: { ...FILL, bottom: TO_GLASS },
};

/** For a root that covers the whole screen, whatever its height. */
export const FULL_SCREEN: NodeProps = { w: DESIGN_SIZE.width, h: DESIGN_SIZE.height, with: [use(Widget, FILL)] };

export const present = <T>(items: readonly (T | false | '' | undefined)[]): T[] =>
  items.filter((item): item is T => !!item);

/** The one step behind every builder: a node with the builder's components first and the caller's after them. */
export function part<Names extends string>(
  name: string,
  { x, y, w, h, anchor_x, anchor_y, scale, scale_x, scale_y, angle, opacity, grey, active, ...more }: Placement,
  fittings: readonly (Fitting | false | '' | undefined)[],
  children: readonly (Blueprint | false | '' | undefined)[] = [],
): Blueprint<Names> {
  const { pin, motion, turns, with: own = [] } = more;
  const all = [
    pin && use(Widget, typeof pin === 'string' ? PINS[pin] : pin),
    ...fittings,
    motion && use(IdleMotion, { motion }),
    turns && use(Facing, { turns }),
    ...own,
  ];
  const props = { x, y, w, h, anchor_x, anchor_y, scale, scale_x, scale_y, angle, opacity, grey, active };
  return { name, props: { ...props, with: present(all) }, children: present(children) };
}

/** A node that only holds others. */
export function group<Name extends string, Inner extends Children>(
  name: Name,
  placement: Placement = {},
  ...children: Inner
): Built<Name, Inner> {
  return part(name, placement, [], children);
}
