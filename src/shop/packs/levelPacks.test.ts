/*
 * Tests the level packs from the server's list to the pages: on their own screen, in the pager of
 * the quick top-up, and as a single page. The screen cases script the reply to the list request
 * first, then open the screen and read its nodes. Deliveries are simulated by sending the notice
 * itself, without a purchase.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType, ProductView } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import type { ScriptedHttp } from '@/net/testing/ScriptedHttp';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { NativeUtils } from '@/platform/NativeUtils';
import { ScriptedPhone } from '@/platform/testing/ScriptedPhone';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import { RewardType } from '@/ui/rewards/RewardType';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  showView,
  startUi,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { PaymentProxy } from '../payment/PaymentProxy';
import { levelPack, onSale } from '../shop.fixture';
import { listedPacks } from './levelPacks';
import { ShopGiftGradePageReflex } from './ShopGiftGradePageReflex';

const LIST = '/pay/listSpecialPacksV2';
const packsOf = (...ids: string[]) => onSale(...ids.map((id) => levelPack(id)));
const titles = () => findNodes('titleTxt').map(textOf);
/**
 * One entry for each dot, true where its lit picture shows: [false, true] means two pages with the
 * second in view.
 */
const litDots = () => findNodes('pageLabel/taskSwitch').map((dot) => dot.child('taskSwitchOn')?.active);

async function deliverLeaving(...ids: string[]): Promise<void> {
  // With no ids the notice carries undefined in place of an empty group, the case of nothing left
  // to sell.
  const left = ids.length > 0 ? packsOf(...ids).levelSpecPacks : undefined;
  Apps.facade.sendNotification(Notices.Home.APP_HOME_SHOPGIFTGRADEBUYSUC, left);
  await run(0.3);
}

let http: ScriptedHttp;

beforeEach(async () => {
  await startUi();
  http = scriptedNet().http;
  Apps.facade.registerProxy(new PaymentProxy());
});

afterEach(() => {
  ScriptedPhone.remove();
  vi.restoreAllMocks();
});

describe('the level pack screen', () => {
  it('turns its pages, reports them, and sells the one in view', async () => {
    const analytics = vi.spyOn(NativeUtils.General, 'analytics');
    const pay = vi.spyOn(Apps.paymentProxy, 'pay');
    // One prompt is left, so opening the screen has something to acknowledge to the server.
    PromptRed.Ins.RedPoint.levelPackRedPoint.remainTimes = 1;
    http.reply(LIST, packsOf('3000', '3001'));
    await openScreen(UIID.ShopGiftGrade);
    expect([litDots(), analytics.mock.calls]).toEqual([[true, false], []]);
    expect(http.sentTo('/index/redPointAck')).toEqual([{ module: 'levelPack' }]);

    drag(findNode('pageView'), { x: -340, y: 0 });
    await run(0.6);
    expect([litDots(), analytics.mock.calls]).toEqual([[false, true], [[{}, 'giftpack_lv_3001']]]);
    await tapOn('buyBtn');
    expect([pay.mock.calls, ModelLocator.curProductView]).toEqual([[['ae.mall.luckybox']], 'ShopGiftGrade']);
    await tapOn('closeBtn');
    expect(openScreens()).toEqual([]);
  });

  it('stays with the pack that the player has turned to, while that is on sale', async () => {
    http.reply(LIST, packsOf('3000', '3001', '3002'));
    await openScreen(UIID.ShopGiftGrade);
    drag(findNode('pageView'), { x: -340, y: 0 });
    await run(0.6);
    // The player is on 3001, the second page. The pack then moves to first place, to third place,
    // and off the list, where the pager falls back to its first page.
    for (const [onOffer, lit] of [
      [
        ['3001', '3002'],
        [true, false],
      ],
      [
        ['3002', '3000', '3001'],
        [false, false, true],
      ],
      [
        ['3002', '3000'],
        [true, false],
      ],
    ] as const) {
      http.reply(LIST, packsOf(...onOffer));
      await veltro.gui.reload();
      await run(0.6);
      expect(litDots()).toEqual(lit);
    }
  });

  it('runs from the right in Arabic', async () => {
    await veltro.language.setLanguage('ar');
    http.reply(LIST, packsOf('3000', '3001'));
    await openScreen(UIID.ShopGiftGrade);
    // The drag goes to the right, the opposite of the other cases, since the next page lies on the
    // left. The second dot likewise has the smaller x.
    drag(findNode('pageView'), { x: 340, y: 0 });
    await run(0.6);
    const [first = 0, second = 0] = findNode('pageLabel').children.map(({ x }) => x);
    expect([litDots(), second < first]).toEqual([[false, true], true]);
  });

  // 3005 is listed on iOS alone, and the device here does not count as iOS, so a reply with
  // nothing else ends like an empty one.
  it.each([[[]], [['3005']]])('closes with a toast when the server lists %j', async (ids) => {
    http.reply(LIST, packsOf(...ids));
    await openScreen(UIID.ShopGiftGrade);
    expect([openScreens(), toasts()]).toEqual([[], ['There are currently no packs available']]);
  });

  it("closes with the server's message alone when the request fails", async () => {
    http.refuse(LIST, 409, 'Closed today');
    // One toast, not two: a failed request must not also be announced as an empty list.
    await openScreen(UIID.ShopGiftGrade);
    expect([openScreens(), toasts()]).toEqual([[], ['Closed today']]);
  });

  it('rebuilds after a delivery, and closes when only hidden packs are left', async () => {
    http.reply(LIST, packsOf('3000', '3001'));
    await openScreen(UIID.ShopGiftGrade);
    // The screen takes the list as it comes: 3000 goes, 3005 is filtered out, and 3002 gets a page
    // though it had none before.
    await deliverLeaving('3001', '3005', '3002');
    expect([titles(), litDots()]).toEqual([
      ['Lucky Box', 'Fun Crate'],
      [true, false],
    ]);
    await deliverLeaving('3005');
    expect(openScreens()).toEqual([]);
  });

  it('stays at its page when it is read again, unless a pack was delivered unseen', async () => {
    http.reply(LIST, packsOf('3000', '3001'));
    await openScreen(UIID.ShopGiftGrade);
    drag(findNode('pageView'), { x: -340, y: 0 });
    await run(0.6);
    await veltro.gui.reload();
    expect(litDots()).toEqual([false, true]);
    // No notice is sent this time, so the shorter list alone has to remove the page of 3000.
    http.reply(LIST, packsOf('3001'));
    await veltro.gui.reload();
    await run(0.3);
    expect([titles(), litDots()]).toEqual([['Lucky Box'], [true]]);
  });
});

