/** Where the home page's controls lead, and what may stand in the way. */

import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ExternalLinks, GameMatchingMode, GoodsType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { followLink } from '@/platform/withoutHost';
import { askDailyMatch, openSignIn } from '@/ui/hall/dailyRewards';
import { reportButton } from '@/ui/hall/reportButton';
import { isFreeToPlay, showShopPage } from '@/ui/hall/wayfinding';
import { whileHere } from '@/ui/match/whileHere';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { forgetGoldRush } from '../modes/choice';
import type { RelatedHomePage } from './HomePage.layout';

const { General } = NativeUtils;

/** Says no with a toast. */
function hasLevel(level: number, refusal: string): boolean {
  // Reaching the level exactly is enough. The refusal's text receives the level that is needed.
  const reached = ModelLocator.user.level >= level;
  if (!reached) veltro.gui.toast(say(refusal, level));
  return reached;
}

/**
 * The tap is reported before the check, so refused taps count too. Gold Rush opens the same
 * screen, so an earlier choice of it is dropped first; otherwise it could carry over into a plain
 * quick game.
 */
function quickPlay(): void {
  reportButton('quick');
  if (!isFreeToPlay()) return;
  forgetGoldRush();
  veltro.gui.open(UIID.Schema);
}

function goldRush(): void {
  reportButton('bleed');
  // The order matters: a player who is not free to play is turned away before the level is looked
  // at, so the level toast does not appear as well. The Gold Rush event below is sent only when
  // the screen opens.
  if (!isFreeToPlay() || !hasLevel(ModelLocator.defaultInitCfg.goldRushUnlockLevel, 'translate_419')) return;
  veltro.gui.open(UIID.Schema, { mode: GameMatchingMode.GOLD_RUSH });
  FirebaseAnalysis.analytics('home_gold_rush');
}

function crush(): void {
  FirebaseAnalysis.analytics('home_crush');
  if (!isFreeToPlay() || !hasLevel(ModelLocator.defaultInitCfg.crushCfgInfo.crushLevelLimit, 'translate_551')) return;
  veltro.gui.open(UIID.CrushSpouseView);
  FirebaseAnalysis.analytics('home_crush');
}

/** The handler of a control that only opens a screen. */
const opens = (id: UIID, tell?: () => void) => () => {
  // Runs at the tap, not when the table is built. The report follows the request for the screen.
  veltro.gui.request(id);
  tell?.();
};

/**
 * Asks at every tap, since the answer can change while the page stands. A refusal stops before the
 * handler, so neither the screen nor its report happens.
 */
const unlessSearching = (handler: () => void) => () => isFreeToPlay() && handler();

/**
 * Handlers are keyed by the names of the controls, such as quickBtn among the cards and dailyMatch
 * in the header, so renaming a node means renaming its key. They hold the page and read its nodes
 * at the tap.
 */
export function homeControls(page: RelatedHomePage) {
  return {
    quickBtn: quickPlay,
    bleedBtn: goldRush,
    crushBtn: crush,
    vipRoomBtn: unlessSearching(opens(UIID.VIP, () => reportButton('vip_room'))),
    privacyBtn: unlessSearching(opens(UIID.PrivacyCreateDialog, () => reportButton('privacy'))),
    robotBtn: unlessSearching(opens(UIID.RobotMatch, () => FirebaseAnalysis.analytics('home_computer'))),
    offlineBtn: unlessSearching(opens(UIID.LofMatch)),
    raceBtn: opens(UIID.RaceRoomList, () => FirebaseAnalysis.analytics('home_tournament')),
    vipBtn: opens(UIID.BuyVIP, () => reportButton('vip')),
    taskBtn: opens(UIID.TaskView, () => FirebaseAnalysis.analytics('home_task')),
    inviteBtn: opens(UIID.H5FriendInvite, () => {
      FirebaseAnalysis.analytics('h5_invite_more_gold');
      veltro.gui.toast('coming_soon', true);
    }),
    giftGradeBtn: opens(UIID.ShopGiftGrade),
    luckySevenBtn: opens(UIID.DiceGameView),
    watchAdBtn: opens(UIID.WatchAdView),
    levelBtn: opens(UIID.LevelRewardPreview),
    goldZone: () => showShopPage(GoodsType.Gold),
    diamondZone: () => showShopPage(GoodsType.Diamond),
    rankBtn() {
      reportButton('leadborad');
      // The icon's grey, bound to the player's level in the header layout, serves as the lock.
      if (page.rankBtnSpr.node.grey) veltro.gui.toast('rank_unlock_tips', true);
      else veltro.gui.open(UIID.Rank);
    },
    test1Btn: () => General.loginGoogle(),
    test2Btn: () => General.logoutGoogle(),
    chestBtn() {
      veltro.gui.open(UIID.RankMatchChest);
      // Opening the chests also puts away the bubble that points to them.
      page.chestStateQipao.active = false;
      FirebaseAnalysis.analytics('rank_enter_chest');
    },
    // A tap on the bubble only dismisses it and leaves the chest screen closed.
    chestStateQipao() {
      page.chestStateQipao.active = false;
    },
    signBtn() {
      reportButton('sign');
      return openSignIn(page);
    },
    async dailyMatch() {
      FirebaseAnalysis.analytics('dailyDice_click');
      // A second tap while the pop-up is loading would queue another behind it.
      if (veltro.gui.has(UIID.DailyMatchPopUp)) return;
      // Taken before the request, so that the check after it can tell whether the player has moved
      // on meanwhile.
      const isHere = whileHere();
      // A failed request becomes undefined and ends quietly at the next line.
      const task = await askDailyMatch().catch(() => undefined);
      // Everything that may have changed during the wait is asked again: the page may be gone, the
      // player elsewhere, or a guide begun.
      if (!task || !page.isValid || !isHere() || Apps.gameStatusProxy.isGuiding) return;
      PopupSystem.Ins.open(UIID.DailyMatchPopUp, task, { unasked: false });
    },
    settingBtn() {
      veltro.gui.open(UIID.Setting, false);
      reportButton('setting');
    },
    joinUsBtn() {
      followLink(ExternalLinks.ChatGroup);
      reportButton('joinUs', 'home_join_us');
    },
  };
}
