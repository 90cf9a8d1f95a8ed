/*
 * Builds the row of three sharing buttons; the caller supplies their names, in the order public,
 * buddies, friends, and the height to place them at.
 */
import { button, label, picture, row, type Tone } from '@/ui/kit';
import { racePicture } from '../look/raceArt';

/**
 * The name stays a literal type, so a screen can bind the button as a field of that name.
 */
const choice = <Name extends string>(name: Name, tone: Tone, art: string, text: string) =>
  button(
    name,
    { tone, w: 176, h: 176 },
    picture('Icon', { src: racePicture(art), y: 32 }),
    label('Caption', { text, y: -42, w: 156, h: 56, size: 24, outline: tone }),
  );

/** The buttons of the three ways to share, under the names that their screen binds. */
export const shareChoices = <Public extends string, Buddy extends string, Friend extends string>(
  y: number,
  ...[inPublic, buddies, friends]: [Public, Buddy, Friend]
) =>
  row(
    'Choices',
    { y, gap: 14 },
    choice(inPublic, 'orange', 'globe', 'translate_483'),
    choice(buddies, 'green', 'buddies', 'translate_484'),
    choice(friends, 'blue', 'letter', 'translate_485'),
  );