it('the embedded pager has no close buttons, only prunes, and leaves with its last page', async () => {
  http.reply(LIST, packsOf('3000', '3001'));
  await openScreen(UIID.ShopQuick, GoodsType.Gold);
  expect(isVisible('ShopGiftGradePage/closeBtn')).toBe(false);
  // 3002 gets no page here, unlike on the screen, because the embedded pager keeps or drops the
  // pages it already has.
  await deliverLeaving('3001', '3002');
  expect([titles(), litDots()]).toEqual([['Lucky Box'], [true]]);
  await deliverLeaving();
  expect([isVisible('ShopGiftGradeInner'), openScreens()]).toEqual([false, ['ShopQuick']]);
});

// Both packs are offered each time. 3005 needs iOS in either place, while 3011 is dropped in one
// case, embedded on iOS.
it.each([
  ['android', 'screen', ['3011']],
  ['android', 'embedded', ['3011']],
  ['ios', 'screen', ['3005', '3011']],
  ['ios', 'embedded', ['3005']],
] as const)('on %s the %s pager lists %j', (os, where, ids) => {
  new ScriptedPhone(os);
  expect(listedPacks(packsOf('3005', '3011').levelSpecPacks, where).map(({ productId }) => productId)).toEqual(ids);
});

// Each entry of large holds a place and a type. A lone reward is large at place 0; among several,
// the chest stands at place 1. The welcome pack has no cells, though it is given three rewards.
it.each([
  { id: '3006', count: 1, large: [[0, RewardType.Gold]] },
  { id: '3001', count: 3, large: [[1, RewardType.Chest]] },
  { id: '3002', count: 4, large: [[1, RewardType.Chest]] },
  { id: '3011', count: 3, large: [] },
])('the page of $id with $count rewards shows $large large', async ({ id, count, large }) => {
  const { node } = await showView(ShopGiftGradePageReflex, {
    data: levelPack(id, count),
    productView: ProductView.ShopPage,
  });
  const cells = node.getComponentsInChildren(RewardPUItemReflex).map(({ params }) => params);
  expect(cells.flatMap(({ scale, rewardType }, place) => (scale === 2.15 ? [[place, rewardType]] : []))).toEqual(large);
  // Three rewards still fit the row; a fourth switches to the grid, the node named content.
  expect([isVisible('content'), isVisible('welcomeGold')]).toEqual([count > 3, id === '3011']);
});
