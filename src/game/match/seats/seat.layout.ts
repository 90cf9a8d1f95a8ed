/** One of the four places round the board, drawn about its portrait. */
import { type Blueprint, Layout } from '@/engine';
import {
  COLORS,
  counter,
  group,
  kitPicture,
  label,
  link,
  picture,
  skeleton,
  slab,
  TONES,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { BoardSpine } from '../../board/boardArt';
import { ofCamp, type PerCamp } from '../../rules/LudoHelper';
import { playerChat } from '../chat/playerChat.layout';
import { Lamp } from '../Lamp';
import { MatchPicture, RATE_FLAME } from '../matchArt';
import { DIE_VIEW_SIZE } from './DiceViewReflex';
import { NAME_PLATE, NAME_TYPE } from './heads.layout';

export const MAX_RACE_TRUST_COUNT = 5;
/** From a portrait to its die, toward the middle of the screen. */
export const DIE_X = 126;

const [SIDE, TOP, BOTTOM] = [282, 478, -434];

/** By client seat: clockwise from the bottom left, each beside its own yard. */
const PLACES: PerCamp<{ x: number; y: number }> = [
  { x: -SIDE, y: BOTTOM },
  { x: -SIDE, y: TOP },
  { x: SIDE, y: TOP },
  { x: SIDE, y: BOTTOM },
];

export const placeOfSeat = (seat: number) => ofCamp(PLACES, seat);

const disc = (name: string, size: number, color: string) => picture(name, { src: kitPicture('disc'), size, color });

const pip = (index: number): Blueprint =>
  group(
    `trust_item_${index + 1}`,
    { x: (index - 2) * 20, with: [use(Lamp, { checkMark: link('Lit') })] },
    disc('Unlit', 14, COLORS.softInk),
    disc('Lit', 14, TONES.red.light),
  );

const trustPips = () =>
  well(
    'trustNode',
    { radius: 12, y: -48, w: 112, h: 24, alpha: 0.9, active: false },
    ...Array.from({ length: MAX_RACE_TRUST_COUNT }, (_, index) => pip(index)),
  );

const giftButton = (inward: number) =>
  tapArea(
    'gift-btn',
    { x: -48 * inward, y: 46, w: 46, h: 46, active: false },
    disc('Rim', 46, COLORS.white),
    disc('Face', 41, TONES.pink.base),
    picture('gift-icon', { size: 36 }),
  );

const voiceMark = (inward: number) =>
  group(
    'voice-btn',
    { x: -52 * inward, y: -30, active: false },
    disc('Face', 36, COLORS.well),
    picture('Locked', { src: MatchPicture.microphoneOff, size: 26, alpha: 0.4 }),
    group(
      'voice-tog',
      { active: false, with: [use(Lamp, { checkMark: link('On'), uncheckMark: link('Off') })] },
      group(
        'On',
        {},
        disc('Face', 36, TONES.green.base),
        picture('Symbol', { src: MatchPicture.microphone, size: 26 }),
      ),
      picture('Off', { src: MatchPicture.microphoneOff, size: 26 }),
    ),
  );

const rateBadge = (inward: number) =>
  group(
    'CompoundFlame',
    { x: 50 * inward, y: 46, scale_x: inward, active: false },
    skeleton('Flame', { src: RATE_FLAME }),
    ...[1, 2].map((number) =>
      label(`CompoundTempRate${number}Txt`, { size: 26, outline: 'red', y: -8, scale_x: inward }),
    ),
  );

function diceList(inward: number) {
  const start = { h: DIE_VIEW_SIZE, anchor_x: inward > 0 ? 0 : 1 };
  const flow = use(Layout, {
    type: 'horizontal',
    resize: 'container',
    spacingX: 0,
    horizontalDirection: inward > 0 ? 'ltr' : 'rtl',
  });
  return group(
    'dice-list',
    { x: (DIE_X - 55) * inward, y: NAME_PLATE.y + 2, scale: 0.42 },
    group('view', { ...start, w: 3 * DIE_VIEW_SIZE }, group('content', { ...start, with: [flow] })),
  );
}

/** What every seat has. `onDie` lies over its die. */
export function seatParts(seat: number, ...onDie: Blueprint[]): Blueprint[] {
  const inward = -Math.sign(placeOfSeat(seat).x);
  const x = DIE_X * inward;
  return [
    picture('TurnGlow', { src: MatchPicture.turnGlow, size: 270, blend: 'add', motion: 'turn', active: false }),
    well('DieSlot', { x, w: 96, h: 96, alpha: 0.5 }),
    group(`ava_${seat}`, { w: 100, h: 100, scale: 0.9 }),
    group('Effects'),
    slab('Plate', NAME_PLATE),
    label('lab-nickname', NAME_TYPE),
    group(
      'node-touzi',
      { x, active: false },
      skeleton('touziLightSpine', { src: BoardSpine.diceLight, animation: 'animation', active: false }),
      picture('dice-glow', { src: MatchPicture.luckyGlow, motion: 'turn', active: false }),
      picture('background', { size: 104 }),
      skeleton('spine-touzi', { src: BoardSpine.basicDie }),
      skeleton('touziSuper', { active: false }),
      ...onDie,
    ),
    diceList(inward),
    picture('sp-resetting', {
      src: kitPicture('glyph-refresh'),
      size: 40,
      x: x + 44 * inward,
      y: 44,
      color: COLORS.gold,
      motion: 'spin',
      active: false,
    }),
    trustPips(),
    picture('sp-trust', { src: MatchPicture.robot, size: 64, active: false }),
    group('PlaceBadge', { x: 44 * inward, y: 44, active: false }, picture('Rosette', { src: MatchPicture.placeBadge })),
    label('lab-rank', { size: 30, outline: 'yellow', x: 44 * inward, y: 44 }),
    giftButton(inward),
    voiceMark(inward),
    counter('Compound', {
      icon: kitPicture('coin'),
      caption: 'CompoundCoinTxt',
      x: 4,
      y: -46,
      w: 124,
      h: 30,
      end: 6,
      type: { size: 22 },
      active: false,
    }),
    rateBadge(inward),
    playerChat(seat),
  ];
}
