/*
 * Drives the two pop-up queues and the back key through a started UI, with plain screens
 * registered under the ids in use. A test asks for screens, lets time pass with `run`, and then
 * compares the names of the open screens from bottom to top. Removing a screen is what lets a
 * queue move on, so the tests alternate between closing and running. Plain screens also record in
 * `heard` the back presses that reach them, which tells a closed screen from a press passed down.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { input, Layers } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatus } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { breakScreens, plainScreen, usePlainScreens } from '../testing/plainScreens';
import { openScreen, openScreens, pressBack, run, startUi, step, tap } from '../testing/startUi';
import { PopupManager } from './PopupManager';
import { PopupSystem } from './PopupSystem';

const { Pop1, Pop2, Hall, Rules, Dialog, Netinstable } = UIID;
const guide = (running: boolean) =>
  Apps.gameStatusProxy.SwitchGameStatus(running ? GameStatus.Guiding : GameStatus.Gaming);

/**
 * Removal alone is not enough for the queue to react, so a tenth of a second passes before the
 * caller looks at the screens.
 */
async function close(id: UIID): Promise<void> {
  veltro.gui.remove(id);
  await run(0.1);
}

beforeEach(async () => {
  await startUi();
  // This flag lives on a shared object and one back-key case turns it on, so it is put back before
  // each test.
  ModelLocator.netOff = false;
  usePlainScreens(
    Pop1,
    Pop2,
    Hall,
    UIID.Schema,
    Rules,
    Dialog,
    Netinstable,
    UIID.Loading,
    UIID.Login,
    UIID.RankUpdateNotify,
    UIID.GiftPlaying,
    UIID.Ludo,
    UIID.RewardPopUp,
  );
});

