import { Apps } from '@/model/Apps';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { Routing } from '@/net/api/Routing';
import { askQuietly, bare, succeeds, toldIfUnanswered } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { claim } from '@/ui/rewards/claim';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import { RelatedAlmsPopUp } from './AlmsPopUp.layout';

const { General } = NativeUtils;

/** Free gold for a player who cannot pay for any table. It claims as it opens; the server decides what is due. */
export class AlmsPopUp extends RelatedAlmsPopUp {
  /** What it claims by itself as it opens. "OK" waits for that, since a repeat would get the same answer. */
  private opening?: Promise<unknown>;

  override initUI(): void {
    this.opening = this.claim(askQuietly(Routing.apis.receiveAlms, {}, toldIfUnanswered(bare)));
    reportClaim();
  }

  override reload(): Promise<void> {
    return this.showAmount();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { getBtn: this.onClickGetBtn, getAdBtn: this.onClickGetAdBtn, closeBtn: this.onClickCloseBtn });
  }

  async onClickGetBtn(): Promise<void> {
    reportClaim();
    await this.opening;
    if (this.isValid) await this.claimAndClose();
  }

  async onClickGetAdBtn(): Promise<void> {
    FirebaseAnalysis.analytics('ad_click_alms');
    this.getBtn.interactable = false;
    await playRewardedAd(Exceptionals.AD_ID_ALMS, { claim: () => this.claimAndClose(true) });
    if (this.isValid) this.getBtn.interactable = true;
  }

  onClickCloseBtn(): void {
    this.uiAniClose();
  }

  private async showAmount(): Promise<void> {
    const activity = await Apps.httpProxy.activityQuery().catch(() => undefined);
    if (this.isValid) this.goldTxt.string = String(activity?.alms?.almsCoin ?? '');
  }

  private async claimAndClose(watchAd?: boolean): Promise<void> {
    if ((await this.claim(Apps.httpProxy.receiveAlms(watchAd))) && this.isValid) this.onClickCloseBtn();
  }

  /** Shows what the server grants, and learns how many reliefs are left. False when it refuses. */
  private async claim(request: ReturnType<typeof Apps.httpProxy.receiveAlms>): Promise<boolean> {
    if (!(await succeeds(claim(request, this)))) return false;
    Apps.httpProxy.activityQuery(true).catch(console.warn);
    return true;
  }
}

const reportClaim = () => General.analytics({ alms: 'get_btn' }, 'alms_get_btn');
