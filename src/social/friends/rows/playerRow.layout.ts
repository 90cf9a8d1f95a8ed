/** The pieces that every row of a player is made of. */
import {
  button,
  COLORS,
  FULL_SCREEN,
  type Glyph,
  glyph,
  group,
  iconButton,
  label,
  type Placement,
  picture,
  plate,
  slab,
  TONES,
  type Tone,
  tapArea,
} from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import type { ItemPrefab } from '@/ui/lists/itemSource';
import { friendsPicture } from '../friendsArt';

/** A row of the social page. Its card leaves a gap to the next. */
export const PAGE_ROW = { w: 688, h: 128 };
/** A row on a dialog's paper. */
export const DIALOG_ROW = { w: 576, h: 112 };

const GAP = 10;
const ACTION = { w: 80, h: 80, pitch: 90 };

type Size = typeof PAGE_ROW;

export const cardOf = ({ w, h }: Size) => ({ w, h: h - GAP });

/** Portrait, name and presence, from the row's left edge. Their parent turns its children. */
export function playerLooks({ w, h }: Size, nameWidth: number) {
  const portraitX = h / 2 - w / 2;
  const start = portraitX + h / 2;
  return [
    group('avaMc', { x: portraitX, scale: h / 160 }),
    label('nickTxt', { x: start + nameWidth / 2, y: 18, w: nameWidth, size: 30, align: 'left', color: COLORS.ink }),
    picture('stateSpr', { x: start + 12, y: -22, size: 26 }),
    label('stateTxt', { x: start + 112, y: -22, w: 160, size: 24, align: 'left', color: COLORS.softInk }),
  ] as const;
}

/** The place of a row's square button, counted from its right edge. */
export const actionAt = ({ w }: Size, slot: number): Placement => ({
  x: w / 2 - 58 - slot * ACTION.pitch,
  w: ACTION.w,
  h: ACTION.h,
});

export const friendButtons = () =>
  [
    pictureButton('goldBtn', 'give-gold', 'yellow', actionAt(PAGE_ROW, 2)),
    pictureButton('battleBtn', 'challenge', 'green', actionAt(PAGE_ROW, 1)),
    iconButton('chatBtn', 'chat', { tone: 'blue', ...actionAt(PAGE_ROW, 0) }),
  ] as const;

export const pictureButton = <Name extends string>(name: Name, art: string, tone: Tone, place: Placement) =>
  button(
    name,
    { tone, ...place, greyWhenDisabled: true },
    picture('Icon', { src: friendsPicture(art), size: 62, y: 4 }),
  );

/** What takes a button's place once its request or invitation has gone out. */
export const sentMark = <Name extends string>(name: Name, place: Placement) =>
  plate(
    name,
    { color: TONES.green.light, alpha: 0.28, active: false, ...place },
    glyph('Tick', 'check', { color: TONES.green.base, size: 48 }),
  );

/** The place of a row's only button. */
export const wideActionOf = ({ w }: Size): Placement => ({ x: w / 2 - 76, w: 116, h: 76 });

/** A dialog's row: a player, and a button whose faces are `offer` and, once that was taken, `taken`. */
export function offerRow<Offer extends string, Taken extends string>(offer: Offer, taken: Taken, symbol: Glyph) {
  const { x, ...face } = wideActionOf(DIALOG_ROW);
  return plate(
    'Card',
    { ...cardOf(DIALOG_ROW), turns: 'children' },
    ...playerLooks(DIALOG_ROW, 310),
    tapArea(
      'inviteBtn',
      { x, ...face, greyWhenDisabled: false },
      slab(offer, { tone: 'green', ...face }, glyph('Icon', symbol, { y: 4 })),
      sentMark(taken, face),
    ),
  );
}

/** The root of a tab, which fills the social page's content area. */
export const TAB_ROOT = FULL_SCREEN;

/** A tab's list of players, between what the tab keeps above and below it. */
export const pageList = (item: ItemPrefab, top = 0, bottom = 0) =>
  virtualList('scrollView', { w: 720, h: 900, gap: 0, item, pin: { top, bottom } });
