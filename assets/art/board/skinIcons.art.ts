/** How dice, boards, pieces and their fragments show in the collection and among rewards. */

import props from '../../config/game/PropsList.json';
import {
  alone,
  centred,
  each,
  emoji,
  gloss,
  group,
  JIGSAW,
  type Markup,
  outline,
  type Picture,
  path,
  place,
  QUALITIES,
  radial,
  rect,
  shadow,
  TONES,
  under,
  vertical,
} from '../lib';
import { BOARD_SKINS, type BoardSkin, wholeBoard } from './boardSkins';
import { CAMP_LOOKS } from './camps';
import { cube, DICE_SKINS } from './diceSkins';
import { PIECE_SKINS, type PieceSkin, pawn } from './pieceSkins';

const SIZE = 160;
const icon = (...shapes: Markup[]) => centred(SIZE, shadow(3, shapes));

/** Red in front, flanked by Green and Blue. */
function trio(skin: PieceSkin): Markup {
  const stands = [
    { x: -44, y: 40, scale: 1.45 },
    { x: 44, y: 40, scale: 1.45 },
    { y: 54, scale: 2.1 },
  ];
  return [CAMP_LOOKS[1], CAMP_LOOKS[3], CAMP_LOOKS[0]].map(
    (look, index) => look && group(stands[index] ?? {}, pawn(skin, look)),
  );
}

/** Boards look alike when small, so each lies in its room, behind its emblem. */
function boardIcon(skin: BoardSkin): Picture {
  const card = rect(-72, -74, 144, 144, 20, { fill: radial(...skin.room), stroke: skin.frame.light, width: 4 });
  const board = group({ x: -6, y: -8, angle: -8 }, place(wholeBoard(skin), 0, 0, 106));
  return icon(card, board, outline('#fff', 3, emoji(skin.motifs[0], 38, 36, 62)));
}

const items: Record<string, Picture> = {
  ...each(Object.entries(DICE_SKINS), ([id, skin]) => [id, icon(group({ scale: 1.2, angle: -8 }, cube(skin)))]),
  ...each(Object.entries(BOARD_SKINS), ([id, skin]) => [id, boardIcon(skin)]),
  ...each(Object.entries(PIECE_SKINS), ([id, skin]) => [id, icon(trio(skin))]),
};

function fragment(item: Picture, quality: number): Picture {
  const { light, base, lip } = QUALITIES[quality] ?? TONES.slate;
  return icon(
    group({ y: 5 }, path(JIGSAW, { fill: lip, stroke: lip, width: 6 })),
    path(JIGSAW, { fill: vertical(light, base), stroke: light, width: 4 }),
    gloss(-48, -39, 88, 24, 10, 0.3),
    place(item, 0, 7, 88),
  );
}

const fragments = Object.entries(props).flatMap(([id, { subId, quality }]) => {
  const item = items[id];
  return item && subId ? [[String(subId), fragment(item, quality)] as const] : [];
});

// In one sheet they would weigh 700 kB, and a reward shows only one or two.
export default under(
  'ui/gui/common/texture/props',
  each([...Object.entries(items), ...fragments], ([id, picture]) => [`icon-prop-${id}`, alone(picture)]),
);
