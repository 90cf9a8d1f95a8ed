/*
 * Checks the asset store and its bundles against the built assets on disk: naming, sharing, order
 * of answers, failure and retry, release, and preloading. A port wrapped around the disk reader
 * logs each address and can refuse those that match a pattern, so tests can count requests and cut
 * the line. Release is followed through reference counts, from prefab to picture to image.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Skeleton } from '../animation/Skeleton';
import { node, Prefab, prefab, use } from '../blueprint';
import { Component } from '../Component';
import { Sprite } from '../graphics/Sprite';
import { diskFiles } from '../testing/builtAssets';
import { mount, run, settle, takeFaults } from '../testing/stage';
import { AssetStore } from './assets';
import { assetFiles } from './files';
import { JsonAsset, SkeletonData, SpriteFrame, Texture } from './kinds';

/** Two pictures of one sheet. */
const [BRONZE, SILVER] = ['ui/gui/rankMatch/texture/icon/icon-dan-1', 'ui/gui/rankMatch/texture/icon/icon-dan-2'];

const showing = (...pictures: string[]) =>
  prefab('Card', {}, ...pictures.map((picture) => node('icon', { with: [use(Sprite, { picture })] })));

let store: AssetStore;
let requests: string[];
let offline: RegExp | null;

// `assetFiles` is one object shared by every store, so a new store alone would not undo the search
// paths or port that a test has set.
beforeEach(() => {
  store = new AssetStore();
  requests = [];
  offline = null;
  assetFiles.searchPaths = [];
  assetFiles.port = {
    ...diskFiles,
    read(url) {
      // Logged before the refusal, so failed requests count too.
      requests.push(url);
      return offline?.test(url) ? Promise.reject(new Error('offline')) : diskFiles.read(url);
    },
  };
});

describe('a bundle', () => {
  it('gives only what was loaded, by any of its names, and fetches a shared image once', async () => {
    const res = store.bundle('res');
    const frame = await res.load(`${BRONZE}/spriteFrame`, SpriteFrame);
    expect(res.get(BRONZE)).toBe(frame);
    expect(res.get(`${BRONZE}/texture`)).toBe(frame.texture);
    expect(res.get(BRONZE, SkeletonData)).toBeNull();
    expect(res.get(SILVER)).toBeNull();
    // Silver itself was not loaded, but its sheet came with bronze, so a frame can be made on it
    // at once.
    expect(res.pictureAtHand(SILVER)?.texture).toBe(frame.texture);
    await res.load(SILVER);
    // One request for the index and one for the sheet; loading silver added none.
    expect(requests).toHaveLength(2);
  });

  it('answers later and in the order of the calls, loaded or not', async () => {
    const answers: number[] = [];
    const ask = (turn: number) => store.load(BRONZE, SpriteFrame).then(() => answers.push(turn));
    await Promise.all([ask(1).then(() => ask(4)), ask(2), ask(3)]);
    // By now the picture is loaded, yet the answer may not come within the call, so 5 is still
    // absent on the next line.
    const last = ask(5);
    expect(answers).toEqual([1, 2, 3, 4]);
    await last;
  });

  it('loads a folder with progress, and takes no neighbour whose name merely starts alike', async () => {
    const progress: number[][] = [];
    const folder = 'ui/gui/common/texture/avatars';
    const faces = await store.bundle('res').loadDir(folder, SpriteFrame, (done, total) => progress.push([done, total]));
    expect(progress).toEqual(faces.map((_, index) => [index + 1, 21]));
    // The shortened name is a prefix of the real folder's name. A slash is added before paths are
    // compared, so it matches nothing.
    expect(await store.bundle('res').loadDir(folder.slice(0, -1))).toEqual([]);
  });

  // The first case loses the path table and the second the image. Each failure has to be
  // forgotten, or the second load would get the same rejected promise again.
  it.each([/index/, /webp/])('fails while %s cannot be had, and tries again', async (file) => {
    offline = file;
    expect(await store.load(BRONZE, SpriteFrame)).toBeNull();
    expect(takeFaults()).toHaveLength(1);
    offline = null;
    expect(await store.load(BRONZE, SpriteFrame)).toBeInstanceOf(SpriteFrame);
  });

  it('loads the rest of a list before it rejects for a missing path', async () => {
    // The missing path comes first, so a load that gave up at the first failure could reject
    // before bronze was ready.
    await expect(store.bundle('res').load(['ui/nothing', BRONZE])).rejects.toThrow('ui/nothing');
    expect(store.get(BRONZE, SpriteFrame)).not.toBeNull();
  });

  it("prefers an update's copy of a file", async () => {
    await store.load('config/config', JsonAsset);
    // The last address read is that of the config file itself, after the index.
    const updated = `update/${requests.at(-1)}`;
    assetFiles.searchPaths = ['update/'];
    assetFiles.readLocal = (path) => (path === updated ? new TextEncoder().encode('{"new":1}') : null);
    // The first store still holds the old copy, so only a new one reads the file again.
    expect((await new AssetStore().load('config/config', JsonAsset))?.json).toEqual({ new: 1 });
  });
});

