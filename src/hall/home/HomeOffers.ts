import { type Component, clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { LAST_REMINDER, offerSecondsLeft } from '@/model/bankruptcyOffer';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { ActivityConfig } from '@/net/api/hall';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { givingBack } from './givingBack';

const HOUR_MS = 3_600_000;
const REMINDING_SECONDS = 2 * 3600;
const VIP_OFFERED = 'hasOpenVipBuy';

/** The home page's own two offers: reminders of the bankruptcy offer as it runs out, and VIP membership once. */
export class HomeOffers {
  private wasOpen = false;

  constructor(private readonly page: Component) {}

  async load(): Promise<void> {
    // Not at once: the hall has more to show as it opens.
    this.page.schedule(this.checkShopFreePop, 1);
    const config = await this.updateShopFree();
    if (config?.vipInfo) this.openVipBuy();
  }

  /** Reads the offer anew. Gives the configuration, if it came while the page is there. */
  async updateShopFree(): Promise<ActivityConfig | undefined> {
    const config = await Apps.httpProxy.activityQuery(true).catch(() => undefined);
    return this.page.isValid ? config : undefined;
  }

  /** Every second, since the offer can also begin or be used meanwhile. */
  readonly checkShopFreePop = (): void => {
    const left = offerSecondsLeft(ModelLocator.shopFreeTime);
    if (left > 0 && left <= REMINDING_SECONDS) remindIfDue();
    if (left === 0 && this.wasOpen) {
      veltro.storage.remove(LAST_REMINDER);
      Apps.facade.sendNotification(Notices.Hall.APP_HALL_SHOP_FREETIP);
    }
    this.wasOpen = left > 0;
  };

  openVipBuy(): void {
    if (veltro.storage.get(VIP_OFFERED)) return;
    veltro.storage.set(VIP_OFFERED, 1);
    PopupSystem.Ins.openInHall(UIID.BuyVIP, undefined, givingBack(VIP_OFFERED));
  }
}

function remindIfDue(): void {
  const now = clock.now();
  // In the queue the reminder could outlast the offer. It is due again in a second.
  if (!PopupSystem.Ins.isFreeInHall(UIID.shopNoticePopUp)) return;
  if (now - veltro.storage.getNumber(LAST_REMINDER) <= HOUR_MS) return;
  veltro.storage.set(LAST_REMINDER, JSON.stringify(now));
  PopupSystem.Ins.openInHall(UIID.shopNoticePopUp);
}
