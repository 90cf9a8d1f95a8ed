/*
 * Tests the shop page in a client with a simulated server: its sections and scrolling, the timed
 * offer to a bankrupt player, and the banner that leads to the level packs. Cases start a session
 * first, then open the shop or another screen and let time run, since replies, turns and the
 * offer's end depend on it. Scrolling is judged by where the nodes lie, not by the scroll offset.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { clock, DESIGN_SIZE, type Node, ScrollView, screen } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { PackGroup } from '@/net/api/shop';
import type { Session } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  inBackground,
  isVisible,
  openScreen,
  openScreens,
  run,
  runUntil,
  showView,
  tap,
  tapOn,
  textOf,
  viewOf,
} from '@/ui/testing/startUi';
import { ShopBannerGiftDanReflex } from '../banner/bannerPages';
import { ShopBannerReflex } from '../banner/ShopBannerReflex';
import { levelPack, onSale, rankPacks } from '../shop.fixture';
import { buyWith, openShopTab, startShop } from '../testing/startShop';

const HOUR_MS = 3_600_000;
/** The awning's scallops hang this far over the list. */
const UNDER_AWNING = 36;

const sections = () => findNodes('ShopShowcase');

/** Whether all of a section's cards lie in the open part of the list. */
function showsCardsOf(section: Node | undefined): boolean {
  const view = findNode('ShopPage/scrollView');
  const cards = findNode('content', section);
  // Positions are taken as middles, with y upwards. For a view 1000 high and cards 300 high, the
  // distance may run from -350 to 314: the cards' top must stay 36 below the view's edge, while
  // their bottom may touch it.
  const distance = cards.worldPosition.y - view.worldPosition.y;
  return distance + cards.h / 2 <= view.h / 2 - UNDER_AWNING && distance - cards.h / 2 >= -view.h / 2;
}

/**
 * The cases count on an offer of 24 hours: 23 leaves one hour, and 24 - 5 / 3600 leaves five
 * seconds. It returns once the client knows of the offer, so that screens opened afterwards show
 * it.
 */
async function startBankrupt(hoursAgo: number) {
  const session = await startShop({ account: { coin: 600 } });
  session.controls.setBankruptcyOffer(session.userId, clock.now() - hoursAgo * HOUR_MS);
  await runUntil(() => ModelLocator.isOpenFree);
  return session;
}

