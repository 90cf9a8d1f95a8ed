/*
 * Declares the node tree of the player view: four seats, the matching heads that stand in for
 * them, the search notice, the button for leaving early and the overlay for automatic play. Most
 * of it starts inactive and is switched on by the classes that extend or receive
 * `RelatedPlayerView`. The own seat is built apart from the other three because it also carries
 * the throwing areas, the arrow, the turn hint and the paid re-throw. Names given here are the
 * ones that code uses to reach the nodes, so a renamed node must be renamed there too.
 */
import { BlockInput } from '@/engine';
import { HostTaskView } from '@/social/hosts/wish/HostTaskView';
import {
  banner,
  button,
  COLORS,
  embed,
  fullScreen,
  glyph,
  group,
  headingY,
  iconButton,
  kitPicture,
  label,
  notice,
  paragraph,
  picture,
  plate,
  slab,
  TONES,
  tapArea,
  tappable,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { price } from '@/ui/widgets/price';
import { BoardPicture } from '../../board/boardArt';
import type { ChessboardViewReflex } from '../board/ChessboardViewReflex';
import type { GameViewReflex } from '../GameViewReflex';
import { MatchPicture } from '../matchArt';
import { LudoMatchingPlayerHeadItemReflex, LudoMatchPlayerHeadItemReflex } from './heads';
import { DIE_X, placeOfSeat, seatParts } from './seat.layout';

/**
 * Handed over when the view is opened; `PlayerViewReflex` exposes both through getters.
 */
export interface PlayerViewParams {
  game: GameViewReflex;
  chessboard: ChessboardViewReflex;
}

/**
 * Serves both to place things level with the player's seat and to undo that seat's horizontal
 * offset.
 */
const own = placeOfSeat(0);
/** The middle of the screen, from the player's own seat. */
const MIDDLE_X = -own.x;

/**
 * The size follows the spread and so wins over any that `placeOfSeat` might give. A seat and its
 * matching head share this box, which makes the head appear exactly where the player will sit.
 */
const seatBox = (seat: number) => ({ ...placeOfSeat(seat), w: 100, h: 100, active: false });

/**
 * It is a child of the own seat, so its x is relative to that seat. With the seat at x -200,
 * `MIDDLE_X` is 200 and the button lands at 0, the middle of the screen.
 */
const rethrow = button(
  'rethrowBtn',
  { tone: 'blue', w: 184, h: 92, x: MIDDLE_X, active: false },
  glyph('Symbol', 'refresh', { size: 46, x: -54, y: 4 }),
  picture('Diamond', { src: kitPicture('diamond'), size: 32, x: -4, y: 20 }),
  label('priceTxt', { size: 30, outline: 'blue', x: 44, y: 20, w: 60 }),
  label('countTxt', { size: 24, outline: 'blue', x: 26, y: -14, w: 100 }),
);

/**
 * The arrow, the hint and the re-throw button are children of this seat and therefore cannot show
 * while the seat itself is inactive.
 */
const ownSeat = group(
  'seatPlayer_0',
  seatBox(0),
  ...seatParts(
    0,
    // The finger may set out for the die before the player's turn has come.
    group('DieGround', { y: -27, w: 130, h: 178, with: [use(BlockInput)] }),
    // The second reaches under the die, and not sideways, where the paid re-throw is about to appear.
    tapArea('throw2Btn', { y: -70, w: 130, h: 90, feedback: 'none', active: false }),
    tapArea('throwBtn', { w: 130, h: 124, feedback: 'none', active: false }),
  ),
  picture('spine-arrow', { src: BoardPicture.pointer, x: DIE_X, y: 78, active: false }),
  well(
    'turnHint',
    { x: MIDDLE_X, w: 192, h: 76, alpha: 0.6, motion: 'pulse', active: false },
    label('turnHintTxt', { size: 26, color: COLORS.gold, w: 172, h: 66 }),
  ),
  rethrow,
);

/** For whoever is home before the others. It stands where the hints did, which are over for them. */
const freeToGo = group(
  'freeToGo',
  { y: own.y, active: false },
  button(
    'goBtn',
    { tone: 'green', w: 208, h: 100, motion: 'pulse' },
    label('wonTxt', { text: 'words_you_win', size: 26, color: COLORS.gold, outline: 'green', y: 26, w: 184 }),
    label('Go', { text: 'translate_268', size: 34, outline: 'green', y: -10, w: 184 }),
  ),
);

/**
 * Serves two phases: it opens with the searching text, and `Placeholders` later swaps in the
 * waiting text and updates the price before showing it again.
 */
const searching = notice(
  'searching',
  { w: 460, h: 210, active: false },
  group('Orbit', { y: 44, motion: 'sway' }, picture('Glass', { src: MatchPicture.searchGlass, motion: 'bob' })),
  label('searchingTxt', { text: 'match_searching', size: 32, y: -40, w: 400 }),
  price('Stake', 'stakeTxt', { y: -78, outline: 'night' }),
);

/** Between the two upper dice, the one place that is free at every table. */
const hostWish = group('HostTaskView', { y: placeOfSeat(1).y - 14, with: [use(HostTaskView)] });

/**
 * Shared by the panel, its title and its close button, so that the two stay on the panel's upper
 * edge when the height changes.
 */
const TRUST_HEIGHT = 400;

/** Its panel is no `dialogPanel`, which would keep a tap from the overlay. */
const trustOverlay = group(
  'trustTip',
  { pin: 'fill', active: false, with: tappable({ zoomScale: 1, feedback: 'none' }) },
  picture('Veil', { src: kitPicture('plate-0'), fit: 'stretch', color: COLORS.shade, alpha: 0.3, pin: 'glass' }),
  group(
    'Old',
    {},
    slab(
      'background',
      { w: 600, h: TRUST_HEIGHT },
      plate('Paper', { radius: 32, color: COLORS.paper, pin: { top: 52, right: 16, bottom: 26, left: 16 } }),
      picture('Robot', { src: MatchPicture.robot, size: 120, y: 276, motion: 'bob' }),
      banner('Title', { text: 'btn_auto', w: 360, y: headingY(TRUST_HEIGHT) }),
      paragraph('Description', { text: 'trust_des', size: 28, y: 48, w: 520, h: 150 }),
      plate(
        'Warning',
        { y: -98, w: 528, h: 108, color: COLORS.cream },
        label('Note', { text: 'trust_note', size: 24, color: TONES.orange.lip, y: 22, w: 496 }),
        label('NoteContent', { text: 'trust_note_content', size: 24, color: COLORS.ink, y: -16, w: 496 }),
      ),
      iconButton('trustBtn', 'close', { x: 272, y: headingY(TRUST_HEIGHT), turns: 'self' }),
    ),
  ),
  button('markBtn', {
    tone: 'orange',
    text: 'btn_auto',
    icon: MatchPicture.robot,
    w: 196,
    h: 96,
    y: own.y,
    motion: 'pulse',
  }),
);

/**
 * The `seatPlayer_` names end in the client seat number, and `PlayerViewReflex` builds those paths
 * when it loads. The order of the entries does not decide which seat is which.
 */
const layout = fullScreen(
  'PlayerView',
  group('seatPlayer_1', seatBox(1), ...seatParts(1)),
  group('seatPlayer_2', seatBox(2), ...seatParts(2)),
  group('seatPlayer_3', seatBox(3), ...seatParts(3)),
  ownSeat,
  embed('matching0', LudoMatchPlayerHeadItemReflex, seatBox(0)),
  embed('matching1', LudoMatchingPlayerHeadItemReflex, seatBox(1)),
  embed('matching2', LudoMatchingPlayerHeadItemReflex, seatBox(2)),
  embed('matching3', LudoMatchingPlayerHeadItemReflex, seatBox(3)),
  hostWish,
  searching,
  freeToGo,
  group('effectMc'),
  trustOverlay,
);

/**
 * The binding gives members such as `goBtn` and `wonTxt` their names from the layout above.
 */
export class RelatedPlayerView extends bindingOf(layout)<PlayerViewParams> {}
