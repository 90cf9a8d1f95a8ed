/*
 * Draws the result screen of an offline match as one fixed tree: a dimmed background, a body with
 * both the winning and the losing ornaments, four ready rows, a rate strip and the buttons. No
 * result is read here. LofSettleViewReflex extends the class bound to this tree, then fills the
 * rows, hides the spare ones and sets the height. It finds parts of a row by path, such as
 * Win/Amount, so renaming a node here breaks a lookup there.
 */
import { badge, button, COLORS, dimmer, fullScreen, group, kitPicture, label, picture, plate, row } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import {
  confetti,
  FOOTER,
  frame,
  frameHeight,
  HEAD,
  heading,
  loseCrest,
  paper,
  ROW,
  rateStrip,
  rowList,
  timedButton,
  title,
  winCrest,
} from '../../settlement/look/frame';
import { AVATAR_SCALE, bankruptMark, COLUMN, coinIcon, medal, nameLabel } from '../../settlement/rows/rowParts';
import { offlinePicture } from '../offlineArt';
import type { SeatLook } from '../seats/seatLook';

export interface Standing extends SeatLook {
  nickName: string;
  /** Gold Rush: the money won, or lost. */
  compoundQuantity?: number;
}

/** First place first. */
export type LofSettleParams = Standing[] | { rank: Standing[]; compoundSharedRate: string };

/**
 * Four is the most seats a match has. A match of two fills the first two rows and hides the
 * others.
 */
const PLACES = [1, 2, 3, 4];
const MARK = { x: 212, y: 44 };

const winnerMark = badge('Winner', { ...MARK, text: 'label_winner', tone: 'orange', w: 140, h: 34 });

/**
 * Robot, Avatar and Token lie around the same spot, and filling the row decides which of them
 * show. Only rows after the first have a Bankruptcy node, because the first carries the winner's
 * badge in its place.
 */
const place = (rank: number) =>
  plate(
    `place-${rank}`,
    { ...ROW, color: rank === 1 ? COLORS.cream : COLORS.lilac, turns: 'children' },
    medal('Rank', rank, { x: COLUMN.place }),
    picture(
      'Robot',
      { src: kitPicture('disc'), x: COLUMN.avatar, size: 86, color: COLORS.mist },
      picture('Figure', { src: offlinePicture('robot'), size: 72 }),
    ),
    group('Avatar', { x: COLUMN.avatar, scale: AVATAR_SCALE }),
    picture('Frame', { x: COLUMN.avatar, size: 96 }),
    picture(
      'Token',
      { src: kitPicture('disc'), x: COLUMN.avatar + 28, y: -30, size: 48 },
      picture('Figure', { size: 40 }),
    ),
    nameLabel('Name', 200),
    group(
      'Win',
      { x: 130, active: false, turns: 'children' },
      coinIcon('Coin'),
      label('Amount', { size: 32, outline: 'night', align: 'left', x: 92, w: 136 }),
    ),
    rank === 1 ? winnerMark : bankruptMark('Bankruptcy', 'translate_230', MARK),
  );

const layout = fullScreen(
  'LofSettleView',
  dimmer(),
  confetti('cheers', { active: false }),
  frame(
    'body',
    frameHeight(PLACES.length),
    winCrest('crest'),
    loseCrest('cloud'),
    paper(
      rateStrip('rate', 'rateTxt'),
      rowList('places', HEAD, ...PLACES.map(place)),
      row(
        'tail',
        { ...FOOTER, turns: 'self' },
        button('againBtn', { text: 'btn_again', w: 280 }),
        timedButton('leaveBtn', {
          tone: 'blue',
          text: 'offline_leave',
          word: 'Word',
          count: 'countdownTxt',
          w: 312,
        }),
        button('roomBtn', { tone: 'blue', text: 'translate_578', active: false }),
      ),
    ),
    // Winners and losers share the phone, so the heading is for all and only its colour changes.
    heading('Heading', title('bright', 'win', 'label_well_played'), title('dull', 'lose', 'label_well_played')),
  ),
);

export class RelatedLofSettleView extends bindingOf(layout)<LofSettleParams> {}
