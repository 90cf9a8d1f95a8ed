import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, TypePerson } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { type EntranceTier, Exceptionals } from '@/model/tables/Exceptionals';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { MatchMsgNotifyResp, RematchActionNotifyResp } from '@/model/wire/ludo';
import { AdClass } from '@/net/api/rewards';
import { RewardedAdCode } from '@/platform/bridge/protocol';
import { NativeUtils } from '@/platform/NativeUtils';
import { claim } from '@/ui/rewards/claim';
import { entranceLevelUp } from '../entranceLevelUp';
import { searchAt } from '../exits';
import type { PageParams } from '../outcome';
import { RelatedSettlementOrdinaryPage } from './pages.layout';
import { SECONDS_TO_NEXT_MATCH } from './RankingPage';
import { SettlementOrdinaryMediator } from './SettlementOrdinaryMediator';

const NONE = -1;

const DUEL_TIERS: Record<number, ((gold: number) => EntranceTier) | undefined> = {
  [GameMatchingMode.QUICK]: Exceptionals.getBlitzP2SuggestEntranceId,
  [GameMatchingMode.MAGIC]: Exceptionals.getMagicP2SuggestEntranceId,
};

/** Two-player Blitz and Magic move to the table that suits the balance; any other is played again. */
export function getOrdinaryBlitzOrMagicEntranceId(entranceId: string | undefined): number {
  const { id, gameMode = NONE, entranceNum } = entranceOf(entranceId);
  const tiers = entranceNum === TypePerson.P2 ? DUEL_TIERS[gameMode] : undefined;
  return tiers?.(Monetary.Ins.coin).entranceId ?? id;
}

/** The ranking of a public match, with a bonus for an advertisement and the next match one tap away. */
export class SettlementOrdinaryPageReflex extends RelatedSettlementOrdinaryPage {
  private readonly battleId = ModelLocator.battleId;
  private bonusGranted = false;

  override initUI({ entranceId }: PageParams): void {
    this.register(SettlementOrdinaryMediator);
    this.showRanking();
    this.countDown(SECONDS_TO_NEXT_MATCH, this.countdownTxt, () => this.onHandleNewOpponent());
    entranceLevelUp(entranceId);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, { newOpponentBtn: this.onHandleNewOpponent, adBtn: this.onHandleAdBtn });
  }

  // The page offers no rematch, so these three only leave a trace.
  notifyRematchRoom(room: MatchMsgNotifyResp): void {
    veltro.log.logView(room, 'A room for a rematch');
  }

  notifyHandleRematch(answer: RematchActionNotifyResp): void {
    veltro.log.logView(answer, 'An answer to a rematch');
  }

  notifyReflash(balance: unknown): void {
    veltro.log.logView(balance, 'A new balance');
  }

  private onHandleNewOpponent(): void {
    searchAt(getOrdinaryBlitzOrMagicEntranceId(this.params.entranceId));
  }

  /** Unlike `playRewardedAd`, a failure is silent here, and a change of state moves the countdown and frees nothing. */
  private onHandleAdBtn(): void {
    this.offerAd(false);
    NativeUtils.General.showGoogleRewardedAdById(
      Exceptionals.AD_ID_WATCHAD_REWARD,
      ({ code }) => (code === RewardedAdCode.Rewarded ? this.claimBonus() : this.offerAd(true)),
      ({ state }) => {
        if (this.bonusGranted && state !== 'onAdShowedFullScreenContent') this.setCounting(true);
      },
    );
  }

  private async claimBonus(): Promise<void> {
    try {
      await claim(Apps.httpProxy.taskAdNotify(AdClass.MatchBonus, '', NONE, NONE, NONE, this.battleId), this);
      this.bonusGranted = true;
    } catch {
      this.offerAd(true);
    }
  }

  /** The countdown runs only while the advertisement is still on offer. */
  private offerAd(offered: boolean): void {
    if (!this.isValid) return;
    this.adBtn.interactable = offered;
    this.adBtnOff.active = !offered;
    this.adCoin.active = offered;
    this.setCounting(offered);
  }
}
