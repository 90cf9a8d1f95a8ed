import {
  type Asset,
  type AssetClass,
  AudioClip,
  assetFiles,
  assets,
  type ComponentClass,
  type Effect,
  instantiate,
  Material,
  type MaterialProperties,
  Prefab,
  type SkeletonData,
  SpriteFrame,
  Texture,
} from '@/engine';
import type { Rig } from '@/engine/animation/rig';
import { veltro } from '@/framework/veltro';
import { ALL_SCREENS, UIID } from '@/model/UIID';
import { LayerType, type ScreenConfig } from '../layers/types';
import { UIConfigData } from '../UIConfigData';
import type { BaseReflection } from '../view/BaseReflection';
import { skeletonFrom } from './remoteSkeleton';
import { loadAndCache } from './spineCache';

/** The bundle of the screens and their art. */
export const RES = 'res';

/** What follows a view's class: its parameters, required or not, and a prefab to use in place of its own. */
export type ViewArgs<View extends BaseReflection> = undefined extends View['params']
  ? [params?: View['params'], path?: string]
  : [params: View['params'], path?: string];

type AnyView = ComponentClass<BaseReflection> & { readonly layout?: Prefab };

/** What the player is owed, too, stays until it has been read. */
const outlastsClearing = ({ apart }: ScreenConfig) => apart === 'lasting' || apart === 'owed';

const DEFAULT_SWITCHES = { USE_PIXEL_ALIGNMENT: true, USE_ALPHA_TEST: true, USE_TEXTURE: true };
const SUFFIX = 'Reflex';
const textOf = (bytes: Uint8Array) => new TextDecoder().decode(bytes);
const withDot = (ext: string | undefined) => (!ext || ext.startsWith('.') ? ext : `.${ext}`);

/** Closes screens in bulk, builds views from their classes, and fetches remote pictures and sounds. */
export class ResManager {
  static readonly Ins = new ResManager();

  /** The prefab of "res" that is named after a view class: "ui/…/Chest" for `ChestReflex`. */
  static validity(className: string): string | null {
    if (!className.endsWith(SUFFIX)) {
      console.log('[Error] 类型不匹配 必须以‘Reflex’结尾!');
      return null;
    }
    const ending = `/${className.slice(0, -SUFFIX.length)}`;
    const paths = assets.getBundle(RES)?.paths ?? [];
    return paths.find((path) => path.startsWith('ui/') && path.endsWith(ending)) ?? null;
  }

  /** One load for each layout, so that views of one class are built in the order they were asked for. */
  private readonly layoutLoads = new WeakMap<Prefab, Promise<Prefab>>();

  /** Closes every screen but those that outlast it. */
  clear(): void {
    this.clearBut([]);
  }

  clearBut(spared: readonly UIID[]): void {
    this.closeWhere((id) => id !== UIID.PopupMsgNotify && !spared.includes(id), '清理--存在的页面:');
  }

  clearPopUp(): void {
    this.closeWhere((id) => UIConfigData[id].layer === LayerType.PopUp, '清理--存在的POPUP页面:');
  }

  /** A new view, without a parent. It is built from the class's own layout, else from the prefab named after it. */
  async reflex<View extends BaseReflection>(
    viewClass: ComponentClass<View>,
    ...[params, path]: ViewArgs<View>
  ): Promise<View | null> {
    const prefab = await this.loadPrefab(viewClass, path);
    return prefab && this.build(prefab, viewClass, params);
  }

  reflexSync<View extends BaseReflection>(
    viewClass: ComponentClass<View>,
    ...[params, path]: ViewArgs<View>
  ): View | null {
    const source = this.sourceOf(viewClass, path);
    const prefab = typeof source === 'string' ? veltro.res.get(source, Prefab, RES) : source;
    return prefab && this.build(prefab, viewClass, params);
  }

  /** Loads what a view needs, so that `reflexSync` can show it whole. */
  async loadReflex(viewClass: AnyView, _params?: unknown, path?: string): Promise<boolean> {
    return (await this.loadPrefab(viewClass, path)) !== null;
  }

