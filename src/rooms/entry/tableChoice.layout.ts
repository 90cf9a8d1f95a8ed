/*
 * Builds the two rows of toggles with which a player chooses the number of players and the board.
 * The caller gives the upper edge and the heading of the second row, and gets a tuple of nodes to
 * put into its own layout. Node names are made from literal types, so they stay known to the
 * compiler.
 */
import { ToggleContainer } from '@/engine';
import { COLORS, glyph, group, label, picture, row, slab, toggleable, use, well } from '@/ui/kit';
import { roomPicture } from '../roomArt';

/**
 * Two toggles and the gap of 20 make a row 560 wide.
 */
const PEOPLE = { w: 270, h: 88 };
const PEOPLE_TEXTS = { 2: 'modes_two_players', 4: 'modes_four_players' };
/**
 * The lower row is centred at `top - 300`, so its height of 190 ends at `top - 395`, within the
 * 400 units promised below.
 */
const MODE = { w: 270, h: 190 };
const ONE_OF_TWO = { gap: 20, turns: 'self', with: [use(ToggleContainer)] } as const;

const choiceHeading = (text: string, y: number) =>
  label('Heading', { text, y, w: 440, size: 28, color: COLORS.cream, outline: 'night' });

/**
 * Two players is the choice at first. Exactly one toggle of a row should start checked.
 */
const peopleToggle = <Count extends 2 | 4>(count: Count) =>
  group(
    `peopleTog${count}`,
    { ...PEOPLE, turns: 'children', with: toggleable({ checked: count === 2 }, 2) },
    well('Off', { ...PEOPLE, alpha: 0.5 }),
    slab('On', { ...PEOPLE, tone: 'yellow' }),
    picture('Pawns', { src: roomPicture(`people-${count}`), x: -78, y: 5 }),
    label(`people${count}Txt`, { text: PEOPLE_TEXTS[count], x: 46, y: 4, w: 150, size: 30, outline: 'night' }),
  );

/**
 * Blitz is the choice at first. The tick lies inside `On`, so it comes and goes with that face.
 */
const modeToggle = <Mode extends 'classic' | 'blitz'>(mode: Mode) =>
  group(
    `${mode}Tog`,
    { ...MODE, with: toggleable({ checked: mode === 'blitz' }, 2) },
    well('Off', { ...MODE, alpha: 0.5 }),
    slab(
      'On',
      { ...MODE, tone: 'yellow' },
      slab('Tick', { tone: 'green', w: 50, h: 50, x: 102, y: 64 }, glyph('Mark', 'check', { size: 36, y: 2 })),
    ),
    picture(`${mode}Icon`, { src: roomPicture(`mode-${mode}`), y: 26 }),
    label('Caption', { text: `word_${mode}`, y: -56, w: 230, size: 34, outline: 'night' }),
  );

/** How many play, and on which board: 400 units downward from `top`. */
export const tableChoice = (top: number, modeHeading: string) =>
  [
    choiceHeading('room_create_number_of_people', top - 20),
    row('peopleGroup', { y: top - 90, ...ONE_OF_TWO }, peopleToggle(2), peopleToggle(4)),
    choiceHeading(modeHeading, top - 174),
    row('modelGroup', { y: top - 300, ...ONE_OF_TWO }, modeToggle('classic'), modeToggle('blitz')),
  ] as const;
