import { experience } from '@standins/server/core/rewards';
import { describe, expect, it } from 'vitest';
import { Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { CollectType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { PromptRed } from '@/model/redDots/PromptRed';
import { findNode, findNodes, isVisible, run, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { serve } from '../../shared/serving.fixture';
import {
  BASIC_DIE,
  GALAXY,
  GALAXY_PIECE,
  GOLDEN,
  GOLDEN_PIECE,
  LAVA,
  LION,
  PHOENIX,
  RUBY,
  SAPPHIRE,
  WOOD,
} from '../collection.fixture';
import {
  cellOf,
  listedIds,
  openCollection,
  openItem,
  startCollection,
  startCollector,
} from '../testing/startCollection';

const LIST = '/user/backpack/listHonor';
const EQUIP = '/user/backpack/equipHonor';

const menu = () => findNode('CollectPage/menu').children;
const wornName = () => textOf('Showcase/nameTxt');

it.each([
  ['en', 'left'],
  ['ur', 'right'],
])('in %s fills its grid from the %s', async (language, side) => {
  await startCollection({ language });
  const [first, , last] = findNodes('CollectPropItem').map(({ x }) => x);
  expect(Number(first) < Number(last) ? 'left' : 'right').toBe(side);
});

describe('the menu', () => {
  it.each([
    ['en', 1],
    ['ar', -1],
  ])('in %s grows the chosen button and rests the others, however fast they are tapped', async (language, side) => {
    await startCollection({ language });
    await tapOn('menuTokens', 0.1);
    await tapOn('menuFrames', 0.6);
    const page = findNode('CollectProp');
    await tapOn('menuFrames');
    expect(findNodes('CollectProp')).toEqual([page]);
    // Four resting buttons of 122, one of 180 and four gaps of 10 make 708, so the row starts at
    // -354 and the first centre is -354 + 61 = -293. In Arabic the row is mirrored, which `side`
    // undoes.
    expect(menu().map(({ w, x }) => [w, x * side])).toEqual([
      [122, -293],
      [122, -161],
      [122, -29],
      [180, 132],
      [122, 293],
    ]);
    expect(menu().map((button) => button.child('Highlight')?.opacity)).toEqual([0, 0, 0, 255, 0]);
    expect(findNode('giftRecordBtn').x * side).toBeLessThan(0);
  });

  it('still works when a list fails', async () => {
    const { controls } = await startCollector();
    controls.failPath(LIST, { code: 500, times: 1 });
    await openCollection();
    expect([isVisible('waitingMark'), isVisible('CollectProp')]).toEqual([true, false]);
    // One failed list leaves no class chosen, so the waiting mark stays until a tap makes the page
    // of that class read its own list.
    await tapOn('menuDice');
    expect([isVisible('waitingMark'), wornName()]).toEqual([false, 'Ruby']);
  });

  it('stays on a class that was chosen before the lists came', async () => {
    const { controls } = await startCollector();
    controls.failPath(LIST, { delayMs: 2000 });
    await openCollection();
    // The page does not wait for them for ever.
    await run(1);
    // Three seconds outlast the delay of 2 s, so the late lists arrive with Boards already chosen
    // and must not bring Dice back.
    await tapOn('menuBoards', 3);
    expect(wornName()).toBe('Meadow');
  });
});

describe('a class’s page', () => {
  it('lists the worn item, then those ready, owned and begun, each by rarity', async () => {
    await startCollection();
    expect(listedIds().slice(0, 6)).toEqual([RUBY, WOOD, PHOENIX, LAVA, GOLDEN, GALAXY]);
    const looks = [];
    // The list is virtual, so each look is read right after its own scroll. Wood has 6 of 6 and no
    // dark mask but stays grey; Golden, with 9 of 15, has both.
    for (const id of [RUBY, WOOD, LAVA, GOLDEN, SAPPHIRE]) {
      const cell = await cellOf(id);
      looks.push([textOf(cell), isVisible('darkMask', cell), findNode('iconSpr', cell).getComponent(Sprite)?.grey]);
    }
    expect(looks).toEqual([
      ['Ruby', false, false],
      ['Wood 6/6', false, true],
      ['Lava Use', false, false],
      ['Golden 9/15', true, true],
      ['Sapphire Locked', true, true],
    ]);
    await tapOn('menuTokens');
    const lion = await cellOf(LION);
    expect([isVisible('adBanner', lion), isVisible('badgeSpr', lion)]).toEqual([true, false]);
    await tapOn('menuBoards');
    expect(listedIds()).toEqual([104001, 104004, 104201, 104002, 104003, 104005, 104006]);
  });

  it('shows an item that a new level brings as owned, and marks it as new', async () => {
    const { controls, userId } = await startCollection();
    controls.grant(userId, experience(5000));
    await run(1);
    const sapphire = await cellOf(SAPPHIRE);
    expect([textOf(sapphire), isVisible('redPoint', sapphire)]).toEqual(['Sapphire Use', true]);
  });

  it('draws what it can of a spoilt list', async () => {
    await startCollector();
    // Three records claim to be worn, and the page settles on Lava with a single check mark. A
    // negative count and one that is no number both show as 0.
    const userHonor = [1, RUBY, LAVA].map((propId) => ({ propId, isWear: true }));
    serve(LIST, { version: 1, userHonor, fragment: { [GOLDEN_PIECE]: -4, [GALAXY_PIECE]: 'many' } });
    await openCollection();
    expect([wornName(), findNodes('checkMark').length]).toEqual(['Lava', 1]);
    expect([textOf(await cellOf(GOLDEN)), textOf(await cellOf(GALAXY))]).toEqual(['Golden 0/15', 'Galaxy 0/15']);
    await tapOn('menuTokens');
    // The token page gets the same answer, which marks no token as worn, so it shows the basic one
    // and no button for going back to it.
    expect([wornName(), isVisible('useBasicBtn')]).toEqual(['Classic', false]);
  });

  it('puts an item on and takes it off, in place, and goes back when the server refuses', async () => {
    const { controls, userId } = await startCollection();
    const order = listedIds();
    const worn = () => [wornName(), ModelLocator.user.diceEquip, controls.account(userId).equipment.dice];
    await tapOn(findNode('useBtn', await cellOf(LAVA)));
    void veltro.gui.reload();
    await run(0.5);
    // Lava is worn now, yet even after the reload the order is the old one, with Ruby still first.
    expect([worn(), listedIds()]).toEqual([['Lava', LAVA, LAVA], order]);

    controls.failPath(EQUIP, { code: 500, delayMs: 1000, times: 1 });
    await tapOn('useBasicBtn');
    // The refusal takes a second, so this is the state shown before the answer; once it comes,
    // Lava is back.
    expect([wornName(), isVisible('checkMark'), isVisible('useBasicBtn')]).toEqual(['Classic', false, false]);
    await run(1);
    expect([worn(), isVisible('checkMark', await cellOf(LAVA))]).toEqual([['Lava', LAVA, LAVA], true]);

    // The toast lies over the button.
    await run(4);
    await tapOn('useBasicBtn');
    expect([worn(), veltro.storage.get('diceEquip')]).toEqual([['Classic', BASIC_DIE, BASIC_DIE], String(BASIC_DIE)]);
  });

  it('wears any avatar, once, and a Facebook account’s photo as its basic one', async () => {
    const { controls } = await startCollection();
    ModelLocator.accountType = 'facebook';
    await tapOn('menuAvatars');
    const unowned = findNodes('chooseBtn')[8] ?? '';
    await tapOn(unowned);
    await tapOn(unowned);
    expect([wornName(), ModelLocator.user.locally, findNodes('checkMark').length]).toEqual(['Chloe', 106009, 1]);
    await tapOn('useBasicBtn');
    // Three taps send two requests, because the second tap on the avatar that is already worn
    // sends nothing. The basic avatar travels as 0.
    expect(controls.requests(EQUIP).map(({ body }) => body)).toMatchObject([{ propId: 106009 }, { propId: 0 }]);
    expect(textsOf('Showcase')).not.toContain('USE BASIC');
  });
});

it('the dots of a class and of its new items clear when each is looked at, for good', async () => {
  const { controls, userId } = await startCollector();
  controls.grant(
    userId,
    { rewardType: CollectType.Frame, subId: 102004, reward: 1 },
    { rewardType: CollectType.Avatar, subId: 106007, reward: 1 },
  );
  await openCollection();
  const dots = () => ['ClassDot', 'ItemsDot', 'redPoint', 'colleRedNor'].map((name) => findNodes(name).length);
  // The granted frame and avatar account for two class dots and two item dots, while the open Dice
  // page has no `redPoint` of its own.
  expect([dots(), controls.requests('/index/redPointAck')]).toEqual([[2, 2, 0, 1], []]);
  await tapOn('menuAvatars');
  expect(dots()).toEqual([1, 2, 1, 1]);
  await tapOn(findNodes('chooseBtn')[6] ?? '');
  await tapOn('menuFrames');
  await openItem(102004);
  expect(dots()).toEqual([0, 0, 0, 0]);
  // Asking for the red points again shows that the cleared dots do not come back.
  Apps.redProxy.redPoint();
  await run(0.3);
  expect([PromptRed.Ins.red.apply_collect, PromptRed.Ins.RedPointExtend.collectPoints]).toEqual([0, 0]);
  controls.grant(userId, { rewardType: CollectType.Frame, subId: 102005, reward: 1 });
  Apps.redProxy.redPoint();
  await run(0.3);
  // Frames is the class on show, so its class dot is cleared at once, but the new frame still
  // counts as not looked at.
  expect(dots().slice(0, 2)).toEqual([0, 1]);
});