describe('the pop-up queue', () => {
  // Asks in the given order without letting time pass, so all the requests are waiting before the
  // first can show.
  const queue = (...ids: (typeof Pop1 | typeof Pop2)[]) => {
    for (const id of ids) PopupSystem.Ins.open(id);
  };
  // Collects the end signals in the order they arrive, so one comparison checks both their number
  // and their sequence.
  let ends: string[];

  beforeEach(() => {
    ends = [];
    const onEnd = () => ends.push('event');
    veltro.message.on(GameEvent.PopupSystemFinished, onEnd);
    // The listener reads `ends` when it fires, so one left on would write into the next test's
    // list and make a single end look like two.
    onTestFinished(() => veltro.message.off(GameEvent.PopupSystemFinished, onEnd));
  });

  // After Pop1 closes, `ends` is still empty because Pop2 follows. The last close gives the
  // callback first and then the event, once each.
  it('holds during a guide, then shows one at a time and announces the end once', async () => {
    guide(true);
    queue(Pop1, Pop2);
    await run();
    expect(openScreens()).toEqual([]);
    guide(false);
    await run();
    PopupSystem.Ins.callbackPopupOpenEnd = () => ends.push('callback');
    expect(openScreens()).toEqual(['Pop1']);
    await close(Pop1);
    expect([openScreens(), ends]).toEqual([['Pop2'], []]);
    await close(Pop2);
    expect(ends).toEqual(['callback', 'event']);
  });

  // Pop1 is bound to the hall, so Schema opening over the hall holds it back, while the ordinary
  // Pop2 may show above Schema. The end is announced when Pop2 closes, although Pop1 is still
  // kept. Only closing Schema brings Pop1 up.
  it('keeps an offer for the next rest in the hall, also one that is loading as the player turns to a game', async () => {
    await openScreen(Hall);
    PopupSystem.Ins.openInHall(Pop1);
    veltro.gui.request(UIID.Schema);
    step();
    await run(0.1);
    PopupSystem.Ins.open(Pop2);
    await run(0.1);
    expect(openScreens()).toEqual(['Hall', 'Schema', 'Pop2']);
    await close(Pop2);
    expect([openScreens(), ends]).toEqual([['Hall', 'Schema'], ['event']]);
    await close(UIID.Schema);
    expect(openScreens()).toEqual(['Hall', 'Pop1']);
  });

  // Pop1 is queued first, yet after the match the owed LevelReward is the one that shows. Once it
  // has been seen it also survives a new match: Ludo opens later but lies beneath it in the list.
  it('gives what the player is owed a turn of its own, in the hall and not in play', async () => {
    usePlainScreens(UIID.Ludo, UIID.SettlementDialog, UIID.LevelReward);
    await openScreen(Hall);
    await openScreen(UIID.Ludo);
    queue(Pop1);
    PopupSystem.Ins.open<UIID>(UIID.LevelReward);
    await openScreen(UIID.SettlementDialog, {});
    expect(openScreens()).toEqual(['Hall', 'Ludo', 'SettlementDialog']);
    for (const id of [UIID.SettlementDialog, UIID.Ludo]) veltro.gui.remove(id);
    await run(1);
    expect(openScreens()).toEqual(['Hall', 'LevelReward']);
    await openScreen(UIID.Ludo);
    expect(openScreens()).toEqual(['Hall', 'Ludo', 'LevelReward']);
  });

  // Unlike the reward above, this one is overtaken by the match before it appears, so it waits
  // until Ludo is closed.
  it('keeps what the player is owed out of a match that begins before anyone has seen it', async () => {
    usePlainScreens(UIID.Ludo, UIID.LevelReward);
    await openScreen(Hall);
    await run(1);
    PopupSystem.Ins.open<UIID>(UIID.LevelReward);
    await openScreen(UIID.Ludo);
    expect(openScreens()).toEqual(['Hall', 'Ludo']);
    await close(UIID.Ludo);
    expect(openScreens()).toEqual(['Hall', 'LevelReward']);
  });

  it('keeps it for later while the hall only leads on to the room of a tournament', async () => {
    usePlainScreens(UIID.RaceMain, UIID.LevelReward);
    await openScreen(Hall);
    PopupSystem.Ins.open<UIID>(UIID.LevelReward);
    // Half a second in the hall does not bring the reward up, and the two seconds spent in
    // RaceMain afterwards do not either.
    await run(0.5);
    await openScreen(UIID.RaceMain);
    await run(2);
    expect(openScreens()).toEqual(['Hall', 'RaceMain']);
  });

  // The list is Pop2, Pop1, Pop2. The first Pop2 is removed before any time has passed, so it is
  // still loading. Pop1 then fails and reports it once, and the second Pop2 shows, all within the
  // tenth of a second that `close` runs.
  it('goes on past a pop-up that fails to load, and past one that is removed while loading', async () => {
    breakScreens(Pop1);
    const onLoadFailure = vi.fn();
    queue(Pop2);
    PopupSystem.Ins.open(Pop1, null, { onLoadFailure });
    queue(Pop2);
    await close(Pop2);
    expect([openScreens(), onLoadFailure.mock.calls.length]).toEqual([['Pop2'], 1]);
  });

  // The Pop2 on screen stays the very object that was opened directly, and the queue does not
  // count it as its own. When that one closes, the queued request opens a new Pop2.
  it('makes a request wait for its screen when other code has it open', async () => {
    queue(Pop1, Pop2);
    await openScreen(Pop2);
    const direct = plainScreen(Pop2);
    await close(Pop1);
    expect([plainScreen(Pop2), PopupSystem.Ins.IsOpeningPopup()]).toEqual([direct, false]);
    await close(Pop2);
    expect([openScreens(), PopupSystem.Ins.IsOpeningPopup()]).toEqual([['Pop2'], true]);
  });

  // Pop2 is queued in the gap after the first Pop1 is removed and before the second opens, and it
  // must not jump ahead. Later the list is emptied in the same kind of gap, with Pop2 still
  // waiting, and the end must be announced all the same.
  it('between two pop-ups makes a newcomer wait, and announces the end of a list that is emptied', async () => {
    queue(Pop1, Pop1);
    await run();
    veltro.gui.remove(Pop1);
    queue(Pop2);
    await run(0.1);
    expect(openScreens()).toEqual(['Pop1']);
    veltro.gui.remove(Pop1);
    PopupSystem.Ins.clearPopup();
    await run(0.1);
    expect([openScreens(), ends]).toEqual([[], ['event']]);
  });
});

// GiftPlaying lies over the match but does not count as a pause in it, so the owed reward stays
// away.
it('what only shows something gives nobody time for a reward in the midst of a match', async () => {
  for (const id of [UIID.Ludo, UIID.GiftPlaying]) veltro.gui.request(id);
  await run();
  PopupSystem.Ins.owe(UIID.RewardPopUp, { rewards: [] });
  await run(0.1);
  expect(openScreens()).toEqual(['Ludo', 'GiftPlaying']);
});

// Requests made as Pop1, Pop2, Pop1 come out as Pop1, Pop1, Pop2, so repeats of a screen are
// served before the next screen. The first entry of `seen` is taken as the guide ends, before
// anything could open.
it('the queue by screen waits for a guide, and opens the next on each removal', async () => {
  guide(true);
  for (const id of [Pop1, Pop2, Pop1] as const) PopupManager.Ins.open(id);
  await run(1.5);
  guide(false);
  const seen = [openScreens()];
  for (const id of [Pop1, Pop1, Pop2]) {
    await run(1);
    seen.push(openScreens());
    PopupManager.Ins.remove(id);
  }
  expect(seen).toEqual([[], ['Pop1'], ['Pop1'], ['Pop2']]);
});

