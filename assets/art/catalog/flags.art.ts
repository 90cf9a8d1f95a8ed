import countries from 'flag-icons/country.json';
import { alone, COLORS, clip, each, emoji, flag, gloss, type Markup, rect, soft, svg, under } from '../lib';

const [WIDTH, HEIGHT, RADIUS] = [56, 42, 7];
const [CX, CY] = [WIDTH / 2, HEIGHT / 2];

/** The game's codes that mean something else than the standard's, or that the standard lacks. */
const OWN_MEANINGS: Record<string, Markup> = {
  uk: [rect(0, 0, WIDTH, HEIGHT, 0, COLORS.night), emoji('globe-showing-europe-africa', CX, CY, HEIGHT - 4)],
  ac: flag('sh-ac', CX, CY, WIDTH),
  tc: flag('sh-ta', CX, CY, WIDTH),
  pc: flag('pn', CX, CY, WIDTH),
};

const badge = (code: string) =>
  svg(
    WIDTH,
    HEIGHT,
    clip(
      rect(0, 0, WIDTH, HEIGHT, RADIUS, '#fff'),
      OWN_MEANINGS[code] ?? flag(code, CX, CY, WIDTH),
      gloss(0, 0, WIDTH, HEIGHT / 2, 0, 0.22),
    ),
    rect(0.5, 0.5, WIDTH - 1, HEIGHT - 1, RADIUS, { stroke: COLORS.well, width: 1, opacity: 0.2 }),
  );

const codes = [...countries.map(({ code }) => code).filter((code) => code.length === 2), ...Object.keys(OWN_MEANINGS)];

/** Most screens show a single flag, and all on one sheet would weigh 200 kB. */
export default under(
  'ui/gui/common/texture/flag',
  each(codes, (code) => [code, alone(soft(badge(code), 1.2))]),
);