  build<View extends BaseReflection>(prefab: Prefab, viewClass: ComponentClass<View>, params?: View['params']): View {
    const view = instantiate(prefab.blueprint).getOrAddComponent(viewClass);
    view.params = params;
    return view;
  }

  material(
    effect: Effect,
    properties: MaterialProperties = {},
    switches: Material['switches'] = DEFAULT_SWITCHES,
  ): Material {
    const material = new Material(effect, switches);
    for (const [name, value] of Object.entries(properties)) material.setProperty(name, value);
    return material;
  }

  async remoteImage(url: string, ext?: string): Promise<SpriteFrame> {
    try {
      return new SpriteFrame(await this.loadRemote(url, Texture, withDot(ext)));
    } catch (error) {
      console.error('远程资源错误', error);
      throw error;
    }
  }

  async remoteAudioClip(url: string, ext?: string): Promise<AudioClip> {
    const extension = withDot(ext || /[^/](\.\w+)$/.exec(url.split('?')[0] ?? '')?.[1]);
    console.log(`[Crush] [ResManager] 加载远程音效: ${url}, 扩展名: ${extension}`);
    try {
      const clip = await this.loadRemote(url, AudioClip, extension);
      console.log('远程音效加载成功:', url, clip.constructor.name);
      return clip;
    } catch (error) {
      console.error('远程音效加载错误:', url, error);
      throw error;
    }
  }

  /** A skeleton from three remote files, which a phone fetches only once. */
  async loadSpine(jsonUrl: string, atlasUrl: string, imageUrl: string): Promise<SkeletonData> {
    const texture = await loadAndCache(imageUrl, (bytes) => assetFiles.port.decodeImage(bytes));
    const atlas = await loadAndCache(atlasUrl, textOf);
    const rig = await loadAndCache<Rig<string>>(jsonUrl, (bytes) => JSON.parse(textOf(bytes)));
    return skeletonFrom(rig, atlas, texture);
  }

  private async loadRemote<T extends Asset>(url: string, kind: AssetClass<T>, ext?: string): Promise<T> {
    const loaded = await assets.loadRemote(url, { ext });
    if (loaded instanceof kind) return loaded;
    throw new Error(`${url} is no ${kind.name}`);
  }

  private closeWhere(due: (id: UIID) => boolean, heading: string): void {
    const closes = (id: UIID) => due(id) && !outlastsClearing(UIConfigData[id]);
    // What waits would otherwise follow what closes here, over whatever comes next.
    veltro.gui.dropWaiting(({ id }) => closes(id));
    for (const id of ALL_SCREENS) {
      if (!closes(id) || !veltro.gui.has(id)) continue;
      console.log(heading + UIID[id]);
      veltro.gui.withdraw(id);
    }
  }

  private sourceOf(viewClass: AnyView, path?: string): Prefab | string | null {
    const source = path ?? viewClass.layout ?? ResManager.validity(viewClass.name);
    if (!source) console.warn(`reflex path is missing: ${viewClass.name}`);
    return source;
  }

  private async loadPrefab(viewClass: AnyView, path?: string): Promise<Prefab | null> {
    const source = this.sourceOf(viewClass, path);
    if (typeof source !== 'string') return source && this.loadLayout(source);
    console.log(`reflex path: ${source}`);
    const prefab = await veltro.res.loadAsync(RES, source, Prefab);
    if (!prefab) console.log('prefab is null');
    return prefab;
  }

  /** A picture that fails to load is reported by the sprite that wants it; the view is built all the same. */
  private loadLayout(layout: Prefab): Promise<Prefab> {
    const load =
      this.layoutLoads.get(layout) ??
      Promise.allSettled(layout.assetAddresses.map((address) => assets.bundleOf(address).load(address))).then(
        () => layout,
      );
    this.layoutLoads.set(layout, load);
    return load;
  }
}
