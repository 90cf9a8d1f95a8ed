import { createHash } from 'node:crypto';
import { testPhone } from '@standins/phone/testing/testPhone';
import type { InProcessStandIn } from '@standins/server/createStandIn';
import { afterEach, expect, test, vi } from 'vitest';
import { assetFiles } from '@/engine';
import type { BundleIndex } from '@/engine/assets/bundleIndex';
import { VM } from '@/framework/vm/VM';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { pressBack, run, runUntil, tapOn, textOf } from '@/ui/testing/startUi';
import { coldStart, isShown, relaunch, watchRestarts } from '../../testing/launchClient';
import { DownLoadHelper } from '../DownLoadHelper';
import { compareVersions } from '../versions';
import { packageDigest } from './packageDigest';
import { choosePackage, type RemoteVersionInfo } from './remoteVersionFile';

type Setup = (controls: InProcessStandIn['controls']) => void;

const VERSION_FILE = '/zip-hotupdate/android/HotupdateVer.json';

/**
 * Returns a function, so the offer is made only when `start` passes the controls of a running
 * server, and a table of cases can hold it beforehand.
 */
const offer =
  (changes?: Partial<RemoteVersionInfo>): Setup =>
  (controls) =>
    controls.offerUpdate('1.0.10', 'http://127.0.0.1', changes);
/**
 * Has the length of an MD5 but does not match the package, so the download succeeds and the check
 * after it fails.
 */
const wrongDigest = offer({ packageInfo: { '1.0.10.zip': { md5: '0'.repeat(32) } } });

/**
 * A test passes its own phone when it has to change the profile or look at the files later.
 */
const start = (setup: Setup, phone = testPhone()) => coldStart({ phone, prepare: ({ controls }) => setup(controls) });

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('an update is installed and restarted into; a new app from the store, or Fix, discards it', async () => {
  const restart = watchRestarts();
  const tips: unknown[] = [];
  // Empty prompts are left out, so the list holds just the messages in the order they were shown.
  const stop = VM.bindPath('LOADING.prompt', (tip) => tip && tips.push(tip));
  const phone = testPhone();
  const { controls } = await start(offer(), phone);
  await runUntil(() => restart.mock.calls.length);
  stop();
  // The back reference in the progress line demands the same size on both sides, so the only
  // progress shown is that of the finished download.
  expect(tips).toEqual([
    'Checking for updated configuration...',
    'Version Info: 1.0.9 -> 1.0.10',
    'New version found, will be updated soon.',
    expect.stringMatching(/^Updating, progress: (\d+ B) \/ \1$/),
    'Checking files...',
    'Unzipping files...',
    'Update successful, will be restarted soon.',
  ]);

  await relaunch();
  await runUntil(() => isShown(UIID.Login));
  expect(ModelLocator.hotUpdateVersion).toBe('1.0.10');

  // The second update goes into a folder that is already in use, and 1.0.10 is now the local
  // version it is compared with.
  controls.offerUpdate('1.0.11', 'http://127.0.0.1');
  await relaunch();
  await runUntil(() => restart.mock.calls.length > 1);
  await relaunch();
  await runUntil(() => isShown(UIID.Login));
  expect(ModelLocator.hotUpdateVersion).toBe('1.0.11');

  // The server must stop offering anything newer than 1.0.9, or a fresh update would be installed
  // as soon as the old one is discarded.
  controls.putFile(VERSION_FILE, '{"version":"1.0.9"}');
  phone.profile.versionCode = '2010010';
  await relaunch();
  await runUntil(() => isShown(UIID.Login));
  expect(ModelLocator.hotUpdateVersion).toBe('1.0.9');

  // The start before this has created the update folder again, so its absence now is the work of
  // the button.
  await tapOn('LoginView/fixBtn');
  expect([phone.files.exists('/data/zipHotupdate'), textOf('answers')]).toEqual([false, 'OK']);
});

/** Installs 1.0.10 with these files, up to the restart. */
async function install(files: Record<string, string>) {
  const restart = watchRestarts();
  const phone = testPhone();
  const { controls } = await start((controls) => controls.offerUpdate('1.0.10', 'http://127.0.0.1', {}, files), phone);
  await runUntil(() => restart.mock.calls.length);
  return { controls, phone, restart };
}

