import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { NativeUtils } from '@/platform/NativeUtils';
import { mirror } from '@/ui/kit';
import { claim } from '@/ui/rewards/claim';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import { RelatedAlmsPopUp } from './AlmsPopUp.layout';

const { General } = NativeUtils;

/** Free gold for a player who cannot pay for any table. It claims as it opens; the server decides what is due. */
export class AlmsPopUp extends RelatedAlmsPopUp {
  override initUI(): void {
    void this.showAmount();
    void this.claim();
    reportClaim();
    mirror(LanguageData.current, this.closeBtn, this.answers, ...this.getAdBtn.node.children);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { getBtn: this.onClickGetBtn, getAdBtn: this.onClickGetAdBtn, closeBtn: this.onClickCloseBtn });
  }

  onClickGetBtn(): void {
    reportClaim();
    void this.claimAndClose();
  }

  onClickGetAdBtn(): void {
    FirebaseAnalysis.analytics('ad_click_alms');
    this.getBtn.interactable = false;
    playRewardedAd(Exceptionals.AD_ID_ALMS, { claim: () => this.claimAndClose(true), release: () => this.allowOk() });
  }

  onClickCloseBtn(): void {
    this.uiAniClose();
  }

  private async showAmount(): Promise<void> {
    const activity = await Apps.httpProxy.activityQuery().catch(() => undefined);
    if (this.isValid) this.goldTxt.string = String(activity?.alms?.almsCoin ?? '');
  }

  private allowOk(): void {
    if (this.isValid) this.getBtn.interactable = true;
  }

  private async claimAndClose(watchAd?: boolean): Promise<void> {
    if ((await this.claim(watchAd)) && this.isValid) this.onClickCloseBtn();
  }

  /** Shows what the server grants, and learns how many reliefs are left. False when it refuses. */
  private async claim(watchAd?: boolean): Promise<boolean> {
    if (!(await succeeds(claim(Apps.httpProxy.receiveAlms(watchAd), this)))) return false;
    Apps.httpProxy.activityQuery(true).catch(console.warn);
    return true;
  }
}

const reportClaim = () => General.analytics({ alms: 'get_btn' }, 'alms_get_btn');
