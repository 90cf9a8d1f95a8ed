/*
 * Exercises the screen layers through `veltro.gui`: opening, waiting for art, closing, queues,
 * masks, touches and what goes when a place is left. Before each test the UI is started and the
 * listed ids get plain screens, so that results depend on layers and flags and not on real
 * content. Tests make their requests, let frames pass with `run` or `step`, and then compare the
 * names of the open screens, their parameters and the toasts.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { director, hitTest, input, Layers, Node, node, registerPrefabs } from '@/engine';
import { trackedArt } from '@/engine/assets/pendingLoads';
import { centreOf, mount } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ALL_SCREENS, UIID } from '@/model/UIID';
import { tips } from '../dialogs/tips';
import { dialogPanel, group, stackedPopUp } from '../kit';
import { ResManager } from '../res/ResManager';
import { breakScreens, PlainScreen, plainScreen, usePlainScreens } from '../testing/plainScreens';
import { openScreen, openScreens, paramsOf, pressBack, run, startUi, step, tap, toasts } from '../testing/startUi';
import { UIConfigData } from '../UIConfigData';
import { LayerType } from './types';

/** By layer and flags. */
const {
  MainUI: Page,
  Demo: OtherPage,
  Pop1: Bare,
  Dialog,
  Netinstable: OtherDialog,
  DiceGameRuleView: Modal,
  Rules: Dismissible,
} = UIID;
/**
 * Far from the centre at 360, 640, so that a tap here falls beside a plain pop-up.
 */
const OUTSIDE = { x: 40, y: 1200 };

/** A picture that arrives when the answer is called. */
function startLoading(): () => void {
  // A promise runs its executor at once, so the real resolver has replaced this empty function
  // before the return.
  let arrive = () => {};
  void trackedArt(
    new Promise<void>((resolve) => {
      arrive = resolve;
    }),
  );
  return arrive;
}

beforeEach(async () => {
  await startUi();
  usePlainScreens(Page, OtherPage, Bare, Dialog, OtherDialog, Modal, Dismissible, UIID.PopupMsgNotify);
});

it('keeps the numbers of its screens, and gives each a prefab of its own', () => {
  expect([UIID.Hall, UIID.shopNoticePopUp, UIID.DailyMatchPopUp]).toEqual([7, 108, 142]);
  // A set drops duplicates, so two ids that share a prefab make it smaller than the list.
  expect(new Set(ALL_SCREENS.map((id) => UIConfigData[id].prefab)).size).toBe(ALL_SCREENS.length);
});

