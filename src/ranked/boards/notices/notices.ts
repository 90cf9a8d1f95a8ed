/*
 * Holds both leaderboard notices whole: layouts, bindings and the classes that fill them.
 * RankResultNotify is a pop-up that stays until its button is tapped. RankUpdateNotify needs no
 * input: a tween started in initUI fades it in and out and then removes it by its screen id. Fixed
 * wording comes from text keys in the layouts, and the place itself is worded by say when the
 * message arrives.
 */
import { tween } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { ribbon } from '@/game/settlement/look/frame';
import { SettleSound } from '@/game/settlement/look/settlementArt';
import type { LeaderboardPlaceChange, LeaderboardResult } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import {
  button,
  COLORS,
  column,
  dimmer,
  fullScreen,
  glyph,
  group,
  label,
  notice,
  picture,
  rays,
  row,
  skeleton,
  TONES,
} from '@/ui/kit';
import { showProp } from '@/ui/rewards/showProp';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { BoardSpine, boardPicture, CLIMB_SOUND } from '../boardArt';

/**
 * Used for both fades, so the notice lasts 0.5 + 2 + 0.5 = 3 seconds in all.
 */
const FADE_SECONDS = 0.5;
const HOLD_SECONDS = 2;
const CHANGE_GAP = 20;

/**
 * Labels with a text key are worded by the layout, while rankTxt has none because initUI writes
 * it. The picture and the skeleton for the reward share one spot, with the skeleton inactive at
 * first.
 */
const result = fullScreen(
  'RankResultNotify',
  dimmer('Dimmer', 0.92),
  skeleton('Ribbons', { src: BoardSpine.streamers, animation: 'animation' }),
  column(
    'container',
    { w: 720, gap: 28 },
    group(
      'Place',
      { w: 720, h: 600 },
      rays('Rays', { y: -40, size: 720, alpha: 0.55 }),
      ribbon('Ribbon', 'win', { y: 236 }),
      label('Title', { text: 'translate_20', y: 248, w: 410, size: 50, outline: 'orange' }),
      label('Praise', { text: 'rank_well_done', y: 148, w: 640, size: 32, outline: 'night' }),
      picture('Cup', { src: boardPicture('cup'), y: -40, motion: 'bob' }),
      label('rankTxt', { y: -242, w: 560, size: 84, color: COLORS.gold, outline: 'night' }),
    ),
    notice(
      'rewardNode',
      { w: 440, h: 276 },
      label('Caption', { text: 'rank_your_reward', y: 100, w: 400, size: 30, color: COLORS.gold }),
      picture('rewardSpr', { y: -26, size: 182 }),
      skeleton('rewardSpine', { y: -26, scale: 1.3, active: false }),
    ),
    button('goodBtn', { text: 'translate_23', w: 320, h: 100 }),
  ),
);

/**
 * The name container must stay the same as that of the column in the layout.
 */
export class RelatedRankResultNotify extends popUpOf(result, 'container')<LeaderboardResult> {}

/** Nothing in it listens or blocks, so play goes on beneath it. */
const change = fullScreen(
  'RankUpdateNotify',
  notice(
    'container',
    { w: 660, h: 156, pin: { top: 20 }, turns: 'children' },
    skeleton('Climb', { src: BoardSpine.climb, animation: 'animation', x: -246 }),
    label('Heading', { text: 'rank_new_place', x: 56, y: 48, w: 480, size: 24, color: COLORS.mist }),
    label('rankTypeTxt', { x: 56, y: 12, w: 480, size: 30, overflow: 'clamp' }),
    group(
      'Place',
      { x: 56, y: -38 },
      label('rankTxt', { size: 44, color: COLORS.gold }),
      row(
        'layout',
        { anchor_x: 0, gap: 0, active: false },
        glyph('arrowUp', 'down', { angle: 180, color: TONES.green.light }),
        glyph('arrowDown', 'down', { color: TONES.red.light }),
        label('lastRankTxt', { w: 84, size: 30, align: 'left' }),
      ),
    ),
  ),
);

export class RelatedRankUpdateNotify extends bindingOf(change)<LeaderboardPlaceChange> {}

/** The place on which the player finished a period, and the item that it has brought. */
export class RankResultNotify extends RelatedRankResultNotify {
  override initUI({ rank, rewardProps }: LeaderboardResult): void {
    this.rankTxt.string = say('rank_place', rank);
    // Hides the caption together with the item when the result brings no reward.
    this.rewardNode.active = rewardProps !== undefined;
    if (rewardProps) {
      // Only the first key is drawn, and JavaScript lists integer keys in ascending order, so of
      // several item ids the lowest is shown. An empty record or a key such as ../x gives NaN,
      // which becomes item 0.
      const [id] = Object.keys(rewardProps);
      void showProp({ iconSpr: this.rewardSpr, iconSpine: this.rewardSpine }, Number(id) || 0);
    }
    void veltro.audio.playEffect(SettleSound.win);
  }

  override initEvent(on: boolean): void {
    // The same call serves both ways: the on flag is passed straight through to wireTaps with the
    // button's handler.
    this.wireTaps(on, { goodBtn: this.uiAniClose });
  }
}

/** Tells in passing of the player's new place on a board. */
export class RankUpdateNotify extends RelatedRankUpdateNotify {
  /**
   * The default makes a message without a last place look like one with -1, and each check below
   * treats a negative last place as none.
   */
  override initUI({ rankName, rankNo, lastRankNo = -1 }: LeaderboardPlaceChange): void {
    // Has to be 0 before the tween starts, since the first step fades from the current opacity up
    // to 255.
    this.container.opacity = 0;
    tween(this.container)
      .to(FADE_SECONDS, { opacity: 255 })
      .delay(HOLD_SECONDS)
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => veltro.gui.remove(UIID.RankUpdateNotify))
      .start();
    this.rankTypeTxt.string = rankName;
    this.rankTxt.string = say('rank_place', rankNo);
    // Places count downwards to the best, so the sign is the direction: 9 to 5 gives 4 for a
    // climb, and 0 to 9 gives -9 for a fall.
    const climbed = lastRankNo - rankNo;
    // A frame later, when the place's label has its width.
    if (lastRankNo >= 0 && climbed !== 0) this.scheduleOnce(() => this.showChange(climbed));
    // Plays for a climb and for a player with no earlier place. A fall or an unchanged place stays
    // silent.
    if (lastRankNo < 0 || climbed > 0) void veltro.audio.playEffect(CLIMB_SOUND);
  }

  /**
   * Expects a change other than 0, which the caller has checked; with 0 the row would appear with
   * neither arrow.
   */
  private showChange(climbed: number): void {
    this.layout.active = true;
    // The place's label is centred and the row is anchored at its left end, so half the label's
    // width plus the gap puts the row just past the text. A label 80 wide puts it at 40 + 20 = 60.
    this.layout.x = this.rankTxt.node.w / 2 + CHANGE_GAP;
    this.arrowUp.active = climbed > 0;
    this.arrowDown.active = climbed < 0;
    // The arrow carries the direction, so the number is shown without its sign.
    this.lastRankTxt.string = String(Math.abs(climbed));
  }
}
