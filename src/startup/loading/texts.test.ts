/** In a file of its own, since a launch finds whatever an earlier one has loaded. */
import { testPhone } from '@standins/phone/testing/testPhone';
import { afterEach, expect, test } from 'vitest';
import { assetFiles } from '@/engine';
import { diskFiles } from '@/engine/testing/builtAssets';
import { UIID } from '@/model/UIID';
import { isVisible, run, takeFaults, tapOn, textOf } from '@/ui/testing/startUi';
import { arriveAt, coldStart } from '../testing/launchClient';

/** Loses the requests for these files, so many times each. */
function lose(files: RegExp, times = Number.POSITIVE_INFINITY): void {
  // Losses are counted by address, not by pattern: with `times` 1, a matching file fails once and
  // is read from disk on its second request.
  const lost = new Map<string, number>();
  const read = (url: string) => {
    const count = lost.get(url) ?? 0;
    if (!files.test(url) || count >= times) return diskFiles.read(url);
    lost.set(url, count + 1);
    return Promise.reject(new Error('Failed to fetch'));
  };
  // Built on `diskFiles` anew, so a second call of `lose` replaces the first and counts from zero.
  assetFiles.port = { ...diskFiles, read };
}

afterEach(() => {
  // The port is shared by the whole module, so losses would otherwise reach the next test.
  assetFiles.port = diskFiles;
});

test('a start without any texts asks the player to try again', async () => {
  lose(/texts-/);
  await coldStart();
  await run(1);
  takeFaults();
  expect(isVisible('RetryButton')).toBe(true);
  // The request that follows the tap is lost once more, so reaching the login screen after a
  // single tap shows that a lost request is repeated.
  lose(/texts-/, 1);
  await tapOn('RetryButton');
  await arriveAt(UIID.Login);
  expect(textOf('playBtn')).toBe('Play');
});

test('a language that cannot be had gives way to English', async () => {
  lose(/texts-fr/);
  await coldStart({ phone: testPhone({ language: 'fr' }) });
  await arriveAt(UIID.Login);
  takeFaults();
  expect(textOf('playBtn')).toBe('Play');
});