describe('opening', () => {
  it('counts from the call, shows later, and drops a second request', async () => {
    const [first, second] = [vi.fn(), vi.fn()];
    veltro.gui.request(Page, false, { onAdded: first });
    veltro.gui.request(Page, 2, { onAdded: second });
    // The screen counts as open from the request on, while its node is null until the load is
    // done.
    expect([veltro.gui.has(Page), veltro.gui.get(Page)]).toEqual([true, null]);
    await run();
    // The parameter `false` must come through as it is, and the ignored request must neither
    // replace it nor run its callback.
    expect([paramsOf(Page), first.mock.calls.length, second.mock.calls.length]).toEqual([false, 1, 0]);
  });

  it('stacks screens as they were asked for, though the first loads last', async () => {
    // Twenty milliseconds keep the first page loading while the second is asked for and shown.
    const slow = () => new Promise<typeof PlainScreen>((resolve) => setTimeout(resolve, 20, PlainScreen));
    registerPrefabs({ 'ui/slow': slow });
    veltro.gui.setConfig(Page, { layer: LayerType.UI, bundle: 'res', prefab: 'ui/slow' });
    veltro.gui.open(Page);
    await openScreen(OtherPage);
    expect(openScreens()).toEqual(['MainUI', 'Demo']);
  });

  it('resolves with null for a request that is ignored, called off or unregistered', async () => {
    await openScreen(Page);
    const calledOff = veltro.gui.openAsync(Bare);
    veltro.gui.remove(Bare);
    delete veltro.gui.configs[OtherPage];
    // In order: already open, removed while loading, and without a configuration. None of the
    // three may raise a toast, which is checked below.
    expect(await Promise.all([veltro.gui.openAsync(Page), calledOff, veltro.gui.openAsync(OtherPage)])).toEqual([
      null,
      null,
      null,
    ]);
    // Gives a load that was called off time to finish, and so to show itself if it wrongly could.
    await run();
    expect([openScreens(), toasts()]).toEqual([['MainUI'], []]);
  });

  it('tells the player of a failed load, and still replaces the old screen', async () => {
    await openScreen(Page);
    breakScreens(OtherPage);
    // The old page goes although nothing takes its place, hence the empty list of screens.
    expect(await veltro.gui.replaceAsync(Page, OtherPage)).toBeNull();
    expect([openScreens(), toasts()]).toEqual([[], ['This page could not be opened. Please try again.']]);
  });

  it('waits in the wings for its art, unless that takes long or there is nothing else to look at', async () => {
    // `Arrival` moves a waiting screen to the wings layer, so a screen can have a node here and
    // still not be in sight.
    const isInSight = (id: UIID) => veltro.gui.get(id)?.layerInHierarchy === Layers.UI;
    let arrive = startLoading();
    // The first page comes in despite the pending art, since there is no other screen to look at.
    // The pop-up after it has to wait, because the page is in sight.
    await openScreen(Page);
    await openScreen(Bare, null, tips.getPopCommonEffect());
    expect([isInSight(Page), isInSight(Bare), veltro.gui.get(Bare)?.scale]).toEqual([true, false, 0.1]);
    arrive();
    // Enough for the two quiet frames that `Arrival` wants once nothing is pending.
    await run(0.1);
    expect(isInSight(Bare)).toBe(true);
    // The pop effect has waited for it.
    expect(veltro.gui.get(Bare)?.scale).toBeLessThan(1);

    arrive = startLoading();
    await openScreen(OtherPage);
    expect(isInSight(OtherPage)).toBe(false);
    // The art is still missing, but three seconds are the longest that a screen is held back.
    await run(3);
    expect(isInSight(OtherPage)).toBe(true);

    veltro.gui.remove(Bare);
    await run(0.5);
    // A message from the server opens its screen late in a frame, which must not be drawn empty either.
    director.once('after-update', () => {
      veltro.gui.clear();
      veltro.gui.open(Page);
    });
    // A single frame: the page is in sight when it begins and gone before it ends, so the last
    // picture has to be kept within that same frame.
    director.tick(0.02);
    expect(director.keepsPicture).toBe(true);
    await run(0.1);
    expect([isInSight(Page), director.keepsPicture]).toEqual([false, true]);
    // Together with the 0.1 before, this passes the 1.5 seconds for which a still picture is kept.
    // Then nothing is left to look at, and the page comes in without its art, well before its own
    // three seconds are over.
    await run(1.5);
    expect([isInSight(Page), director.keepsPicture]).toEqual([true, false]);
    // Ends the load, so that it does not stay pending after the test.
    arrive();
  });

  it('can be called off before anyone has seen it, and blocks nothing until then', async () => {
    await openScreen(Page);
    const arrive = startLoading();
    await openScreen(Dismissible, undefined, tips.getPopCommonEffect());
    tap(OUTSIDE);
    // The tap has not closed it, although its entry has `vacancy`, and the dark behind pop-ups is
    // still off: in the wings it takes no part in touches.
    expect([veltro.gui.has(Dismissible), veltro.gui.popup.black.enabled]).toEqual([true, false]);
    await pressBack(0);
    expect(veltro.gui.has(Dismissible)).toBe(false);
    arrive();
  });

  it('does not count an id without content as open', async () => {
    // This id is not among those given a plain screen, so there is nothing to load for it.
    await openScreen(UIID.Pop2);
    expect([veltro.gui.has(UIID.Pop2), toasts()]).toEqual([
      false,
      ['This page could not be opened. Please try again.'],
    ]);
  });
});

