/*
 * Maps screen ids to the layer, prefab and flags they open with. Four small builders, one per
 * layer, turn a prefab path and optional flags into a config, and four named flag sets keep
 * screens of one kind alike. The map is a Record over UIID, so an id without an entry fails to
 * compile. The block at the end works on types alone: it adds the screens that take no parameters
 * to the interface of screen parameters, and leaves nothing behind at run time.
 */
import { UIID } from '@/model/UIID';
import { LayerType, type ScreenConfig } from './layers/types';

/**
 * The part of a config that an entry may set through a builder. Layer and prefab are left out on
 * purpose of the type: the builder fixes the first and takes the second as its own argument, so
 * flags written in place can't contradict either.
 */
type Flags = Pick<ScreenConfig, 'mask' | 'vacancy' | 'aside' | 'bundle' | 'again'>;

/**
 * Takes its arguments in two steps, so that a layer is chosen once and the result reused for many
 * prefabs. The flags are spread last and therefore win over the default bundle:
 * page('loading/prefab/loading', { bundle: 'resources' }) ends with 'resources', while
 * page('ui/demo/MainUI') keeps 'res'. Leaving the flags out is fine, since spreading undefined
 * adds nothing. An explicit bundle of undefined, however, would wipe out the default. Each call
 * builds a new object, so entries that share a flag set don't share a config.
 */
const on =
  (layer: LayerType) =>
  (prefab: string, flags?: Flags): ScreenConfig => ({ layer, prefab, bundle: 'res', ...flags });

/**
 * For screens such as the hall, the login and the Ludo board. Being a page doesn't rule out a
 * mask: CrushSpouseView and VIP are built here with MODAL.
 */
const page = on(LayerType.UI);
/**
 * The layer comes from the builder and not from the screen's name. GeneralDialog, AlertDialog and
 * other ids that end in Dialog are built here and so sit on the PopUp layer, as do the whole set
 * of Race screens.
 */
const popUp = on(LayerType.PopUp);
/**
 * Window and Netinstable are on this layer too, but are written out by hand. They skip this
 * builder and so have no bundle key, where a call to it would have given them 'res'. Keep that
 * difference when tidying the map.
 */
const dialog = on(LayerType.Dialog);
/**
 * Used for the rank matching screen and the notice of an invalid network. The first of them is
 * also the one entry that sets aside.
 */
const system = on(LayerType.System);

/**
 * The flag sets are shared constants: a change here reaches all the entries that name the set. A
 * screen that should differ needs flags of its own at its entry. This one sets the mask but not
 * vacancy, which is what separates it from DISMISSIBLE.
 */
const MODAL: Flags = { mask: true };
/**
 * For dialogs that ask something and are opened from many places with different words. With
 * 'waits', a second opening doesn't replace the question on show. Code whose message must appear
 * at once has to remove the open dialog first, as tellOfDisbanding does with GeneralDialog before
 * it opens it again.
 */
const QUESTION: Flags = { mask: true, again: 'waits' };
/**
 * The counterpart of 'waits', for the player's card and the chat room pop-up: opening one for
 * another subject while it is up is a normal step there, not something to hold back. It sets no
 * mask.
 */
const CARD: Flags = { again: 'renews' };
/**
 * MODAL with vacancy added. An entry moves between the two sets when that one behaviour should
 * change; the layer and the prefab stay as they are.
 */
const DISMISSIBLE: Flags = { mask: true, vacancy: true };

