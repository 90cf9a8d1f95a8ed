/*
 * Lays out the online chest pop-up: a row for the stage cells, the bar with its times, and the
 * place for the current offer. Cells are added by the code, which also spaces both rows to the
 * number of stages.
 */
import { button, COLORS, dimmer, fullScreen, label, picture, row, spinner } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { prizePanel } from '../shared/prizePanel.layout';
import { stageBar } from '../shared/stageBar.layout';

/**
 * Exported for its width, which the spacing of the times is reckoned from.
 */
export const TIME = { w: 104, size: 26, outline: 'blue' } as const;
/**
 * Shared by three nodes in one place, all hidden at first, so no more than one may be active.
 */
const ACTION = { y: -290, w: 320, active: false };

/** A stage's time, under its chest on the bar. */
const stageEnd = <Name extends string>(name: Name, grade: number) =>
  label(
    name,
    { ...TIME, active: false },
    picture('Chest', { src: `ui/gui/common/texture/props/icon-prop-chest-${grade}`, y: 58, size: 84 }),
  );

/**
 * Five times for four stages, as time1Txt marks the start of the bar.
 */
const layout = fullScreen(
  'OnLineReward',
  dimmer('Dimmer', 0.8),
  prizePanel(
    { h: 780, y: -100, tone: 'blue', heading: ['orange', 'translate_99'], crest: 'ui/gui/onLineReward/crest' },
    row('layoutRewad', { y: 112, gap: 8, turns: 'self' }),
    spinner('waiting', { y: 112 }),
    stageBar('slider', 'sliderSpr', 'yellow', -128),
    row(
      'times',
      { y: -184, turns: 'self' },
      label('time1Txt', TIME),
      stageEnd('time2Txt', 1),
      stageEnd('time3Txt', 2),
      stageEnd('time4Txt', 3),
      stageEnd('time5Txt', 4),
    ),
    button('adBtn', { ...ACTION, tone: 'orange', glyph: 'video', text: 'online_ad_saves', turns: 'children' }),
    button('getBtn', { ...ACTION, text: 'translate_158', motion: 'pulse' }),
    label('doneTxt', { ...ACTION, w: 580, size: 34, text: 'online_all_done', color: COLORS.gold, outline: 'blue' }),
  ),
);

export class RelatedOnLineReward extends popUpOf(layout)<undefined> {}
