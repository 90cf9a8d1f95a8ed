import countries from 'flag-icons/country.json';
import { countryArray } from '@/social/friends/profile/countries';
import { COLORS, clip, each, emoji, flag, gloss, type Markup, rect, soft, svg, under } from '../lib';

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

/** The most populous countries, and those that the picker puts first. A few flags at random are mostly of these. */
const POPULOUS =
  'uk us in pk sa eg dz ae gb id br ar bd cd cn co de es et fr iq ir it jp ke kr mm mx ng ph ru sd th tr tz ug vn za';
const TO_A_SHEET = 32;
const pickerOrder = countryArray.map(({ countryCode }) => countryCode.toLowerCase());

/** All on one sheet would weigh 200 kB. Those that are seldom seen lie together as they follow in the picker. */
function sheetOf(code: string): string {
  if (POPULOUS.includes(code)) return 'populous';
  const row = pickerOrder.indexOf(code);
  return row < 0 ? 'unlisted' : `rows-${Math.floor(row / TO_A_SHEET)}`;
}

export default under(
  'ui/gui/common/texture/flag',
  each(codes, (code) => [code, { ...soft(badge(code), 1.2), sheet: sheetOf(code) }]),
);
