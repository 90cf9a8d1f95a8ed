/*
 * Describes the node tree of the tournament room's screen and derives its typed binding from it.
 * The heading of a running tournament and that of its champion share one place at the top, and the
 * signs about the player's standing share another below. The champion and the signs start hidden;
 * the code behind the screen switches them by name as the status changes.
 */
import {
  button,
  type Children,
  COLORS,
  fullScreen,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  rays,
  row,
  TONES,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { arena, closeButton, heading, hollow } from '../look/arena.layout';
import { racePicture, WINE } from '../look/raceArt';
import { bracket } from './bracket.layout';

const TOP_Y = 430;
/**
 * The waiting text and four signs, the countdown among them, all lie at this height, so showing
 * two at once would overlap them.
 */
const TIP_Y = -412;

/**
 * The name is kept as a literal type, so each heading has its own typed label for the amount. The
 * coin is 1.2 times the text size: 68 gives 81.6.
 */
const prize = <Amount extends string>(amount: Amount, y: number, size: number) =>
  row(
    'Prize',
    { y, gap: 10 },
    picture('Coin', { src: kitPicture('coin'), size: size * 1.2 }),
    label(amount, { size, color: COLORS.gold, outline: 'night' }),
  );

const unfinished = group(
  'unfinishAwardNode',
  { y: TOP_Y },
  heading({ caption: 'nameTxt', y: 62, w: 620 }),
  hollow(
    'Code',
    { y: -32, w: 480, h: 60 },
    label('codeTxt', { x: -28, w: 392, size: 28, color: WINE.text }),
    iconButton('codePasteBtn', 'copy', { tone: 'blue', x: 210, w: 62, h: 62 }),
  ),
  prize('unfinishAwardTxt', -126, 68),
);

const champion = group(
  'championNode',
  { y: TOP_Y, active: false },
  rays('img_shine', { y: 52, size: 520, color: COLORS.gold }),
  group('headNode', { y: 52, scale: 1.4 }),
  picture('Crown', { src: racePicture('crown'), x: -62, y: 140, angle: 28, motion: 'sway' }),
  label('txt_winner', {
    text: 'label_winner',
    y: -42,
    w: 400,
    size: 54,
    color: COLORS.gold,
    outline: 'night',
    motion: 'pulse',
  }),
  label('winnerNameTxt', { y: -98, w: 560, size: 36, outline: 'night' }),
  prize('finishAwardTxt', -154, 46),
);

/** A dark sign in a coloured rim. */
const sign = <Name extends string, Inner extends Children>(name: Name, color: string, ...words: Inner) =>
  hollow(
    name,
    { y: TIP_Y, w: 520, h: 108, radius: 32, alpha: 1, active: false },
    picture('Rim', { src: kitPicture('rim-32'), fit: 'stretch', color, pin: 'fill' }),
    ...words,
  );

const progressTip = <Name extends string>(name: Name, color: string, text: string) =>
  sign(
    name,
    color,
    label('Words', { text, y: 16, w: 460, size: 36, color }),
    label('Aside', { text: 'race_in_progress', y: -24, w: 460, size: 22, color: WINE.text }),
  );

/**
 * The buttons fill the width exactly when x is taken from the centre: 252 plus half of 168 is 336,
 * which is half of 672.
 */
const clockArea = group(
  'beforeEndNode',
  { w: 672, h: 92, pin: { bottom: 40 } },
  button(
    'playerBtn',
    { tone: 'blue', x: -252, w: 168 },
    glyph('People', 'friends', { x: -34, y: 4, size: 52 }),
    label('playerNumTxt', { x: 32, y: 4, w: 64, size: 40, outline: 'blue' }),
  ),
  hollow(
    'Clock',
    { w: 288, h: 84, radius: 32, color: WINE.light, alpha: 0.55 },
    picture('icon_alarm', { src: racePicture('alarm'), x: -98, motion: 'sway' }),
    label('timeTxt', { x: 32, w: 184, size: 42, outline: 'night' }),
  ),
  button('shareBtn', { x: 252, w: 168 }, glyph('icon_share', 'share', { y: 4, size: 56 })),
);

/**
 * Of what lies at TIP_Y, waitStartTxt alone starts visible, so it has to be hidden for every
 * status in which it does not apply.
 */
const layout = fullScreen(
  'RaceMain',
  arena(),
  bracket(-52),
  unfinished,
  champion,
  label('waitStartTxt', { text: 'race_players_needed', y: TIP_Y, w: 640, size: 38, outline: 'night' }),
  progressTip('waitTipsNode', TONES.green.light, 'race_next_round'),
  progressTip('eliminatedTipsNode', TONES.red.light, 'race_eliminated'),
  sign('endTipsNode', COLORS.gold, label('Words', { text: 'race_ended', w: 460, size: 42, color: COLORS.gold })),
  clockArea,
  sign(
    'countdown',
    COLORS.gold,
    label('Words', { text: 'race_starts_in', x: -56, w: 330, size: 42 }),
    label('countdownTxt', { x: 176, w: 110, size: 72, color: COLORS.gold, motion: 'pulse' }),
  ),
  closeButton({ greyWhenDisabled: true }),
);

/**
 * Its fields follow from the names in the layout. Bracket reaches the seats through them, so a
 * renamed node has to be renamed there too.
 */
export class RelatedRaceMain extends bindingOf(layout)<undefined> {}
