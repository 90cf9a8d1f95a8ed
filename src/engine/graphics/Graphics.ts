import type { Color, Vec2 } from '../math';
import { Graphic } from './Graphic';

/** Straight pieces between points; curves are cut fine enough to pass for round. */
export interface Contour {
  readonly points: Vec2[];
  closed: boolean;
}

export interface Figure {
  readonly contours: readonly Contour[];
  readonly color: Color;
  /** Absent for a filled figure. */
  readonly lineWidth?: number;
}

const STEPS_PER_QUARTER = 16;

function quarterArc(quarter: number, centre: Vec2, radiusX: number, radiusY: number): Vec2[] {
  return Array.from({ length: STEPS_PER_QUARTER + 1 }, (_, step) => {
    const angle = ((quarter + step / STEPS_PER_QUARTER) * Math.PI) / 2;
    return { x: centre.x + radiusX * Math.cos(angle), y: centre.y + radiusY * Math.sin(angle) };
  });
}

function encloses({ points }: Contour, { x, y }: Vec2): boolean {
  const crossings = points.filter((from, index) => {
    const to = points.at(index - 1) ?? from;
    return from.y > y !== to.y > y && x < from.x + ((y - from.y) * (to.x - from.x)) / (to.y - from.y);
  });
  return crossings.length % 2 === 1;
}

/** Shapes drawn by code, in the node's space: trace them, then `fill` or `stroke`. */
export class Graphics extends Graphic {
  static override readonly cloned = ['fillColor', 'strokeColor', 'lineWidth', 'figures'];

  fillColor: Color = '#FFFFFF';
  strokeColor: Color = '#FFFFFF';
  lineWidth = 2;
  /** Replaced on every change, so the renderer knows a drawing by this list. */
  figures: readonly Figure[] = [];
  private traced: Contour[] = [];
  private isPainted = false;

  clear(): this {
    this.traced = [];
    this.figures = [];
    this.redraw();
    return this;
  }

  moveTo(x: number, y: number): this {
    return this.trace([{ x, y }], false);
  }

  lineTo(x: number, y: number): this {
    const contour = this.traced.at(-1);
    if (!contour || this.isPainted) return this.moveTo(x, y);
    contour.points.push({ x, y });
    return this;
  }

  close(): this {
    const contour = this.traced.at(-1);
    if (contour) contour.closed = true;
    return this;
  }

  /** From its bottom left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    return this.moveTo(x, y)
      .lineTo(x + width, y)
      .lineTo(x + width, y + height)
      .lineTo(x, y + height)
      .close();
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number): this {
    const r = Math.min(radius, width / 2, height / 2);
    const [left, right, bottom, top] = [x + r, x + width - r, y + r, y + height - r];
    const centres = [
      { x: right, y: top },
      { x: left, y: top },
      { x: left, y: bottom },
      { x: right, y: bottom },
    ];
    return this.trace(centres.flatMap((centre, quarter) => quarterArc(quarter, centre, r, r)));
  }

  /** Around its centre. */
  ellipse(x: number, y: number, radiusX: number, radiusY: number): this {
    return this.trace([0, 1, 2, 3].flatMap((quarter) => quarterArc(quarter, { x, y }, radiusX, radiusY)));
  }

  circle(x: number, y: number, radius: number): this {
    return this.ellipse(x, y, radius, radius);
  }

  fill(): this {
    return this.add({ contours: this.traced, color: this.fillColor });
  }

  stroke(): this {
    return this.add({ contours: this.traced, color: this.strokeColor, lineWidth: this.lineWidth });
  }

  /** Whether a point in the node's space lies in a filled shape. */
  covers(point: Vec2): boolean {
    const filled = this.figures.filter(({ lineWidth }) => lineWidth === undefined);
    return filled.some(({ contours }) => contours.some((contour) => encloses(contour, point)));
  }

  /** What was traced stays until the next shape begins, so that it can be both filled and stroked. */
  private trace(points: Vec2[], closed = true): this {
    if (this.isPainted) this.traced = [];
    this.isPainted = false;
    this.traced.push({ points, closed });
    return this;
  }

  private add(figure: Figure): this {
    this.isPainted = true;
    this.figures = [...this.figures, figure];
    this.redraw();
    return this;
  }
}
