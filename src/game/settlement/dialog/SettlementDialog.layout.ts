/*
 * Lays out the nodes of the result dialog as data: two grounds of which one starts active, win and
 * loss effects that start hidden, and a page view with its dots and close button. The dialog class
 * fills `content` with pages at run time.
 */
import { Layout, link, Mask, PageIndicator, PageView } from '@/engine';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { fullScreen, group, kitPicture, lozenges, picture, row, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { closeButton, confetti, drizzle, PAGE } from '../look/frame';
import { settlePicture } from '../look/settlementArt';

const ground = <Name extends string>(name: Name, src: string, active: boolean) =>
  picture(name, { src, fit: 'stretch', pin: 'glass', alpha: 0.92, active }, lozenges());

/**
 * Starts disabled, so swiping does nothing until the dialog's Next handler enables the view.
 */
const pages = use(PageView, {
  content: link('view/content'),
  indicator: link('indicator', PageIndicator),
  fillsView: true,
  enabled: false,
});

/**
 * `content` is anchored at its left edge and moved half a page left, so the first page fills the
 * view and later ones extend to the right.
 */
const layout = fullScreen(
  'SettlementDialog',
  ground('bgOrdinary', kitPicture('night'), true),
  ground('bgGoldRush', settlePicture('gold-rush'), false),
  confetti('bgWin', { active: false }),
  drizzle('bgLose', { active: false }),
  group(
    'pageView',
    { ...PAGE, pin: 'fill', with: [pages] },
    group(
      'view',
      { ...PAGE, pin: 'fill', with: [use(Mask)] },
      group('content', { ...PAGE, x: -PAGE.w / 2, anchor_x: 0, with: [use(Layout, { resize: 'container' })] }),
    ),
    row(
      'indicator',
      { y: -590, with: [use(PageIndicator, { dot: link('Dot') })] },
      picture('Dot', { src: kitPicture('disc'), size: 16, active: false }),
    ),
  ),
  closeButton(),
);

export class RelatedSettlementDialog extends bindingOf(layout)<GameResultNotifyResp> {}
