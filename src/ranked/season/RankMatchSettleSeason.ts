/*
 * Shows the rank on which a season ended and the rewards it paid, over a tree whose nodes the
 * class reaches by name. Opening fills everything from the SeasonResult handed in, plays the
 * winning sound and reports to the server that the result was seen. Nothing is fetched for
 * display, so the popup depends on the data being complete, with rewards a list even when it is
 * empty.
 */
import { veltro } from '@/framework/veltro';
import { confetti, ribbon, ribbonText } from '@/game/settlement/look/frame';
import { SettleSound } from '@/game/settlement/look/settlementArt';
import { Apps } from '@/model/Apps';
import type { SeasonResult } from '@/model/records/popupMessages';
import {
  button,
  COLORS,
  dimmer,
  fullScreen,
  group,
  iconButton,
  label,
  MARGIN,
  notice,
  picture,
  rays,
  row,
  scrollArea,
} from '@/ui/kit';
import { isLegend, numberOf } from '@/ui/ranks/ladder';
import { fillRewardArea } from '@/ui/rewards/rewardCells';
import { popUpOf } from '@/ui/view/bindingOf';
import { danName, danOf, NEVER_PLAYED, showEmblem } from '../look/emblem';

/**
 * Where initUI puts danTxt within the emblem: low on it for a dan, above its upper edge for a
 * legend.
 */
export const NUMBER_Y = { dan: -80, legend: 186 };
/**
 * Four rewards still fit contentSingle; with a fifth they are shown in contentMost, inside the
 * scroller.
 */
const MOST_IN_ROW = 4;
/** The request for the season's rewards that carries it tells the server that the result has been shown. */
const RESULT_SEEN = 1;

const layout = fullScreen(
  'RankMatchSettleSeason',
  dimmer('Dimmer', 0.94),
  confetti('Cheers'),
  group(
    'panel',
    {},
    rays('Rays', { y: 130, size: 820, alpha: 0.55 }),
    ribbon('Ribbon', 'win', { y: 480 }),
    ribbonText('Title', 'win', 'translate_20', { y: 492 }),
    label('Praise', { text: 'translate_21', y: 392, w: 640, size: 32, outline: 'night' }),
    picture('danSpr', { y: 126, size: 350 }, label('danTxt', { outline: 'night', size: 68, y: NUMBER_Y.dan, w: 240 })),
    label('danNameTxt', { y: -66, w: 480, size: 44, color: COLORS.gold, outline: 'night' }),
    notice(
      'rewards',
      { y: -258, w: 648, h: 276 },
      label('Caption', { text: 'translate_22', y: 98, w: 560, size: 30, color: COLORS.gold }),
      row('contentSingle', { y: -24, gap: 20, turns: 'self' }),
      scrollArea('scroller', {
        y: -28,
        w: 572,
        h: 188,
        columns: 4,
        gap: 20,
        content: 'contentMost',
        turns: 'children',
      }),
    ),
    button('goodBtn', { text: 'translate_23', y: -486, w: 320, h: 100 }),
  ),
  iconButton('closeBtn', 'close', { pin: { top: MARGIN, right: MARGIN }, turns: 'self' }),
);

export class RelatedRankMatchSettleSeason extends popUpOf(layout)<{ data: SeasonResult }> {}

/** The dan on which the player finished a season, and what it has paid. */
export class RankMatchSettleSeason extends RelatedRankMatchSettleSeason {
  override initUI({ data }: { data: SeasonResult }): void {
    // Not awaited, so the texts below are set whether or not the picture has arrived.
    void showEmblem(this.danSpr, data.rankCode);
    this.danNameTxt.string = danName(data.rankCode);
    // A rank code that cannot be read counts as never played and leaves the number blank, where
    // numberOf would have nothing sensible to give.
    this.danTxt.string = danOf(data.rankCode) === NEVER_PLAYED ? '' : String(numberOf(data));
    // The label is laid out at the dan height, so a legend's number has to be moved.
    this.danTxt.node.y = isLegend(data) ? NUMBER_Y.legend : NUMBER_Y.dan;
    // Hides the whole notice with its caption, so that a season without rewards shows no empty
    // frame.
    this.rewards.active = data.rewards.length > 0;
    const area = { row: this.contentSingle, grid: this.contentMost, scroller: this.scroller, mostInRow: MOST_IN_ROW };
    fillRewardArea(area, data.rewards);
    void veltro.audio.playEffect(SettleSound.win);
    // The reply is not used here, and a failure is dropped because the player can do nothing about
    // it. The server may then tell the result again at a later sign-in.
    Apps.rankMatchProxy.reqSeasonRewardConfig(RESULT_SEEN).catch(() => {});
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { goodBtn: this.uiAniClose });
  }
}