describe('the shop page', () => {
  it('lists the banner, the bags and the currencies, and scrolls where a balance is tapped', async () => {
    await startShop();
    await openShopTab();
    expect(
      sections().map((section) => [textOf(findNode('Sign', section)), findNode('content', section).children.length]),
    ).toEqual([
      ['Smash & Win', 3],
      ['Gold', 6],
      ['Diamond', 6],
    ]);
    expect(sections().map(showsCardsOf)).toEqual([true, false, false]);
    await tapOn('currencyMenu/diamondZone');
    expect(sections().map(showsCardsOf)).toEqual([false, false, true]);
    await tapOn('currencyMenu/goldZone');
    expect(sections().map(showsCardsOf)).toEqual([false, true, false]);
  });

  it.each([
    { height: 1280, banner: true },
    { height: 1280, banner: false },
    { height: 1680, banner: true },
    { height: 1680, banner: false },
  ])('opens on the gold packs at a height of $height, with banner: $banner', async ({ height, banner }) => {
    await startBankrupt(1);
    screen.resize({ width: DESIGN_SIZE.width, height });
    // The screen size is shared, so the cases that follow need the design size back.
    onTestFinished(() => screen.resize(DESIGN_SIZE));
    // Without level packs in the reply there is no banner, so the gold section lies higher and
    // needs a different scroll offset.
    if (!banner) vi.spyOn(Apps.httpProxy, 'listSpecialPacksV2').mockResolvedValue(rankPacks([1]));
    await openShopTab(GoodsType.Gold);
    expect([findNode('ShopPage').h, isVisible('ShopBanner'), showsCardsOf(sections()[1])]).toEqual([
      height,
      banner,
      true,
    ]);
  });

  it('stays with what the player looks at while the banner goes and comes', async () => {
    await startShop();
    await openShopTab(GoodsType.Gold);
    const scroll = findNode('ShopPage/scrollView').getOrAddComponent(ScrollView);
    const packs = vi.spyOn(Apps.httpProxy, 'listSpecialPacksV2');
    // Until the first touch the page keeps to the section that it was opened with.
    tap({ x: 5, y: 300 });
    // Once near the bottom, once at the top. Near the bottom the diamonds must not move when the
    // banner goes. At the top the list cannot scroll back to make up for the lost height, so just
    // the return is checked.
    for (const offset of [scroll.maxOffset.y - 50, 0]) {
      scroll.scrollToOffset({ y: offset });
      const before = sections()[2]?.worldPosition.y;
      // The mock answers one request without level packs; the second reload gets the server's own
      // list and brings the banner back.
      packs.mockResolvedValueOnce(rankPacks([1]));
      void veltro.gui.reload();
      await run(0.3);
      expect(isVisible('ShopBanner')).toBe(false);
      if (offset > 0) expect(sections()[2]?.worldPosition.y).toBeCloseTo(before ?? 0);
      void veltro.gui.reload();
      await run(0.3);
      expect([isVisible('ShopBanner'), sections()[2]?.worldPosition.y]).toEqual([true, before]);
    }
  });

  it('does nothing with the replies that come after it has gone', async () => {
    const { network } = await startShop();
    await openScreen(UIID.Hall);
    // Raised once the hall is open, so that the shop's requests are still unanswered when the
    // player goes home.
    network.latencyMs = 1000;
    await tapOn('menuShop');
    await tapOn('menuHome', 3);
    expect(isVisible('ShopBanner')).toBe(false);
  });
});

describe('the offer to a bankrupt player', () => {
  it('leads from its notice to the gold packs, pays the bonus shown, and then shows nowhere', async () => {
    await startBankrupt(23);
    await openScreen(UIID.Hall);
    await runUntil(() => isVisible('shopNoticePopUp'));
    await run(0.3);
    // The offer began 23 hours ago, so a little under an hour is left when the notice is read.
    expect([findNodes('ShopItemGoods/buyBtn/freeBg').length, textOf('timeTxt')]).toEqual([
      6,
      expect.stringMatching(/^00:59:5/),
    ]);
    await tapOn('goBtn', 1);
    expect([openScreens(), isVisible('ShopShowcase/tipBg')]).toEqual([['Hall'], true]);
    const card = findNodes('ShopItemGoods')[0];
    expect([textOf(findNode('goldTxt', card)), textOf(findNode('goldfreeTxt', card))]).toEqual(['10K', '+5000']);
    await buyWith(findNode('buyBtn', card));
    // 600 at the start, plus 10,000 bought and 5,000 of bonus. The purchase uses the offer up, so
    // its marks are gone.
    expect([Monetary.Ins.coin, isVisible('tipBg'), isVisible('freeBg'), isVisible('star')]).toEqual([
      15_600,
      false,
      false,
      false,
    ]);
    expect(veltro.storage.getNumber('checkShopFreePop')).toBe(0);
  });

  it('takes its notice away when its time runs out, and when a purchase there uses it up', async () => {
    await startBankrupt(24 - 5 / 3600);
    await openScreen(UIID.shopNoticePopUp);
    await run(6);
    expect(openScreens()).toEqual([]);
    await startBankrupt(1);
    await openScreen(UIID.shopNoticePopUp);
    await buyWith('ShopItemGoods/buyBtn');
    expect([openScreens(), ModelLocator.curProductView]).toEqual([[], 'ShopNoticePopUp']);
  });

  it('remembers when its notice was closed', async () => {
    await startBankrupt(23);
    await openScreen(UIID.shopNoticePopUp);
    await tapOn('closeBtn', 0);
    expect(veltro.storage.getNumber('checkShopFreePop')).toBe(clock.now());
  });

  it('leaves the open page when its time runs out', async () => {
    await startBankrupt(24 - 5 / 3600);
    // Marks the notice as closed just now, in the entry that its close button writes.
    veltro.storage.set('checkShopFreePop', JSON.stringify(clock.now()));
    await openShopTab(GoodsType.Gold);
    expect(isVisible('freeBg')).toBe(true);
    await run(5);
    expect([isVisible('tipBg'), isVisible('freeBg'), ModelLocator.isOpenFree]).toEqual([false, false, false]);
  });

  it.each<[string, (session: Session) => unknown]>([
    ['its day is over', () => inBackground(2 * 3600)],
    [
      'it was used unheard',
      async ({ controls, network, userId }) => {
        // The offer is cleared while the client is offline, so it cannot hear of that and has to
        // find out after it reconnects.
        network.setReachable(false);
        controls.setBankruptcyOffer(userId, 0);
        await runUntil(() => !ModelLocator.isConnectedServer);
        network.setReachable(true);
        await run(12);
      },
    ],
    ['its player has signed out', () => Apps.loginProxy.logout()],
    [
      'it was used while an older answer was on its way',
      async ({ controls, userId }) => {
        const data = { bankruptcyInfo: { bankruptcyBenefitsStartSec: clock.now() } };
        // This answer still carries the offer but is held back for a second, so it arrives after
        // the offer was cleared. Running for two seconds lets it land, and it must not bring the
        // bonus back.
        controls.failPath('/index/config', { delayMs: 1000, code: 200, data, times: 1 });
        void Apps.httpProxy.activityQuery(true);
        controls.setBankruptcyOffer(userId, 0);
        await run(2);
      },
    ],
  ])('promises no bonus in the open quick shop once %s', async (_, end) => {
    const session = await startBankrupt(23);
    await openScreen(UIID.ShopQuick, GoodsType.Gold);
    expect(isVisible('freeBg')).toBe(true);
    await end(session);
    await run(0.1);
    // Where the ending has closed the quick shop as well, it is opened again, so that the bonus is
    // missed on a page that is really there.
    if (!isVisible('ShopQuickPage')) await openScreen(UIID.ShopQuick, GoodsType.Gold);
    expect(isVisible('freeBg')).toBe(false);
  });
});

