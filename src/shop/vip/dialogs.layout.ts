/*
 * Lays out the three membership pop-ups on one kind of royal panel and turns each layout into a
 * base class. The view classes extend these bases and reach the named nodes as fields, such as
 * lasting, daily and sureBtn, so renaming a node here also means changing the view that uses it.
 */
import { PromptDialog } from '@/ui/dialogs/PromptDialog';
import { answerRow } from '@/ui/dialogs/prompt.layout';
import { badge, button, COLORS, footerY, label, picture, rays, row, stackedPopUp, well } from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { cornerClose, royalPanel } from './vip.layout';

const OFFER = { w: 648, h: 480 };

/**
 * Has a caption but no title key: ActivateVIPDialog writes the heading into titleTxt from its
 * config.
 */
const offer = stackedPopUp(
  'ActivateVIPDialog',
  royalPanel(
    { ...OFFER, caption: 'titleTxt' },
    label('msgTxt', { y: 8, w: 560, h: 190, size: 32, color: COLORS.cream }),
    answerRow(OFFER.h - 16),
  ),
);

/**
 * The panel and the close button share this size, so the cross follows the corner: x is 600 / 2 -
 * 28 = 272 and y is 620 / 2 - 12 = 298.
 */
const TRIAL = { w: 600, h: 620 };

const trial = stackedPopUp(
  'LevelUpVIPDialog',
  royalPanel(
    { ...TRIAL, title: 'translate_271' },
    rays('Rays', { y: -90, size: 420 }),
    label('Words', { text: 'translate_272', y: 116, w: 520, h: 120, size: 32, color: COLORS.cream }),
    picture(
      'Gift',
      { src: 'ui/gui/reward/texture/rewardBg_5', y: -90, size: 200, motion: 'bob' },
      picture('Icon', { src: 'ui/gui/common/texture/props/icon-prop-vip', y: 8, size: 164 }),
      badge('Days', { tone: 'red', text: 'translate_273', y: -106, w: 200, h: 56, type: { size: 32 } }),
    ),
    cornerClose(TRIAL),
  ),
);

const WELCOME = { w: 648, h: 660 };

/**
 * Two columns mirror each other at x -146 and 146, with a badge below each row. The rows are
 * declared empty, and the view adds their cells.
 */
const welcome = stackedPopUp(
  'VIPPayView',
  royalPanel(
    { ...WELCOME, title: 'translate_271' },
    label('Words', { text: 'vip_congratulation_title2', y: 164, w: 580, size: 34, color: COLORS.gold }),
    label('More', { text: 'vip_congratulation_title3', y: 116, w: 580, color: COLORS.cream }),
    well(
      'rewards',
      { y: -42, w: 592, h: 220, turns: 'children' },
      row('lasting', { x: -146, y: 22, gap: 8 }),
      row('daily', { x: 146, y: 22, gap: 8 }),
      badge('Grade', { tone: 'yellow', text: 'vip_knight', x: -146, y: -74, w: 264 }),
      badge('Daily', { tone: 'orange', text: 'vip_every_day', x: 146, y: -74, w: 264 }),
    ),
    button('sureBtn', { text: 'btn_ok', y: footerY(WELCOME.h) + 8, w: 300 }),
    cornerClose(WELCOME),
  ),
);

export class RelatedActivateVIPDialog extends bindingOf(offer, PromptDialog<[]>) {}
export class RelatedLevelUpVIPDialog extends popUpOf(trial)<undefined> {}
/** Its parameter is the store's name for the product that was bought. */
export class RelatedVIPPayView extends popUpOf(welcome)<string | undefined> {}
