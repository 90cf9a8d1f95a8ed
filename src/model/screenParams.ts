import type { ChargeParams, WaitParams } from '@/game/match/bankruptcy/bankruptcy.layout';
import type { EventParams } from '@/game/match/cards/cards.layout';
import type { RulesParams } from '@/game/match/help/RulesDialog.layout';
import type { LudoViewParams } from '@/game/match/LudoView.layout';
import type { GiveUpParams } from '@/game/match/quit/GiveUpDialog.layout';
import type { QuitNewPlayerParams } from '@/game/match/quit/LudoQuitNewPlayer.layout';
import type { LofSettleParams } from '@/game/offline/settle/LofSettleView.layout';
import type { SchemaParams } from '@/hall/modes/entrances';
import type { EntranceLvUpParams } from '@/hall/recommend/GuideEntranceLvUp.layout';
import type { PlayRecommendParams } from '@/hall/recommend/GuidePlayRecommend.layout';
import type { UpdateInfo } from '@/net/api/account';
import type { GoldRushAlms } from '@/net/api/rewards';
import type { Card, GameResultNotifyResp } from '@/net/proto/ludo';
import type { PayProcessReport } from '@/platform/bridge/protocol';
import type { PaymentConfig } from '@/shop/payment/PaymentDialog.layout';
import type { ReceiptParams } from '@/shop/payment/ReceivedReceipt.layout';
import type { GiftFlightParams } from '@/social/friends/gifts/GiftPlaying.layout';
import type { InputPromptConfig, PromptConfig } from '@/ui/dialogs/PromptConfig';
import type { DailyMatchParams } from '@/ui/hall/dailyRewards';
import type { HallParams } from '@/ui/hall/hallPages';
import type { RewardEffectParams, RewardPopUpParams, RewardRecord } from '@/ui/rewards/RewardType';
import type { BuddyVO } from './BuddyVO';
import type { GoodsType } from './EnumLocator';
import type { PopupMessage } from './popupMessages';
import type { UIID } from './UIID';

/** What each screen is opened with. A type that admits `undefined` makes the argument optional. */
export interface ScreenParams {
  // Common dialogs and rewards
  [UIID.Window]: PromptConfig;
  [UIID.GeneralDialog]: PromptConfig;
  [UIID.AlertDialog]: PromptConfig;
  [UIID.AcceptDialog]: PromptConfig;
  [UIID.InputDialog]: InputPromptConfig;
  [UIID.RewardsDialog]: RewardRecord[] | undefined;
  [UIID.RewardPopUp]: RewardPopUpParams;
  [UIID.RewardEffectPopUp]: RewardEffectParams;
  [UIID.GoldGet]: number | undefined;

  // Language
  [UIID.LanguageView]: undefined;

  // Connection
  [UIID.NetOffDialog]: undefined;
  [UIID.ReconnectDialog]: undefined;
  [UIID.NetInvalidTips]: undefined;

  // Start-up
  [UIID.Loading]: undefined;
  [UIID.Login]: undefined;
  [UIID.LoginAccount]: undefined;
  [UIID.UpdateDialog]: UpdateInfo;

  // Offline play
  [UIID.LofMatch]: unknown;
  [UIID.LofRoom]: undefined;
  [UIID.LofSettle]: LofSettleParams;
  [UIID.RobotMatch]: unknown;

  // Online match
  [UIID.Chat]: undefined;
  [UIID.Ludo]: LudoViewParams | undefined;
  [UIID.Rules]: RulesParams;
  [UIID.Emoji]: undefined;
  [UIID.LudoBankruptChargeDialog]: ChargeParams;
  [UIID.LudoBankruptDialog]: undefined;
  [UIID.LudoGiveupDialog]: GiveUpParams;
  [UIID.LudoBankruptWaitDialog]: WaitParams;
  [UIID.LudoQuitNewPlayer]: QuitNewPlayerParams;
  [UIID.CompoundGuideDialog]: undefined;
  [UIID.RoundEvent]: { pid: number | string };
  [UIID.RoundEventCard]: Card;
  [UIID.RoundEventCardDetails]: EventParams;

  // Settlement
  [UIID.Settlement]: GameResultNotifyResp;
  [UIID.SettlementVIP2Privacy]: { data: GameResultNotifyResp };
  [UIID.SettlementDialog]: GameResultNotifyResp;
  [UIID.SettlementGoldRush]: GameResultNotifyResp;
  [UIID.SettlementRankMatch]: GameResultNotifyResp;
  [UIID.SettlementRace]: GameResultNotifyResp | undefined;

  // Lists
  [UIID.ChatTest]: undefined;

  // Hall and guides
  [UIID.Hall]: HallParams | undefined;
  [UIID.Schema]: SchemaParams | undefined;
  [UIID.Setting]: boolean | { page?: number } | undefined;
  [UIID.PromoterDialog]: undefined;
  [UIID.GuideTutorialFinishPopUp]: undefined;
  [UIID.JoinUsPopUp]: undefined;
  [UIID.PosterShopLucky]: undefined;
  [UIID.ExitGame]: undefined;
  [UIID.NewExitGame]: undefined;
  [UIID.GuideEntranceLvUp]: EntranceLvUpParams;
  [UIID.GuidePlayRecommend]: PlayRecommendParams;
  [UIID.MatchTipDialog]: undefined;
  [UIID.EventPopUp]: undefined;
  [UIID.DailyMatchPopUp]: DailyMatchParams;

