/*
 * Puts the shop into fixed states for the gallery. Stories that depend on the account or the
 * server sign in and arrange the offer or the reply first, because the screens show what they find
 * when they open. The egg and banner stories go straight to the view they are about.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { Skeleton } from '@/engine';
import { GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { ShopBannerGiftDanReflex } from '../banner/bannerPages';
import { ShopBannerReflex } from '../banner/ShopBannerReflex';
import { onSale } from '../shop.fixture';

const HOUR_MS = 3_600_000;

async function openShop(stage: Stage, type?: GoodsType): Promise<void> {
  await stage.open(UIID.Hall, { pageEnum: HallPageType.Shop, type });
  await stage.find('ShopLuckyBagItemGoods');
  await stage.wait(0.6);
}

/** Holds the egg so many seconds into its animation. */
const egg = (animation: string, seconds: number) => async (stage: Stage) => {
  const screen = await stage.open(UIID.ShopLuckyBagEffect, { animation });
  const skeleton = screen?.getComponentInChildren(Skeleton);
  if (!skeleton) return;
  // The skeleton stands still until its animation has begun, then moves on by the exact time and
  // is stopped again. It runs at scale 1 just for that step, as a scale of 0 would cancel the
  // advance.
  skeleton.timeScale = 0;
  await stage.until(() => skeleton.playing);
  skeleton.timeScale = 1;
  skeleton.update(seconds);
  skeleton.timeScale = 0;
};

export default {
  async top(stage) {
    await stage.signIn();
    await openShop(stage);
    await stage.find('ShopBannerGiftGrade');
  },
  async odds(stage) {
    await stage.signIn({ level: 5 });
    stage.reply('/pay/listSpecialPacksV2', {});
    await openShop(stage);
    await stage.tap('infoBtn');
  },
  async goldWithBonus(stage) {
    await stage.server.setBankruptcyOffer(await stage.signIn(), Date.now() - HOUR_MS);
    await stage.until(() => ModelLocator.isOpenFree);
    await openShop(stage, GoodsType.Gold);
  },
  async diamonds(stage) {
    await stage.signIn();
    await openShop(stage, GoodsType.Diamond);
  },
  async notice(stage) {
    // 23 of the offer's 24 hours are gone, so the notice counts down the last one.
    await stage.server.setBankruptcyOffer(await stage.signIn(), Date.now() - 23 * HOUR_MS);
    await stage.until(() => ModelLocator.isOpenFree);
    await stage.open(UIID.shopNoticePopUp);
  },
  async turningBanner(stage) {
    const banner = await stage.node.addReflex(ShopBannerReflex, { data: onSale() });
    await stage.find('ShopBannerGiftGrade');
    // A single page has nothing to turn to, so a second is added, and the turn is made directly
    // instead of waiting for the timer.
    await banner?.content.addReflex(ShopBannerGiftDanReflex);
    banner?.updatePage();
    banner?.switchBanner();
    await stage.wait(0.6);
  },
  eggCracking: egg('Gold-Egg', 0.4),
  eggBursting: egg('Diamond-Egg', 0.85),
} satisfies Stories;
