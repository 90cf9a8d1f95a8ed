/*
 * Builds the tree of the mode selection screen: backgrounds, the paged row for the cards, arrows,
 * switches, the top bar and the layer shown during a search. The row begins without cards; CardRow
 * adds them to the content node at run time. The pieces that depend on the mode are all built at
 * once and mostly begin inactive, for the view to choose between.
 */
import { DESIGN_SIZE, Layout, Mask, PageIndicator, PageView } from '@/engine';
import {
  ACROSS,
  column,
  dimmer,
  fullScreen,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  link,
  lozenges,
  picture,
  row,
  scene,
  skeleton,
  spinner,
  TAB,
  tabBar,
  tabFaces,
  tapArea,
  use,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';
import type { SchemaParams } from './choice';
import { CARD, schemaPicture, skySpine } from './modeArt';

/**
 * The visible window of the row. Its height and y also place the content and the arrows, so they
 * follow when it changes.
 */
const ROW = { w: DESIGN_SIZE.width, h: 1032, y: -96 };
/** Lets the first and the last card rest in the middle. */
const ROW_MARGIN = (ROW.w - CARD.w) / 2;

/** One half of a switch. The view shows its slab, since a tap may be refused. */
const choice = <Name extends string>(name: Name, text: string, icon: string) =>
  tapArea(`${name}Btn`, TAB, ...tabFaces(`${name}BtnState`, name, { text, icon: schemaPicture(icon) }));

/**
 * The content node is anchored at its left and starts at the window's left edge, so it grows to
 * the right as cards are added, 20 apart. The arrows begin at opacity 0 and are faded in by
 * CardRow once it knows which end the row is at. The Blitz and Magic bar shares its place with the
 * one for two or four players, so one of them has to be inactive. Around the close icon lies a
 * larger tap area at the same x, 114 by 104.
 */
const layout = fullScreen(
  'SchemaView',
  scene('bgSpr', schemaPicture('bg')),
  lozenges(),
  skeleton('bgEffectBlitz', { src: skySpine('blitz'), animation: 'idle', active: false }),
  skeleton('bgEffectBlitzMagic', { src: skySpine('magic'), animation: 'idle', active: false }),
  skeleton('bgEffectBlitzGoldRush', { src: skySpine('goldrush'), animation: 'idle', active: false }),
  group(
    'pageViewer',
    {
      ...ROW,
      pin: ACROSS,
      with: [use(PageView, { content: link('content'), indicator: link('indicator', PageIndicator) }), use(Mask)],
    },
    group(
      'View',
      { w: ROW.w, h: ROW.h },
      group('content', {
        x: -ROW.w / 2,
        h: ROW.h,
        anchor_x: 0,
        with: [use(Layout, { resize: 'container', spacingX: 20, paddingLeft: ROW_MARGIN, paddingRight: ROW_MARGIN })],
      }),
    ),
    row(
      'indicator',
      { y: -428, gap: 16, turns: 'self', with: [use(PageIndicator, { dot: link('Dot') })] },
      picture('Dot', { src: kitPicture('disc'), size: 18, active: false }),
    ),
  ),
  iconButton('arrowLeftBtn', 'back', { x: -310, y: ROW.y, h: 92, opacity: 0 }),
  iconButton('arrowRightBtn', 'forward', { x: 310, y: ROW.y, h: 92, opacity: 0 }),
  group(
    'ordinary',
    { y: 482 },
    group(
      'switchNode',
      {},
      tabBar(
        'switchQuickPlay',
        { turns: 'self' },
        choice('switchBlitz', 'word_blitz', 'icon-blitz'),
        choice('switchMagic', 'modes_magic', 'icon-magic'),
      ),
      tabBar(
        'switchGoldrush',
        { turns: 'self', active: false },
        choice('switch2P', 'modes_two_players', 'icon-two'),
        choice('switch4P', 'modes_four_players', 'icon-four'),
      ),
    ),
  ),
  column(
    'gridTop',
    { w: DESIGN_SIZE.width, gap: 0, anchor_y: 1, pin: { top: 0 } },
    group('fringeMc', { w: DESIGN_SIZE.width, h: 1 }),
    group(
      'areaMc',
      { w: DESIGN_SIZE.width, h: 104 },
      group('balances', { x: -110, turns: 'self' }, ...balanceZones()),
      tapArea('close2Btn', { x: 303, w: 114, h: 104, turns: 'self' }),
      iconButton('closeBtn', 'close', { x: 303, turns: 'self' }),
    ),
  ),
  group(
    'matchingBg',
    { pin: 'fill', active: false },
    dimmer(),
    group(
      'matchingMc',
      {},
      spinner('matchingSp', { size: 200 }),
      glyph('matchAvatar', 'user', { size: 88, motion: 'pulse' }),
      label('matchingSolve', { text: 'modes_searching', y: -150, w: 600, size: 34 }),
    ),
  ),
);

/**
 * Ties the parameters of an opener to the bound nodes, so that the view gets both from one base
 * class.
 */
export class RelatedSchemaView extends bindingOf(layout)<SchemaParams> {}
