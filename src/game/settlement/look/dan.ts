/** A player's place on the ladder, as emblem, name and stars. */
import type { Label, Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import type { PlayerRankInfo } from '@/model/wire/ludo';
import { COLORS, group, label, type Placement, picture, present, row } from '@/ui/kit';
import { BRONZE, CAPS, isLegend, LEGEND } from '@/ui/ranks/ladder';
import { either } from './effects';
import { settlePicture } from './settlementArt';

/**
 * The emblems must stay in this order, because `showDan` picks them by their position among the
 * children.
 */
export const danIcons = (size: number, placement: Placement) =>
  group(
    'dansNode',
    placement,
    ...Array.from({ length: LEGEND }, (_, index) =>
      picture('Dan', { src: `ui/gui/rankMatch/texture/rm-dan-icon-${index + 1}`, size }),
    ),
  );

/** Both forms of the points, beginning at `x`. */
export function danPoints(size: number, { x, y }: Placement) {
  // The label's size has a floor: stars of 40 give 28, while stars of 20 would give 14 and are
  // held at 21.
  const star = picture('Star', { src: settlePicture('star'), size });
  // Both forms start at the same point, so just one may be visible; the one with a number begins
  // hidden.
  const line = { x, y, anchor_x: 0, gap: 0 };
  return [
    row('starsNode', line, ...Array.from({ length: CAPS }, () => star)),
    row(
      'starsNodeMax',
      { ...line, active: false },
      star,
      label('currentPointTxt', { size: Math.max(size * 0.7, 21), color: COLORS.ink }),
    ),
  ] as const;
}

/** Pale stars to lie beneath those that are earned. */
export function starSlots<Name extends string>(name: Name, size: number, x: number) {
  const slot = picture('Slot', { src: settlePicture('star'), size, color: COLORS.ink, alpha: 0.14 });
  return row(name, { x, anchor_x: 0, gap: 0 }, ...Array.from({ length: CAPS }, () => slot));
}

/**
 * The slots are optional, as a screen may show the stars without them.
 */
export interface DanView {
  starSlots?: Node;
  danTxt: Label;
  dansNode: Node;
  starsNode: Node;
  starsNodeMax: Node;
  currentPointTxt: Label;
}

/** With `stacked`, the lower emblems stay beneath the one that counts. */
export function showDan(view: DanView, rank: PlayerRankInfo = {}, stacked = false): void {
  // A rank code of 0 or none discards the whole rank, points included: code 0 with 3 points is
  // shown as `BRONZE` with no stars lit.
  const { rankCode = BRONZE, subRank = 0, currentPoints = 0 } = (rank.rankCode ?? 0) > 0 ? rank : {};
  // Codes above `LEGEND` share its emblem and name, while `isLegend` is given the code as it came.
  const dan = Math.min(rankCode, LEGEND);
  const legend = isLegend({ rankCode, subRank, currentPoints });
  const name = LanguageData.getLangByID(`rank_dan_${dan}_name`);
  view.danTxt.string = legend ? name : `${name} ${subRank}`;
  view.currentPointTxt.string = `x${currentPoints}`;
  // A legend's stars and slots give way to a single star with the count beside it.
  either(legend, [view.starsNodeMax], present([view.starsNode, view.starSlots]));
  // For a `dan` of 3, stacking shows the children at 0, 1 and 2; otherwise the one at 2 alone.
  for (const [index, icon] of view.dansNode.children.entries()) icon.active = stacked ? index < dan : index + 1 === dan;
  // Two points light the stars at 0 and 1; points beyond the number of stars light them all and no
  // more.
  for (const [index, star] of view.starsNode.children.entries()) star.active = index < currentPoints;
}
