import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { isGuest } from '@/model/player/isGuest';
import { newcomerEntrance } from '@/model/player/newcomerSeries';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { bindAccount } from '@/platform/bindAccount';
import { closeToHall } from '@/ui/match/backToHall';
import { claimNewcomerReward } from '@/ui/rewards/newcomerRewards';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { showPrice } from '@/ui/widgets/price';
import { entranceLevelUp } from '../entranceLevelUp';
import { openTables } from '../exits';
import { RelatedSettlementNewerPage } from './pages.layout';

/** The cheapest Magic table for two, to which the series leads. */
const FIRST_OPEN_ENTRANCE = 12001;

const isSeriesOver = () => newcomerEntrance() === '';

/** The result of one of a new player's first matches: it claims that match's reward and leads to the next. */
export class SettlementNewerPageReflex extends RelatedSettlementNewerPage {
  private readonly taskIndex = Math.max(ModelLocator.newPlayerGameIndex - 1, 0);
  private nextRewardShown = false;

  override initUI(): void {
    this.showRanking();
    showPrice(this.priceTxt, entranceOf(newcomerEntrance() || FIRST_OPEN_ENTRANCE).entranceFee);
    this.offerLogin();
    // The rewards go through the queue, whose end brings up the next one.
    void claimNewcomerReward(this.taskIndex);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireEvents(on, {
      [GameEvent.PopupSystemFinished]: this.showNextReward,
      [GameEvent.LoginApp_Facebook]: (success) => onSignInAnswer(success, 'FACEBOOK'),
      [GameEvent.LoginApp_Google]: (success) => onSignInAnswer(success, 'GOOGLE'),
      // Apple cannot be bound to a guest, so its answer only ends the wait.
      [GameEvent.LoginApp_Apple]: () => veltro.gui.waitClose(),
      [GameEvent.LoginAppBindSuccess]: this.offerLogin,
    });
    this.wireTaps(on, {
      opponentBtn: playNextRound,
      homeBtn: goHome,
      loginOperationBtn: () => isGuest() && veltro.gui.open(UIID.LoginAccount),
      nextRewardBg: () => {
        this.nextRewardBg.active = !this.nextRewardBg.active;
      },
    });
  }

  // The series sets the stakes and the tables, so the page itself uses neither of these two.
  entranceLevelUp(): void {
    entranceLevelUp(this.params);
  }

  onHandleNewOpponent(): void {
    openTables({ pid: this.params.entranceId });
  }

  private offerLogin(): void {
    this.loginOperationBtn.node.active = isSeriesOver() && isGuest();
  }

  private showNextReward(): void {
    const reward = Apps.httpProxy.newPlayerTaskRecords[this.taskIndex + 1]?.rewards?.[0];
    if (this.nextRewardShown || isSeriesOver() || !reward) return;
    this.nextRewardShown = true;
    this.nextRewardBg.active = true;
    showRewardCells(this.rewardNode, [reward], { scale: 0.72 });
  }
}

function onSignInAnswer(signedIn: boolean, provider: 'FACEBOOK' | 'GOOGLE'): void {
  if (signedIn) bindAccount(provider);
  else veltro.gui.waitClose();
}

function playNextRound(): void {
  veltro.gui.remove(UIID.SettlementDialog);
  if (isSeriesOver()) Apps.loginProxy.reqNoNewerMatching(FIRST_OPEN_ENTRANCE);
  else Apps.loginProxy.checkReqNewerMatching();
}

function goHome(): void {
  veltro.gui.remove(UIID.SettlementDialog);
  closeToHall(UIID.Ludo);
  FirebaseAnalysis.analytics('quickplay_checkout_home');
}
