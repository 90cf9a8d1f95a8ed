/** The arithmetic of `Layout`: boxes set one after another in lines, told from the corner where the first one starts. */

export interface FlowBox {
  /** Extent along a line. */
  along: number;
  /** Extent from one line to the next. */
  across: number;
}

export interface FlowRules {
  gapAlong: number;
  gapAcross: number;
  /** A line breaks before the box that would pass this length... */
  lineLength: number;
  /** ...or after this many boxes. */
  perLine: number;
}

export interface Flow {
  /** Where each box starts. A box thinner than its line lies in the middle of it. */
  starts: FlowBox[];
  /** The extent of them all. */
  extent: FlowBox;
}

/** Forgives the rounding in cells that were sized to fill a line exactly. */
const SLACK = 0.01;

export function flow(boxes: readonly FlowBox[], rules: FlowRules): Flow {
  const starts: FlowBox[] = [];
  const extent = { along: 0, across: 0 };
  for (const line of breakLines(boxes, rules)) {
    const thickness = line.reduce((most, box) => Math.max(most, box.across), 0);
    const lineStart = starts.length === 0 ? 0 : extent.across + rules.gapAcross;
    let cursor = 0;
    for (const box of line) {
      starts.push({ along: cursor, across: lineStart + (thickness - box.across) / 2 });
      cursor += box.along + rules.gapAlong;
    }
    extent.along = Math.max(extent.along, cursor - rules.gapAlong);
    extent.across = lineStart + thickness;
  }
  return { starts, extent };
}

function breakLines(boxes: readonly FlowBox[], { gapAlong, lineLength, perLine }: FlowRules): FlowBox[][] {
  const lines: FlowBox[][] = [];
  let used = 0;
  for (const box of boxes) {
    const line = lines.at(-1);
    if (line && line.length < perLine && used + gapAlong + box.along <= lineLength + SLACK) {
      line.push(box);
      used += gapAlong + box.along;
    } else {
      lines.push([box]);
      used = box.along;
    }
  }
  return lines;
}
