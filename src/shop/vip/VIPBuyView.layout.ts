/*
 * Lays out the membership screen: a panel with the player's standing, the privileges, a countdown
 * and two offers, and a drawer at the bottom with the gift for a first purchase. The offers, the
 * countdown and the drawer start inactive, because the membership record decides which of them
 * appear. The heights and positions exported here are also what GiftDrawer slides by, so a change
 * to them moves the layout and the animation together.
 */
import { BlockInput, Mask } from '@/engine';
import type { VipDetail } from '@/net/api/shop';
import {
  button,
  COLORS,
  glyph,
  grid,
  group,
  label,
  picture,
  plate,
  row,
  slab,
  stackedPopUp,
  TONES,
  toggleable,
  use,
  well,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { cornerClose, HEADING_HEIGHT, royalPanel, vipPicture } from './vip.layout';

const PANEL = { w: 680, h: 810 };
/**
 * Leaves 28 on either side of the panel's 680.
 */
const INNER_WIDTH = 624;
/**
 * Four cells of 150 and three gaps of 8 make 624, exactly the inner width. A change to one of
 * these numbers needs a change to the others.
 */
const CELL = { w: 150, h: 176 };
const BUY = { w: 520, h: 104 };

/** Lowered by its own height, the drawer leaves just its handles on the screen. */
export const DRAWER_HEIGHT = 295;
const HANDLE_HEIGHT = 56;
/** The panel moves up to make room for the drawer. */
export const PANEL_Y = { alone: -40, overDrawer: 112 };

/**
 * A key is also part of a picture's name, so daily loads privilege-daily. The order here is the
 * order in the grid, four to a row.
 */
const PRIVILEGES = {
  daily: 'translate_183',
  experience: 'vip_reward_exp_boost',
  boards: 'vip_reward_show_boards',
  badge: 'vip_reward_vip_badge',
  voice: 'vip_reward_free_voice',
  room: 'vip_reward_vip_room',
  friends: 'vip_reward_more_buddies',
  frame: 'vip_reward_frame',
};

const gradeFace = (name: string, tone: 'yellow' | 'slate') =>
  slab(name, { tone, w: 132, h: 52 }, label('Grade', { text: 'vip_knight', y: 2, w: 116, size: 26, outline: tone }));

/**
 * The toggle only indicates membership: it cannot be tapped, and the screen's code sets it. The
 * daily button starts disabled until a record shows days to claim.
 */
const standing = well(
  'standing',
  { y: PANEL.h / 2 - HEADING_HEIGHT - 52, w: INNER_WIDTH, h: 96, turns: 'children' },
  group(
    'gradeToggle',
    { x: -232, w: 132, h: 52, with: toggleable({ interactable: false, feedback: 'none' }, 2) },
    gradeFace('Off', 'slate'),
    gradeFace('On', 'yellow'),
  ),
  label('memberTxt', { x: -34, w: 240, h: 76, size: 27, lineHeight: 30, align: 'left' }),
  button('dailyBtn', {
    tone: 'orange',
    x: 198,
    w: 204,
    h: 72,
    size: 26,
    caption: 'dailyTxt',
    interactable: false,
    greyWhenDisabled: true,
  }),
);

const privileges = grid(
  'privileges',
  { y: -6, columns: 4, gap: 8, turns: 'self' },
  ...Object.entries(PRIVILEGES).map(([art, text]) =>
    plate(
      'Privilege',
      { ...CELL, color: TONES.violet.light, alpha: 0.2 },
      picture('Picture', { src: vipPicture(`privilege-${art}`), y: 30 }),
      label('Words', { text, y: -52, w: CELL.w - 10, h: 60, size: 22, lineHeight: 24, color: COLORS.cream }),
    ),
  ),
);

const normalOffer = button(
  'buyBtn',
  { ...BUY, y: -290, active: false },
  row(
    'normalPrice',
    { y: 4, gap: 20, turns: 'self' },
    label('priceTxt', { size: 44, outline: 'green' }),
    label('Term', { text: 'vip_30_days', color: COLORS.gold, outline: 'green' }),
  ),
);

/**
 * Takes turns with the normal offer, and just one of the two is active once a record is drawn. It
 * sits 22 lower, which leaves room for the countdown and for the full price slab that sticks out
 * over its top edge.
 */
const discountOffer = button(
  'discountBtn',
  { ...BUY, y: -312, active: false },
  row(
    'discountPrice',
    { y: 4, gap: 10, turns: 'self' },
    row(
      'Amount',
      { gap: 8 },
      label('discountTxt', { size: 52, outline: 'green' }),
      label('currencyTxt', { size: 32, outline: 'green' }),
    ),
    label('Term', { text: 'vip_per_30_days', color: COLORS.gold, outline: 'green' }),
  ),
  slab(
    'fullPrice',
    { tone: 'red', x: -212, y: 48, w: 168, h: 44, angle: 6 },
    label('fullPriceTxt', { y: 2, w: 148, size: 25, strike: true }),
  ),
);

/**
 * The time has a fixed width, so the row does not shift as the digits change.
 */
const countdown = row(
  'countdown',
  { y: -216, gap: 10, active: false, turns: 'self' },
  glyph('Clock', 'clock', { size: 28, color: COLORS.gold }),
  label('Caption', { text: 'vip_discount_time', size: 24, color: COLORS.mist }),
  label('timeTxt', { w: 116, size: 26, color: COLORS.gold }),
);

/**
 * With the drawer raised, the handles are centred at 145.5 and reach up to 173.5, just inside the
 * mask's top at 175.5. Their lower edge at 117.5 overlaps the tray's ground, whose top is at
 * 119.5, so no gap opens between them.
 */
const HANDLE_Y = DRAWER_HEIGHT / 2 - 2;

/**
 * The mask is 295 + 56 = 351 high, enough for the drawer and its handles, and cuts off whatever
 * slides below it.
 */
const firstPurchase = group(
  'firstPurchase',
  { w: PANEL.w, h: DRAWER_HEIGHT + HANDLE_HEIGHT, pin: { bottom: 0 }, active: false, with: [use(Mask)] },
  group(
    'drawer',
    { y: -DRAWER_HEIGHT },
    group(
      'tray',
      { y: -HANDLE_HEIGHT / 2 },
      picture('Ground', { src: vipPicture('drawer'), y: DRAWER_HEIGHT / 2, anchor_y: 1, with: [use(BlockInput)] }),
      label('Title', { text: 'vip_first_gift', y: 92, w: 540, size: 36, color: COLORS.gold, outline: 'red' }),
      row('gifts', { y: -38, gap: 24, turns: 'self' }),
    ),
    row(
      'handles',
      { y: HANDLE_Y, turns: 'self' },
      button('upBtn', { tone: 'red', w: 340, h: HANDLE_HEIGHT, size: 26, text: 'vip_first_gift', active: false }),
      button('downBtn', { tone: 'yellow', w: 112, h: HANDLE_HEIGHT }, glyph('arrow', 'down', { y: 2 })),
    ),
  ),
);

/**
 * The drawer is a sibling of the stand and not its child, so raising the panel from -40 to 112
 * does not carry the drawer along.
 */
const layout = stackedPopUp(
  'VIPBuyView',
  group(
    'stand',
    { y: PANEL_Y.alone },
    royalPanel(
      { ...PANEL, title: 'title_vip_pass' },
      standing,
      privileges,
      countdown,
      normalOffer,
      discountOffer,
      cornerClose(PANEL),
    ),
  ),
  firstPurchase,
);

export class RelatedVIPBuyView extends popUpOf(layout)<Partial<VipDetail> | undefined> {}