  // Rooms
  [UIID.VIP]: unknown;
  [UIID.CreateRoom]: unknown;
  [UIID.JoinRoom]: unknown;
  [UIID.RoomView]: unknown;
  [UIID.RoomInviteDialog]: unknown;
  [UIID.PrivacyCreateDialog]: unknown;
  [UIID.PrivacyJoin]: unknown;
  [UIID.KickPopUp]: unknown;

  // Friends, profile and gifts
  [UIID.PlayerInfoNew]: unknown;
  [UIID.PlayerInfoEdit]: unknown;
  [UIID.SelectGender]: unknown;
  [UIID.ReportDialog]: unknown;
  [UIID.GiftPopUp]: unknown;
  [UIID.GiftPlaying]: GiftFlightParams;
  [UIID.DialogFriendInvite]: unknown;
  [UIID.DialogFriendMore]: unknown;
  [UIID.InvitingMessageDialog]: BuddyVO;
  [UIID.H5FriendInvite]: unknown;
  [UIID.CountrySelect]: unknown;
  [UIID.FacebookGuide]: unknown;

  // Chat and hosts
  [UIID.CrushSpouseView]: unknown;
  [UIID.CrushRoom]: unknown;
  [UIID.CrushMatching]: unknown;
  [UIID.CrushMessageList]: unknown;
  [UIID.ChatRoomPopUp]: unknown;
  [UIID.EffectPopUp]: unknown;
  [UIID.PosterCrush]: unknown;
  [UIID.PopupMsgNotify]: PopupMessage;

  // Shop and VIP
  [UIID.BuyVIP]: unknown;
  [UIID.VIPPay]: unknown;
  [UIID.PaymentDialog]: PaymentConfig;
  [UIID.ReceivedReceipt]: ReceiptParams;
  [UIID.ShopQuick]: GoodsType;
  [UIID.ActivateVIPDialog]: unknown;
  [UIID.ShopFirstBuyGiftPopUp]: unknown;
  [UIID.ShopGiftDan]: unknown;
  [UIID.ShopGiftGrade]: undefined;
  [UIID.ShopLuckyBagEffect]: unknown;
  [UIID.PaymentPopUp]: PayProcessReport;
  [UIID.WaitPaymentResult]: undefined;
  [UIID.shopNoticePopUp]: unknown;
  [UIID.LevelUpVIPDialog]: unknown;

  // Rewards, tasks and collections
  [UIID.SignPopUp]: unknown;
  [UIID.LevelReward]: unknown;
  [UIID.LevelRewardPreview]: unknown;
  [UIID.AlmsPopUp]: undefined;
  [UIID.CollectPropDialog]: unknown;
  [UIID.CollectNewProp]: RewardRecord[];
  [UIID.SendGift]: unknown;
  [UIID.SendGiftRecord]: unknown;
  [UIID.TaskView]: unknown;
  [UIID.OnLineReward]: unknown;
  [UIID.WatchAdView]: unknown;
  [UIID.DiceGameView]: unknown;
  [UIID.DiceGameRuleView]: unknown;
  [UIID.DiceGameResultView]: unknown;
  [UIID.AlmsGoldRushPopup]: Partial<GoldRushAlms> | undefined;

  // Leaderboards and ranked matches
  [UIID.Rank]: unknown;
  [UIID.RankView]: unknown;
  [UIID.RankUpdateNotify]: unknown;
  [UIID.RankResultNotify]: unknown;
  [UIID.RankMatchGuide]: unknown;
  [UIID.RankMatchStage]: unknown;
  [UIID.RankMatchSettleSeason]: unknown;
  [UIID.RankMatchSettle]: unknown;
  [UIID.SystemRankMatching]: unknown;
  [UIID.RankMatchRank]: unknown;
  [UIID.RankMatchChest]: unknown;

  // Tournaments
  [UIID.RaceMain]: undefined;
  [UIID.RaceSharePopView]: unknown;
  [UIID.RacePlayerListView]: unknown;
  [UIID.RaceRoomCreate]: unknown;
  [UIID.RaceRoomList]: unknown;
  [UIID.RaceHostRoomList]: unknown;
  [UIID.RaceJoinedRoomList]: unknown;
  [UIID.RaceRoomDetaile]: unknown;
  [UIID.RaceRoomSearch]: unknown;
  [UIID.RaceJoinTip]: unknown;

  // Reserved: no view
  [UIID.Netinstable]: undefined;
  [UIID.SettlementNewer]: undefined;
  [UIID.SettlementOrdinary]: undefined;
  [UIID.Demo]: undefined;
  [UIID.MainUI]: undefined;
  [UIID.MainUI_Switch]: undefined;
  [UIID.Pop1]: undefined;
  [UIID.Pop2]: undefined;
  [UIID.Dialog]: undefined;
}

/** The arguments that follow a screen's id: its parameters, required or not, then `Rest`. */
export type ScreenArgs<Id extends UIID, Rest extends unknown[] = []> = undefined extends ScreenParams[Id]
  ? [params?: ScreenParams[Id] | null, ...Rest]
  : [params: ScreenParams[Id], ...Rest];
