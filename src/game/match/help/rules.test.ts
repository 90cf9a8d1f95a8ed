/*
 * Opens the two help dialogs in a test UI and checks what a player would see. The rules cases set
 * the entrance id and the offline mode first, since the dialog chooses its tab as it opens. The
 * guide cases turn pages by drag and by arrow, in the default direction and in Arabic.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { ENTRANCES } from '@/model/tables/shipped';
import { UIID } from '@/model/UIID';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  startUi,
  tapOn,
  textOf,
} from '@/ui/testing/startUi';
import { LudoAgent } from '../../offline/client/LudoAgent';
import { GameMode } from '../../rules/LudoDefine';

/**
 * Found in the shipped table by type and mode, so the case is not tied to one id.
 */
const [VIP_BLITZ = ''] =
  Object.entries(ENTRANCES).find(
    ([, row]) => row.gameType === GameMatchingType.VIP && row.gameMode === GameMatchingMode.QUICK,
  ) ?? [];

/**
 * The result keeps the order of this list, and the expected parts must be written in that order.
 */
const shown = () => ['scrollClassic', 'scrollQuick', 'blitzMc'].filter((name) => isVisible(name));

beforeEach(() => startUi());

describe('the rules dialog', () => {
  // The offline Arrow row reuses 10001, which opens Blitz online, and expects Classic: offline,
  // the entrance id must not count.
  it.each([
    ['a Blitz match', '10001', undefined, ['scrollQuick', 'blitzMc']],
    ['a VIP room that plays Blitz', VIP_BLITZ, undefined, ['scrollQuick', 'blitzMc']],
    ['Magic', '12001', undefined, ['scrollQuick', 'blitzMc']],
    ["a host's match", '20003', undefined, ['scrollQuick', 'blitzMc']],
    ['Gold Rush', '61001', undefined, ['scrollClassic']],
    ['no game', '', undefined, ['scrollClassic']],
    ['offline Blitz', '10006', GameMode.Blitz, ['scrollQuick', 'blitzMc']],
    ['offline Arrow', '10001', GameMode.Arrow, ['scrollClassic']],
  ])('opens on the rules of %s', async (_, entranceId, offlineMode, parts) => {
    ModelLocator.entranceId = entranceId;
    // Online cases leave Blitz in the agent, so the two that expect Classic would fail if the
    // dialog read it there.
    LudoAgent.inst.gameMode = offlineMode ?? GameMode.Blitz;
    await openScreen(UIID.Rules, offlineMode === undefined ? undefined : { offline: true });
    expect(shown()).toEqual(parts);
  });

  it('changes its tab on a tap, and closes from the left in Arabic', async () => {
    await startUi({ language: 'ar' });
    ModelLocator.entranceId = '10006';
    await openScreen(UIID.Rules);
    await tapOn('quickTog');
    expect([shown(), findNode('quickTxt').color, findNode('classicTxt').color]).toEqual([
      ['scrollQuick', 'blitzMc'],
      '#095D93',
      '#D2F1FF',
    ]);
    expect(findNode('closeBtn').x).toBeLessThan(0);
    await tapOn('closeBtn');
    expect(openScreens()).toEqual([]);
  });
});

describe('the Gold Rush guide', () => {
  const controls = () => [
    isVisible('leftBtn'),
    ...findNodes('on').map((light) => light.parent?.name),
    isVisible('rightBtn'),
  ];

  it('runs from the right in Arabic', async () => {
    await startUi({ language: 'ar' });
    await openScreen(UIID.CompoundGuideDialog);
    // In Arabic a drag to the right leads forward; the next test drags to the left for the same
    // step.
    drag(findNode('pageView'), { x: 280, y: 0 });
    await run(1);
    const x = (name: string) => findNode(name).worldPosition.x;
    expect([controls(), x('p2')]).toEqual([[true, 'item1', true], expect.closeTo(360)]);
    expect([x('item1') < x('item0'), x('rightBtn') < x('leftBtn')]).toEqual([true, true]);
  });

  it('turns by its arrows and by a swipe, and offers no arrow past either end', async () => {
    await openScreen(UIID.CompoundGuideDialog);
    expect(controls()).toEqual([false, 'item0', true]);
    drag(findNode('pageView'), { x: -280, y: 0 });
    await run(0.4);
    expect(controls()).toEqual([true, 'item1', true]);
    // The swipe has already reached item1, so four taps lead to item5, the last.
    for (let page = 2; page <= 5; page++) await tapOn('rightBtn');
    expect(controls()).toEqual([true, 'item5', false]);
    // Lights count from 0 and pages from 1, so one step back from item5 is item4, whose page is
    // p5.
    await tapOn('leftBtn', 0.4);
    expect([findNode('p5').worldPosition.x, textOf('p5')]).toEqual([
      expect.closeTo(360),
      expect.stringContaining('bankrupt'),
    ]);
    await tapOn('closeBtn');
    expect(openScreens()).toEqual([]);
  });
});
