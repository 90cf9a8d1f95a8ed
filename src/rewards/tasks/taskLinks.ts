/** Where a task's "To complete" leads. */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { pageOfIndex } from '@/ui/hall/hallPages';
import { clearTheWay, isFreeToPlay, turnHall } from '@/ui/hall/wayfinding';

const GAMES = [UIID.Schema, UIID.LofMatch, UIID.RobotMatch, UIID.VIP, UIID.PrivacyCreateDialog];

/**
 * The screens that stand by themselves. A link brings only two numbers, so one to a match, a result, a room or somebody's
 * card would open a screen with nothing to show and often no way out.
 */
export const LINKED_SCREENS: readonly UIID[] = [
  UIID.Hall,
  ...GAMES,
  ...[UIID.SignPopUp, UIID.OnLineReward, UIID.WatchAdView, UIID.LevelRewardPreview, UIID.DiceGameView, UIID.EventPopUp],
  ...[UIID.ShopQuick, UIID.ShopGiftDan, UIID.ShopGiftGrade, UIID.ShopFirstBuyGiftPopUp, UIID.BuyVIP],
  ...[UIID.Rank, UIID.RankView, UIID.RankMatchRank, UIID.RankMatchChest, UIID.RankMatchGuide, UIID.RankMatchStage],
  ...[UIID.RaceRoomList, UIID.RaceRoomCreate, UIID.RaceRoomSearch, UIID.RaceHostRoomList, UIID.RaceJoinedRoomList],
  ...[UIID.CreateRoom, UIID.JoinRoom, UIID.PrivacyJoin, UIID.CrushSpouseView, UIID.CrushMessageList],
  ...[UIID.DialogFriendMore, UIID.DialogFriendInvite, UIID.PromoterDialog, UIID.FacebookGuide, UIID.SendGiftRecord],
  ...[UIID.Setting, UIID.LanguageView, UIID.Rules, UIID.DiceGameRuleView, UIID.GoldGet],
  ...[UIID.JoinUsPopUp, UIID.PosterShopLucky, UIID.PosterCrush],
];

const numberOf = (part: string | undefined) => (part && Number.isFinite(Number(part)) ? Number(part) : undefined);

/** Follows a link such as "Hall|4|0": a screen's name, a page and a sub-page. */
export function followTaskLink(redirectPage = ''): void {
  const [name, ...numbers] = redirectPage.split('|');
  const [page, pageSub] = numbers.map(numberOf);
  const id = LINKED_SCREENS.find((screen) => UIID[screen] === name);
  if (id === undefined) return;
  if (!veltro.gui.has(id)) {
    if (GAMES.includes(id) && !isFreeToPlay()) return;
    clearTheWay();
    veltro.gui.request(id, { page, pageSub });
  } else if (id === UIID.Hall) {
    turnHall({ page, pageEnum: pageOfIndex(page ?? Number.NaN), pageSub });
  }
}
