/*
 * Lays out the gender picker: three tiles in a row, a tip and a Confirm button. Each tile is built
 * by `choice`, with its highlight gathered in one `SelectBg` group, so that the item's code can
 * light or clear the tile by switching a single node.
 */
import { Gender } from '@/net/api/friends';
import { COLORS, dialog, glyph, group, kitPicture, label, picture, plate, row, slab, TONES, tappable } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { infoIcon } from '../card/infoArt';
import { GENDER_KEYS } from './genders';
import { confirmButton, tip } from './picker.layout';

const HEIGHT = 600;
/**
 * The tick's square of 50 at (66, 90) reaches 91 and 115, just inside the tile's corner at (92,
 * 115).
 */
const TILE = { w: 184, h: 230 };

/**
 * The number goes into the tile's name, and `Value` keeps it in the type, which is how the picker
 * can refer to `selectGenderItem0` and its neighbours.
 */
const choice = <Value extends Gender>(gender: Value) =>
  plate(
    `selectGenderItem${gender}`,
    { ...TILE, with: tappable({}) },
    group(
      'SelectBg',
      {},
      plate('Fill', { ...TILE, color: COLORS.cream }),
      picture('Rim', { ...TILE, src: kitPicture('rim-24'), fit: 'stretch', color: TONES.yellow.base }),
      slab('Mark', { tone: 'green', x: 66, y: 90, w: 50, h: 50 }, glyph('Tick', 'check', { size: 36, y: 2 })),
    ),
    picture('Icon', { src: infoIcon(`gender-${gender}`), y: 24, size: 120 }),
    label('Name', { text: GENDER_KEYS[gender], y: -72, w: TILE.w - 14, size: 30, color: COLORS.ink }),
  );

/**
 * At this height the tip's centre comes to 204 - 600 / 2 = -96, below the tiles, which end at 84 -
 * 115 = -31.
 */
const layout = dialog(
  'SelectGender',
  {
    veil: 'stacked',
    h: HEIGHT,
    title: 'translate_577',
    caption: 'titleLab',
    tone: 'pink',
    close: 'closeBtn',
    footer: true,
  },
  row('container', { y: 84 }, choice(Gender.Secret), choice(Gender.Male), choice(Gender.Female)),
  tip('tipTxt', 'translate_395', HEIGHT),
  confirmButton(HEIGHT),
);

export class RelatedSelectGender extends popUpOf(layout)<{ gender: number }> {}
