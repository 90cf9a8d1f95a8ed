/*
 * Runs the result page for a match with a host, from the offer of another game to the exit. An
 * invitation locks the button and restarts the countdown, and the matching outcome then either
 * pauses that countdown or cuts it to ten seconds. The rows built by showRanking are shared state:
 * both the host's id and the seat of an answer are looked up in them. When the countdown ends,
 * leaveForHosts gives up the room and opens the hosts' screen.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp, RematchActionNotifyResp } from '@/model/wire/ludo';
import { OR_THE_HALL } from '@/ui/match/backToHall';
import { ResManager } from '@/ui/res/ResManager';
import { showPrice } from '@/ui/widgets/price';
import { entranceLevelUp } from '../entranceLevelUp';
import { either } from '../look/effects';
import { isOwn, type PageParams } from '../outcome';
import { isNews, showRematchAnswer, storedRefusal } from '../rows/fellowPlayers';
import { RelatedSettlementCrushPage } from './pages.layout';

const SECONDS_TO_HOSTS = 30;
const SECONDS_AFTER_FAILURE = 10;
const GREY_OUTLINE = '#3B3B3B';

/**
 * Read anew at each call, so the amount shown and the amount checked both follow the current
 * configuration.
 */
const price = () => ModelLocator.defaultInitCfg.crushCfgInfo.inviteDiamond;

/** The result of a match with a host, whom the player may invite to one more. */
export class SettlementCrushPageReflex extends RelatedSettlementCrushPage {
  override initUI(result: PageParams): void {
    const { isAnchor, isCrush } = ModelLocator.user;
    this.countDown(SECONDS_TO_HOSTS, this.againTxt, leaveForHosts, LanguageData.getLangByID('translate_547'));
    showPrice(this.againNumTxt, Number(price()));
    this.showRanking();
    // Must come after showRanking, since showAnswer looks for the seat in the rows which that call
    // creates.
    const refusal = storedRefusal();
    if (refusal) this.showAnswer(refusal);
    // Only the player invites.
    if (isAnchor === 1 && isCrush === 1) this.lock({ waiting: true });
    entranceLevelUp(result);
  }

  override initEvent(on: boolean): void {
    // The base class listens for SettlementNext here, and that event first sets the waiting
    // countdown going.
    super.initEvent(on);
    this.wireEvents(on, { [GameEvent.RespMatchingMsgNotify]: this.onMatchingOutcome });
    this.wireTaps(on, { againBtn: this.invite });
  }

  notifyHandleRematch(answer: RematchActionNotifyResp): void {
    if (isNews(answer)) this.showAnswer(answer);
  }

  private showAnswer(answer: RematchActionNotifyResp): void {
    // Bubbles and rows share one order, so a row's index is also its seat. An unknown user gives
    // index -1, hence no seat, and the answer is dropped.
    const seat = this.bubble.children[this.rows.findIndex(({ params }) => params.userId === answer.userId)];
    const [wish, refusal] = seat?.children ?? [];
    if (wish && refusal) showRematchAnswer(answer, wish, refusal);
  }

  /**
   * Disables the button in both cases; `waiting` only chooses which content it shows. Nothing on
   * this page enables it again.
   */
  private lock({ waiting }: { waiting: boolean }): void {
    this.againBtn.interactable = false;
    either(waiting, [this.againWaiting], [this.againPlay]);
  }

  private invite(): void {
    const host = this.rows.findLast(({ params }) => !isOwn(params))?.params.userId;
    // The diamonds are checked before the lock, so a player who is short of them can still press
    // the button later.
    if (!host || !Monetary.Ins.consumptionVerification(price(), Money.Diamond)) return;
    this.lock({ waiting: true });
    // The invitation ends with this screen, so she gets the time to answer.
    this.countdown?.start(SECONDS_TO_HOSTS);
    Apps.facade.sendNotification(Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId: Number(host) });
  }

  private onMatchingOutcome({ respCode }: MatchMsgNotifyResp): void {
    // An answer without a respCode counts as a failure too.
    const hasFailed = respCode?.errCode !== 'SUCC';
    this.setCounting(hasFailed);
    if (!hasFailed) return;
    this.countdown?.start(SECONDS_AFTER_FAILURE);
    this.lock({ waiting: false });
    Utils.Trick.grays(this.againBtn.node, true);
    for (const label of [this.againTxt, this.againNumTxt]) label.outlineColor = GREY_OUTLINE;
  }
}

function leaveForHosts(): void {
  void Apps.seatKeeper.leaveMatch(ModelLocator.roomId);
  ResManager.Ins.clear();
  veltro.gui.open(UIID.CrushSpouseView, undefined, OR_THE_HALL);
}
