/*
 * Runs the rank pack screen in a started client: it buys the packs until the screen closes,
 * announces a delivery by hand, and shows single pages for dans at the edges of the list. The
 * titles are read from the nodes present, so they stand for the pages that exist.
 */
import { expect, it, vi } from 'vitest';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import {
  drag,
  findNode,
  findNodes,
  openScreen,
  openScreens,
  run,
  showView,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { levelPack, rankPacks } from '../shop.fixture';
import { buyWith, startShop } from '../testing/startShop';
import { ShopGiftDanPageReflex } from './ShopGiftDanPageReflex';

const SILVER = { rank: { rankCode: 2, subRank: 1, currentPoints: 0 } };
const titles = () => findNodes('titleTxt').map(textOf);

it('sells the packs up to the dan one by one, and closes with the last', async () => {
  await startShop({ account: SILVER });
  const analytics = vi.spyOn(FirebaseAnalysis, 'analytics');
  // Starts above zero, so that the 0 expected below proves the dot was acknowledged.
  const dot = Object.assign(PromptRed.Ins.RedPoint.rankPackRedPoint, { remainTimes: 2 });
  await openScreen(UIID.ShopGiftDan);
  // The drag brings up the second page, whose product is 4001. The single event expected shows
  // that opening on the first page logs none.
  drag(findNode('pageView'), { x: -340, y: 0 });
  await run(0.6);
  expect([titles(), dot.remainTimes, analytics.mock.calls]).toEqual([
    ['Sparrow Pack', 'Cat Pack'],
    0,
    [['giftpack_rank_4001']],
  ]);
  // The Cat page is in front after the drag, so this purchase takes it and leaves the Sparrow
  // page.
  await buyWith('buyBtn');
  await run(0.6);
  expect([titles(), ModelLocator.curProductView]).toEqual([['Sparrow Pack'], 'ShopGiftDan']);
  await buyWith('buyBtn');
  expect(openScreens()).toEqual([]);

  await openScreen(UIID.ShopGiftDan);
  expect([openScreens(), toasts()]).toEqual([[], ['There are currently no packs available']]);
});

it('adds no page for a pack that a delivery newly lists', async () => {
  await startShop({ account: SILVER });
  await openScreen(UIID.ShopGiftDan);
  // The screen holds dans 1 and 2, and the notice lists 2 and 3. Dan 1 goes, dan 3 gets no page,
  // and only the Cat page stays.
  Apps.facade.sendNotification(Notices.Home.APP_HOME_SHOPGIFTDANBUYSUC, rankPacks([2, 3]).rankSpecPacks);
  await run(0.3);
  expect(titles()).toEqual(['Cat Pack']);
});

// A missing dan and dan 7 both fall back to the first title, while dan 6 reads the last. With two
// or more rewards, the second cell is the enlarged one.
it.each([
  { rankCode: undefined, rewards: 1, title: 'Sparrow Pack', scales: [1] },
  { rankCode: 7, rewards: 2, title: 'Sparrow Pack', scales: [1, 2.15] },
  { rankCode: 6, rewards: 4, title: 'Lion Pack', scales: [1, 2.15, 1, 1] },
])('dan $rankCode with $rewards rewards is the $title', async ({ rankCode, rewards, title, scales }) => {
  await startShop();
  const { node } = await showView(ShopGiftDanPageReflex, { data: { ...levelPack('4000', rewards), rankCode } });
  const cells = node.getComponentsInChildren(RewardPUItemReflex);
  expect([titles(), cells.map(({ params }) => params.scale)]).toEqual([[title], scales]);
});
