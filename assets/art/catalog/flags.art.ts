import countries from 'flag-icons/country.json';
import { COLORS, clip, each, flag, gloss, rect, soft, svg, under } from '../lib';

const [WIDTH, HEIGHT, RADIUS] = [56, 42, 7];

const badge = (code: string) =>
  svg(
    WIDTH,
    HEIGHT,
    clip(
      rect(0, 0, WIDTH, HEIGHT, RADIUS, '#fff'),
      flag(code, WIDTH / 2, HEIGHT / 2, WIDTH),
      gloss(0, 0, WIDTH, HEIGHT / 2, 0, 0.22),
    ),
    rect(0.5, 0.5, WIDTH - 1, HEIGHT - 1, RADIUS, { stroke: COLORS.well, width: 1, opacity: 0.2 }),
  );

const codes = countries.map(({ code }) => code).filter((code) => code.length === 2);

export default under(
  'ui/gui/common/texture/flag',
  each(codes, (code) => [code, soft(badge(code), 1.2)]),
);
