/*
 * Launches the client on a test phone, joins a voice channel, then leaves by each row's route and
 * waits for that row's arrival screen before it reads what the player was told.
 */
import { testPhone } from '@standins/phone/testing/testPhone';
import { expect, test } from 'vitest';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { arriveAt, launchClient, relaunch } from '@/startup/testing/launchClient';
import { VoiceManager } from './VoiceManager';

test.each([
  ['a sign-out', () => Apps.loginProxy.fullLogout(), UIID.Login],
  ['a restart', relaunch, UIID.Hall],
])('%s ends the voice, whatever screen it belonged to', async (_, go, arrival) => {
  const phone = testPhone();
  await launchClient({ phone });
  VoiceManager.Ins.joinRoom('token', 'channel');
  await go();
  await arriveAt(arrival);
  const told = phone.person.done.map(([, text]) => text);
  // Exact equality also rejects a second farewell, or the two messages in the wrong order.
  expect(told.filter((text) => String(text).includes('channel'))).toEqual([
    'You joined the voice channel.',
    'You left the voice channel.',
  ]);
});
