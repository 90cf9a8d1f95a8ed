/*
 * Holds the fixed tree of the ladder screen: scenery, a scroll area, a header, and a reward panel
 * at the foot that can be folded. The ladder itself is not in it, as the scroll's content starts
 * empty and the patterns for its steps lie inactive in a group of their own. The scroll area is
 * pinned between the header and the folded panel, so the height constants tie these parts
 * together.
 */
import { BlockInput, Layout, Mask } from '@/engine';
import {
  ACROSS,
  banner,
  button,
  COLORS,
  column,
  fullScreen,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  picture,
  plate,
  scrollArea,
  TONES,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { chestPicture, rankedPicture } from '../look/rankedArt';
import { scenery } from '../look/shared';
import { REWARD_ROW } from './RMStageRewardItemReflex';

/**
 * Sub-ranks count down as the player climbs. By the tests, dan 1 with sub-rank 5 has one step
 * reached, and with sub-rank 1 it has five.
 */
export interface StageParams {
  /** The player's dan. */
  curLevelMax: number;
  /** The player's sub-rank. */
  curLevelMin: number;
}

/**
 * The reward container is pinned 99 from the panel's top and 77 from its foot. Folded, that leaves
 * 319 - 176 = 143, room for one row of 136. Unfolded, it leaves 974, and six rows need 816. A
 * change to the row's height or to those pins has to be checked against both numbers.
 */
export const PANEL_HEIGHT = { folded: 319, unfolded: 1150 };
/**
 * Used for the header and for the top pin of the scroll area, so that the ladder begins just where
 * the header ends.
 */
const HEADER_HEIGHT = 212;
/**
 * Inactive like the other patterns, so a copy has to be made active before it shows.
 */
const STEP = { w: 720, h: 96, active: false };
const DAN = { w: 720, h: 272, active: false };

/** The rope that the steps hang on: gold as far as the player has climbed. */
const rope = (h: number, reached: boolean, name = 'Rope') =>
  plate(name, { radius: 0, w: 14, h, color: reached ? TONES.yellow.base : COLORS.well });

/**
 * Each rope is as high as its item, 96 for a step and 272 for a dan, so stacked items show one
 * unbroken rope. A dan holds two ropes in the same place, with the gold one, Climbed, on top.
 * Hiding or shortening it bares the dark one beneath. A reached step has an empty CurNode, while a
 * step ahead has a label, Txt, in its place.
 */
const templates = group(
  'Templates',
  {},
  group(
    'itemDan',
    DAN,
    group('Ropes', {}, rope(DAN.h, false), rope(DAN.h, true, 'Climbed')),
    picture('Halo', { src: kitPicture('halo'), size: 360, y: 16, alpha: 0.45 }),
    group('CurNode', { y: 16 }),
    picture('Sprite', { size: 230, y: 20 }),
    well('Plate', { y: -106, w: 220, h: 48, alpha: 1 }, label('Name', { w: 196, color: COLORS.gold })),
    well(
      'Prize',
      { x: 220, y: 16, w: 124, h: 124, radius: 32, alpha: 0.4, turns: 'self' },
      picture('Chest', { size: 112 }),
    ),
    iconButton('TipBtn', 'info', { x: 220, y: -88, w: 56, h: 56, tone: 'blue', active: false, turns: 'self' }),
    tapArea(
      'Qipao',
      { x: 160, y: -190, w: 360, h: 112, zoomScale: 1, active: false, turns: 'self' },
      picture('Tail', { src: kitPicture('pointer'), x: 60, y: 62, angle: 180, color: COLORS.paper, turns: 'self' }),
      plate('Paper', { pin: 'fill', color: COLORS.paper }),
      label('Words', { text: 'translate_4', w: 328, h: 92, size: 24, color: COLORS.ink }),
    ),
  ),
  group(
    'itemReached',
    STEP,
    rope(STEP.h, true),
    group('CurNode'),
    picture('Step', { src: rankedPicture('step-reached') }),
  ),
  group(
    'itemNotReached',
    STEP,
    rope(STEP.h, false),
    picture('Step', { src: rankedPicture('step-ahead') }),
    label('Txt', { y: 2, w: 52, size: 34, outline: 'night' }),
  ),
  group(
    'cur',
    { w: 720, h: 140, active: false },
    picture('glow', { src: kitPicture('halo'), size: 190, color: COLORS.gold, motion: 'pulse' }),
    group('avatarLine', { turns: 'flip' }, picture('Line', { src: rankedPicture('marker'), x: -118 })),
    group('avatarNode', { x: -250, turns: 'self' }),
  ),
);

/**
 * With anchor_y at 0 and a pin at the bottom, a new height moves only the upper edge, so the panel
 * unfolds upward. The paper and the container are pinned to both edges and stretch with it, and
 * the mask cuts off rows that do not fit. BlockInput keeps touches on the panel from reaching the
 * ladder behind it.
 */
const rewardPanel = picture(
  'rewardPanel',
  {
    src: kitPicture('panel'),
    fit: 'stretch',
    w: 688,
    h: PANEL_HEIGHT.folded,
    anchor_y: 0,
    pin: { bottom: 8 },
    with: [use(BlockInput)],
  },
  plate('Paper', { radius: 32, color: COLORS.paper, pin: { top: 88, bottom: 66, left: 16, right: 16 } }),
  group(
    'rewardContainer',
    { w: REWARD_ROW.w + 8, pin: { top: 99, bottom: 77 }, with: [use(Mask)] },
    column('container', { w: REWARD_ROW.w, gap: 0 }),
  ),
  group(
    'heading',
    { pin: { top: 48 }, turns: 'children' },
    label('Title', { text: 'translate_45', x: -140, w: 340, size: 34, align: 'left', outline: 'violet' }),
    button(
      'btnAllReward',
      { x: 196, w: 256, h: 62, tone: 'orange', turns: 'children' },
      label('allRewardTxt', { x: -20, y: 2, w: 188, size: 26, outline: 'orange' }),
      group('btnArrow', { x: 98, y: 2 }, glyph('Up', 'down', { size: 32, angle: 180 })),
    ),
  ),
  label('Note', { text: 'translate_48', w: 632, size: 22, pin: { bottom: 26 } }),
  group(
    'triangle',
    { w: 40, h: 26, active: false },
    picture('Point', { src: kitPicture('pointer'), size: 24, angle: 180, color: COLORS.mist }),
  ),
);

/**
 * Stacks from the foot upward, so the first child added is the lowest step, and the content grows
 * with what it holds.
 */
const upward = use(Layout, { type: 'vertical', resize: 'container', verticalDirection: 'up' });

/**
 * The scroll area ends 303 above the bottom, while the folded panel reaches up to 8 + 319 = 327.
 * The ladder thus runs 24 behind the panel's edge and leaves no gap. The panel comes last so that,
 * unfolded, it lies over whatever it grows across.
 */
const layout = fullScreen(
  'RankMatchStage',
  scenery('Scenery', 'heights'),
  scrollArea(
    'scrollView',
    {
      w: 720,
      h: 740,
      padding: 20,
      content: 'stageContainer',
      pin: { top: HEADER_HEIGHT, bottom: PANEL_HEIGHT.folded - 16 },
    },
    group('content', { w: 720, with: [upward] }),
  ),
  templates,
  group(
    'Header',
    { w: 720, h: HEADER_HEIGHT, pin: { ...ACROSS, top: 0 } },
    plate('Ground', { radius: 0, color: COLORS.night, alpha: 0.85, pin: 'glassAbove' }),
    banner('Title', { text: 'translate_2', y: 44, h: 88 }),
    group(
      'promise',
      { y: -54, turns: 'children' },
      picture('Chest', { src: chestPicture('rm-chest-4'), x: -236, size: 88, motion: 'sway' }),
      label('Words', { text: 'translate_3', x: 44, w: 456, h: 76, size: 25, align: 'left' }),
    ),
    plate('Edge', { radius: 0, y: -HEADER_HEIGHT / 2, h: 4, pin: ACROSS, color: TONES.yellow.base }),
  ),
  iconButton('closeBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
  rewardPanel,
);

export class RelatedRankMatchStage extends bindingOf(layout)<StageParams> {}
