import { Sprite } from '@/engine';
import { picture, row, use } from '@/ui/kit';
import { BoardPicture } from './boardArt';

/** Keeps the bubble of an outermost piece on the screen. */
const INSET = 10;
const PADDING = 8;
const TAIL_DROP = 2;

/** A bubble for a row of dice, each `die` wide. It grows to the right, and its tail hangs under the first. */
export const diceBubble = <Name extends string>(name: Name, { die, y, h }: Record<'die' | 'y' | 'h', number>) =>
  [
    row(name, {
      x: INSET - die / 2,
      y,
      h,
      anchor_x: 0,
      gap: 0,
      padding: PADDING,
      with: [use(Sprite, { picture: BoardPicture.bubble })],
    }),
    picture('Tail', { src: BoardPicture.bubbleTail, y: y - h / 2 - TAIL_DROP }),
  ] as const;
