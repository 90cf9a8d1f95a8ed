/*
 * Lays out the full-screen invitation: a dimmed background, a heading, a row for the cards and a
 * button to decline. The row starts empty and is filled by the view, one card for each entry of
 * gameAry.
 */
import type { GamePlay } from '@/net/api/account';
import { banner, button, dimmer, fullScreen, group, iconButton, rays, row } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';

export interface PlayRecommendParams {
  gameAry: readonly GamePlay[];
}

const layout = fullScreen(
  'GuidePlayRecommend',
  dimmer('Dimmer', 0.82),
  group(
    'panel',
    {},
    rays('guang', { y: 260, size: 1000, alpha: 0.5 }),
    banner('Heading', { text: 'translate_305', caption: 'titleTxt', tone: 'pink', y: 420, w: 600, h: 108 }),
    row('layoutPlay', { gap: 20, turns: 'self' }),
    button('notBtn', { tone: 'blue', text: 'translate_304', y: -424 }),
    iconButton('closeBtn', 'close', { x: 303, y: 520, active: false }),
  ),
);

export class RelatedGuidePlayRecommend extends popUpOf(layout)<PlayRecommendParams> {}