it('fetches what a list names one after another, past an update, and stops where one cannot be had', async () => {
  const site = new Map([
    ['code/index.json', '["code/a.js", "code/b.js", "code/c.js"]'],
    ['code/a.js', ''],
  ]);
  assetFiles.port.read = async (url) => {
    requests.push(url);
    const text = site.get(url);
    if (text === undefined) throw new Error(`${url} answered 404`);
    return new TextEncoder().encode(text);
  };
  assetFiles.searchPaths = ['update/'];
  // Were the update's empty list used, nothing would be fetched and the call would not reject.
  assetFiles.readLocal = () => new TextEncoder().encode('[]');
  await expect(store.fetchListed('code/index.json')).rejects.toThrow('code/b.js');
  // `c.js` is missing from the log because files are asked for one at a time and `b.js` failed.
  expect(requests).toEqual(['code/index.json', 'code/a.js', 'code/b.js']);
});

describe('a prefab', () => {
  it('brings its pictures, which go with the last prefab that shows them', async () => {
    class Card extends Component {
      static layout = showing(BRONZE);
    }
    // A prefab may be registered as a component class with a layout or as a bare prefab. The
    // picture that does not exist must not keep `ui/B` from loading.
    store.registerPrefabs({ 'ui/A': async () => Card, 'ui/B': async () => showing(BRONZE, SILVER, 'ui/nothing') });
    const res = store.bundle('res');
    const [first] = await res.load(['ui/A', 'ui/B'], Prefab);
    expect(first?.view).toBe(Card);
    let freed = 0;
    res.get(BRONZE, Texture)?.on('freed', () => freed++);

    // Bronze goes from two holders to one and stays, while silver loses its only one and is freed.
    // Both lie on the same image, which bronze's frame still holds until `ui/A` goes as well.
    res.release('ui/B');
    expect([res.get(SILVER), res.get(BRONZE)?.refCount, freed]).toEqual([null, 1, 0]);
    res.release('ui/A');
    expect([store.loaded, freed]).toEqual([[], 1]);
  });

  it('leaves a picture that was also loaded in its own right', async () => {
    store.registerPrefabs({ 'ui/A': async () => showing(BRONZE) });
    const res = store.bundle('res');
    // Loading directly marks the picture as kept and does not count calls. So releasing the prefab
    // leaves it, and a single release then frees it although it was named twice.
    await res.load(['ui/A', BRONZE, BRONZE]);
    res.release('ui/A');
    expect(res.get(BRONZE)).not.toBeNull();
    res.release(BRONZE);
    expect(store.loaded).toEqual([]);
  });

  it('shows its picture when built without loading', async () => {
    const card = mount(showing(BRONZE));
    await settle();
    // The node was given no width, so 96 can only have come from the picture.
    expect(card.child('icon')?.w).toBe(96);
  });

  it('shows what the line has lost once it is back, and keeps nobody waiting for an animation meanwhile', async () => {
    offline = /webp/;
    const picture = 'ui/gui/common/texture/chessboard/sp104000/board';
    const source = 'ui/gui/common/spine/props/dice-103000';
    const card = mount(
      prefab('Card', {}, node('icon', { with: [use(Sprite, { picture }), use(Skeleton, { source })] })),
    );
    const [sprite, die] = [card.getComponentInChildren(Sprite), card.getComponentInChildren(Skeleton)];
    const ended = vi.fn();
    void die?.play('default').then(ended);
    await run(0.5);
    // The sprite and the skeleton report one fault each, and the wait for the animation has ended
    // although its images are still lost.
    expect([takeFaults().length, ended.mock.calls.length]).toEqual([2, 1]);
    await run(60);
    offline = null;
    // Pauses double from 1 second up to 32, so tries fall at about 0, 1, 3, 7, 15, 31 and 63
    // seconds. The line is back at 60.5, and 33 seconds are enough to outlast even the longest
    // pause.
    await run(33);
    expect([sprite?.spriteFrame?.address, die?.skeletonData?.address]).toEqual([picture, source]);
  });
});

describe('remote assets', () => {
  it('come from the version of the bundle that was asked for, and preloading fetches each file once and builds nothing', async () => {
    await expect(store.loadBundle('remote/skins', { version: '0' })).rejects.toThrow();
    expect(store.getBundle('skins')).toBeNull();
    const skins = await store.loadBundle('remote/skins', { version: '1' });
    // The log was emptied after the bundle opened, so it holds only what preloading reads. The
    // second round must find the sheet already fetched.
    requests = [];
    // All its parts are on one sheet.
    for (let time = 0; time < 2; time++) await skins.preloadDir('chessboard/sp104001', SpriteFrame);
    expect(requests).toHaveLength(1);
    expect(store.loaded).toEqual([]);
    expect(await skins.load('prop/sp-prop-102006')).toBeInstanceOf(SkeletonData);
  });

  it('take their kind from the extension given, else from the address', async () => {
    const dot = 'data:;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';
    // A `data:` address has no file extension to go by, so `ext` decides. The JSON address below
    // needs no such help.
    expect(await store.loadRemote(dot, { ext: '.png' })).toMatchObject({ width: 1, height: 1 });
    expect(await store.loadRemote('bundles/res/index.json')).toBeInstanceOf(JsonAsset);
  });
});