describe('closing', () => {
  it('waits for `next`, ignores a second removal, and is still open inside `onRemoved`', async () => {
    const nexts: (() => void)[] = [];
    const seen: boolean[] = [];
    await openScreen(Bare, null, {
      // Keeps `next` instead of calling it, which holds the screen in the middle of closing.
      onBeforeRemove: (_, next) => nexts.push(next),
      onRemoved: () => seen.push(veltro.gui.has(Bare)),
    });
    veltro.gui.remove(Bare);
    veltro.gui.remove(Bare);
    // The second removal finds the screen already closing, so the callback has run once.
    expect([nexts.length, veltro.gui.has(Bare)]).toEqual([1, true]);
    nexts[0]?.();
    step();
    // `onRemoved` runs before the layer is told that the screen has gone, so `has` is still true
    // inside it.
    expect([seen, veltro.gui.has(Bare)]).toEqual([[true], false]);
  });

  it('forgets a screen whose node was destroyed by other code, and loads a kept view afresh', async () => {
    await openScreen(Modal);
    // Goes round the manager on purpose. The component on the screen's root notices the
    // destruction and reports it to the layer.
    veltro.gui.get(Modal)?.destroy();
    step();
    expect([veltro.gui.has(Modal), veltro.gui.popup.black.enabled]).toEqual([false, false]);
    await openScreen(Page);
    veltro.gui.clear();
    await openScreen(Page);
    expect(plainScreen(Page)?.created).toBe(true);
  });

  it('destroys a node that no layer opened', () => {
    const stray = new Node();
    veltro.gui.removeByNode(stray);
    expect(stray.isValid).toBe(false);
  });

  it('in bulk spares the message banner, and takes screens that are still loading', async () => {
    for (const id of [Page, Dialog, UIID.PopupMsgNotify]) veltro.gui.request(id);
    await run();
    // Not awaited, so this one is still loading when the clearing comes.
    veltro.gui.open(Bare);
    ResManager.Ins.clear();
    await openScreen(Page);
    expect(openScreens()).toEqual(['MainUI', 'PopupMsgNotify']);
    // Unlike `clear`, this takes the banner too, and leaves the page alone.
    ResManager.Ins.clearPopUp();
    expect(openScreens()).toEqual(['MainUI']);
  });
});

describe('what is opened on a place', () => {
  /** Their author has said nothing of where they belong. */
  const open = () => {
    // Two questions for one dialog, so that one is open while the other waits.
    for (const content of ['Quit?', 'Join?']) veltro.gui.open(UIID.GeneralDialog, { content, okFunc() {} });
    for (const id of [Modal, Dialog, OtherDialog, UIID.PopupMsgNotify, UIID.RewardPopUp]) veltro.gui.request(id);
  };

  beforeEach(async () => {
    usePlainScreens(UIID.GeneralDialog, UIID.RewardPopUp);
    await openScreen(Page);
  });

  it.each<[string, () => void, string[]]>([
    ['another place comes over it', () => veltro.gui.open(OtherPage), ['MainUI', 'Demo']],
    ['another takes its turn', () => veltro.gui.replace(Page, OtherPage), ['Demo']],
    ['the place goes', () => veltro.gui.remove(Page), []],
  ])('goes when %s: open, loading or waiting, with its spinner', async (_, end, left) => {
    open();
    await run(0.1);
    // With loading stubbed out, the next screen stays on its way for good. The stub is lifted at
    // once, because the place that follows has to load normally.
    const stall = vi.spyOn(veltro.res, 'load').mockImplementation(() => {});
    veltro.gui.open(Dismissible);
    stall.mockRestore();
    veltro.gui.waitOpen();
    end();
    await run(0.3);
    // The banner and the reward outlive the place; the dialogs, the modal and the waiting question
    // do not.
    expect(openScreens()).toEqual([...left, 'PopupMsgNotify', 'RewardPopUp']);
    expect([veltro.gui.has(Dismissible), veltro.gui.notify.waitOpened]).toEqual([false, false]);
  });

  it('belongs to the next place if none is there, and to what it replaces never', async () => {
    // Leaves the pop-up without a page beneath it. The next page adopts it and so does not close
    // it, but the page after that does.
    veltro.gui.replace(Page, Bare);
    await openScreen(OtherPage);
    expect(openScreens()).toEqual(['Demo', 'Pop1']);
    await openScreen(Page);
    expect(openScreens()).toEqual(['Demo', 'MainUI']);
  });
});

