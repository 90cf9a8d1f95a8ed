/*
 * Builds the card that the room rows share, from a name, two texts and the name of its button. The
 * nodes are filled in later by name, so a renamed node must be renamed in `RoomCard` too.
 * `TimeBg`, `Clock` and `TimeTxt` are separate nodes because the first two are hidden, and the
 * text emptied, once no time is left.
 */
import { button, COLORS, glyph, group, label, picture, plate, prefab, row, TONES } from '@/ui/kit';
import { coinOrDiamond, WIDE } from '../look/arena.layout';
import { racePicture, WINE } from '../look/raceArt';

const ROW = { w: WIDE, h: 160 };
/**
 * The middle of the card's left part, shared by the cup and the caption under it.
 */
const STUB_X = -265;
/**
 * The column on the right, shared by the time and the button so that their edges line up.
 */
const SIDE = { x: 238, w: 164 };

/**
 * Anchored at its left edge, so `x` is where the text begins, however long it is.
 */
const fact = <Name extends string>(name: Name, x: number, y: number, w: number, size: number, color: string) =>
  label(name, { x, y, w, size, color, anchor_x: 0, align: 'left' });

/**
 * `buttonName` changes only the node that is tapped; its caption is `GreenTxt` in either case.
 */
interface RowWording {
  win: string;
  button: string;
  buttonName?: 'GreenBtn' | 'JoinBtn';
}

/** A room in a list or in a search's result. `RoomCard` finds its nodes by name. */
export const roomRow = (name: string, { win, button: text, buttonName = 'GreenBtn' }: RowWording) =>
  prefab(
    name,
    ROW,
    group(
      'Container',
      ROW,
      picture('Bg', { src: racePicture('card'), fit: 'stretch', ...ROW }),
      picture('Cap', { src: racePicture('cup'), x: STUB_X, y: 20, size: 104 }),
      label('Win', { text: win, x: STUB_X, y: -48, w: 120, size: 26, outline: 'red' }),
      fact('NameTxt', -176, 50, 320, 30, WINE.lip),
      ...coinOrDiamond('Gold', 'Diamond', { x: -154, y: 4, size: 46 }),
      fact('NumTxt', -124, 3, 132, 40, TONES.orange.base),
      glyph('People', 'friends', { x: 40, y: 4, size: 34, color: WINE.light }),
      fact('PeopleTxt', 64, 3, 84, 28, WINE.lip),
      row(
        'Entry',
        { x: -176, y: -44, anchor_x: 0, gap: 6 },
        label('EntryTxt', { size: 24, color: COLORS.softInk }),
        ...coinOrDiamond('EntryGold', 'EntryDiamond', { size: 28 }),
      ),
      plate('TimeBg', { ...SIDE, y: 48, h: 40, radius: 16, color: '#FBDDB5' }),
      glyph('Clock', 'clock', { x: SIDE.x - 60, y: 48, size: 28, color: WINE.light }),
      label('TimeTxt', { x: SIDE.x + 16, y: 48, w: 116, size: 24, color: WINE.lip }),
      button(buttonName, { ...SIDE, y: -22, h: 76, text, caption: 'GreenTxt' }),
    ),
  );
