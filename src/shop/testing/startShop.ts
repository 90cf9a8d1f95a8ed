/** The shop's screens in the real client, on the simulated phone, against the stand-in server. */
import { testPhone } from '@standins/phone/testing/testPhone';
import { onTestFinished, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ChannelKey, type GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { ScriptedPhone } from '@/platform/testing/ScriptedPhone';
import { type SignInOptions, startSignedIn } from '@/startup/testing/launchClient';
import { openScreen, openScreens, run, runUntil, tapOn, type Where } from '@/ui/testing/startUi';

export async function startShop(options: SignInOptions & { language?: string } = {}) {
  const phone = testPhone();
  const session = await startSignedIn({ ...options, phone });
  ModelLocator.appChannel = ChannelKey.Google;
  onTestFinished(() => {
    ScriptedPhone.remove();
    vi.restoreAllMocks();
  });
  return { ...session, phone };
}

export async function openShopTab(type?: GoodsType): Promise<void> {
  await openScreen(UIID.Hall, { pageEnum: HallPageType.Shop, type });
  await run(0.5);
}

/** Waits for a reward pop-up, and takes it away. */
export async function takeRewards(): Promise<void> {
  await runUntil(() => openScreens().includes('RewardPopUp'));
  veltro.gui.remove(UIID.RewardPopUp);
  await run(0.3);
}

/** Taps a price and pays. The packs that the shop recommends afterwards are left out. */
export async function buyWith(button: Where): Promise<void> {
  Apps.paymentProxy.hasRecommendProduct = true;
  await tapOn(button);
  await takeRewards();
}
