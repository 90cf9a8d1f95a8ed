/*
 * Drives the item dialog through the running collection: the tests open an item, tap its buttons
 * and read back the texts, the visible nodes and the requests sent. Server replies are steered
 * with `failPath`, which serves for refusals, for delays and for ready-made answers alike, while
 * `push` delivers a fragment count by itself. With the two apart, a reply and its count can come
 * in either order. The seconds given to `tapOn` and `run` matter, since they decide whether a
 * delayed reply has arrived by the next check.
 */
import { describe, expect, it } from 'vitest';
import { Button, Skeleton } from '@/engine';
import { Apps } from '@/model/Apps';
import { CollectType } from '@/model/EnumLocator';
import { MsgId } from '@/model/wire/ludo';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { findNode, inBackground, isVisible, run, tapOn, textOf, toasts } from '@/ui/testing/startUi';
import { collector, GOLDEN, GOLDEN_PIECE, JUNGLE, LAVA, LION, RUBY, WOOD, WOOD_PIECE } from '../collection.fixture';
import { cellOf, openItem, startCollection } from '../testing/startCollection';
import { CollectPropDialog } from './CollectPropDialog';

const UNLOCK = '/user/backpack/synthesis';
const BUY = '/user/backpack/buyFragment';

const title = () => textOf('panel/titleTxt');
/**
 * The main button gives way to a mark on a worn item, so the text is read from whichever of the
 * two is visible.
 */
const action = () => textOf(isVisible('mainBtn') ? 'mainBtn' : 'inUseMark');
/**
 * Gives the states in the order minus, plus, confirm.
 */
const enabled = () =>
  ['minusBtn', 'plusBtn', 'confirmBtn'].map((name) => findNode(name).getComponent(Button)?.interactable);

describe('buying', () => {
  it('offers the missing fragments, within the balance, and leads on to the unlock', async () => {
    // The six missing fragments cost 120 diamonds, so 119 is one too few for all of them.
    const { controls, userId } = await startCollection({ account: { diamond: 119 } });
    await openItem(GOLDEN);
    expect([action(), isVisible('bubble')]).toEqual(['9 / 15', true]);
    await tapOn('buyBtn');
    expect([textOf('countTxt'), textOf('costTxt'), enabled()]).toEqual(['6', '120', [true, false, false]]);
    // Six taps bring the count from 6 to 0, and the seventh must not take it below.
    for (let step = 0; step < 7; step++) await tapOn('minusBtn', 0.1);
    expect([textOf('costTxt'), enabled()]).toEqual(['0', [false, true, false]]);

    await tapOn('plusBtn');
    // Refuses once only, so that the same order goes through at the second tap.
    controls.failPath(BUY, { code: 500, message: 'No', times: 1 });
    await tapOn('confirmBtn');
    expect([toasts(), enabled()]).toEqual([['No'], [true, true, true]]);
    await tapOn('confirmBtn');
    // One fragment costs 20 diamonds: 119 becomes 99, and 9 held becomes 10.
    expect([action(), isVisible('bubble'), controls.account(userId).diamond]).toEqual(['10 / 15', false, 99]);
  });

  it('leaves the player the choice when the collection is read again', async () => {
    const { controls, userId } = await startCollection();
    await openItem(GOLDEN);
    await tapOn('buyBtn');
    for (const _ of [1, 2, 3]) await tapOn('minusBtn');
    // One more has come unseen.
    controls.setAccount(userId, { props: { ...controls.account(userId).props, [GOLDEN_PIECE]: 10 } });
    await inBackground(5);
    await run(1);
    // With 10 of 15 held, 5 are missing. The chosen 3 is still within that, so neither the count
    // nor the open purchase may change.
    expect([isVisible('buyGroup'), textOf('countTxt')]).toEqual([true, '3']);
  });

  it('is offered as soon as the player can pay', async () => {
    const { controls, userId } = await startCollection({ account: { coin: 0, diamond: 0 } });
    await openItem(GOLDEN);
    await tapOn('buyBtn');
    const before = enabled();
    controls.setAccount(userId, { coin: 100_000, diamond: 1000 });
    // No tap is needed in between, because the buttons are worked out anew in every frame.
    await run(0.1);
    expect([before, enabled()]).toEqual([
      [true, false, false],
      [true, false, true],
    ]);
  });

  it('is paid once, however late the new count comes', async () => {
    const { controls, userId } = await startCollection();
    await openItem(GOLDEN);
    await tapOn('buyBtn');
    // The order succeeds but brings no count, so the dialog itself has to hold back the second
    // tap.
    controls.failPath(BUY, { code: 200 });
    for (const _twice of [1, 2]) await tapOn('confirmBtn');
    expect(controls.requests(BUY)).toHaveLength(1);
    controls.push(userId, MsgId.PropChangeNotify, { propId: GOLDEN_PIECE, propNum: 12 });
    await run(0.2);
    await tapOn('buyBtn');
    // 15 needed less 12 held leaves 3. That differs from the 6 missing when the order was paid, so
    // confirming is possible again.
    expect([textOf('countTxt'), enabled()]).toEqual(['3', [true, false, true]]);
  });

  it('counts for the item that asked, when the player has paged on', async () => {
    const { controls } = await startCollection({ account: { coin: 100_000 } });
    await tapOn('menuBoards');
    await openItem(JUNGLE);
    await tapOn('buyBtn');
    expect(textOf('costTxt')).toBe('100000');
    // Keeps the order open long enough for the player to page on before it is answered.
    controls.failPath(BUY, { delayMs: 1000 });
    await tapOn('confirmBtn');
    await tapOn('rightBtn', 1.5);
    expect([title(), action(), isVisible('buyGroup')]).toEqual(['Meadow', 'In use', false]);
    await tapOn('leftBtn');
    // The row took its new count while another was shown, so paging back finds it ready.
    expect([title(), action()]).toEqual(['Jungle', 'Unlock']);
  });
});

