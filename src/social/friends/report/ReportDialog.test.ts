/*
 * Drives the report dialog through its controls against a scripted server. Each test starts with a
 * fresh client and the dialog already open for player 8.
 */
import { beforeEach, expect, it } from 'vitest';
import { UIID } from '@/model/UIID';
import type { ScriptedHttp } from '@/net/testing/ScriptedHttp';
import { startScripted } from '@/startup/testing/scriptedClient';
import { openScreen, openScreens, run, tapOn, textOf, toasts, typeInto } from '@/ui/testing/startUi';

const REPORT = '/user/profile/report';
const UNSTABLE = 'The network is unstable, please try again later.';

let http: ScriptedHttp;

beforeEach(async () => {
  ({ http } = await startScripted());
  await openScreen(UIID.ReportDialog, { userId: 8, nickname: 'Omar' });
});

it('sends nothing while empty, and then up to 120 characters as they were typed', async () => {
  await tapOn('acceptBtn');
  expect([http.requests, textOf('wordsTxt')]).toEqual([[], '0/120']);
  // These 140 characters are cut to 120, which is 60 pairs. The leading space must survive into
  // the request, so trimming the text would break this test.
  typeInto('msgIpt', ' x'.repeat(70));
  expect(textOf('wordsTxt')).toBe('120/120');
  await tapOn('acceptBtn');
  expect(http.sentTo(REPORT)).toEqual([{ respondent: 8, reportContent: ' x'.repeat(60) }]);
});

// The number is how many seconds to run after the tap. Only silence needs them: its request has to
// give up before the toast appears.
it.each([
  ['a success', () => http.reply(REPORT), 0, 'Report Successful'],
  ['a refusal', () => http.refuse(REPORT, 409, 'Too many reports'), 0, 'Too many reports'],
  ['a lost connection', () => http.drop(REPORT), 0, UNSTABLE],
  ['silence', () => http.hold(REPORT), 10, UNSTABLE],
])('closes after %s, and says so', async (_outcome, script, seconds, toast) => {
  script();
  typeInto('msgIpt', 'Rude');
  await tapOn('acceptBtn');
  await run(seconds);
  expect([toasts(), openScreens()]).toEqual([[toast], []]);
});
