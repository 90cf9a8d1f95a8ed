/** The faces of the chosen tab in the older hall's menu. The two outer ones run into the screen's edge. */
import { emojiIcon, gloss, rect, sliced, svg, TONES, under, vertical } from '../lib';

const face = (x: number, width: number) =>
  sliced(
    svg(
      100,
      150,
      rect(x, 0, width, 200, 36, vertical(TONES.violet.light, TONES.violet.lip)),
      gloss(x + 6, 5, width - 12, 60, 30),
    ),
    44,
    0,
  );

export default under('ui/gui/hall/texture', {
  'hall-menu-left-bth': face(-40, 140),
  'hall-menu-middle-bth': face(0, 100),
  'hall-menu-right-bth': face(0, 140),
  'menu-ladder': emojiIcon('crossed-swords', 80),
});
