/*
 * Sets up gallery scenes of the membership screen in several states, and of its three pop-ups. The
 * screen's scenes share one helper that signs in first and opens it with a made-up record.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { LanguageData } from '@/framework/language/LanguageData';
import { UIID } from '@/model/UIID';
import type { VipDetail } from '@/net/api/shop';
import { vipRecord } from '../shop.fixture';

/**
 * Returns the story instead of running it, so it can stand as an entry or be called with a stage.
 */
const membership = (changes: Partial<VipDetail>) => async (stage: Stage) => {
  await stage.signIn();
  await stage.open(UIID.BuyVIP, vipRecord(changes));
  await stage.wait(1.1);
};

export default {
  firstOffer: membership({ productId: '1001', price: 3.99, discountVipRemainSec: 86_000, firstPurchase: true }),
  member: membership({ vipType: 1, leftSeconds: 2_000_000, availableDays: 3 }),
  async drawerDown(stage) {
    // Called at once with the stage, because this scene goes on to tap the drawer's button.
    await membership({ vipType: 1, leftSeconds: 3600, firstPurchase: true })(stage);
    await stage.tap('downBtn');
    await stage.find('upBtn');
  },
  activate: (stage) =>
    stage.open(UIID.ActivateVIPDialog, {
      title: LanguageData.getLangByID('title_activate_vip'),
      content: LanguageData.getLangByID('friend_friend_is_full'),
      okWord: LanguageData.getLangByID('btn_open_vip'),
      cancelWord: LanguageData.getLangByID('btn_cancel'),
    }),
  trial: (stage) => stage.open(UIID.LevelUpVIPDialog),
  welcome: (stage) => stage.open(UIID.VIPPay),
} satisfies Stories;