describe('the banner', () => {
  async function deliverLeaving(group: PackGroup | undefined): Promise<void> {
    Apps.facade.sendNotification(Notices.Home.APP_HOME_SHOPGIFTGRADEBUYSUC, group);
    await run(0.3);
  }

  it('opens the level packs, and goes with the last of them', async () => {
    await startShop();
    await openShopTab();
    expect(viewOf(ShopBannerReflex).pager.pages).toHaveLength(1);
    await tapOn('goBtn');
    expect(openScreens()).toEqual(['Hall', 'ShopGiftGrade']);
    // One level pack left is enough to keep the banner.
    await deliverLeaving(onSale(levelPack('3001')).levelSpecPacks);
    expect(isVisible('ShopBanner')).toBe(true);
    await deliverLeaving(undefined);
    // The container shrinks to a height of 0, so the banner leaves no gap in the list.
    expect([isVisible('ShopBanner'), findNode('giftContainer').h]).toEqual([false, 0]);
  });

  it('turns to the next of several pages every three seconds, round and round', async () => {
    await startShop();
    const banner = await showView(ShopBannerReflex, { data: onSale() });
    await run(0.1);
    // The level packs fill one page, so a second is added by hand to give the banner something to
    // turn to.
    await banner.content.addReflex(ShopBannerGiftDanReflex);
    banner.updatePage();
    const lit = () => banner.pageLabels.findIndex((dot) => dot.child('taskSwitchOn')?.active);
    // Turns fall at about 3, 6 and 9 seconds. The checks at 3.5 and 7 find the second page and
    // then the first; at 10.5 the second is back, and its button opens its own screen.
    await run(3.5);
    expect(lit()).toBe(1);
    await run(3.5);
    expect(lit()).toBe(0);
    await run(3.5);
    await tapOn('ShopBannerGiftDan/face/goBtn');
    expect(openScreens()).toEqual(['ShopGiftDan']);
  });
});
