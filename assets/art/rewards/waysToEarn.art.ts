/*
 * Draws an icon for each way to earn and two wide posters, one for diamonds and one for gold.
 * Icons come from a table of emoji names, while both posters share one layout and differ in
 * colours and emoji.
 */
import { clip, diagonal, each, emoji, emojiIcon, rays, rect, shadow, sparkle, svg, under } from '../lib';

/**
 * Each key becomes part of a picture's name, so `vip` is listed as `way-vip`; renaming a key
 * renames the picture. The values are emoji names and can change freely among those that exist.
 */
const ICONS = {
  account: 'identification-card',
  shop: 'shopping-bags',
  box: 'clapper-board',
  vip: 'crown',
  task: 'clipboard',
  online: 'alarm-clock',
  friends: 'handshake',
  blitz: 'high-voltage',
  daily: 'spiral-calendar',
};

/** A prize between two lesser ones, in a burst of light. */
const poster = (from: string, to: string, prize: string, lesser: string) =>
  svg(
    584,
    200,
    clip(
      rect(0, 0, 584, 200, 24, '#fff'),
      rect(0, 0, 584, 200, 0, diagonal(from, to)),
      rays(292, 104, 320, '#ffffff', 14),
    ),
    shadow(4, emoji(lesser, 160, 120, 92), emoji(lesser, 424, 120, 92), emoji(prize, 292, 100, 150)),
    sparkle(70, 56, 18),
    sparkle(520, 64, 22),
    sparkle(500, 160, 12),
    sparkle(92, 156, 10),
  );

export default under('ui/gui/goldGet', {
  ...each(Object.entries(ICONS), ([name, drawing]) => [`way-${name}`, emojiIcon(drawing, 80)]),
  'diamond-get-bg': poster('#9a7bff', '#2379e8', 'wrapped-gift', 'gem-stone'),
  'gold-get-bg': poster('#ffb85c', '#f5741a', 'money-bag', 'coin'),
});
