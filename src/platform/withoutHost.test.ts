/*
 * Checks where a shared text ends up: on the clipboard in a browser, with a toast and an answer to
 * the caller, or with the host on a phone, where the client shows no toast itself.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { run, startUi, toasts } from '@/ui/testing/startUi';
import { ScriptedPhone } from './testing/ScriptedPhone';
import { shareText } from './withoutHost';

beforeEach(() => startUi());

afterEach(() => {
  ScriptedPhone.remove();
  vi.unstubAllGlobals();
});

it.each([
  [true, 'Copied'],
  [false, 'Could not copy'],
])('a browser answers a share by copying; allowed: %s, it says "%s"', async (allowed, toast) => {
  // A rejected write has to come out as an answer of false, not as an error.
  const writeText = vi.fn(() => (allowed ? Promise.resolve() : Promise.reject(new Error('Denied'))));
  vi.stubGlobal('isSecureContext', true);
  vi.stubGlobal('navigator', { clipboard: { writeText } });
  const answer = vi.fn();
  shareText('Join me', answer);
  // Copying is asynchronous, so the outcome is read only after some time has run.
  await run(0.2);
  expect([writeText.mock.calls, answer.mock.calls, toasts()]).toEqual([
    [['Join me']],
    [[allowed, 'clipboard']],
    [toast],
  ]);
});

it('a phone leaves a share to its host', async () => {
  const phone = new ScriptedPhone();
  shareText('Join me');
  await run(0.2);
  expect([phone.sent('shareTextWithCallback'), toasts()]).toMatchObject([[{ text: 'Join me' }], []]);
});