describe('the back key', () => {
  beforeEach(async () => {
    veltro.gui.request(Hall);
    await run();
  });

  it.each(['GoBack', 'Backspace', '0'])(
    'as "%s" closes the top screen, then reaches the hall’s own handler',
    async (key) => {
      await openScreen(Pop1);
      // The "1" must do nothing, the first press of the key closes Pop1, and the second finds only
      // the hall. Had "1" counted as back, the hall would have heard two.
      for (const pressed of ['1', key, key]) input.keyDown(pressed);
      expect([openScreens(), plainScreen(Hall)?.heard]).toEqual([['Hall'], ['back']]);
    },
  );

  // Asking again for Pop1 does not raise it above Pop2, so back must go by what is on top and not
  // by the latest request.
  it('closes the top screen when a lower one was opened a second time', async () => {
    for (const id of [Pop1, Pop2, Pop1]) await openScreen(id);
    await pressBack();
    expect(openScreens()).toEqual(['Hall', 'Pop1']);
  });

  // The match is opened last but lies below the reward, so the press closes the reward and Ludo
  // hears nothing.
  it('closes a reward that has stayed over the match that began beneath it', async () => {
    await openScreen(UIID.RewardPopUp, { rewards: [] });
    await openScreen(UIID.Ludo);
    await pressBack();
    expect([openScreens(), plainScreen(UIID.Ludo)?.heard]).toEqual([['Hall', 'Ludo'], []]);
  });

  // Pop2 never opens, one removal ends both requests for Pop1, and the tap outside closes Rules. A
  // leftover entry for any of them would swallow the press before the hall heard it.
  it('passes over screens that went by a tap outside, failed to load or were opened twice', async () => {
    breakScreens(Pop2);
    for (const id of [Rules, Pop2, Pop1, Pop1]) veltro.gui.request(id);
    await run();
    veltro.gui.remove(Pop1);
    await run(0.1);
    tap({ x: 20, y: 20 });
    await pressBack();
    expect(plainScreen(Hall)?.heard).toEqual(['back']);
  });

  it.each<[string, boolean, () => void]>([
    ['what comes by itself', true, () => PopupSystem.Ins.open(Pop2)],
    ['what the player is owed', true, () => veltro.gui.request(UIID.RewardPopUp)],
    ['what was asked for', false, () => veltro.gui.request(UIID.Pop2)],
  ])('closes what is in sight; %s, once it loads, stays: %s', async (_, stays, bring) => {
    await openScreen(Pop1);
    bring();
    await run();
    const newcomer = openScreens().at(-1);
    // Moves the newcomer off to the wings layer by hand, the state in which the player does not
    // see it yet. If there is no front screen, the test fails here.
    Object.assign(veltro.gui.front?.node ?? expect.unreachable(), { layer: Layers.WINGS });
    input.keyDown('GoBack');
    expect(openScreens()).toEqual(['Hall', stays ? newcomer : 'Pop1']);
  });

  // These two stay open while the press goes past them to the hall.
  it.each(['RankUpdateNotify', 'GiftPlaying'] as const)('leaves %s alone, which takes no tap either', async (name) => {
    veltro.gui.request(UIID[name]);
    await run();
    await pressBack();
    expect([openScreens(), plainScreen(Hall)?.heard]).toEqual([['Hall', name], ['back']]);
  });

  it.each<[string, () => unknown]>([
    ['the connection is lost', () => Object.assign(ModelLocator, { netOff: true })],
    ['a guide runs', () => guide(true)],
    ['the spinner shows', () => veltro.gui.waitOpen()],
    ['the view awaits a reply', () => Object.assign(plainScreen(Hall) ?? {}, { waitMessage: true })],
    ['a dialog waits behind another', () => [Dialog, Netinstable].map((id) => veltro.gui.request(id))],
    ['loading is on top', () => veltro.gui.request(UIID.Loading)],
    ['the sign-in is on top', () => veltro.gui.request(UIID.Login)],
  ])('does nothing while %s', async (_, arrange) => {
    arrange();
    await run();
    // Some cases open screens of their own, so the press is judged against what was open just
    // before it. The hall's handler must stay silent too.
    const before = openScreens();
    await pressBack();
    expect([openScreens(), plainScreen(Hall)?.heard]).toEqual([before, []]);
  });
});
