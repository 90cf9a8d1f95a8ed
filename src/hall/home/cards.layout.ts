/** The lower half of the home page: one card for each way to play. */
import { type Blueprint, Mask } from '@/engine';
import { hallPicture, hallSkeleton } from '@/ui/hall/hallArt';
import {
  ACROSS,
  button,
  type Children,
  COLORS,
  glyph,
  group,
  kitPicture,
  LIP,
  label,
  picture,
  plate,
  rays,
  scrollArea,
  skeleton,
  type Tone,
  use,
  well,
} from '@/ui/kit';

/**
 * Two large cards stand side by side above a row of small ones. Both sizes feed CARDS_HEIGHT, the
 * lock tags and the position of the upper row, so a change here moves all of them.
 */
const LARGE = { w: 326, h: 264 };
const SMALL = { w: 190, h: 184 };
const PRESSED_SCALE = 0.9;
const CORNER = 40;

/**
 * 264 + 184 + 22 = 470, where 22 is the space left between the two rows.
 */
export const CARDS_HEIGHT = LARGE.h + SMALL.h + 22;

interface Face {
  tone: Tone;
  text: string;
  w: number;
  h: number;
  size: number;
  x?: number;
}

/**
 * Name is inferred as a literal, so the button keeps its exact name in the layout's type. The
 * label's height follows from its type size: 44 + 12 - 132 puts it at -76 on a large card, 26 + 12
 * - 92 at -54 on a small one. The face is shorter than the button by LIP.card and raised by half
 * of that, which keeps the top edges level and leaves the lip visible below.
 */
function card<Name extends string, More extends Children>(name: Name, face: Face, art: Blueprint[], ...more: More) {
  // Only large cards bring an x and turn by themselves; the small ones are placed by the scroll
  // area, which turns its children. An x of 0 would count as none.
  const { tone, text, w, h, size, x } = face;
  return button(
    name,
    { tone, x, w, h, turns: x ? 'self' : undefined, zoomScale: PRESSED_SCALE, feedback: 'vibrate' },
    group('Face', { y: LIP.card / 2, w, h: h - LIP.card, with: [use(Mask, { radius: CORNER })] }, ...art),
    label('Name', { text, y: size + 12 - h / 2, w: w - 28, size, outline: tone }),
    plate('btnMask', { w, h, radius: CORNER, color: COLORS.shade, alpha: 0.25, active: false }),
    ...more,
  );
}

function largeCard<Name extends string, More extends Children>(
  name: Name,
  face: Pick<Face, 'tone' | 'text' | 'x'> & { art: string },
  ...more: More
) {
  const art = [
    rays('Rays', { y: 30, size: 460, color: COLORS.white, alpha: 0.42 }),
    skeleton('Art', { src: hallSkeleton(face.art), animation: 'idle', y: 32 }),
  ];
  // LARGE and the type size come after the face, so a caller cannot override them. The art name
  // travels along in the spread, but card does not read it.
  return card(name, { ...face, ...LARGE, size: 44 }, art, ...more);
}

function smallCard<Name extends string, More extends Children>(
  name: Name,
  face: Pick<Face, 'tone' | 'text'> & { art: string },
  ...more: More
) {
  const art = [
    picture('Glow', { src: kitPicture('halo'), y: 20, size: 190, alpha: 0.45 }),
    picture('Art', { src: hallPicture(`card-${face.art}`), y: 22, size: 110, motion: 'sway' }),
  ];
  return card(name, { ...face, ...SMALL, size: 26 }, art, ...more);
}

/** Names the level that opens a card. */
function lock<Mode extends string>(mode: Mode, { w, h }: { w: number; h: number }) {
  // Hidden at first, so whoever binds the page must show it and fill in the text. The mode
  // prefixes both names: 'bleed' gives bleedLock and bleedLvLockTxt. The offsets keep the tag 14
  // from the right edge and 12 from the top on either size; on a large card its right edge is 83 +
  // 66 = 149 of 163.
  return group(
    `${mode}Lock`,
    { active: false },
    well(
      'Tag',
      { y: h / 2 - 36, w: 132, h: 48, alpha: 0.85, x: w / 2 - 80 },
      glyph('Lock', 'lock', { x: -38, size: 30, color: COLORS.gold }),
      label(`${mode}LvLockTxt`, { x: 18, w: 78, size: 26 }),
    ),
  );
}

/**
 * The upper row's centre is (470 - 264) / 2 = 103 above the middle, which puts its top at 235, the
 * top of the group. Its cards reach from -336 to -10 and from 10 to 336, leaving margins of 24 on
 * a width of 720. The six small cards need 6 × 190 + 5 × 16 = 1220 before padding, so their row
 * has to scroll.
 */
export const cards = (bottom: number) =>
  group(
    'Cards',
    { w: 720, h: CARDS_HEIGHT, pin: { ...ACROSS, bottom } },
    group(
      'LargeCards',
      { y: (CARDS_HEIGHT - LARGE.h) / 2 },
      largeCard('quickBtn', { tone: 'green', text: 'translate_244', art: 'quick-play', x: -173 }),
      largeCard('bleedBtn', { tone: 'orange', text: 'translate_219', art: 'gold-rush', x: 173 }, lock('bleed', LARGE)),
    ),
    scrollArea(
      'cardScroll',
      {
        w: 720,
        h: SMALL.h,
        pin: { ...ACROSS, bottom: 0 },
        horizontal: true,
        content: 'content',
        turns: 'children',
        gap: 16,
        padding: 24,
      },
      group(
        'crushContainer',
        SMALL,
        smallCard('crushBtn', { tone: 'pink', text: 'game_crush', art: 'crush' }, lock('crush', SMALL)),
      ),
      group('vipRoomTog', SMALL, smallCard('vipRoomBtn', { tone: 'violet', text: 'module_vip', art: 'chat' })),
      group('privacyTog', SMALL, smallCard('privacyBtn', { tone: 'blue', text: 'room_private_room', art: 'private' })),
      group('robotContainer', SMALL, smallCard('robotBtn', { tone: 'yellow', text: 'translate_439', art: 'robot' })),
      group('raceContainer', SMALL, smallCard('raceBtn', { tone: 'red', text: 'home_tournament', art: 'race' })),
      group(
        'offlineContainer',
        SMALL,
        smallCard('offlineBtn', { tone: 'green', text: 'translate_60', art: 'offline' }),
      ),
    ),
  );