describe('pop-ups', () => {
  it('block the screens beneath for as long as one with a mask is open', async () => {
    for (const id of [Page, Modal, Bare]) veltro.gui.request(id);
    await run(0.1);
    const page = plainScreen(Page) ?? expect.unreachable();
    page.cornerBtn.node.x = -200;
    // The masked pop-up is still open under the one removed, so the mask must stay and keep the
    // tap from the page.
    veltro.gui.remove(Bare);
    tap(page.cornerBtn.node);
    expect([page.heard, veltro.gui.popup.children[0]?.name]).toEqual([[], 'mask']);
    veltro.gui.remove(Modal);
    tap(page.cornerBtn.node);
    expect([page.heard, veltro.gui.popup.children]).toEqual([['tap'], []]);
  });

  it('renew a card with its new content, above what lay over it', async () => {
    usePlainScreens(UIID.PlayerInfoNew);
    // Both calls come before the card has loaded; one card must result, with the later content.
    for (const viewedUserId of [1, 2]) veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId });
    await run();
    expect(paramsOf(UIID.PlayerInfoNew)).toEqual({ viewedUserId: 2 });
    await openScreen(Bare);
    await openScreen(UIID.PlayerInfoNew, { viewedUserId: 3 });
    expect([openScreens(), paramsOf(UIID.PlayerInfoNew)]).toEqual([['Pop1', 'PlayerInfoNew'], { viewedUserId: 3 }]);
    // One press uncovers the pop-up, which shows that the card was moved up and not opened twice.
    await pressBack();
    expect(openScreens()).toEqual(['Pop1']);
  });

  it('ask one question after another, each once, and none about what has been closed', async () => {
    usePlainScreens(UIID.GeneralDialog);
    const ask = (content: string) => veltro.gui.open(UIID.GeneralDialog, { content, okFunc() {} });
    // The repeated questions are dropped, which leaves three: one open and two waiting.
    for (const content of ['Quit?', 'Join?', 'Quit?', 'Join?', 'Sure?']) ask(content);
    await run();
    const asked = [paramsOf(UIID.GeneralDialog)];
    veltro.gui.remove(UIID.GeneralDialog);
    await run(0.1);
    asked.push(paramsOf(UIID.GeneralDialog));
    expect(asked).toMatchObject([{ content: 'Quit?' }, { content: 'Join?' }]);
    // By now the second question is open and the third waits; clearing must take both.
    ResManager.Ins.clear();
    await run(0.1);
    expect([openScreens(), veltro.gui.isWaiting(UIID.GeneralDialog)]).toEqual([[], false]);
  });

  it('with `vacancy` close on a tap outside, and on no other', async () => {
    for (const id of [Dismissible, Bare]) veltro.gui.request(id);
    await run(0.1);
    // This tap lands on the pop-ups themselves and the next on a button, so neither counts as
    // outside.
    tap({ x: 360, y: 640 });
    tap(plainScreen(Bare)?.cornerBtn.node ?? OUTSIDE);
    expect(openScreens()).toEqual(['Rules', 'Pop1']);
    // The upper pop-up has no `vacancy` and stays, while the one beneath it closes.
    tap(OUTSIDE);
    expect(openScreens()).toEqual(['Pop1']);
  });
});

