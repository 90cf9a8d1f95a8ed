import { button, COLORS, dimmer, FULL_SCREEN, group, label, prefab, row, spinner } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { prizePanel } from '../shared/prizePanel.layout';
import { alongBar, stageBar } from '../shared/stageBar.layout';

const TIME = { w: 104, size: 26, outline: 'blue' } as const;
const ACTION = { y: -286, w: 320, active: false };

const layout = prefab(
  'OnLineReward',
  FULL_SCREEN,
  dimmer('Dimmer', 0.8),
  prizePanel(
    { h: 780, y: -100, tone: 'blue', heading: ['orange', 'translate_99'], crest: 'ui/gui/onLineReward/crest' },
    row('layoutRewad', { y: 112, gap: 8 }),
    spinner('waiting', { y: 112 }),
    stageBar('slider', 'sliderSpr', 'yellow', -116),
    group(
      'times',
      { y: -160 },
      label('time1Txt', { ...TIME, x: alongBar(0) }),
      label('time2Txt', TIME),
      label('time3Txt', TIME),
      label('time4Txt', TIME),
      label('time5Txt', TIME),
    ),
    button('adBtn', { ...ACTION, tone: 'orange', glyph: 'video', text: 'online_ad_saves' }),
    button('getBtn', { ...ACTION, text: 'translate_158', motion: 'pulse' }),
    label('doneTxt', { ...ACTION, w: 580, size: 34, text: 'online_all_done', color: COLORS.gold, outline: 'blue' }),
  ),
);

export class RelatedOnLineReward extends bindingOf(layout)<undefined> {}
