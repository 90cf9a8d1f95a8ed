/*
 * Turns the server's activity configuration into queued pop-ups. The walk over the server's list
 * awaits one step at a time, so a slow request in one step cannot let a later pop-up overtake it.
 * Steps share two conditions, a page that is still valid and a player who is not being guided, and
 * ask them again after a request, because either may have changed meanwhile. Day marks kept in
 * storage limit the pop-ups that should come once a day.
 */
import { isNewDay, markToday } from '@/framework/storage/dayMarks';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary, RELIEF_THRESHOLD } from '@/model/Monetary';
import { TaskStatus } from '@/model/records/TaskStatus';
import { UIID } from '@/model/UIID';
import { isRecord } from '@/model/wire/json';
import type { ActivityConfig } from '@/net/api/hall';
import { askQuietly } from '@/net/http/ask';
import { askDailyMatch, askSignInfo, type DailyMatchParams } from '@/ui/hall/dailyRewards';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { givingBack } from './givingBack';
import type { RelatedHomePage } from './HomePage.layout';

const SIGN_IN_ACTIVITY = 8;
/**
 * Typed as unknown so that includes accepts the undefined status of a missing task, which matches
 * none of the three.
 */
const UNCLAIMED: readonly unknown[] = [TaskStatus.NotStarted, TaskStatus.UnderWay, TaskStatus.Claimable];

/** Queues the pop-ups that the server lists for the home page, in its order. A page that is gone queues nothing. */
export class PopUpChain {
  /** By the server's `popUpId`. */
  private readonly steps: Record<number, () => Promise<void>> = {
    1: () => this.checkPopUpPoster(),
    2: () => this.checkPopUpGiftGrade(),
    5: () => this.checkPopUpSignIn(),
    6: () => this.checkPopUpShopLucky(),
    8: () => this.checkPopUpDailyGame(),
  };

  /**
   * Set by the daily game step. Until then showDailyMatch asks the server nothing and keeps the
   * entry hidden.
   */
  private hasDailyMatch = false;

  constructor(private readonly page: RelatedHomePage) {}

  activities(config: ActivityConfig): void {
    const members: unknown[] = Object.values(config);
    // The configuration is keyed by names, so the sign-in activity is found by the id inside each
    // value; values that are not records are skipped first. Without a match the entry keeps its
    // present state.
    const signIn = members.filter(isRecord).find(({ id }) => id === SIGN_IN_ACTIVITY);
    if (signIn) this.page.signEntry.active = Boolean(signIn.show);
    void this.checkActivityPopUp(config);
  }

  async checkActivityPopUp({ homePagePopList }: ActivityConfig): Promise<void> {
    for (const { popUpId, show, showLevelLimit = 0 } of homePagePopList ?? []) {
      // The limit itself is enough: with a limit of 5, level 4 is passed over and level 5 is not.
      // An entry without a limit counts as 0.
      if (!show || ModelLocator.user.level < showLevelLimit) continue;
      // A step whose request fails costs only its own pop-up.
      await this.steps[popUpId]?.().catch(() => {});
    }
    // Called once the whole list has been walked, even if steps failed or nothing was queued.
    PopupSystem.Ins.checkPopup();
  }

  async checkPopUpPoster(): Promise<void> {
    this.queueOnceADay('JoinUsPopUp', UIID.PosterCrush);
  }

  async checkPopUpGiftGrade(): Promise<void> {
    // Asking for the day here spares the request when the pop-up has already had its turn.
    // queueOnceADay asks again after the answer and sets the mark, so a day without packs stays
    // unmarked.
    if (!this.mayQueue || !isNewDay('PopUpGiftGrade')) return;
    const packs = await Apps.httpProxy.listSpecialPacksV2(false, true, false, askQuietly);
    if (packs?.levelSpecPacks?.specProducts?.length) this.queueOnceADay('PopUpGiftGrade', UIID.ShopGiftGrade);
  }

  async checkPopUpSignIn(): Promise<void> {
    if (!this.mayQueue) return;
    PopupSystem.Ins.offerInHall(UIID.SignPopUp, async () => {
      const info = await askSignInfo(askQuietly);
      return info?.todayCanSignIn ? info : undefined;
    });
  }

  async checkPopUpShopLucky(): Promise<void> {
    this.queueOnceADay('PosterShopLucky', UIID.PosterShopLucky);
  }

  async checkPopUpDailyGame(): Promise<void> {
    if (!this.page.isValid) return;
    // Must precede showDailyMatch, which sends no request while this is false. The entry is hidden
    // until the answer decides.
    this.hasDailyMatch = true;
    this.page.dailyMatch.active = false;
    const task = await this.showDailyMatch();
    if (!this.mayQueue) return;
    // Read before the next line marks the day, or the first visit could not be told from later
    // ones.
    const firstToday = isNewDay('DailyGamePopUp');
    markToday('DailyGamePopUp');
    const read = () => askDailyMatch(askQuietly);
    if (task && firstToday) PopupSystem.Ins.offerInHall(UIID.DailyMatchPopUp, read, givingBack('DailyGamePopUp'));
  }

  /** The entry stands while there is something to do for it, and so comes back with the next day. */
  async showDailyMatch(): Promise<DailyMatchParams | undefined> {
    const task = this.hasDailyMatch ? await askDailyMatch(askQuietly) : undefined;
    // Without a task the status is undefined, so the entry is hidden.
    if (this.mayQueue) this.page.dailyMatch.active = UNCLAIMED.includes(task?.taskStatus);
    return task;
  }

  /** No `popUpId` leads here: the hall's own relief check has taken this over. */
  async checkPopUpAlms(): Promise<void> {
    // A missing configuration gives NaN, and NaN > 0 is false, so nothing is queued.
    const claimsLeft = Number(Apps.httpProxy.activity?.alms?.almsCoinTimes);
    if (Monetary.Ins.coin < RELIEF_THRESHOLD && claimsLeft > 0) this.queueOnceADay('CheckAlmsPopUp', UIID.AlmsPopUp);
  }

  private get mayQueue(): boolean {
    return this.page.isValid && !Apps.gameStatusProxy.isGuiding;
  }

  private queueOnceADay(
    key: string,
    id: UIID.PosterCrush | UIID.ShopGiftGrade | UIID.PosterShopLucky | UIID.AlmsPopUp,
  ): void {
    if (!this.mayQueue || !isNewDay(key)) return;
    // Marked before the pop-up is handed over, so a second call on the same day stops at the check
    // above. givingBack removes the mark again if the pop-up is abandoned.
    markToday(key);
    PopupSystem.Ins.openInHall(id, undefined, givingBack(key));
  }
}
