/*
 * Lays out one card that holds the parts for both friend requests and game invitations, as a list
 * row or as a prompt. Alternatives lie on top of each other, and `BuddyListItemReflex` switches
 * between them and sets the height. The names given to the parts are how that class reaches them,
 * so a rename has to be made in both places.
 */
import { BlockInput } from '@/engine';
import type { BuddyVO } from '@/model/records/BuddyVO';
import {
  button,
  COLORS,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
  row,
  slab,
  use,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export const CARD_WIDTH = 640;
/** Without the line of a game's details, and with it. */
export const CARD_HEIGHTS = { plain: 144, game: 196 };

/**
 * Pinned 8 from the top, the paper ends at 128. On a card 196 high the details line, 48 high and
 * 14 from the bottom, begins at 134, so the two do not overlap.
 */
const PAPER = { w: CARD_WIDTH - 16, h: 120 };
const WORDS = { x: -40, w: 300, align: 'left' } as const;
const ANSWER = { w: 80, h: 80 };
/**
 * Shared by the two glyphs of each answer button, which lie in the same place; the card shows one
 * of the pair.
 */
const FACE = { y: 4, size: 48 };
const DETAIL = { size: 22, outline: 'night' } as const;

const layout = prefab(
  'BuddyListItem',
  { w: CARD_WIDTH, h: CARD_HEIGHTS.plain },
  slab(
    'frameSpr',
    { tone: 'pink', w: CARD_WIDTH, h: CARD_HEIGHTS.plain, with: [use(BlockInput)] },
    plate(
      'headline',
      { ...PAPER, color: COLORS.paper, pin: { top: 8 }, turns: 'children' },
      group('avaMc', { x: -252, scale: 0.78 }),
      label('nickTxt', { ...WORDS, y: 32, size: 30, color: COLORS.ink }),
      label('tipsTxt', { ...WORDS, y: -20, h: 60, size: 23, lineHeight: 27, color: COLORS.softInk }),
      row(
        'buttonFlow',
        { x: 212, gap: 10 },
        button(
          'refuseBtn',
          { ...ANSWER, tone: 'red' },
          glyph('refuseFriend', 'close', FACE),
          glyph('refuseGame', 'exit', FACE),
        ),
        button('agreeBtn', ANSWER, glyph('agreeFriend', 'check', FACE), glyph('agreeGame', 'play', FACE)),
      ),
      group(
        'dialogPanel',
        { turns: 'children' },
        button('acceptBtn', { x: 200, y: -8, w: 168, h: 80, size: 28, caption: 'acceptTxt' }),
        iconButton('closeBtn', 'close', { x: 318, y: 52, w: 56, h: 56 }),
      ),
    ),
    group(
      'gameDetails',
      { w: PAPER.w, h: 48, pin: { bottom: 14 }, turns: 'children' },
      group(
        'roomIcon',
        { x: -284, turns: 'children' },
        picture('roomIconImg', { size: 44, turns: 'flip' }),
        label('roomTagTxt', { ...DETAIL, x: 104, w: 156, align: 'left', color: COLORS.gold }),
      ),
      group('modeNode', { x: 44 }, label('modeTxt', { ...DETAIL, w: 280 })),
      row(
        'betMc',
        { x: 304, anchor_x: 1, gap: 4 },
        picture('goldSpr', { src: kitPicture('coin'), size: 32 }),
        picture('diaSpr', { src: kitPicture('diamond'), size: 32, active: false }),
        label('betTxt', { ...DETAIL, size: 24 }),
      ),
    ),
  ),
);

/**
 * The parameters may be undefined, so a card can be created empty and filled later through
 * `setData`.
 */
export class RelatedBuddyListItem extends bindingOf(layout)<{ vo: BuddyVO; index: number } | undefined> {}
