import { BlockInput, DESIGN_SIZE, Layout, Mask, PageIndicator, PageView } from '@/engine';
import {
  COLORS,
  column,
  dimmer,
  FULL_SCREEN,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  link,
  picture,
  prefab,
  row,
  skeleton,
  slab,
  spinner,
  type Tone,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '../widgets/balances.layout';
import type { SchemaParams } from './entrances';
import { CARD, schemaPicture, skySpine } from './modeArt';

const ROW = { w: DESIGN_SIZE.width, h: 960, y: -60 };
const CARD_Y = -96;
/** Lets the first and the last card rest in the middle. */
const ROW_MARGIN = (ROW.w - CARD.w) / 2;
const SWITCH = { w: 250, h: 72 };

/** One half of a switch: quiet type, under a slab that shows while it is chosen. */
const choice = <Name extends string>(name: Name, side: -1 | 1, text: string, tone: Tone, icon: string) => {
  const face = { text, size: 30, x: 28, w: SWITCH.w - 104 };
  const badge = { src: schemaPicture(icon), size: 52, x: 42 - SWITCH.w / 2 };
  return tapArea(
    `${name}Btn`,
    { ...SWITCH, x: side * (SWITCH.w / 2 + 2) },
    picture('Icon', { ...badge, alpha: 0.6 }),
    label('Caption', { ...face, color: COLORS.mist }),
    slab(
      `${name}BtnState`,
      { ...SWITCH, tone, active: false },
      picture('Icon', { ...badge, y: 4 }),
      label(name, { ...face, y: 4, outline: tone }),
    ),
  );
};

const switchWell = { w: SWITCH.w * 2 + 20, h: SWITCH.h + 14, radius: 32, alpha: 0.8 } as const;

const layout = prefab(
  'SchemaView',
  FULL_SCREEN,
  picture('bgSpr', { src: schemaPicture('bg'), fit: 'stretch', pin: 'fill', with: [use(BlockInput)] }),
  picture('Lozenges', { src: kitPicture('lozenges'), fit: 'tile', pin: 'fill' }),
  skeleton('bgEffectBlitz', { src: skySpine('blitz'), animation: 'idle', active: false }),
  skeleton('bgEffectBlitzMagic', { src: skySpine('magic'), animation: 'idle', active: false }),
  skeleton('bgEffectBlitzGoldRush', { src: skySpine('goldrush'), animation: 'idle', active: false }),
  group(
    'pageViewer',
    { ...ROW, with: [use(PageView, { content: link('content'), indicator: link('indicator', PageIndicator) })] },
    group(
      'View',
      { w: ROW.w, h: ROW.h + 72, y: CARD_Y - ROW.y, with: [use(Mask)] },
      group('content', {
        x: -ROW.w / 2,
        h: ROW.h + 72,
        anchor_x: 0,
        with: [use(Layout, { resize: 'container', spacingX: 20, paddingLeft: ROW_MARGIN, paddingRight: ROW_MARGIN })],
      }),
    ),
    row(
      'indicator',
      { y: -464, gap: 16, with: [use(PageIndicator, { dot: link('Dot') })] },
      picture('Dot', { src: kitPicture('disc'), size: 18, active: false }),
    ),
  ),
  iconButton('arrowLeftBtn', 'back', { x: -310, y: CARD_Y, h: 92, opacity: 0 }),
  iconButton('arrowRightBtn', 'forward', { x: 310, y: CARD_Y, h: 92, opacity: 0 }),
  group(
    'ordinary',
    { y: 482 },
    group(
      'switchNode',
      {},
      well(
        'switchQuickPlay',
        switchWell,
        choice('switchBlitz', -1, 'word_blitz', 'green', 'icon-blitz'),
        choice('switchMagic', 1, 'modes_magic', 'pink', 'icon-magic'),
      ),
      well(
        'switchGoldrush',
        { ...switchWell, active: false },
        choice('switch2P', -1, 'modes_two_players', 'orange', 'icon-two'),
        choice('switch4P', 1, 'modes_four_players', 'orange', 'icon-four'),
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
      group('balances', { x: -110 }, ...balanceZones()),
      tapArea('close2Btn', { x: 303, w: 114, h: 104 }),
      iconButton('closeBtn', 'close', { x: 303 }),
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

export class RelatedSchemaView extends bindingOf(layout)<SchemaParams> {}
