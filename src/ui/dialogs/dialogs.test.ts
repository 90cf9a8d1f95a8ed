/*
 * Drives the dialogs through a running interface: screens are opened by id, tapped or sent the
 * back key, and judged by visible texts, calls and the screens left open. The rules under test are
 * that a dialog answers once, that config flags decide which buttons and cards show, and that
 * prompts wait their turn. The hint label is tested by stepping time by hand.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Label, link, prefab, use } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import { ResManager } from '../res/ResManager';
import { plainScreen, usePlainScreens } from '../testing/plainScreens';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  startUi,
  step,
  tap,
  tapOn,
  textOf,
  textsOf,
  typeInto,
} from '../testing/startUi';
import { Toast, ToastMgr } from './Toast';
import { tips } from './tips';

beforeEach(() => startUi());

it.each([UIID.GeneralDialog, UIID.AlertDialog, UIID.AcceptDialog, UIID.InputDialog, UIID.Window] as const)(
  'dialog %i takes one answer however fast the taps, and none on its way out by the back key',
  async (id) => {
    // `needCancel` is set because AcceptDialog and Window hide their reject button without it.
    const config = { okFunc: vi.fn(), cancelFunc: vi.fn(), needCancel: true };
    await openScreen(id, config, tips.getPopCommonEffect());
    const buttons = [findNode('acceptBtn'), findNode('rejectBtn')];
    // The order is accept, reject, accept, reject with no time between; the first tap sets the
    // answered flag and the other three are dropped.
    for (const button of [...buttons, ...buttons]) tap(button);
    await run(0.5);
    expect(openScreens()).toEqual([]);

    await openScreen(id, config, tips.getPopCommonEffect());
    // No time passes after the back key, so the next tap meets a dialog that is still leaving.
    await pressBack(0);
    await tapOn('acceptBtn');
    // The mocks are shared by both openings, so the single accept counted here is the one from the
    // first.
    expect([config.okFunc.mock.calls.length, config.cancelFunc.mock.calls.length, openScreens()]).toEqual([1, 0, []]);
  },
);

// GeneralDialog ignores `needCancel` and obeys `hideCancel`; AcceptDialog needs an explicit
// `needCancel`.
it.each([
  [UIID.GeneralDialog, { needCancel: false }, true],
  [UIID.GeneralDialog, { hideCancel: true }, false],
  [UIID.AcceptDialog, {}, false],
] as const)('dialog %i with %o has a reject button: %s', async (id, config, shown) => {
  await openScreen(id, config);
  expect(isVisible('rejectBtn')).toBe(shown);
});

it('keeps taps from a pop-up beneath it', async () => {
  usePlainScreens(UIID.Pop1);
  await openScreen(UIID.Pop1);
  await openScreen(UIID.GeneralDialog, {});
  // The button belongs to the pop-up underneath, which must hear nothing while the dialog lies
  // over it.
  tap(findNode('cornerBtn'));
  expect(plainScreen(UIID.Pop1)?.heard).toEqual([]);
});

it('hands over what was typed', async () => {
  const okFunc = vi.fn();
  await openScreen(UIID.InputDialog, { okFunc });
  typeInto('nickIpt', 'GIFT');
  await tapOn('acceptBtn');
  expect(okFunc).toHaveBeenCalledWith('GIFT');
});

// The Crush card has no fee label, hence two expected texts instead of three.
it.each([
  [
    [{ gameType: GameMatchingType.Ordinary }, { gameMode: GameMatchingMode.QUICK }, { entranceFee: 10000 }],
    ['Blitz', /^\d Players$/, '10K'],
  ],
  [[{ gameType: GameMatchingType.Crush }], ['Crush', /^2 Players$/]],
])('describes the entrance %o on its card', async (conditions, card) => {
  await openScreen(UIID.AlertDialog, { entranceId: TableUtils.Query.keysResults('QueriesShowings', conditions)[0] });
  expect(textsOf(isVisible('roomBg') ? 'roomBg' : 'roomBgCrush')).toEqual(
    card.map((text) => expect.stringMatching(text)),
  );
});

// Both prompts are asked for at once; the second must show only after the first is answered, and
// the longer wait after the tap leaves time for the change.
it('queues prompts, and translates their keys', async () => {
  tips.alert('word_classic');
  tips.confirm('word_blitz');
  await run(0.3);
  expect([textOf('msgTxt'), isVisible('rejectBtn')]).toEqual(['Classic', false]);
  await tapOn('acceptBtn', 0.6);
  expect([textOf('msgTxt'), isVisible('rejectBtn')]).toEqual(['Blitz', true]);
});

it('reuses one rising label, and restarts its timing for a new text', () => {
  const layout = prefab('Hint', { with: [use(Label), use(Toast, { label: link('Hint', Label) })] });
  ToastMgr.Instance.Init(layout, veltro.gui.ui);
  for (const text of ['one', 'two']) {
    ToastMgr.Instance.ShowToast(text);
    // Each text gets 1.5 seconds, less than the 2 second delay. Without a restart the label would
    // have faded at 2.3 seconds, before the 3 seconds have passed; with it, the second text is
    // still fully opaque.
    step(1.5);
  }
  expect([textsOf(), findNode('Hint').opacity]).toEqual([['two'], 255]);
  // Now 2.5 seconds have passed since the second text, beyond 2 + 0.3, so the rise and fade are
  // complete.
  step(1);
  expect(findNode('Hint')).toMatchObject({ opacity: 0, y: 110 });
});

it('lets an answer close every screen and ask anew, without the old dialog taking the new one along', async () => {
  // The answer function is started before the old dialog closes itself, and both dialogs share one
  // UIID, so that closing must not reach the new one.
  const okFunc = () => {
    ResManager.Ins.clear();
    veltro.gui.open(UIID.GeneralDialog, { content: 'And now?' });
  };
  await openScreen(UIID.GeneralDialog, { okFunc });
  await tapOn('acceptBtn', 0.5);
  expect(textOf('msgTxt')).toBe('And now?');
});
