/** The card of one host, for the grid and for the people page. */
import { BlockInput, Label } from '@/engine';
import { DotsTextAni } from '@/ui/buttons/DotsTextAni';
import { type Children, COLORS, group, label, link, picture, plate, row, TONES, use } from '@/ui/kit';
import { playButton, voiceButton } from '../buttons/buttons.layout';
import { CARD, CARD_PORTRAIT, hostPicture } from '../look/hostArt';

/**
 * The buttons sit at x -76 and 76. With a width of 144 they reach from -148 to -4 and from 4 to
 * 148, which leaves 8 between them.
 */
const BUTTON = { w: 144, h: 84, y: -148 };
/**
 * Used by the outer row and by both rows within it. The inner ones set `y` back to 0, as they
 * would otherwise be moved down twice.
 */
const FACTS = { y: -76, h: 32, gap: 6 };
const FACT = { size: 24, color: COLORS.softInk };

/**
 * The place of the card's window, exported so that a screen can lay its own portrait exactly
 * there.
 */
export const PORTRAIT_BOX = { y: CARD_PORTRAIT.y, w: CARD_PORTRAIT.size, h: CARD_PORTRAIT.size };

/**
 * All three icons start hidden, and `showHost` turns on the one whose place in its list equals the
 * gender. `Name` keeps the literal name in the type, through which the card's fields are known.
 */
const genderIcon = <Name extends string>(name: Name, gender: 0 | 1 | 2) =>
  picture(name, { src: hostPicture(`gender-${gender}`), size: 30, active: false });

/** `playText` is the key of the play button's word; `portrait` is what lies in and about the card's window. */
export const cardParts = <Portrait extends Children>(playText: string, ...portrait: Portrait) =>
  [
    picture('Card', { src: hostPicture('card'), ...CARD }),
    ...portrait,
    plate(
      'countryNode',
      { x: 118, y: 172, w: 56, h: 44, radius: 8, color: COLORS.white, turns: 'self' },
      picture('countrySpr', { w: 48, h: 36 }),
    ),
    label('nicknameTxt', {
      y: -38,
      w: CARD.w - 40,
      size: 32,
      color: COLORS.ink,
      with: [use(DotsTextAni, { txt: link('nicknameTxt', Label) })],
    }),
    row(
      'facts',
      { ...FACTS, gap: 24, turns: 'both' },
      row(
        'genderNode',
        { ...FACTS, y: 0 },
        genderIcon('genderIconNormal', 0),
        genderIcon('genderIconMan', 1),
        genderIcon('genderIconWoman', 2),
        label('levelTxt', FACT),
      ),
      row(
        'likes',
        { ...FACTS, y: 0 },
        picture('Heart', { src: hostPicture('heart'), size: 30 }),
        label('likeNumTxt', { ...FACT, color: TONES.pink.base }),
      ),
    ),
    voiceButton({ ...BUTTON, x: -76 }),
    playButton({ ...BUTTON, x: 76 }, playText),
    group('inputBlock', { ...CARD, active: false, with: [use(BlockInput)] }),
  ] as const;
