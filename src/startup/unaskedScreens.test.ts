/*
 * Breaks four screens, has the server cause each to open, and expects no toast. One of them is
 * then requested directly, and that failure must be told.
 */
import { expect, test } from 'vitest';
import { veltro } from '@/framework/veltro';
import { PopupType } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { breakScreens } from '@/ui/testing/plainScreens';
import { run, toasts } from '@/ui/testing/startUi';
import { startSignedIn } from './testing/launchClient';

const AMIRA = '9000001';
const PUSHED = [UIID.PopupMsgNotify, UIID.InvitingMessageDialog, UIID.LevelReward, UIID.RankUpdateNotify];

test('a screen that the server brings up fails to load in silence, unlike one that the player opens', async () => {
  const { controls, userId } = await startSignedIn();
  const requested = new Set<UIID>();
  // Without this record the test would also pass if nothing had tried to open. A set ignores the
  // order and repeats.
  veltro.gui.calls.on('open', (id) => requested.add(id));
  breakScreens(...PUSHED);

  controls.sayTo(AMIRA, userId, 'Hello');
  controls.askFriendship(AMIRA, userId);
  controls.push(userId, MsgId.LevelUpgradeNotify, { currentLevel: 2, rewards: [{ rewardType: 1, reward: 100 }] });
  // The content is itself JSON text.
  controls.push(userId, MsgId.PopupMsgNotify, { popupType: PopupType.RankChange, content: '{"rankNo":3}' });
  await run(0.5);
  expect([requested, toasts()]).toEqual([new Set(PUSHED), []]);

  // The same broken screen as before, so only the way of opening differs.
  veltro.gui.request(UIID.LevelReward);
  await run(0.2);
  expect(toasts()).toEqual(['This page could not be opened. Please try again.']);
});
