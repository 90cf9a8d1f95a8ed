import { Dirty, OPAQUE } from '../Box';
import { screenVisibility } from '../graphics/Camera';
import type { Mask } from '../graphics/Mask';
import { Layers } from '../layers';
import { DEGREE, type Matrix, type Size } from '../math';
import type { Node } from '../Node';
import { report } from '../report';
import { screen } from '../screen';
import { Brush, type Context, type Supplies } from './Brush';
import { type Clip, type ClipShape, type DrawList, Placement, type Quad } from './DrawList';

/** A drawn mask is sampled smoothly and may cover the screen, so it gets no more pixels than this to a unit. */
const STENCIL_DENSITY = 1;

const NOTHING_BEYOND = { top: 0, bottom: 0 };

/** Works a node's own place and looks into what it inherits. */
function inherit(own: Context, above: Context, node: Node): void {
  const { x, y, angle, scale_x, scale_y } = node;
  const cos = angle === 0 ? 1 : Math.cos(angle * DEGREE);
  const sin = angle === 0 ? 0 : Math.sin(angle * DEGREE);
  own.a = (above.a * cos + above.c * sin) * scale_x;
  own.b = (above.b * cos + above.d * sin) * scale_x;
  own.c = (above.c * cos - above.a * sin) * scale_y;
  own.d = (above.d * cos - above.b * sin) * scale_y;
  own.tx = above.a * x + above.c * y + above.tx;
  own.ty = above.b * x + above.d * y + above.ty;
  own.alpha = (above.alpha * node.opacity) / OPAQUE;
  own.grey = above.grey || node.grey;
  own.clip = above.clip;
}

/** Walks a tree of nodes and lists the quads that show it. Unchanged subtrees are not walked again. Needs no browser. */
export class Collector {
  private readonly brush: Brush;
  /** One record for each depth of the tree, reused from frame to frame. */
  private readonly contexts: Context[] = [];
  /** The quads of each node and all below it, as they were last listed for the screen. */
  private readonly listed = new WeakMap<Node, Quad[]>();
  private list: Quad[] = [];
  private isForScreen = true;
  private visibility: number = Layers.ALL;
  /** The frame's upper and lower edge on the canvas, which reaches beyond them behind a notch and a home indicator. */
  private frame = { top: 0, bottom: 0 };

  constructor(private readonly supplies: Supplies) {
    this.brush = new Brush(supplies);
  }

  /**
   * Lists a frame for the screen, and marks the nodes as drawn. `view` takes the root's parent space to pixels.
   * `afresh` is for when something outside the nodes has changed, such as the view or the text atlas.
   */
  collectFrame(root: Node, view: Matrix, canvas: Size, afresh: boolean): DrawList {
    this.isForScreen = true;
    this.visibility = screenVisibility();
    return this.collect(root, view, canvas, afresh);
  }

  /** Lists a picture on the side; the screen still learns of every change. */
  collectCapture(root: Node, view: Matrix, canvas: Size, visibility: number = Layers.ALL): DrawList {
    this.isForScreen = false;
    this.visibility = visibility;
    return this.collect(root, view, canvas, true);
  }

  private collect(root: Node, { a, b, c, d, tx, ty }: Matrix, { width, height }: Size, afresh: boolean): DrawList {
    const clip = { left: 0, top: 0, right: width, bottom: height, shape: undefined };
    const density = Math.hypot(a, b);
    const { top, bottom } = this.isForScreen ? screen.beyond : NOTHING_BEYOND;
    this.frame = { top: Math.round(top * density), bottom: Math.round(height - bottom * density) };
    this.list = [];
    this.brush.begin(this.list, density);
    this.visit(root, { a, b, c, d, tx, ty, alpha: 1, grey: false, clip }, root.layerInHierarchy, 0, afresh);
    return this.list;
  }

  private visit(node: Node, above: Context, layerAbove: Layers, depth: number, afresh: boolean): void {
    const { list } = this;
    const known = afresh || node.dirty !== Dirty.None ? undefined : this.listed.get(node);
    if (known) {
      for (const quad of known) list.push(quad);
      return;
    }
    // A hidden node keeps its flags, so whatever moves below it asks for no frame.
    if (!node.active || node.opacity === 0) return;
    const first = list.length;
    this.draw(node, above, node.layer || layerAbove, depth, afresh);
    if (!this.isForScreen) return;
    node.dirty = Dirty.None;
    this.remember(node, first);
  }

  /** Writes over the node's last listing: one moving piece has all its ancestors listed again, frame after frame. */
  private remember(node: Node, first: number): void {
    const { list } = this;
    const kept = this.listed.get(node);
    if (kept?.length !== list.length - first) this.listed.set(node, list.slice(first));
    else for (let at = 0; at < kept.length; at++) kept[at] = list[first + at] as Quad;
  }

  private draw(node: Node, above: Context, layer: Layers, depth: number, afresh: boolean): void {
    const { graphic, dirty } = node;
    const mask = node.mask?.enabled ? node.mask : null;
    if (graphic && dirty & Dirty.Content) this.brush.forget(graphic);
    const own = this.contexts[depth] ?? { ...above };
    this.contexts[depth] = own;
    inherit(own, above, node);
    const isSeen = (layer & this.visibility) !== 0;
    try {
      if (mask) own.clip = this.narrowed(own, mask);
      if (isSeen && graphic?.enabled && graphic.alpha > 0 && mask?.shape !== 'drawn') this.brush.paint(graphic, own);
    } catch (error) {
      report('exception', error);
    }
    const handedDown = Dirty.Transform | Dirty.Look | (node.mask ? Dirty.Content : Dirty.None);
    for (const child of node.children) this.visit(child, own, layer, depth + 1, afresh || (dirty & handedDown) !== 0);
  }

  private narrowed(at: Context, mask: Mask): Clip {
    const outer = at.clip;
    const shape = this.shapeOf(at, mask);
    if (shape.inverted) return { ...outer, shape };
    const { place } = shape;
    const [top, bottom] = [Math.round(place.top), Math.round(place.bottom)];
    const isPlainBox = place.isUpright && shape.radiusX === 0 && !shape.stencil;
    return {
      left: Math.max(outer.left, Math.round(place.left)),
      // What is cut off at the frame's edge, such as a list, shows on to the edge of the glass.
      top: top === this.frame.top ? outer.top : Math.max(outer.top, top),
      right: Math.min(outer.right, Math.round(place.right)),
      bottom: bottom === this.frame.bottom ? outer.bottom : Math.min(outer.bottom, bottom),
      shape: isPlainBox ? outer.shape : shape,
    };
  }

  private shapeOf(at: Context, mask: Mask): ClipShape {
    const stencil =
      mask.shape === 'drawn' ? this.supplies.bakery.drawing(mask.graphics.figures, STENCIL_DENSITY) : undefined;
    const { x, y, width, height } = stencil?.box ?? mask.node.bounds;
    const radii = mask.cornerRadii;
    return {
      place: new Placement().cover(at, x, y, width, height),
      radiusX: radii.x / width || 0,
      radiusY: radii.y / height || 0,
      stencil,
      inverted: mask.inverted,
    };
  }
}
