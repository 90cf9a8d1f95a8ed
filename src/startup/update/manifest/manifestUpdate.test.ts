/*
 * Runs the manifest updaters against an in-process server and a simulated phone. `publish` puts a
 * build on the server, and `update` plays one launch of the service and returns its callbacks and
 * final state as a list. The first test builds on itself: each launch starts from the files that
 * the one before left on the phone, so its steps cannot be reordered. The others cover the loading
 * screen and the version comparison.
 */
import { createHash } from 'node:crypto';
import { testPhone } from '@standins/phone/testing/testPhone';
import type { InProcessStandIn } from '@standins/server/createStandIn';
import { expect, test } from 'vitest';
import { assetFiles } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { run, runUntil, textOf } from '@/ui/testing/startUi';
import { coldStart, isShown, startSignedIn, watchRestarts } from '../../testing/launchClient';
import { UpdateError } from './AssetsManager';
import { HotUpdate } from './HotUpdate';
import { compareManifestVersions } from './ManifestUpdater';
import { HotUpdateState, MD5HotUpdate } from './MD5HotUpdate';

function publish(
  { controls }: InProcessStandIn,
  version: string,
  files: Record<string, string>,
  folder = '/hotupdate',
) {
  const url = `https://static.example${folder}`;
  const entries = Object.entries(files).map(([path, text]) => {
    controls.putFile(`${folder}/files/${path}`, text);
    // `text.length` counts characters, which equals the size in bytes only while the sample texts
    // are plain ASCII.
    return [path, { md5: createHash('md5').update(text).digest('hex'), size: text.length }];
  });
  const addresses = {
    packageUrl: `${url}/files/`,
    remoteManifestUrl: `${url}/project.manifest`,
    remoteVersionUrl: `${url}/version.manifest`,
  };
  // No `assets` here: the parser fills in an empty record, and the check reads only the version.
  controls.putFile(`${folder}/version.manifest`, JSON.stringify({ version }));
  controls.putFile(
    `${folder}/project.manifest`,
    JSON.stringify({ version, ...addresses, assets: Object.fromEntries(entries) }),
  );
}

/** One launch of the service. Gives what it reported, in order. */
async function update(): Promise<unknown[]> {
  const reports: unknown[] = [];
  // A new instance for each launch, since `init` does its work only once.
  const service = new MD5HotUpdate();
  void service.init({
    onNeedToUpdate(bytes) {
      reports.push(bytes);
      void service.hotUpdate();
    },
    onNoNeedToUpdate: () => reports.push('current'),
    onUpdateFailed: (code) => reports.push(UpdateError[code]),
  });
  // `init` does not wait for the download that its callback starts, so the clock is run on
  // instead.
  await run(0.5);
  return [...reports, HotUpdateState[service.state]];
}

test('only what changed is downloaded, and a forged file changes nothing', async () => {
  const phone = testPhone();
  const standIn = await startSignedIn({ phone });
  publish(standIn, '1.0.10', { 'a.txt': 'one', 'b/b.txt': 'two', 'gone.txt': 'x' });
  // All three files are new to the phone: 3 + 3 + 1 bytes.
  expect(await update()).toEqual([7, 'Finish']);
  expect([await assetFiles.text('b/b.txt'), phone.files.launchSearchPaths]).toEqual(['two', ['/data/hotupdate']]);
  expect(await update()).toEqual(['current', 'Check']);

  const next = { 'a.txt': 'one', 'b/b.txt': 'three', 'c.txt': 'four' };
  publish(standIn, '1.0.11', next);
  // As long as the real text, so only the digest can tell them apart.
  standIn.controls.putFile('/hotupdate/files/c.txt', 'evil');
  // `a.txt` is unchanged and not counted: 5 bytes for `three` and 4 for `four`.
  expect(await update()).toEqual([9, 'FileDigest', 'Failed']);
  // `b/b.txt` arrived sound, yet the old text is still served, because nothing moves until every
  // file has passed.
  expect([await assetFiles.text('b/b.txt'), phone.files.exists('/data/hotupdate/c.txt')]).toEqual(['two', false]);

  publish(standIn, '1.0.11', next);
  // Again 9, since the total compares manifests and not what the temporary directory already
  // holds. `gone.txt` is missing from the new manifest, so it is removed.
  expect(await update()).toEqual([9, 'Finish']);
  expect([await assetFiles.text('c.txt'), phone.files.exists('/data/hotupdate/gone.txt')]).toEqual(['four', false]);

  publish(standIn, '1.0.12', { '../outside.txt': 'x' });
  // The path with `..` makes the whole manifest invalid, so the check fails before any byte count
  // is reported.
  expect(await update()).toEqual(['ManifestDownload', 'Failed']);
});

test("on the loading screen, a tester's update shows its progress and restarts", async () => {
  const standIn = await coldStart({ phone: testPhone() });
  standIn.controls.failPath('/support/bizCfg/versionComparison', { network: 'stall' });
  await runUntil(() => isShown(UIID.Login));
  await run(0.5);
  const config = {
    openHotUpdate: true,
    openTest: true,
    prodId: ['7'],
    testManifestUrl: 'https://static.example/test/',
  };
  standIn.controls.putFile('/hotupdate/android/hotupdate.json', JSON.stringify(config));
  publish(standIn, '1.1.0', { 'a.txt': 'beta' }, '/test');
  // The same string as in `prodId`; without a match the updater would ask for the players'
  // manifest instead of the one under `/test`.
  veltro.storage.set('LastUserId', '7');
  const restart = watchRestarts();

  void veltro.gui.get(UIID.Loading)?.addComponent(HotUpdate).checkHotupdateConfig();
  await runUntil(() => restart.mock.calls.length, 3);
  // The prompt is the one that `HotUpdate` puts in place of the shared success text.
  expect([textOf('promptTxt'), await assetFiles.text('a.txt')]).toEqual(['Update successful.', 'beta']);
});

test.each([
  ['1.0.9', '1.0.10', -1],
  ['1.0', '1.0.0', -1],
  ['1.0.1', '1.0', 1],
  ['1.0.0', '1.0', 0],
])('%s against %s is %i', (local, server, sign) => {
  // Only the sign is compared, as callers rely on nothing more.
  expect(Math.sign(compareManifestVersions(local, server))).toBe(sign);
});