it('shows dialogs one at a time, past one that fails and one that is called off', async () => {
  breakScreens(OtherDialog);
  for (const [id, params] of [
    [Dialog, 1],
    [OtherDialog, 2],
    [Dialog, 3],
    [Dialog, 4],
  ] as const)
    veltro.gui.request(id, params);
  // Calls off the first dialog while it loads. The second fails, so the third, with parameter 3,
  // is the one to show.
  veltro.gui.remove(Dialog);
  await run(0.1);
  expect([openScreens(), paramsOf(Dialog)]).toEqual([['Dialog'], 3]);
  // Closes the open dialog but spares the queue, so the fourth gets its turn.
  veltro.gui.clear(true);
  await run(0.1);
  expect(paramsOf(Dialog)).toBe(4);
});

it('walks a map of screens by way of their common ancestor', async () => {
  veltro.gui.setUIMap({ [Bare]: { parent: Page }, [OtherPage]: { parent: Page }, [Modal]: { parent: OtherPage } });
  for (const id of [Page, Bare]) veltro.gui.request(id);
  // The common ancestor is the page: the walk closes the pop-up, keeps the page, and opens the
  // other page and then the modal on it.
  veltro.gui.uiMap?.pathFinding(Bare, Modal);
  await run();
  expect(openScreens()).toEqual(['MainUI', 'Demo', 'DiceGameRuleView']);
});

it('takes no touch while its camera is off, and leaves them to the game beneath', () => {
  // Both nodes lie at the same point, the bowl in the game and the button in the UI above it.
  const bowl = mount(node('Bowl', { w: 100, h: 100 }), veltro.game.root);
  const button = mount(node('Button', { w: 100, h: 100 }), veltro.gui.ui);
  const tapped = vi.fn();
  for (const each of [bowl, button]) each.on('touch-end', tapped);
  const point = centreOf(button);

  input.pointerDown(point);
  // Switched off between press and release, so the button must not hear the end of a touch that it
  // saw begin. The node itself stays active; only the hit test passes it over.
  veltro.gui.camera.node.active = false;
  input.pointerUp(point);
  expect([tapped.mock.calls.length, hitTest(point)?.name, button.activeInHierarchy]).toEqual([0, 'Bowl', true]);
  veltro.gui.camera.node.active = true;
  expect(hitTest(point)?.name).toBe('Button');
});

// One tap closes at most the upper pop-up. The lower one has `vacancy` too, but stays in both
// cases, because the upper one takes the tap.
it.each([
  [true, ['Rules']],
  [false, ['Rules', 'Pop2']],
])('a tap beside a stacked pop-up with vacancy %s leaves %o', async (vacancy, left) => {
  const prefab = `test/stacked-${vacancy}`;
  registerPrefabs({ [prefab]: async () => stackedPopUp('Upper', group('Panel')) });
  veltro.gui.setConfig(UIID.Pop2, { layer: LayerType.PopUp, prefab, mask: true, vacancy });
  await openScreen(Dismissible);
  await openScreen(UIID.Pop2);
  tap(OUTSIDE);
  await run();
  expect(openScreens()).toEqual(left);
});

it('shows the upper of two dialogs alone, and the lower one again after it', async () => {
  const prefabs = ['test/lower', 'test/upper'];
  for (const [index, id] of [UIID.Pop1, UIID.Pop2].entries()) {
    const prefab = prefabs[index] ?? '';
    // Heights of 400 and 800, so the second panel is larger than the first.
    registerPrefabs({ [prefab]: async () => stackedPopUp('Stacked', dialogPanel('Panel', { h: 400 + 400 * index })) });
    veltro.gui.setConfig(id, { layer: LayerType.PopUp, prefab });
    await openScreen(id);
  }
  const isSeen = (id: UIID) => veltro.gui.get(id)?.layerInHierarchy === veltro.gui.popup.layerInHierarchy;
  expect([isSeen(UIID.Pop1), isSeen(UIID.Pop2)]).toEqual([false, true]);
  veltro.gui.remove(UIID.Pop2);
  // Checked without letting a frame pass: the lower dialog has to be back at once.
  expect(isSeen(UIID.Pop1)).toBe(true);
});