/** The screen registry: where each screen lives and which prefab it is made from. */
export const UIConfigData: Record<UIID, ScreenConfig> = {
  [UIID.Loading]: page('loading/prefab/loading', { bundle: 'resources' }),
  [UIID.Window]: { layer: LayerType.Dialog, prefab: 'internal/common/prefab/window' },
  [UIID.Netinstable]: { layer: LayerType.Dialog, prefab: 'internal/common/prefab/netinstable' },
  [UIID.Demo]: page('ui/gui/prefab/demo'),
  [UIID.Login]: page('ui/listings/login/LoginView'),
  [UIID.LoginAccount]: popUp('ui/listings/login/AccountDialogView', MODAL),
  [UIID.Hall]: page('ui/listings/init/hall/HallView2'),
  [UIID.SignPopUp]: popUp('ui/listings/sign/SignPopUp'),
  [UIID.PlayerInfoNew]: popUp('ui/listings/info/PlayerInfo', CARD),
  [UIID.PlayerInfoEdit]: popUp('ui/listings/info/PlayerInfoEdit'),
  [UIID.SelectGender]: popUp('ui/listings/info/SelectGender'),
  [UIID.Schema]: page('ui/listings/hall/SchemaView'),
  [UIID.CrushSpouseView]: page('ui/listings/crush/CrushSpouseView', MODAL),
  [UIID.CrushRoom]: popUp('ui/listings/crush/CrushRoom'),
  [UIID.CrushMatching]: popUp('ui/listings/crush/CrushMatching'),
  [UIID.CrushMessageList]: popUp('ui/listings/friends/CrushMessageList'),
  [UIID.VIP]: page('ui/listings/room/VIPView', MODAL),
  [UIID.CreateRoom]: popUp('ui/listings/room/RoomCreate', DISMISSIBLE),
  [UIID.JoinRoom]: popUp('ui/listings/room/RoomJoin', DISMISSIBLE),
  [UIID.RoomView]: page('ui/listings/room/RoomView'),
  [UIID.RoomInviteDialog]: popUp('ui/listings/room/RoomInvite', DISMISSIBLE),
  [UIID.BuyVIP]: popUp('ui/listings/room/VIPBuyView', DISMISSIBLE),
  [UIID.VIPPay]: popUp('ui/listings/room/VIPPayView', DISMISSIBLE),
  [UIID.Setting]: popUp('ui/listings/hall/SettingView', DISMISSIBLE),
  [UIID.Settlement]: popUp('ui/listings/init/ludo/PanelSettlementDialog'),
  [UIID.SettlementNewer]: popUp('ui/listings/init/ludo/SettlementNewer'),
  [UIID.SettlementOrdinary]: popUp('ui/listings/init/ludo/SettlementOrdinary'),
  [UIID.SettlementVIP2Privacy]: popUp('ui/listings/init/ludo/SettlementVIP2Privacy'),
  [UIID.SettlementGoldRush]: popUp('ui/listings/init/ludo/SettlementGoldRush'),
  [UIID.Chat]: popUp('ui/listings/init/ludo/ChatDialog'),
  [UIID.ChatRoomPopUp]: popUp('ui/listings/chat/ChatRoomPopUp', CARD),
  [UIID.Ludo]: page('ui/listings/init/ludo/LudoView'),
  [UIID.GeneralDialog]: popUp('ui/listings/common/GeneralDialog', QUESTION),
  [UIID.AlertDialog]: popUp('ui/listings/common/AlertDialog', QUESTION),
  [UIID.NetOffDialog]: popUp('ui/listings/common/NetOffDialog', MODAL),
  [UIID.AcceptDialog]: popUp('ui/listings/common/AcceptDialog', QUESTION),
  [UIID.PaymentDialog]: popUp('ui/listings/common/PaymentDialog', QUESTION),
  [UIID.InputDialog]: popUp('ui/listings/common/InputDialog', MODAL),
  [UIID.ReportDialog]: popUp('ui/listings/common/ReportDialog', DISMISSIBLE),
  [UIID.ReceivedReceipt]: popUp('ui/listings/common/ReceivedReceipt', DISMISSIBLE),
  [UIID.RewardsDialog]: popUp('ui/listings/common/RewardsDialog', DISMISSIBLE),
  [UIID.Rules]: popUp('ui/listings/init/ludo/RulesDialog', DISMISSIBLE),
  [UIID.ShopQuick]: popUp('ui/listings/hall/ShopQuickPage'),
  [UIID.GiftPopUp]: popUp('ui/listings/gift/GiftPopUp'),
  [UIID.GiftPlaying]: dialog('ui/listings/hall/GiftPlaying'),
  [UIID.EffectPopUp]: popUp('ui/listings/common/EffectPopUp'),
  [UIID.PromoterDialog]: popUp('ui/listings/common/PromoterDialog', DISMISSIBLE),
  [UIID.DialogFriendInvite]: popUp('ui/listings/friends/FriendInviteDialog', DISMISSIBLE),
  [UIID.DialogFriendMore]: popUp('ui/listings/friends/FriendMoreDialog', DISMISSIBLE),
  [UIID.InvitingMessageDialog]: dialog('ui/listings/friends/InvitingMsgDialog'),
  [UIID.ActivateVIPDialog]: popUp('ui/listings/common/ActivateVIPDialog', MODAL),
  [UIID.PrivacyCreateDialog]: popUp('ui/listings/privacy/PrivacyCreate', MODAL),
  [UIID.PrivacyJoin]: popUp('ui/listings/privacy/PrivacyJoin', DISMISSIBLE),
  [UIID.LevelReward]: popUp('ui/listings/levelReward/LevelReward'),
  [UIID.LevelRewardPreview]: popUp('ui/listings/levelReward/LevelRewardPreview'),
  [UIID.Rank]: popUp('ui/listings/rank/Rank'),
  [UIID.RankView]: popUp('ui/listings/rank/RankView'),
  [UIID.RankUpdateNotify]: dialog('ui/listings/rank/RankUpdateNotify'),
  [UIID.RankResultNotify]: popUp('ui/listings/rank/RankResultNotify'),
  [UIID.Emoji]: popUp('ui/listings/emoji/EmojiPopUp'),
  [UIID.GuideTutorialFinishPopUp]: popUp('ui/listings/guide/GuideTutorialFinishPopUp'),
  [UIID.JoinUsPopUp]: popUp('ui/listings/joinUs/JoinUsPopUp'),
  [UIID.PosterShopLucky]: popUp('ui/listings/poster/PosterShopLucky'),
  [UIID.PosterCrush]: popUp('ui/listings/poster/PosterCrush'),
  [UIID.KickPopUp]: popUp('ui/listings/room/KickPopUp'),
  [UIID.RewardPopUp]: popUp('ui/listings/reward/RewardPopUp'),
  [UIID.RewardEffectPopUp]: popUp('ui/listings/reward/RewardEffectPopUp'),
  [UIID.LanguageView]: popUp('ui/listings/hall/LanguageView'),
  [UIID.AlmsPopUp]: popUp('ui/listings/alms/AlmsPopUp'),
  [UIID.RankMatchGuide]: popUp('ui/listings/rankMatch/RankMatchGuide'),
  [UIID.PopupMsgNotify]: popUp('ui/listings/popupMsg/PopupMsgNotify'),
  [UIID.RankMatchStage]: popUp('ui/listings/rankMatch/RankMatchStage'),
  [UIID.RankMatchSettleSeason]: popUp('ui/listings/rankMatch/RankMatchSettleSeason'),
  [UIID.RankMatchSettle]: popUp('ui/listings/rankMatch/RankMatchSettle'),
  [UIID.SystemRankMatching]: system('ui/listings/rankMatch/SystemRankMatching', { aside: true }),
  [UIID.RankMatchRank]: popUp('ui/listings/rankMatch/RankMatchRank'),
  [UIID.RankMatchChest]: popUp('ui/listings/rankMatch/RankMatchChest'),
  [UIID.CollectPropDialog]: popUp('ui/listings/collectibles/CollectPropDialog', DISMISSIBLE),
  [UIID.CollectNewProp]: popUp('ui/listings/collectibles/CollectNewProp', DISMISSIBLE),
  [UIID.SendGift]: popUp('ui/listings/collectibles/SendGift'),
  [UIID.SendGiftRecord]: popUp('ui/listings/collectibles/SendGiftRecord'),
  [UIID.ShopFirstBuyGiftPopUp]: popUp('ui/listings/shop/ShopFirstBuyGiftPopUp'),
  [UIID.TaskView]: popUp('ui/listings/task/TaskView'),
  [UIID.H5FriendInvite]: popUp('ui/listings/h5FriendInvite/H5FriendInvite'),
  [UIID.CountrySelect]: popUp('ui/listings/hall/CountrySelect'),
  [UIID.OnLineReward]: popUp('ui/listings/onLineReward/OnLineReward'),
  [UIID.FacebookGuide]: popUp('ui/listings/facebookGuide/FacebookGuide'),
  [UIID.WatchAdView]: popUp('ui/listings/watchAd/WatchAdView'),
  [UIID.ShopGiftDan]: popUp('ui/listings/shop/giftDan/ShopGiftDan'),
  [UIID.ShopGiftGrade]: popUp('ui/listings/shop/giftGrade/ShopGiftGrade'),
  [UIID.ShopLuckyBagEffect]: popUp('ui/listings/shop/ShopLuckyBagEffect'),
  [UIID.ChatTest]: popUp('ui/listings/friends/ChatTest'),
  [UIID.PaymentPopUp]: popUp('ui/listings/common/PaymentPopUp'),
  [UIID.WaitPaymentResult]: popUp('ui/listings/payment/WaitPaymentResult', MODAL),
  [UIID.ExitGame]: popUp('ui/listings/common/ExitGameDialog'),
  [UIID.NewExitGame]: popUp('ui/listings/common/NewExitGameDialog'),
  [UIID.MainUI]: page('ui/demo/MainUI'),
  [UIID.MainUI_Switch]: page('ui/demo/MainUI_Switch'),
  [UIID.Pop1]: popUp('ui/demo/Pop1'),
  [UIID.Pop2]: popUp('ui/demo/Pop2'),
  [UIID.Dialog]: dialog('ui/demo/Dialog'),
  [UIID.LofMatch]: page('ui/listings/init/ludoNew/offline/LofMatchView'),
  [UIID.LofRoom]: page('ui/listings/init/ludoNew/offline/LofRoomView'),
  [UIID.LofSettle]: popUp('ui/listings/init/ludoNew/offline/LofSettleView'),
  [UIID.GoldGet]: popUp('ui/listings/goldGet/GoldGet'),
  [UIID.LudoBankruptChargeDialog]: popUp('ui/listings/init/ludoNew/item/LudoBankruptChargeDialog'),
  [UIID.LudoBankruptDialog]: popUp('ui/listings/init/ludoNew/item/LudoBankruptDialog'),
  [UIID.shopNoticePopUp]: popUp('ui/listings/hall/shopNoticePopUp'),
  [UIID.LudoGiveupDialog]: popUp('ui/listings/init/ludo/GiveUpDialog'),
  [UIID.LudoBankruptWaitDialog]: popUp('ui/listings/init/ludoNew/item/LudoBankruptWaitDialog'),
  [UIID.ReconnectDialog]: popUp('ui/listings/common/ReconnectDialog', MODAL),
  [UIID.LevelUpVIPDialog]: popUp('ui/listings/hall/LevelUpVIPDialog'),
  [UIID.GuideEntranceLvUp]: popUp('ui/listings/guidePlay/GuideEntranceLvUp'),
  [UIID.GuidePlayRecommend]: popUp('ui/listings/guidePlay/GuidePlayRecommend'),
  [UIID.LudoQuitNewPlayer]: popUp('ui/listings/init/ludo/LudoQuitNewPlayer'),
  [UIID.CompoundGuideDialog]: popUp('ui/listings/compoundGuide/CompoundGuideDialog'),
  [UIID.MatchTipDialog]: popUp('ui/listings/common/MatchTipDialog', MODAL),
  [UIID.RoundEvent]: popUp('ui/listings/init/ludo/RoundEventDialog', DISMISSIBLE),
  [UIID.RoundEventCard]: popUp('ui/listings/init/ludo/RoundEventCardDialog', DISMISSIBLE),
  [UIID.RoundEventCardDetails]: popUp('ui/listings/init/ludo/RoundEventCardDetailsDialog', DISMISSIBLE),
  [UIID.DiceGameView]: popUp('ui/listings/diceGame/DiceGameView', MODAL),
  [UIID.DiceGameRuleView]: popUp('ui/listings/diceGame/DiceGameRuleView', MODAL),
  [UIID.DiceGameResultView]: popUp('ui/listings/diceGame/DiceGameResultView', DISMISSIBLE),
  [UIID.SettlementDialog]: popUp('ui/listings/init/ludo/settlement/SettlementDialog', MODAL),
  [UIID.SettlementRankMatch]: popUp('ui/listings/settlement/SettlementRankMatch'),
  [UIID.SettlementRace]: popUp('ui/listings/init/ludo/settlement/SettlementRacePage'),
  [UIID.RaceMain]: popUp('ui/listings/race/main/RaceMain'),
  [UIID.RaceSharePopView]: popUp('ui/listings/race/main/RaceSharePopView'),
  [UIID.RacePlayerListView]: popUp('ui/listings/race/main/RacePlayeListView'),
  [UIID.RaceRoomCreate]: popUp('ui/listings/race/roomCreate/RaceRoomCreate'),
  [UIID.RaceRoomList]: popUp('ui/listings/race/roomList/RaceRoomList'),
  [UIID.RaceHostRoomList]: popUp('ui/listings/race/roomList/RaceHostRoomList'),
  [UIID.RaceJoinedRoomList]: popUp('ui/listings/race/roomList/RaceJoinedRoomList'),
  [UIID.RaceRoomDetaile]: popUp('ui/listings/race/roomList/RaceRoomDetaile'),
  [UIID.RaceRoomSearch]: popUp('ui/listings/race/roomList/RaceRoomSearch'),
  [UIID.RaceJoinTip]: popUp('ui/listings/race/roomList/RaceJoinTip'),
  [UIID.RobotMatch]: page('ui/listings/init/ludoNew/offline/RobotMatchView'),
  [UIID.UpdateDialog]: popUp('ui/listings/init/update/UpdateDialog', MODAL),
  [UIID.AlmsGoldRushPopup]: popUp('ui/listings/alms/AlmsGoldRushPopUp'),
  [UIID.EventPopUp]: popUp('ui/listings/event/EventPopUp'),
  [UIID.NetInvalidTips]: system('ui/listings/common/NetInvalidTip'),
  [UIID.DailyMatchPopUp]: popUp('ui/listings/dailyMatch/prefab/DailyMatch'),
};

