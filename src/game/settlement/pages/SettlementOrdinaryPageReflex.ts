import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, TypePerson } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { entranceOf, type TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import type { MatchMsgNotifyResp, RematchActionNotifyResp } from '@/model/wire/ludo';
import { AdClass } from '@/net/api/rewards';
import { succeeds } from '@/net/http/ask';
import { getEntranceId } from '@/ui/match/entrances';
import { claim } from '@/ui/rewards/claim';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import { entranceLevelUp } from '../entranceLevelUp';
import { NextMatch } from '../NextMatch';
import type { PageParams } from '../outcome';
import { RelatedSettlementOrdinaryPage } from './pages.layout';
import { SECONDS_TO_NEXT_MATCH } from './RankingPage';
import { SettlementOrdinaryMediator } from './SettlementOrdinaryMediator';

const NONE = -1;

/** Two-player Blitz and Magic move to the table that suits the balance; any other is played again. */
export function getOrdinaryBlitzOrMagicEntranceId(entranceId: string | undefined): number {
  const { id, gameType: type = 0, gameMode: mode = NONE, entranceNum: person } = entranceOf(entranceId);
  const moves = person === TypePerson.P2 && [GameMatchingMode.QUICK, GameMatchingMode.MAGIC].includes(mode);
  return (moves && getEntranceId({ type, mode, person }, Monetary.Ins.coin)) || id;
}

/** The ranking of a public match, with a bonus for an advertisement and the next match one tap away. */
export class SettlementOrdinaryPageReflex extends RelatedSettlementOrdinaryPage {
  private readonly battleId = ModelLocator.battleId;
  private bonusGranted = false;
  /** The player has declined a dearer table. */
  private staysAtTable = false;
  declare private next: NextMatch;

  override initUI(result: PageParams): void {
    this.register(SettlementOrdinaryMediator);
    this.showRanking();
    this.countDown(SECONDS_TO_NEXT_MATCH, this.countdownTxt, () => this.next.beginUnasked());
    this.staysAtTable = entranceLevelUp(result);
    this.next = new NextMatch(this, entranceOf(result.entranceId), () => this.wantedTable());
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, { newOpponentBtn: () => this.next.begin(), adBtn: this.onHandleAdBtn });
  }

  // The page offers no rematch, so these two only leave a trace.
  notifyRematchRoom(room: MatchMsgNotifyResp): void {
    veltro.log.logView(room, 'A room for a rematch');
  }

  notifyHandleRematch(answer: RematchActionNotifyResp): void {
    veltro.log.logView(answer, 'An answer to a rematch');
  }

  notifyReflash(): void {
    this.next.follow();
  }

  private wantedTable(): TableQueriesShowings {
    const { entranceId } = this.params;
    return entranceOf(this.staysAtTable ? entranceId : getOrdinaryBlitzOrMagicEntranceId(entranceId));
  }

  /** A failure is silent here. Once the bonus is paid, the countdown goes on as soon as the advertisement closes. */
  private async onHandleAdBtn(): Promise<void> {
    this.setCounting(false);
    this.offerAd(false);
    await playRewardedAd(Exceptionals.AD_ID_WATCHAD_REWARD, {
      claim: () => this.claimBonus(),
      tellFailure: () => this.setCounting(true),
      hearState: ({ state }) => {
        if (this.bonusGranted && state !== 'onAdShowedFullScreenContent') this.setCounting(true);
      },
    });
    this.offerAd(!this.bonusGranted);
  }

  private async claimBonus(): Promise<void> {
    const bonus = Apps.httpProxy.taskAdNotify(AdClass.MatchBonus, '', NONE, NONE, NONE, this.battleId);
    this.bonusGranted = await succeeds(claim(bonus, this));
    if (!this.bonusGranted) this.setCounting(true);
    this.offerAd(!this.bonusGranted);
  }

  private offerAd(offered: boolean): void {
    if (!this.isValid) return;
    this.adBtn.interactable = offered;
    this.adBtnOff.active = !offered;
    this.adCoin.active = offered;
  }
}
