/*
 * Lays out the players' pop-up and its row, and turns both into base classes whose fields are the
 * named nodes. Renaming a node therefore renames a field for the views. The scroll view finds its
 * content by the path `view/content`, so those two names and their nesting must stay in step with
 * the link.
 */
import { Mask, ScrollView } from '@/engine';
import type { TourPlayerData } from '@/model/wire/ludo';
import { COLORS, column, dimmer, fullScreen, group, label, link, plate, prefab, use } from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { FRAME_HEADING, gilded, heading, hollow } from '../look/arena.layout';

const ROW = { w: 520, h: 96 };
const LIST = { w: ROW.w, h: 830 };
/**
 * Shared by both name labels, so that they overlap exactly and either can stand in for the other.
 */
const NAME = { x: 54, w: 372, size: 32, align: 'left' } as const;

const item = prefab(
  'RacePlayerItem',
  ROW,
  hollow('Row', ROW),
  plate('lightNode', { ...ROW, color: COLORS.cream }),
  group('head', { x: -200, w: 160, h: 132, scale: 0.72 }),
  label('nameSelfTxt', { ...NAME, color: COLORS.ink }),
  label('nameOtherTxt', NAME),
);

const list = fullScreen(
  'RacePlayeListView',
  dimmer('mask'),
  gilded(
    { w: 584, h: 950, y: -10 },
    group(
      'scrollView',
      { ...LIST, y: -16, with: [use(ScrollView, { content: link('view/content') })] },
      group('view', { ...LIST, with: [use(Mask)] }, column('content', { ...LIST, y: LIST.h / 2, anchor_y: 1, gap: 8 })),
    ),
    heading({ text: 'translate_523', ...FRAME_HEADING }),
  ),
);

export class RelatedRacePlayerItem extends bindingOf(item)<TourPlayerData> {}
export class RelatedRacePlayeListView extends popUpOf(list, 'container')<undefined> {}
