import { type Asset, type AssetClass, assets, type Bundle, clock, SkeletonData, SpriteFrame } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { Id } from '@/net/api/common';

const TAG = '【扩展包】';
const RETRY_MS = 10_000;
const SKELETON_FOLDERS = ['dice', 'dice-super', 'piece', 'prop'];
const ANIMATED_DICE = [103014, 103015];
const ANIMATED_FRAMES = [102006, 102007, 102010, 102011, 102019, 102020];
/** Every board that has pictures here. The item table does not list them all. */
export const BOARDS = [
  104001, 104002, 104003, 104004, 104005, 104006, 104007, 104101, 104102, 104103, 104104, 104105, 104106, 104107,
  104201,
];

/** The remote bundle of every skin but the defaults. Nothing here rejects: what cannot be had is null. */
export class ExtensionCtrl {
  /** While false, all skins are looked for in "res". */
  static Open = true;
  static bundle: Bundle | undefined;

  static async initialize(): Promise<void> {
    if (!ExtensionCtrl.Open || ExtensionCtrl.bundle) return;
    const { server, name, version } = veltro.config.game.extension;
    const url = `${server}/${name}`;
    try {
      ExtensionCtrl.bundle = await assets.loadBundle(url, { version });
      console.log(`${TAG}初始化加载成功`, url);
    } catch (error) {
      console.error(`${TAG}初始化加载失败`, url, error);
      // Else the player would be without their skins until the next start.
      clock.setTimeout(ExtensionCtrl.initialize, RETRY_MS);
    }
  }

  static has(path: string): boolean {
    return ExtensionCtrl.bundle?.has(path) ?? false;
  }

  /** Warms the bundle up, one step at a time so that the game's own requests get through. */
  static async preload(): Promise<void> {
    if (!ExtensionCtrl.bundle) return;
    const { loadProp, loadDice, loadDiceSuper } = ExtensionCtrl;
    for (const folder of SKELETON_FOLDERS) await ExtensionCtrl.preloadSkeleton(folder);
    for (const id of BOARDS) await ExtensionCtrl.preloadChessboard(id);
    for (const load of [loadProp, loadDice, loadDiceSuper]) for (const id of ANIMATED_DICE) await load(id);
    for (const id of ANIMATED_FRAMES) await loadProp(id);
  }

  static async preloadChessboard(id: Id): Promise<void> {
    await Promise.allSettled([ExtensionCtrl.bundle?.preloadDir(`chessboard/sp${id}`)]);
    console.log(`${TAG}预加载棋盘资源 chessboard/sp${id}`);
  }

  static async preloadSkeleton(folder: string): Promise<void> {
    await ExtensionCtrl.bundle
      ?.preloadDir(folder)
      .catch((error) => console.log(`${TAG}预加载骨骼资源失败 ${folder}`, error));
    console.log(`${TAG}预加载骨骼资源 ${folder}`);
  }

  static readonly loadSkeleton = (path: string) => ExtensionCtrl.load(path, SkeletonData, '骨骼');
  static readonly loadImage = (path: string) => ExtensionCtrl.load(path, SpriteFrame, '图像');
  static readonly loadDice = (id: Id) => ExtensionCtrl.loadSkeleton(`dice/dice-${id}`);
  static readonly loadDiceSuper = (id: Id) => ExtensionCtrl.loadSkeleton(`dice-super/dice-super-${id}`);
  static readonly loadPiece = (id: Id) => ExtensionCtrl.loadSkeleton(`piece/piece-${id}`);
  /** It has a still picture, which shows if this cannot be had at once. */
  static readonly loadProp = (id: Id) => ExtensionCtrl.load(`prop/sp-prop-${id}`, SkeletonData, '骨骼', 'load');
  static readonly loadChessboard = (id: Id, part: string) =>
    ExtensionCtrl.loadImage(`chessboard/sp${id}/${part}/spriteFrame`);

  /** A match's skins are deliberately kept: the next match is likely to show them again. */
  static releaseTemp(): void {}

  private static async load<T extends Asset>(
    path: string,
    kind: AssetClass<T>,
    noun: string,
    how: 'load' | 'obtain' = 'obtain',
  ): Promise<T | null> {
    const { bundle } = ExtensionCtrl;
    if (!bundle) return null;
    if (!bundle.has(path)) {
      console.error(`${TAG}资源不存在`, path);
      return null;
    }
    try {
      const loaded = await bundle[how](path, kind);
      console.log(`${TAG}加载${noun}资源成功`, path);
      return loaded;
    } catch (error) {
      console.error(`${TAG}加载${noun}资源失败`, path, error);
      return null;
    }
  }
}