/** Installs an update that the game cannot start from, though its lists are sound. */
async function installBroken() {
  // The index tells under which file name the settings are packed. The replacement `{` is no valid
  // JSON, but it is not a bundle list, so the package passes the check before unpacking.
  const { assets } = await assetFiles.json<BundleIndex>('bundles/resources/index.json');
  const settings = assets.find(({ path }) => path === 'config/config_google');
  return install({ [`bundles/resources/${settings && 'file' in settings && settings.file}`]: '{' });
}

test('an update counts as the version that was announced, so it is installed once', async () => {
  // The package claims 1.0.9 although 1.0.10 was announced. A count of one restart shows that the
  // second start did not install it again.
  const { restart } = await install({ 'bundles/resources/Version.json': '{"version":"1.0.9"}' });
  await relaunch();
  await runUntil(() => isShown(UIID.Login));
  expect([restart.mock.calls.length, ModelLocator.hotUpdateVersion]).toEqual([1, '1.0.10']);
});

test('an update that the game cannot start from is dropped and not tried again, but the next one is', async () => {
  const { controls, restart } = await installBroken();
  // This start runs into the broken update and asks for the second restart. The one after it falls
  // back to 1.0.9 and leaves the count at 2, though the server still offers 1.0.10.
  await relaunch();
  await runUntil(() => restart.mock.calls.length > 1);
  await relaunch();
  await runUntil(() => isShown(UIID.Login));
  expect([restart.mock.calls.length, ModelLocator.hotUpdateVersion]).toEqual([2, '1.0.9']);

  controls.offerUpdate('1.0.11', 'http://127.0.0.1');
  await relaunch();
  await runUntil(() => restart.mock.calls.length > 2);
  await relaunch();
  await runUntil(() => isShown(UIID.Login));
  expect(ModelLocator.hotUpdateVersion).toBe('1.0.11');
});

test.each<[string, (phone: ReturnType<typeof testPhone>) => void]>([
  ['a new app came from the store', ({ profile }) => Object.assign(profile, { versionCode: '2010010' })],
  [
    'a bundle list is damaged',
    ({ files }) => files.write('/data/zipHotupdate/bundles/res/index.json', new Uint8Array()),
  ],
])('nothing is loaded from an update once %s', async (_, change) => {
  // The broken update serves as a probe: had the client loaded it, it would have asked for another
  // restart, and the count would not stay at 1.
  const { controls, phone, restart } = await installBroken();
  // With 1.0.9 on the server no new package can replace the probe and hide the result.
  controls.putFile(VERSION_FILE, '{"version":"1.0.9"}');
  change(phone);
  await relaunch();
  await runUntil(() => isShown(UIID.Login));
  expect([restart.mock.calls.length, ModelLocator.hotUpdateVersion]).toEqual([1, '1.0.9']);
});

test('a version file that is lost once is no failed update', async () => {
  // Only the first request is cut, so the second one in `readVersions` gets the file and no dialog
  // appears.
  await start((controls) => controls.failPath(VERSION_FILE, { network: 'cut', times: 1 }));
  await runUntil(() => isShown(UIID.Login));
  expect(isShown(UIID.GeneralDialog)).toBe(false);
});

// The numbers are those of `ZipHotUpdateFailedCode`. The two foreign addresses differ in where
// they stop: the https one is accepted and fails in the download with 3, while the http one is
// refused before it with 6.
test.each<[string, number, Setup]>([
  ['a version file that never comes', 2, (controls) => controls.failPath(VERSION_FILE, { network: 'stall' })],
  ['a package that is not there', 3, offer({ prodDownloadUrl: 'https://static.example' })],
  ['a wrong digest', 4, wrongDigest],
  ['no digest', 4, offer({ packageInfo: {} })],
  [
    'a damaged bundle list',
    5,
    (controls) => controls.offerUpdate('1.0.10', 'http://127.0.0.1', {}, { 'bundles/res/index.json': '{"assets":[' }),
  ],
  ['a version that is a path', 6, offer({ version: '9/../../x' })],
  ['packages at an insecure address', 6, offer({ prodDownloadUrl: 'http://static.example' })],
])('%s fails with code %i, and Cancel plays on', async (_, code, setup) => {
  const failed = vi.spyOn(TABizUtils, 'hotUpdateFailed');
  await start(setup);
  await runUntil(() => isShown(UIID.GeneralDialog));
  await run(0.3);
  expect([failed.mock.calls[0]?.[0], textOf('msgTxt')]).toEqual([code, 'Update failed, would you retry?']);
  await tapOn('rejectBtn');
  await runUntil(() => isShown(UIID.Login));
});

