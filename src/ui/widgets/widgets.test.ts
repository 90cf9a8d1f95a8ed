/*
 * Mounts the currency menu and the sign-in bubble on a test stage and checks what a player would
 * meet: taps, mirroring, size and place. The screens are started afresh before each test. Expected
 * positions follow from the constants in the widgets' layouts, so a change there changes the
 * numbers here.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { mount } from '@/engine/testing/stage';
import { FULL_SCREEN, group } from '../kit';
import { findNodes, run, startUi, tapOn, viewOf } from '../testing/startUi';
import { CurrencyMenu } from './CurrencyMenu';
import { QipaoSign } from './QipaoSign';

beforeEach(() => startUi());

it('the currency menu tells its owner of a tap, and mirrors once however often it is asked', async () => {
  mount(CurrencyMenu);
  const menu = viewOf(CurrencyMenu);
  menu.onClickDiamond = vi.fn();
  // No gold callback is set, so this tap is merely logged and must not reach the diamond one.
  await tapOn('goldZone');
  await tapOn('diamondZone');
  expect(menu.onClickDiamond).toHaveBeenCalledOnce();
  menu.languageLayout('ar');
  // A second right-to-left language must not turn the menu back.
  menu.languageLayout('ur');
  const { goldZone, gold, goldTxt, goldAdd, diamondZone } = menu;
  // Zones start at -118 and 118, so gold ends on the right. Within it the icon goes from -84 to 84
  // and the plus from 82 to -82.
  expect([goldZone, gold, goldTxt.node, goldAdd, diamondZone].map(({ x }) => Math.sign(x))).toEqual([1, 1, -1, -1, -1]);
});

it('the sign-in bubble fits its rewards, and turns round at the left edge', async () => {
  const bounds = mount(group('PopUp', FULL_SCREEN));
  mount(QipaoSign, bounds);
  const bubble = viewOf(QipaoSign);
  // Four rewards of 76.8 with three gaps of 8 and 24 of padding make 355.2, and the offset is 42.4
  // * 3 + 5 = 132.2. Up to two rewards keep the least width, 227, and the offset 70. At anchor 150
  // the left edge would fall at 80 - 113.5 = -33.5, so the bubble flips to 150 + 70.
  const cases = [
    { count: 4, anchor: 600, x: 467.8, width: 355.2, flip: 1 },
    { count: 2, anchor: 400, x: 330, width: 227, flip: 1 },
    { count: 1, anchor: 150, x: 220, width: 227, flip: -1 },
    { count: 0, anchor: 400, x: 330, width: 227, flip: 1 },
  ];
  for (const { count, anchor, x, width, flip } of cases) {
    await bubble.updateInfo(Array(count).fill({ rewardType: 1, reward: 100 }), { x: anchor, y: 0 }, bounds);
    await run();
    const seen = [findNodes('RewardPUItem').length, bubble.node.worldPosition.x, bubble.qipao.w, bubble.qipao.scale_x];
    expect(seen).toEqual([count, expect.closeTo(x), expect.closeTo(width), flip]);
  }
});
