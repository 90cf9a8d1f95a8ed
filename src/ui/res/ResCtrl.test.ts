/*
 * Exercises the one shared `ResCtrl.Ins` against real addresses: which address answers for an id,
 * what happens while files or the remote bundle cannot be reached, how figures are written and how
 * remote avatars are sized, remembered and requested. `startUi` runs before each test, and `run`
 * moves time on for the cases that depend on retries. The catalog object is shared by the tests,
 * so pictures it remembers by address can outlive a test.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { type Asset, assetFiles, assets, instantiate, Label, SkeletonData, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { picture } from '../kit';
import { remotePictures } from '../testing/remotePictures';
import { run, startUi } from '../testing/startUi';
import { ExtensionCtrl } from './ExtensionCtrl';
import { ResCtrl } from './ResCtrl';

const catalog = ResCtrl.Ins;
const newSprite = () => instantiate(picture('Face', { size: 80 })).getOrAddComponent(Sprite);

beforeEach(() => startUi());

// Addresses that begin with "ui/" come from "res", the others from the remote bundle. An expected
// undefined stands for a null answer, since the check reads `?.address`.
it.each<[string, () => Promise<Asset | null>, string | undefined]>([
  ['an unknown state', () => catalog.getFriendStateAsync(9), 'ui/gui/friends/texture/friend-state-3'],
  ['experience as a flag', () => catalog.getAssetsFlagSpriteAsync(3), 'ui/gui/common/texture/icon_upload'],
  ['a country in capitals', () => catalog.getCountryFlagAsync('FR'), 'ui/gui/common/texture/flag/fr'],
  ['a dice skin', () => catalog.getDiceSpineAsync(103004), 'dice/dice-103004'],
  ['the default dice', () => catalog.getDiceSpineAsync('103000'), 'ui/gui/common/spine/props/dice-103000'],
  ['an unknown piece', () => catalog.getPieceSpineAsync(1), 'ui/gui/common/spine/props/piece-105000'],
  [
    'an unknown board',
    () => catalog.getChessboardSkinAsync('board', 1),
    'ui/gui/common/texture/chessboard/sp104000/board',
  ],
  [
    'a board that only a server hands out',
    () => catalog.getChessboardSkinAsync('board', 104107),
    'chessboard/sp104107/board',
  ],
  ['an unknown animated prop', () => catalog.getPropsSpineAsync(1), undefined],
])('answers for %s', async (_, load, address) => {
  expect((await load())?.address).toBe(address);
});

it('finds without waiting only what has been loaded', async () => {
  // An empty code falls back to this country, so "" and "id" mean the same file. No other test may
  // load that flag earlier, or the first check would find it.
  ModelLocator.countryCode = 'ID';
  expect(catalog.getCountryFlag('')).toBeNull();
  const flag = await catalog.getCountryFlagAsync('id');
  // `expect.unreachable` throws if the load gave null; otherwise two nulls would match and the
  // test would pass without a flag.
  expect(catalog.getCountryFlag('')).toBe(flag ?? expect.unreachable());
});

it('gives pictures and skins that the line has lost once it is back', async () => {
  const { port } = assetFiles;
  // Registered before the port is replaced, so that a failing check cannot leave later tests
  // offline.
  onTestFinished(() => {
    assetFiles.port = port;
  });
  assetFiles.port = { ...port, read: () => Promise.reject(new Error('offline')) };
  const came = vi.fn();
  // Not awaited, because these requests stay pending while reads fail. The check after `run(5)`
  // shows that they do not settle early with null or a default skin.
  void catalog.getChessboardSkinAsync('board', 104002).then(came);
  void catalog.getDiceBackgroundAsync(1).then(came);
  void catalog.getPieceSpineAsync(105004).then(came);
  await run(5);
  expect(came).not.toHaveBeenCalled();
  assetFiles.port = port;
  await run(10);
  // Whichever file was read first comes first.
  expect(came.mock.calls.map(([art]) => art?.address).toSorted()).toEqual([
    expect.stringContaining('104002'),
    expect.stringContaining('105004'),
    expect.stringContaining('dice-bg'),
  ]);
});

it('shows default skins while the remote bundle is out of reach, and tries it again', async () => {
  // `initialize` returns at once when a bundle is present, so it has to be removed first.
  ExtensionCtrl.bundle = undefined;
  const { extension } = veltro.config.game;
  // Only the first read of the setting gives the bad server. The retry reads it again and gets the
  // real one.
  vi.spyOn(veltro.config.game, 'extension', 'get').mockReturnValueOnce({ ...extension, server: 'nowhere' });
  await ExtensionCtrl.initialize();
  expect((await catalog.getDiceSpineAsync(103004))?.address).toContain('dice-103000');
  // Just past the 10,000 ms of `RETRY_MS`, so the retry has run. Without a bundle `preload` would
  // return at once and load nothing.
  await run(10.1);
  await ExtensionCtrl.preload();
  // 102020 is the last id that `preload` goes through, and it loads them one after another, so
  // finding it shows that the run reached its end.
  expect(assets.get('prop/sp-prop-102020', SkeletonData)).not.toBeNull();
});

// A rate of 4 does not exceed the first limit and stays at 40; 5 exceeds 4 and gets 50; 65 exceeds
// 4, 16 and 64 and gets 70.
it('writes the figures of the match screen', () => {
  const figures = [
    catalog.getCoinTransfer(50),
    catalog.getCoinTransfer(-50),
    ...[4, 5, 65].map((rate) => catalog.getManificationRate(rate)),
  ];
  const looks = figures
    .map((node) => node.getOrAddComponent(Label))
    .map(({ string, font, fontSize }) => `${string} ${font} ${fontSize}`);
  expect(looks).toEqual([
    '+50 ludoyellow 36',
    '-50 ludored 36',
    'x4 ludoyellow 40',
    'x5 ludoyellow 50',
    'x65 ludoyellow 70',
  ]);
});

it('fits a remote avatar by its shorter side, keeps one for each user, and leaves a destroyed sprite alone', async () => {
  const { probe, release } = remotePictures();
  const [gone, alive] = [newSprite(), newSprite()];
  // The picture arrives after its sprite is destroyed. It is not shown, but it is still remembered
  // for user 7.
  const late = catalog.renderAvatar(gone, 7, 'http://pictures/slow');
  gone.node.destroy();
  release();
  await late;
  await catalog.renderAvatar(alive, 7, 'http://pictures/other');
  // User 7's first picture is used again, so the second address is not probed and the count stays
  // at 1. The picture is 300 by 150: a shorter side of 100 makes it 200 wide, and one of 80 makes
  // it 160 by 80.
  expect([gone.spriteFrame, alive.node.w, probe.mock.calls.length]).toEqual([null, 200, 1]);
  await catalog.loadAvatar2(alive, 'http://pictures/other', 80);
  expect(alive.node.size).toEqual({ width: 160, height: 80 });
});

it('asks once for a picture that several rows want at the same time, and again after a failure', async () => {
  const { probe } = remotePictures();
  const rows = () => Promise.all([catalog.probeAvatar('http://pictures/a'), catalog.probeAvatar('http://pictures/a')]);
  // Only one request fails. Had the two rows asked separately, the second would have received a
  // picture instead of null.
  probe.mockRejectedValueOnce(new Error('no network'));
  expect([await rows(), probe.mock.calls.length]).toEqual([[null, null], 1]);
  // The failed check is dropped once it settles, so this round asks again, once for both rows,
  // which brings the total to 2.
  expect((await rows()).map((frame) => frame?.width)).toEqual([300, 300]);
  expect(probe).toHaveBeenCalledTimes(2);
});
