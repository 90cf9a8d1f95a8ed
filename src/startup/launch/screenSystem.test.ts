/** The screen system among the real screens, against the stand-in server. */
import { expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { tips } from '@/ui/dialogs/tips';
import { Earning } from '@/ui/goldGet/ways';
import {
  findNode,
  findNodes,
  openScreen,
  openScreens,
  pressBack,
  run,
  tap,
  tapOn,
  textsOf,
} from '@/ui/testing/startUi';
import { launchClient } from '../testing/launchClient';

it('leads from the ways to earn a chest to the Blitz tables, and the back key leads home', async () => {
  await launchClient();
  await openScreen(UIID.GoldGet, Earning.Chest, tips.getPopCommonEffect());
  await run(0.3);
  expect(textsOf('GoldGet/panel/list')).toEqual(['Quick Play - Blitz', 'Go', 'Daily Rewards', 'Go']);
  // Both entries of the list have a `Go` button, so it is sought inside the first, the one for
  // Blitz.
  await tapOn(findNode('gotoBtn', findNodes('GetItem')[0]), 1);
  // The set folds repeated labels into one, so the check holds for any number of tables as long as
  // all of them say Blitz.
  expect([openScreens(), new Set(findNodes('modeTxt').flatMap(textsOf))]).toEqual([
    ['Hall', 'Schema'],
    new Set(['Blitz']),
  ]);
  await pressBack(1);
  expect(openScreens()).toEqual(['Hall']);
});

it('keeps the back key working after a tap outside a pop-up, and answers no dialog with it', async () => {
  await launchClient();
  await tapOn('quickBtn', 1);
  await openScreen(UIID.RewardsDialog, []);
  // This point lies outside the pop-up, and the tap closes it: `RewardsDialog` is missing from the
  // screens listed below.
  tap({ x: 20, y: 200 });
  const answer = () => veltro.gui.toast('answered');
  await openScreen(UIID.GeneralDialog, { okFunc: answer, cancelFunc: answer });
  expect(openScreens()).toEqual(['Hall', 'Schema', 'GeneralDialog']);
  await pressBack();
  // Both callbacks would show a toast, so an empty list proves that the back key closed the dialog
  // without running either. The next press must then reach the screen beneath.
  expect([openScreens(), veltro.gui.notify.toasts]).toEqual([['Hall', 'Schema'], []]);
  await pressBack(1);
  expect(openScreens()).toEqual(['Hall']);
});
