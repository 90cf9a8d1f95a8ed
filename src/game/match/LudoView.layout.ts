/*
 * Lays out the frame around a match: a top bar with balances and prizes, a folding menu, and a
 * bottom bar for talking. The match itself goes into the empty gameCont between the backdrop and
 * the bars. Several parts start inactive, so they stay hidden until the view activates them.
 */
import { Layout } from '@/engine';
import {
  backdrop,
  button,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  picture,
  row,
  tapArea,
  tappable,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';
import { menuFact, menuTile } from '../board/menu.layout';
import { foldMenu } from './foldMenu.layout';
import { MatchPicture, MENU_SIZE } from './matchArt';
import { MICROPHONE_PLACE, talkControls } from './talkControls.layout';

/**
 * Both fields are optional, and the view may also be opened with no parameters at all.
 */
export interface LudoViewParams {
  /** The clock's uptime when the search began. */
  startMatchingTime?: number;
  newPlayerGame?: boolean;
}

const BAR_HEIGHT = 80;
/**
 * Shared by the buttons and the balances, so that they stay on one line.
 */
const BAR_Y = -4;

/** Hangs its rows from the top edge, under a spacer that clears the notch. */
const fromTop = {
  w: 720,
  anchor_y: 1,
  pin: { top: 0 },
  with: [use(Layout, { type: 'vertical', resize: 'container' })],
};

/**
 * The prize bubble is 244 high and centred at -160, so its top is at -38, just inside the bar's
 * lower edge at -40. Its button and the bubble both start hidden.
 */
const topBar = group(
  'gridTop',
  fromTop,
  group('fringeMc', { w: 720, h: 1 }),
  group(
    'hall-top-bar',
    { w: 720, h: BAR_HEIGHT },
    group(
      'Area',
      { w: 720, h: BAR_HEIGHT, turns: 'children' },
      iconButton('foldBtn', 'menu', { x: -303, y: BAR_Y }),
      button('rewardBtn', {
        tone: 'violet',
        icon: MatchPicture.trophy,
        w: 66,
        h: 66,
        x: -225,
        y: BAR_Y,
        active: false,
      }),
      group('balances', { x: 114, y: BAR_Y }, ...balanceZones()),
      group(
        'rewardInfo',
        { y: -160, active: false },
        picture('rewardBgBtn', {
          src: MatchPicture.prizeBubble,
          fit: 'stretch',
          w: 208,
          h: 244,
          with: tappable({ zoomScale: 1, feedback: 'none' }),
        }),
        row('rewardContainer', { y: -6, h: 190, gap: 8, padding: 36 }),
      ),
    ),
  ),
);

/**
 * Tiles are 176 wide and centred at -96 and 96, which leaves a gap of 16 and a total width of 368,
 * the same as the well. Rows at 12 and -112 leave 12 between tiles 112 high. A change to the tile
 * size means working these places out again.
 */
const menu = foldMenu(
  { h: MENU_SIZE.h, margin: 10 },
  well(
    'facts',
    { w: 368, h: 96, y: 130, turns: 'children' },
    ...menuFact('varNameTxt', 'lable_variation', 'variationTxt', 21),
    ...menuFact('playersTxt', 'translate_281', 'playersCountTxt', -21),
  ),
  menuTile('rulesBtn', 'btn_rules', kitPicture('glyph-book'), 'blue', { x: -96, y: 12 }),
  menuTile('settingBtn', 'title_settings', kitPicture('glyph-settings'), 'blue', { x: 96, y: 12 }),
  menuTile('quitBtn', 'match_quit', kitPicture('glyph-exit'), 'red', { x: -96, y: -112 }),
  menuTile('eventBtn', 'translate_361', MatchPicture.cards, 'orange', { x: 96, y: -112 }),
  iconButton('warnBtn', 'close', { x: 250, y: 166 }),
);

/**
 * The hidden tap area shares the microphone's place and comes after the talk controls, so it
 * covers the microphone once activated.
 */
const bottomBar = group(
  'bottomBar',
  { pin: 'fill' },
  ...talkControls,
  tapArea('voiceTipBtn', { ...MICROPHONE_PLACE, active: false }),
);

/**
 * Listed from back to front: the match lies over the backdrop, and the menu comes last so that it
 * unfolds over both bars.
 */
const layout = fullScreen('LudoView', backdrop(), group('gameCont', { pin: 'fill' }), bottomBar, topBar, menu);

/**
 * Node names in the layout become fields of this class, so renaming a node also changes what the
 * view must read.
 */
export class RelatedLudoView extends bindingOf(layout)<LudoViewParams | undefined> {}
