/*
 * Lays out the task screen: a fixed header 560 high with the countdown, the milestone bar and the
 * strip for day tabs, and a scrolling list below it. The tabs, rows and chests are not here;
 * TaskView adds them to `menu`, `content` and the three mounts once the records have come. The
 * spinner starts visible and the empty notice hidden, and filling the screen settles both.
 */
import {
  COLORS,
  emptyState,
  fullScreen,
  glyph,
  group,
  iconButton,
  label,
  MARGIN,
  picture,
  row,
  scene,
  scrollArea,
  spinner,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ribbon } from '../shared/prizePanel.layout';
import { alongBar, stageBar } from '../shared/stageBar.layout';

const HEADER = 560;
const LIST = { w: 720, h: 1280 - HEADER };
const GOALS = [5, 10, 15];

/**
 * Goals stand at equal steps, whatever their values: 5 at 1/3 of the bar, 10 at 2/3 and 15 at its
 * end.
 */
const goalLabel = (goal: number, index: number) =>
  label('Goal', { string: String(goal), x: alongBar((index + 1) / GOALS.length), y: -48, size: 26, outline: 'night' });

/**
 * `place` counts from 1, so holder 3 stands at the end of the bar, under the label 15. The holder
 * takes the touches and scales, while the mount inside it can be emptied and given a new chest.
 */
const holder = <Place extends 1 | 2 | 3>(place: Place) =>
  group(`holder${place}`, { x: alongBar(place / GOALS.length), y: 26, w: 112, h: 112 }, group(`mount${place}`));

const layout = fullScreen(
  'TaskView',
  scene('Sky', 'ui/gui/task/sky'),
  group(
    'panel',
    { w: 720, h: HEADER, pin: { top: 0 } },
    picture('List', { src: 'ui/gui/task/list', x: -250, y: 96, size: 150, motion: 'sway' }),
    picture('Goal', { src: 'ui/gui/task/goal', x: 250, y: 96, size: 150, motion: 'bob' }),
    ribbon('orange', 'translate_82', { y: 190, scale: 0.92 }),
    well(
      'Clock',
      { y: 96, w: 260, h: 52 },
      glyph('Icon', 'clock', { x: -100, size: 32, color: COLORS.gold }),
      label('timeTxt', { string: '00:00:00', x: 18, w: 196 }),
    ),
    well(
      'milestones',
      { y: -72, w: 672, h: 180, radius: 32, alpha: 0.45, turns: 'children' },
      stageBar('progress', 'progressTop', 'yellow', -48),
      picture('Star', { src: 'ui/gui/task/star', x: alongBar(0) - 20, y: -46 }),
      ...GOALS.map(goalLabel),
      holder(1),
      holder(2),
      holder(3),
    ),
    well('Strip', { y: -224, w: 680, h: 88, radius: 32 }, row('menu', { gap: 0, turns: 'self' })),
  ),
  scrollArea('scroller', { ...LIST, content: 'content', gap: 12, padding: 8, pin: { top: HEADER, bottom: 0 } }),
  spinner('waiting', { y: -240 }),
  emptyState('empty', { y: -240, text: 'task_none', type: { outline: 'night' }, active: false }),
  iconButton('backBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
);

export class RelatedTaskView extends bindingOf(layout)<undefined> {}
