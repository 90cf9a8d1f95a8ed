/** The top of the ranked page: the hall's bar and player card, the menus, the marquee and the season's clock. */
import type { VMPath } from '@/framework/vm/VM';
import { bindText } from '@/framework/vm/VMLabel';
import { bindState } from '@/framework/vm/VMState';
import { hallPicture } from '@/ui/hall/hallArt';
import { playerCard, topBar } from '@/ui/hall/pageTop.layout';
import { type Children, COLORS, glyph, group, label, picture, rays, redDot, row, tapArea, well } from '@/ui/kit';
import { lampTrack } from '@/ui/marquee/HorseRaceLamp.layout';
import { rankedPicture } from '../look/rankedArt';

/**
 * The tap area of a menu entry; the caption may reach beyond it.
 */
const ENTRY = { w: 106, h: 108 };
/**
 * Places the dot at the entry's upper right corner. It starts hidden and waits for its binding, so
 * no mark flashes up before the state is known.
 */
const DOT = { x: 30, y: 44, active: false };
/**
 * Shared by the player card and the rays behind it, so that both move together. It is negative
 * because the header's children hang down from its top edge.
 */
const CARD_Y = -152;
/** Down to the foot of the marquee. */
export const HEADER_HEIGHT = 270;

/**
 * The path names the state that switches the dot, so the page itself has no code for it.
 */
const dot = (path: VMPath) => redDot('Dot', { ...DOT, with: [bindState(path)] });

/**
 * The generic name keeps each entry's own literal, which gives the page a field and a tap key such
 * as ruleBtn. The caption is 106 + 22 = 128 wide and 48 high, room for two lines of 22, and hangs
 * 12 below the tap area: its lower edge is at -66, the area's at -54. Marks come last, after
 * socket, icon and caption, and an entry without a dot passes none.
 */
function entry<Name extends string, Marks extends Children>(name: Name, src: string, text: string, ...marks: Marks) {
  return tapArea(
    name,
    ENTRY,
    picture('Socket', { src: hallPicture('socket'), y: 14 }),
    picture('Icon', { src, y: 14, size: 72 }),
    label('Caption', { text, y: -42, w: ENTRY.w + 22, h: 48, size: 21, lineHeight: 22, outline: 'night' }),
    ...marks,
  );
}

/** Its children are placed from its top edge. */
export const header = () =>
  group(
    'Header',
    { w: 720, h: HEADER_HEIGHT, anchor_y: 1 },
    group('menuTop', {}, topBar(-50)),
    group(
      'playerInfo',
      {},
      rays('vipLightEffects', {
        x: -284,
        y: CARD_Y,
        size: 190,
        color: COLORS.gold,
        active: false,
        turns: 'self',
        with: [bindState('MONEY.num_double_exp')],
      }),
      playerCard(CARD_Y),
    ),
    group(
      'menu',
      { turns: 'children' },
      row(
        'activityArea',
        { x: 164, y: -156, gap: 2 },
        entry(
          'ruleBtn',
          rankedPicture('rules'),
          'btn_rules',
          redDot('Dot', {
            ...DOT,
            caption: 'signRedTxt',
            type: { with: [bindText('RED.signRedPoint')] },
            with: [bindState('RED.signRedPoint')],
          }),
        ),
        entry('chestBtn', hallPicture('entry-chest'), 'title_chest', dot('REDPOINT.chestRedPoint.remainTimes')),
        entry('leadboardBtn', hallPicture('entry-rank'), 'title_rank'),
      ),
      row(
        'activityArea2',
        { x: -272, y: -332 },
        entry('giftDanBtn', hallPicture('entry-packs'), 'translate_169', dot('REDPOINT.rankPackRedPoint.remainTimes')),
      ),
    ),
    group('lampNode', { y: -244 }, lampTrack()),
    well(
      'timeLeft',
      { w: 236, h: 42, radius: 16, y: -297, active: false },
      glyph('Clock', 'clock', { x: -94, size: 28, color: COLORS.gold }),
      label('timeTxt', { x: 16, w: 184, size: 26 }),
    ),
  );
