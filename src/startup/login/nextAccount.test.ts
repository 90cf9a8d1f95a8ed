/*
 * Fills the proxies and shared models with traces of one player, then logs out and enters as a
 * guest within the same running client. What the second account finds must be empty, or fetched
 * anew.
 */
import { item } from '@standins/server/core/rewards';
import { expect, test } from 'vitest';
import { run } from '@/engine/testing/stage';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { MsgId } from '@/model/wire/ludo';
import { TOURNAMENT_TICKET } from '@/net/api/tournament';
import { testClock, toasts } from '@/ui/testing/startUi';
import { startSignedIn } from '../testing/launchClient';

test("the next account finds none of the last one's recommended players, throws, tickets or unsent words", async () => {
  const { controls, userId } = await startSignedIn();
  const { friendsProxy, diceGameProxy, loginProxy } = Apps;
  controls.grant(userId, item(TOURNAMENT_TICKET, 2));
  diceGameProxy.addBetRecord(7);
  ModelLocator.chatInputMsg = 'Only between us';
  // Kept as a promise for the end, where the two results are compared by identity: an equal list
  // passes, the same cached object does not.
  const first = friendsProxy.recommends();
  await run(0.5);

  for (let count = 0; count < 3; count++)
    controls.push(userId, MsgId.PopupMsgNotify, { popupType: 1, content: 'You!' });
  testClock.advance(100);
  loginProxy.logout();
  // Not awaited, since the replies need test time to arrive, and that passes in the run below.
  void loginProxy.guestLogin().then(() => loginProxy.logged());
  await run(1);
  const next = friendsProxy.recommends();
  await run(0.5);
  expect(toasts()).toEqual([]);
  expect(await next).not.toBe(await first);
  expect([diceGameProxy.betRecord, Monetary.Ins.raceOpenTicket, ModelLocator.chatInputMsg]).toEqual([[], 0, '']);
});
