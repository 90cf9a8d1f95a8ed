/*
 * Ties the game's screens and effects to the code that builds them, in two halves. The table maps
 * a prefab path to a function that imports the module on demand and picks one named export from
 * it. The declaration below it tells the type checker which parameters a screen expects when it is
 * opened. The imports at the top are for types only, so loading this table does not load the
 * screens.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { Card, GameResultNotifyResp } from '@/model/wire/ludo';
import type { ChargeParams, WaitParams } from './match/bankruptcy/bankruptcy.layout';
import type { EventParams } from './match/cards/cards.layout';
import type { RulesParams } from './match/help/RulesDialog.layout';
import type { LudoViewParams } from './match/LudoView.layout';
import type { GiveUpParams, QuitNewPlayerParams } from './match/quit/quit.layout';
import type { LofSettleParams } from './offline/settle/LofSettleView.layout';

/**
 * Three dialogs come from this one module. The import sits in a function, so nothing is fetched
 * until one of them is asked for, and repeated imports give the same module.
 */
const bankruptcy = () => import('./match/bankruptcy/bankruptcyDialogs');
const cards = () => import('./match/cards/eventCards');
/**
 * Six entries share this module, the five effects and the gold coin, so asking for one of them
 * loads the code of all six.
 */
const effects = () => import('./board/effects.layout');

/**
 * The keys are plain strings that must match the requested path letter for letter, and a misspelt
 * key is still a valid string to the type checker. The satisfies clause at the end checks each
 * entry against PrefabTable while keeping the exact keys in the type. A new screen needs its entry
 * here and, if it takes parameters, a line in the declaration below.
 */
export default {
  'ui/gui/prefab/EffectHalo': async () => (await effects()).effectHalo,
  'ui/gui/prefab/EffectBomb': async () => (await effects()).effectBomb,
  'ui/gui/prefab/EffectSmoke': async () => (await effects()).effectSmoke,
  'ui/gui/prefab/EffectPsRefresh': async () => (await effects()).effectPsRefresh,
  'ui/gui/prefab/EffectCompound': async () => (await effects()).effectCompound,
  'ui/listings/common/GoldCoin': async () => (await effects()).goldCoin,
  'ui/listings/init/ludoNew/item/LudoBoardTip': async () =>
    (await import('./board/LudoBoardTipReflex')).LudoBoardTipReflex,
  'ui/listings/init/ludoNew/item/LudoBankruptChargeDialog': async () => (await bankruptcy()).LudoBankruptChargeDialog,
  'ui/listings/init/ludoNew/item/LudoBankruptDialog': async () => (await bankruptcy()).LudoBankruptDialog,
  'ui/listings/init/ludoNew/item/LudoBankruptWaitDialog': async () => (await bankruptcy()).LudoBankruptWaitDialog,
  'ui/listings/init/ludo/RoundEventDialog': async () => (await cards()).RoundEventDialogReflex,
  'ui/listings/init/ludo/RoundEventCardDialog': async () => (await cards()).RoundEventCardDialogReflex,
  'ui/listings/init/ludo/RoundEventCardDetailsDialog': async () => (await cards()).RoundEventCardDetailsDialog,
  'ui/listings/init/ludo/ChatDialog': async () => (await import('./match/chat/ChatDialogReflex')).ChatDialogReflex,
  'ui/listings/emoji/EmojiPopUp': async () => (await import('./match/chat/EmojiPopUp')).EmojiPopUp,
  'ui/listings/init/ludo/RulesDialog': async () => (await import('./match/help/RulesDialogReflex')).RulesDialogReflex,
  'ui/listings/compoundGuide/CompoundGuideDialog': async () =>
    (await import('./match/help/CompoundGuideDialog')).CompoundGuideDialog,
  'ui/listings/init/ludo/LudoView': async () => (await import('./match/LudoViewReflex')).LudoViewReflex,
  'ui/listings/init/ludoNew/item/LudoExtraEarnTip': async () =>
    (await import('./match/seats/items.layout')).extraEarnTip,
  'ui/listings/init/ludo/GiveUpDialog': async () => (await import('./match/quit/quitDialogs')).LudoGiveUpDialog,
  'ui/listings/init/ludo/LudoQuitNewPlayer': async () => (await import('./match/quit/quitDialogs')).LudoQuitNewPlayer,
  'ui/listings/init/ludoNew/offline/LofMatchView': async () =>
    (await import('./offline/setup/LofMatchView')).LofMatchView,
  'ui/listings/init/ludoNew/offline/RobotMatchView': async () =>
    (await import('./offline/setup/RobotMatchView')).RobotMatchView,
  'ui/listings/init/ludoNew/offline/LofRoomView': async () => (await import('./offline/room/LofRoomView')).LofRoomView,
  'ui/listings/init/ludoNew/offline/LofSettleView': async () =>
    (await import('./offline/settle/LofSettleViewReflex')).LofSettleViewReflex,
  'ui/listings/init/ludo/settlement/SettlementDialog': async () =>
    (await import('./settlement/dialog/SettlementDialog')).SettlementDialog,
  'ui/listings/init/ludo/settlement/SettlementRacePage': async () =>
    (await import('./settlement/race/SettlementRacePage')).SettlementRacePage,
  'ui/listings/settlement/SettlementRankMatch': async () =>
    (await import('./settlement/ranked/SettlementRankMatch')).SettlementRankMatch,
  'ui/listings/init/ludo/PanelSettlementDialog': async () =>
    (await import('./settlement/legacyResult/PanelSettlementDialogReflex')).PanelSettlementDialogReflex,
  'ui/listings/init/ludo/SettlementVIP2Privacy': async () =>
    (await import('./settlement/legacyResult/SettlementVIP2Privacy')).SettlementVIP2Privacy,
  'ui/listings/init/ludo/SettlementGoldRush': async () =>
    (await import('./settlement/pages/SettlementGoldRushPageReflex')).SettlementGoldRush,
} satisfies PrefabTable;

/**
 * This merges into the ScreenParams interface of the named module and leaves no trace at run time.
 * Keys must be unique across all such declarations unless their types agree. LofRoom, LofMatch and
 * RobotMatch are prefab screens without a line here.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.LudoBankruptChargeDialog]: ChargeParams;
    [UIID.LudoBankruptWaitDialog]: WaitParams;
    [UIID.RoundEvent]: { pid: number | string };
    [UIID.RoundEventCard]: Card;
    [UIID.RoundEventCardDetails]: EventParams;
    [UIID.Rules]: RulesParams;
    /**
     * The undefined in the union lets this screen be opened without parameters, so its code has to
     * cope with their absence.
     */
    [UIID.Ludo]: LudoViewParams | undefined;
    [UIID.LudoGiveupDialog]: GiveUpParams;
    [UIID.LudoQuitNewPlayer]: QuitNewPlayerParams;
    /**
     * Covers both shapes, a bare list of standings and an object with a rank list and a shared
     * rate.
     */
    [UIID.LofSettle]: LofSettleParams;
    [UIID.Settlement]: GameResultNotifyResp;
    /**
     * This screen takes the result wrapped in an object under data, while the other settlement
     * screens take the same response bare. Passing one form where the other is expected is a type
     * error.
     */
    [UIID.SettlementVIP2Privacy]: { data: GameResultNotifyResp };
    [UIID.SettlementDialog]: GameResultNotifyResp;
    [UIID.SettlementGoldRush]: GameResultNotifyResp;
    [UIID.SettlementRankMatch]: GameResultNotifyResp;
    [UIID.SettlementRace]: GameResultNotifyResp | undefined;
  }
}
