/*
 * Builds the tree of the advertisement screen: a progress bar, one cell for each entry of
 * AD_BOX_STEPS, a clock and the button that plays an advertisement. The cells are made from the
 * table, so their number and rewards follow it. The Watched marks and the grey face of the button
 * start hidden, and the screen switches them by name once it knows the count.
 */
import {
  badge,
  button,
  COLORS,
  dimmer,
  embed,
  fullScreen,
  glyph,
  grid,
  group,
  label,
  progressBar,
  slab,
  well,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { OnLineRewardItemReflex } from '../onlineChest/OnLineRewardItemReflex';
import { prizePanel } from '../shared/prizePanel.layout';
import { AD_BOX_STEPS } from './steps';

/**
 * Three cells of 180 with two gaps of 18 make 576, the width of the grid, so a wider cell needs a
 * wider grid.
 */
const STEP = { w: 180, h: 156 };
/**
 * The embedded cell is laid out at 120 by 104 and enlarged by this factor, which brings it back to
 * 180 by 156.
 */
const STEP_ZOOM = 1.5;
/**
 * Shared by the button and its grey face, so that one covers the other exactly.
 */
const WATCH = { w: 400, h: 100 };

/**
 * Names and badges count from 1 while the index counts from 0: the first entry becomes Step1 with
 * the number 1. Watched sits in the corner opposite the badge.
 */
const step = (data: (typeof AD_BOX_STEPS)[number], index: number) =>
  group(
    `Step${index + 1}`,
    { ...STEP, turns: 'children' },
    embed(
      'Cell',
      OnLineRewardItemReflex,
      { w: STEP.w / STEP_ZOOM, h: STEP.h / STEP_ZOOM, scale: STEP_ZOOM },
      { params: { data } },
    ),
    badge('Number', { string: String(index + 1), tone: 'violet', x: -68, y: 62, w: 46, h: 46, type: { size: 28 } }),
    slab(
      'Watched',
      { tone: 'green', x: 68, y: 62, w: 46, h: 46, active: false },
      glyph('Tick', 'check', { size: 34, y: 2 }),
    ),
  );

const layout = fullScreen(
  'WatchAdView',
  dimmer('Dimmer', 0.8),
  prizePanel(
    { h: 840, y: -100, tone: 'pink', heading: ['violet', 'translate_159'], crest: 'ui/gui/watchAd/crest' },
    label('Line', { y: 304, w: 580, size: 34, text: 'translate_160', outline: 'pink' }),
    progressBar('progressBar', { y: 242, w: 576, h: 34, tone: 'yellow', turns: 'self' }),
    grid('steps', { y: 26, w: 576, columns: 3, gap: 18, turns: 'self' }, ...AD_BOX_STEPS.map(step)),
    well(
      'clock',
      { y: -192, w: 240, h: 52, alpha: 0.45, turns: 'children' },
      glyph('Icon', 'refresh', { x: -88, size: 32, color: COLORS.gold }),
      label('clockTxt', { string: '00:00:00', x: 18, w: 170 }),
    ),
    button(
      'adBtn',
      { ...WATCH, y: -306, turns: 'children' },
      slab('adBtnGray', { ...WATCH, tone: 'slate', active: false }),
      glyph('Video', 'video', { x: -150, y: 4, size: 52 }),
      label('Caption', { x: -12, y: 4, w: 200, size: 36, text: 'translate_161', outline: 'night' }),
      label('adTxt', { x: 140, y: 4, w: 88, size: 32, color: COLORS.gold, outline: 'night' }),
    ),
  ),
);

export class RelatedWatchAdView extends popUpOf(layout)<undefined> {}
