/*
 * Wires the community poster's three buttons: visit the community, go to the Magic tables, or take
 * a gift of coins.
 */
import { Apps } from '@/model/Apps';
import { ExternalLinks, GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { PromptRed } from '@/model/redDots/PromptRed';
import { ClientReport } from '@/net/api/account';
import { succeeds } from '@/net/http/ask';
import { NativeUtils } from '@/platform/NativeUtils';
import { visitCommunity } from '@/ui/hall/community';
import { showTables } from '@/ui/hall/wayfinding';
import { claim } from '@/ui/rewards/claim';
import { RelatedJoinUsPopUp } from './JoinUsPopUp.layout';

/** Advertises the Magic mode and the community. */
export class JoinUsPopUp extends RelatedJoinUsPopUp {
  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      joinBtn: this.join,
      gotoRankBtn: () => showTables(GameMatchingType.Ordinary, GameMatchingMode.MAGIC),
      giftBtn: this.takeGift,
    });
  }

  /**
   * The visit does not wait for the report, and a failed report is dropped without a word.
   */
  private join(): void {
    visitCommunity(ExternalLinks.Join);
    Apps.httpProxy.clientReport(ClientReport.Community).catch(() => {});
  }

  private async takeGift(): Promise<void> {
    // Counted before the claim, so refused attempts are in the figure too.
    NativeUtils.General.analytics({ join_us: 'get_coin' }, 'join_us_get_coin');
    // A refused claim leaves both the button and the red dot, since the gift is still to be had.
    if (!(await succeeds(claim(Apps.httpProxy.receiveOfficialCoin(), this)))) return;
    if (this.isValid) this.giftBtn.node.active = false;
    Apps.redProxy.redPointAck(PromptRed.Ins.RedPoint.avaiableOfficalGroupCoinRedPoint);
  }
}