/**
 * Because this file has imports, the block extends the existing module and doesn't declare a new
 * one. The path must therefore resolve to the real module, and the interface there must stay an
 * interface, as a type alias can't be merged.
 */
declare module '@/model/screenParams' {
  // Keys merge with those declared elsewhere. Declaring one of these screens a second time with
  // another type is a compile error, so a screen that starts to take parameters has to lose its
  // line here.
  interface ScreenParams {
    /**
     * The value undefined says that the screen is known and takes nothing, which differs from a
     * key that is absent.
     */
    [UIID.Netinstable]: undefined;
    /**
     * This and the next are the only settlement screens listed here; the others in the map get no
     * parameter type from this block.
     */
    [UIID.SettlementNewer]: undefined;
    [UIID.SettlementOrdinary]: undefined;
    /**
     * A page with its prefab under ui/gui, apart from the demo screens below, which come from
     * ui/demo.
     */
    [UIID.Demo]: undefined;
    [UIID.MainUI]: undefined;
    [UIID.MainUI_Switch]: undefined;
    [UIID.Pop1]: undefined;
    [UIID.Pop2]: undefined;
    /**
     * The demo dialog on the Dialog layer, not to be confused with GeneralDialog, which takes a
     * title, a text and buttons.
     */
    [UIID.Dialog]: undefined;
  }
}