test.each([true, false])('a stalled download ends with code 3; the host has a downloader: %s', async (hasOne) => {
  const failed = vi.spyOn(TABizUtils, 'hotUpdateFailed');
  const phone = testPhone();
  // Without `createDownloader` the download has to manage without the host's help, and the same
  // time limit is expected of it.
  if (!hasOne) Object.assign(phone.files, { createDownloader: undefined });
  const { controls } = await start(offer({ prodDownloadUrl: 'https://static.example' }), phone);
  controls.failPath('/1.0.10.zip', { network: 'stall' });
  // Brackets the limit: no failure may be reported after 19 seconds, but one must be there after
  // 22.
  await run(19);
  expect(failed).not.toHaveBeenCalled();
  await run(3);
  expect(failed).toHaveBeenCalledWith(3, '1.0.10');
});

// The first start gets as far as unpacking and fails with 5. The relaunch has an http content
// address, which throws before a request is sent, hence 6.
test('iOS cannot unpack, and no version file is asked of an insecure server', async () => {
  const failed = vi.spyOn(TABizUtils, 'hotUpdateFailed');
  await start(offer(), testPhone({ os: 'ios' }));
  await runUntil(() => isShown(UIID.GeneralDialog));
  vi.stubGlobal('ludoSettings', { CONTENT_URL: 'http://static.example' });
  await relaunch();
  await runUntil(() => isShown(UIID.GeneralDialog));
  expect(failed.mock.calls.map(([code]) => code)).toEqual([5, 6]);
});

test.each([
  ['OK restarts', () => tapOn('acceptBtn', 1), 1, false],
  ['the back key plays on', () => pressBack(1), 0, true],
])('after a failure %s', async (_, answer, restarts, playsOn) => {
  // Both answers follow the same wrong digest; they differ in whether a restart is asked for or
  // the login view appears.
  const restart = watchRestarts();
  await start(wrongDigest);
  await run(2);
  await answer();
  expect([restart.mock.calls.length, isShown(UIID.Login)]).toEqual([restarts, playsOn]);
});

test('a tester gets the test version, and everyone the difference where there is one', () => {
  const info: RemoteVersionInfo = {
    version: '1.1',
    testVersion: '1.2',
    openTestHotUpdate: true,
    prodUserId: ['7'],
    testUserId: ['8'],
    prodDownloadUrl: 'https://p',
    testDownloadUrl: 'https://t',
    packageInfo: { '1.0-1.1.zip': { md5: 'a' }, '1.1.zip': { md5: 'b' }, '1.2.zip': { md5: 'c' } },
  };
  // `Object.values` relies on the order in which `choosePackage` builds its result: address, local
  // name, digest.
  const choiceOf = (userId: string) => Object.values(choosePackage(info, { userId, isProd: true }, '1.0'));
  // User 7 is a production tester and gets 1.2. No `1.0-1.2.zip` is listed, so the whole package
  // is taken but kept under the difference's name.
  expect(choiceOf('7')).toEqual(['https://t/1.2.zip', '1.0-1.2.zip', 'c']);
  // User 8 is a tester only outside production, so here the ordinary 1.1 applies, for which a
  // difference is listed.
  expect(choiceOf('8')).toEqual(['https://p/1.0-1.1.zip', '1.0-1.1.zip', 'a']);
});

test('versions, sizes and digests are read as the server means them', () => {
  // The first pair would come out the other way round if parts were compared as text, and the last
  // shows that a missing part equals 0.
  const pairs = [
    ['1.0.9', '1.0.10'],
    ['1.0', '1.0.1'],
    ['1.2.0', '1.1.5'],
    ['1.0', '1.0.0'],
  ] as const;
  expect(pairs.map(([local, remote]) => Math.sign(compareVersions(local, remote)))).toEqual([-1, -1, 1, 0]);
  expect([0, 1023, 1536, 5 * 1048576].map(DownLoadHelper.formatFileSize)).toEqual(['0 B', '1023 B', '1.5 KB', '5 MB']);
  // All 256 values take in both branches of the encoding: 0x41 stays one byte, while 0xE9 becomes
  // 0xC3 0xA9. Node's own UTF-8 conversion gives the expected digest by a separate route.
  const everyByte = Uint8Array.from({ length: 256 }, (_, byte) => byte);
  expect(packageDigest(everyByte)).toBe(
    createHash('md5')
      .update(String.fromCharCode(...everyByte), 'utf8')
      .digest('hex'),
  );
});