it('an advertisement earns a fragment only when it is watched', async () => {
  const { phone } = await startCollection();
  await tapOn('menuTokens');
  await openItem(LION);
  // One dialog goes through all three outcomes, so a fragment wrongly given for an earlier one
  // would show in the final count.
  for (const choice of ['cancel', 'fail', 'complete'] as const) {
    phone.person.choice = choice;
    await tapOn('mainBtn', 1);
  }
  expect([action(), isVisible('buyBtn')]).toEqual(['5 / 20', false]);
  expect(toasts()).toEqual(['No advertisement is available.']);
});

describe('an unlock', () => {
  it.each(['before', 'after'])('takes its fragments once, when their count is pushed %s the reply', async (when) => {
    const { controls, userId } = await startCollection({
      account: { props: { ...collector().props, [WOOD_PIECE]: 8 } },
    });
    const pushCount = () => controls.push(userId, MsgId.PropChangeNotify, { propId: WOOD_PIECE, propNum: 2 });
    // The reply and the push both name the 2 that remain. Each replaces the count, so nothing is
    // subtracted twice.
    const data = { version: 9, userHonor: [{ propId: WOOD }], fragment: { [WOOD_PIECE]: 2 } };
    controls.failPath(UNLOCK, { code: 200, data, delayMs: 300 });
    await openItem(WOOD);
    await tapOn('mainBtn', 0.1);
    // Here 0.1 seconds have passed and the reply is due after 0.3, so the row is still waiting in
    // `unlocking`.
    if (when === 'before') pushCount();
    await run(0.4);
    // By now the reply is in and the animation runs, so it is `JustUnlocked` that must hold off
    // the redraw.
    if (when === 'after') pushCount();
    // This tap falls into the animation and must do nothing; the 0 requests to equip, checked
    // below, confirm it.
    await tapOn('mainBtn');
    expect([action(), findNode('unlockMc').getComponent(Skeleton)?.animation]).toEqual(['Unlock', 'Unlock']);
    await run(1);
    expect([action(), textOf('heldTxt'), findNode('actionTxt').opacity]).toEqual(['Use', 'X2', 255]);
    expect(([UNLOCK, '/user/backpack/equipHonor'] as const).map((path) => controls.requests(path).length)).toEqual([
      1, 0,
    ]);
  });

  it('lets the item be worn, and the earlier one be put back on, also without its animation', async () => {
    const { controls, userId } = await startCollection();
    await openItem(WOOD);
    // Without skeleton data there is no animation to wait for, and the button must still move on
    // to wearing.
    findNode('unlockMc').getOrAddComponent(Skeleton).skeletonData = null;
    await tapOn('mainBtn');
    await tapOn('mainBtn');
    expect([action(), textOf('Showcase/nameTxt')]).toEqual(['In use', 'Wood']);
    await tapOn('leftBtn');
    expect([title(), action()]).toEqual(['Ruby', 'Use']);
    await tapOn('mainBtn');
    expect(controls.account(userId).equipment.dice).toBe(RUBY);
  });

  it('changes nothing when refused, and reaches the page when the dialog has closed', async () => {
    const { controls } = await startCollection();
    await openItem(WOOD);
    controls.failPath(UNLOCK, { code: 500, message: 'Not now', times: 1 });
    await tapOn('mainBtn');
    expect([action(), toasts()]).toEqual(['Unlock', ['Not now']]);
    controls.failPath(UNLOCK, { delayMs: 1000 });
    await tapOn('mainBtn');
    // The dialog closes before the reply, which takes a second, so only `unlockFunc` can carry the
    // result to the page.
    await tapOn('CollectPropDialog/panel/closeBtn', 1.5);
    expect(textOf(await cellOf(WOOD))).toBe('Wood Use');
  });

  it('is not kept for the next account', async () => {
    await startCollection();
    await openItem(WOOD);
    // Taken while the first account is in force, as an unlock still under way would hold it.
    const { unlockFunc } = findNode('CollectPropDialog').getOrAddComponent(CollectPropDialog).params;
    forgetAccount();
    unlockFunc({ version: 9, userHonor: [] });
    expect(Apps.collectsProxy.maps[CollectType.Dice]).toBeUndefined();
  });
});

it('an item that the server will not put on is offered again', async () => {
  const { controls } = await startCollection();
  // The delay leaves time to see the item marked as worn before the refusal takes the mark back.
  controls.failPath('/user/backpack/equipHonor', { code: 500, delayMs: 1000 });
  await openItem(LAVA);
  await tapOn('mainBtn');
  expect(action()).toBe('In use');
  await run(1);
  expect(action()).toBe('Use');
});
