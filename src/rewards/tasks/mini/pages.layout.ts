/** The pages of the small banner. */
import type { HomeWindow } from '@/net/api/hall';
import {
  badge,
  button,
  COLORS,
  group,
  label,
  picture,
  prefab,
  row,
  scrollArea,
  skeleton,
  slab,
  type Tone,
  tapArea,
} from '@/ui/kit';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import { bindingOf } from '@/ui/view/bindingOf';

/**
 * The carousel takes the same size, so a page fills its view exactly.
 */
export const PAGE = { w: 520, h: 168 };

/** What every page stands on. */
const face = (tone: Tone) => tapArea('detailBtn', { ...PAGE, zoomScale: 1 }, slab('Face', { ...PAGE, tone }));

const title = (text: string, tone: Tone) => label('Title', { text, y: 54, w: 240, color: COLORS.gold, outline: tone });

/**
 * The shared form of the two pack pages. `art` is a file name under ui/gui/task, so 'level-packs'
 * becomes ui/gui/task/level-packs, and the three texts are language keys in the order heading,
 * tag, line.
 */
const poster = (name: string, tone: Tone, art: string, [heading, tag, line]: readonly [string, string, string]) =>
  prefab(
    name,
    PAGE,
    face(tone),
    picture('Art', { src: `ui/gui/task/${art}`, x: -176, y: 6, motion: 'sway' }),
    label('Heading', { text: heading, x: 64, y: 36, w: 340, size: 42, outline: tone }),
    badge('Tag', { text: tag, tone: 'red', x: -20, y: -28, w: 140, h: 48, type: { size: 28 } }),
    label('Line', { text: line, x: 146, y: -26, w: 170, size: 34, color: COLORS.gold, outline: tone }),
  );

const shortcut = prefab(
  'TaskMiniPage0',
  PAGE,
  face('green'),
  picture('Art', { src: 'ui/gui/task/list', x: -170, y: 6, size: 140 }),
  label('Heading', { text: 'translate_176', x: 70, y: 6, w: 320, size: 42, outline: 'green' }),
);

/**
 * Several parts share a place because `updateUI` shows them by status. The progress text and the
 * claim button both stand at the right: the first is for tasks not started or under way, the
 * second for claimable ones. The finish animation lies at the same point as the reward and joins
 * it when there is something to claim. `allClear` takes the middle once everything is claimed,
 * when the reward, texts and button are hidden.
 */
const task = prefab(
  'TaskMiniPage1',
  PAGE,
  face('blue'),
  title('translate_80', 'blue'),
  skeleton('finishAni', { src: 'ui/gui/task/finish', animation: 'default', x: -186, y: 4, turns: 'self' }),
  group('rewardHolder', { x: -186, y: 4, scale: 0.8, turns: 'self' }),
  label('descTxt', { y: -12, w: 230, h: 88, size: 24, outline: 'blue' }),
  label('progressTxt', { x: 186, y: 4, w: 120, size: 32, outline: 'blue', turns: 'self' }),
  button('receiveBtn', { x: 184, y: 4, w: 128, h: 72, size: 26, text: 'translate_86', turns: 'self' }),
  row(
    'allClear',
    { y: -14, turns: 'self' },
    picture('Seal', { src: 'ui/gui/task/done', size: 76 }),
    label('Words', { text: 'translate_87', size: 40, outline: 'blue' }),
  ),
);

/**
 * The row and the scrolling grid have the same centre, so the rewards appear in the same spot
 * whichever of them is filled.
 */
const starterPack = prefab(
  'TaskMiniPage2',
  PAGE,
  face('pink'),
  title('translate_81', 'pink'),
  row('contentSingle', { y: -16 }),
  scrollArea('scroller', { y: -16, w: 320, h: 76, horizontal: true, content: 'contentMost' }),
);

const levels = poster('TaskMiniPage3', 'violet', 'level-packs', ['translate_179', 'translate_180', 'translate_181']);
const ranks = poster('TaskMiniPage4', 'orange', 'rank-packs', ['translate_196', 'translate_197', 'translate_198']);

export class RelatedTaskMiniPage0 extends bindingOf(shortcut)<undefined> {}
/**
 * `ui` is optional because the page can also stand alone, outside the carousel, as it does in the
 * gallery.
 */
export class RelatedTaskMiniPage1 extends bindingOf(task)<{ data: HomeWindow; ui?: BaseReflection }> {}
/**
 * The rewards come from whoever adds the page; the layout holds only empty places for them.
 */
export class RelatedTaskMiniPage2 extends bindingOf(starterPack)<{ rewards: readonly RewardRecord[] }> {}
/**
 * Needs no params: the words and picture are fixed in the poster, so the carousel adds it without
 * data.
 */
export class RelatedTaskMiniPage3 extends bindingOf(levels)<undefined> {}
export class RelatedTaskMiniPage4 extends bindingOf(ranks)<undefined> {}
