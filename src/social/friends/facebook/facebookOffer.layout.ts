/*
 * Lays out a picture of gifts, a column with a heading and five further lines, and a wide button
 * below. The caller's placement goes to the outer group untouched, so the caller decides where the
 * whole block stands.
 */
import { button, COLORS, column, group, label, type Placement, picture, row } from '@/ui/kit';
import { friendsPicture } from '../friendsArt';

const WIDTH = 540;
const GAINS = ['translate_119', 'translate_120', 'translate_121', 'translate_122', 'translate_123'];

/**
 * Each line gets the full width of 540, so the left-aligned texts share one left edge whatever
 * their length.
 */
const line = (text: string, size: number, color: string) =>
  label('Line', { text, size, color, w: WIDTH, align: 'left' });

/**
 * Nothing here applies this height. The offsets below are chosen to fit it, so change them
 * together.
 */
export const OFFER_HEIGHT = 720;

/** What connecting Facebook brings, and the button that does it. For a sheet of paper `OFFER_HEIGHT` high. */
export const facebookOffer = (placement: Placement) =>
  group(
    'noFriend',
    placement,
    picture('Gifts', { src: friendsPicture('facebook-gifts'), y: 226 }),
    column(
      'layoutLabel',
      { y: -54, w: WIDTH, gap: 6, turns: 'both' },
      line('translate_118', 32, COLORS.ink),
      ...GAINS.map((text) => line(text, 28, COLORS.softInk)),
    ),
    button(
      'facebookBtn',
      { tone: 'blue', y: -280, w: WIDTH, h: 96 },
      row(
        'layoutFb',
        { y: 4, gap: 8, turns: 'both' },
        picture('Logo', { src: friendsPicture('facebook'), size: 52 }),
        label('Caption', { text: 'translate_124', w: 400, size: 32, outline: 'blue' }),
      ),
    ),
  );
