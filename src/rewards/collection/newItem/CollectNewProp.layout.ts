/*
 * Lays out the pop-up that offers a new item, with an empty `propMc` that CollectNewProp fills
 * with the item's cell. Its parameters are the rewards still to be offered, the first being the
 * one on show.
 */
import { button, COLORS, dimmer, fullScreen, group, label, skeleton, tapArea } from '@/ui/kit';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { popUpOf } from '@/ui/view/bindingOf';
import { prizePanel } from '../../shared/prizePanel.layout';
import { collectPicture, collectSkeleton } from '../looks';

const ANSWER = { y: -262, w: 272, turns: 'self' } as const;

/**
 * `outsideBtn` fills the screen and comes before the panel, so the panel lies over it and a tap
 * beside the panel closes the pop-up.
 */
const layout = fullScreen(
  'CollectNewProp',
  // It may come up over another pop-up, and the layer's veil lies beneath both.
  dimmer('Dimmer', 0.5),
  tapArea('outsideBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  prizePanel(
    { h: 720, y: -10, tone: 'violet', heading: ['red', 'translate_271'], crest: collectPicture('gift-crest') },
    skeleton('spine', { src: collectSkeleton('newItem'), animation: 'loop', y: 100 }),
    group('propMc', { y: 100, scale: 1.9 }),
    label('Question', {
      text: 'collect_new_question',
      y: -132,
      w: 560,
      h: 112,
      size: 32,
      color: COLORS.cream,
      outline: 'night',
    }),
    button('cancelBtn', { ...ANSWER, tone: 'blue', text: 'btn_cancel', x: -148 }),
    button('useBtn', { ...ANSWER, text: 'word_use', x: 148 }),
  ),
);

export class RelatedCollectNewProp extends popUpOf(layout)<RewardRecord[]> {}
