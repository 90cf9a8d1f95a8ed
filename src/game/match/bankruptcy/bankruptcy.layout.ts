/*
 * Describes how the bankruptcy dialogs look and turns each description into a base class with
 * typed parameters. The names given to nodes here become the fields that the dialog classes read
 * and the keys by which they wire taps, so a renamed node needs the same change there. The charge
 * dialog builds on the pager for packs, while the question and the wait notice are plain pop-ups.
 */
import { GOODS_CARD } from '@/shop/goods/ShopItemGoods.layout';
import { PackPager } from '@/shop/packs/PackPager';
import { packPager } from '@/shop/packs/packPager.layout';
import {
  answerAt,
  button,
  COLORS,
  dialogPanel,
  dimmer,
  fullScreen,
  glyph,
  group,
  label,
  notice,
  paragraph,
  picture,
  prefab,
  skeleton,
  well,
} from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { QuitArt } from '../quit/quitArt';

export interface ChargeParams {
  bets?: number;
  /** The entrance's id. */
  configId: number | string;
}

/**
 * Asks for no more than the one method that the dialog calls, so a plain object will do in stories
 * and tests.
 */
export interface WaitParams {
  playerView: { isSelfBankrupt(): boolean };
}

/**
 * Each height is used twice, for the panel and for placing its answers, which keeps the buttons in
 * line with the panel's edge when it changes.
 */
const GOODS_HEIGHT = 540;
const CONFIRM_HEIGHT = 560;

/**
 * An empty holder of the size of a goods card, filled once the goods are known. Places -1, 0 and 1
 * stand side by side around the middle, with a gap of 10 between cards.
 */
const slot = <Name extends string>(name: Name, place: number) =>
  group(name, { ...GOODS_CARD, x: place * (GOODS_CARD.w + 10), y: 50, turns: 'self' });

/**
 * The clock starts inactive and shows only when the countdown begins. The panel sits at y -280 to
 * leave room for the packs above it.
 */
const charge = fullScreen(
  'LudoBankruptChargeDialog',
  dimmer(),
  packPager({ y: 330, scale: 0.75 }),
  dialogPanel(
    'panel',
    { w: 696, h: GOODS_HEIGHT, y: -280, title: 'translate_276', footer: true },
    slot('shopItem1', -1),
    slot('shopItem2', 0),
    slot('shopItem3', 1),
    well(
      'clock',
      { ...answerAt(1, GOODS_HEIGHT), h: 80, radius: 40, active: false },
      glyph('Symbol', 'clock', { x: -70, size: 48, color: COLORS.gold, motion: 'sway' }),
      label('bankruptCDTxt', { x: 28, w: 130, size: 42, color: COLORS.gold }),
    ),
    button('giveupBtn', { ...answerAt(-1, GOODS_HEIGHT), tone: 'red', text: 'translate_277' }),
  ),
);

const confirm = fullScreen(
  'LudoBankruptDialog',
  dimmer('bkg'),
  dialogPanel(
    'panel',
    { h: CONFIRM_HEIGHT, title: 'translate_329', caption: 'titleTxt', tone: 'red', footer: true },
    picture('Flag', { src: QuitArt.whiteFlag, y: 110, motion: 'sway' }),
    paragraph('Question', { text: 'bankrupt_give_up_question', y: -46, h: 120 }),
    button('btnExit', { ...answerAt(-1, CONFIRM_HEIGHT), tone: 'red', text: 'translate_239', caption: 'exitTxt' }),
    button('btnLookAt', { ...answerAt(1, CONFIRM_HEIGHT), text: 'translate_240', caption: 'lookAtTxt' }),
  ),
);

/** It takes no touches: a player who waits may still talk, or leave. */
const wait = fullScreen(
  'LudoBankruptWaitDialog',
  notice(
    'panel',
    { w: 520, h: 250 },
    skeleton('Hourglass', { src: QuitArt.hourglass, animation: 'animation', y: 116 }),
    label('waitDescTxt', { text: 'translate_275', y: 4, w: 470, h: 88, size: 30 }),
    label('waitSecTxt', { y: -74, size: 44, color: COLORS.gold }),
  ),
);

export class RelatedLudoBankruptChargeDialog extends bindingOf(charge, PackPager<ChargeParams>) {}
export class RelatedLudoBankruptDialog extends popUpOf(confirm)<undefined> {}
export class RelatedLudoBankruptWaitDialog extends popUpOf(wait)<WaitParams> {}
export class RelatedLudoBankruptChargingDialog extends bindingOf(prefab('LudoBankruptChargingDialog')) {}
