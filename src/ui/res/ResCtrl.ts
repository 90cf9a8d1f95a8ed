import {
  type AudioClip,
  type ComponentClass,
  instantiate,
  isValid,
  Label,
  type Node,
  type NumberFont,
  type Prefab,
  prefab,
  type Sprite,
  type SpriteFrame,
  use,
} from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { transports } from '@/net/transports';
import type { BaseReflection } from '../view/BaseReflection';
import { AssetCatalog } from './AssetCatalog';
import { ResManager } from './ResManager';

const AVATAR_SIZE = 100;
const COIN_CHANGE_FONT_SIZE = 36;

/** A figure that floats over the board. */
export const rateItemLayout = prefab('LudoRateItem', { with: [use(Label)] });

/** False for no address and for the server's stock picture, which the game has its own portrait for. */
export const isOwnAvatar = (url: string | null | undefined): url is string =>
  !!url && !url.includes('default/userAvatar');

/** Shows a picture with its shorter side `side` long; the longer one runs past it. */
function showCovering(sprite: Sprite, frame: SpriteFrame | null, side: number): void {
  const zoom = frame ? side / Math.min(frame.width, frame.height) : 0;
  sprite.spriteFrame = frame;
  sprite.node.scale = 1;
  sprite.node.setSize(frame ? Math.round(frame.width * zoom) : side, frame ? Math.round(frame.height * zoom) : side);
}

/** Rejects unless the address answers 200. */
async function checkUrl(url: string): Promise<void> {
  const { status } = await transports.http({ method: 'GET', url, headers: {}, signal: new AbortController().signal });
  if (status !== 200) throw new Error(`${url} answered ${status}`);
}

function figure(text: string, font: NumberFont, size: number): Node {
  const node = instantiate(rateItemLayout);
  Object.assign(node.getOrAddComponent(Label), { font, fontSize: size, lineHeight: size, string: text });
  return node;
}

/** The catalog, with players' own pictures, hosts' voices and the figures of the match screen. */
export class ResCtrl extends AssetCatalog {
  static readonly Ins = new ResCtrl();

  /** Remote pictures by address. */
  readonly avatarMaps = new Map<string, SpriteFrame>();
  private readonly avatarChecks = new Map<string, Promise<void>>();
  /** Voice clips by host. */
  readonly anchorAudioClipMaps = new Map<number | string, AudioClip>();

  /** What each sprite was last asked to show, so that a reused row never gets its former player's face. */
  private readonly latestAsk = new WeakMap<Sprite, Promise<unknown>>();

  getInstantiateComp<View extends BaseReflection>(
    source: Prefab,
    viewClass: ComponentClass<View>,
    params?: View['params'],
  ): View {
    return ResManager.Ins.build(source, viewClass, params);
  }

  /** 40 up to a multiplier of 4, and 10 more for every further power of 4. */
  getManificationFontSize(multiplier: number): number {
    let size = 40;
    for (let limit = 4; multiplier > limit && Number.isFinite(multiplier); limit *= 4) size += 10;
    return size;
  }

  getManificationRate(multiplier: number): Node {
    return figure(`x${multiplier}`, 'ludoyellow', this.getManificationFontSize(multiplier));
  }

  getCoinTransfer(amount: number): Node {
    const [sign, font] = amount > 0 ? (['+', 'ludoyellow'] as const) : (['-', 'ludored'] as const);
    return figure(`${sign}${Math.abs(amount)}`, font, COIN_CHANGE_FONT_SIZE);
  }

  async getCoinTransferAsync(amount: number): Promise<Node> {
    return this.getCoinTransfer(amount);
  }

  async loadAudioClip(key: number | string, url: string, ext?: string): Promise<AudioClip> {
    try {
      const clip = this.anchorAudioClipMaps.get(key) ?? (await ResManager.Ins.remoteAudioClip(url, ext));
      this.anchorAudioClipMaps.set(key, clip);
      return clip;
    } catch (error) {
      console.error('远程音效加载失败:', url, error);
      throw error;
    }
  }

  /** Rejects unless the address is known, or answers 200. Rows that ask at once share the request. */
  async checkAvatarUrl(url: string): Promise<void> {
    if (this.avatarMaps.has(url)) return;
    const check = this.avatarChecks.get(url) ?? checkUrl(url).finally(() => this.avatarChecks.delete(url));
    this.avatarChecks.set(url, check);
    return check;
  }

  loadAvatar(sprite: Sprite, url: string): Promise<void> {
    return this.loadAvatar2(sprite, url);
  }

  loadAvatar2(sprite: Sprite, url: string, size = AVATAR_SIZE): Promise<void> {
    return this.showPortrait(sprite, this.avatarMaps.get(url) ?? this.fetchAvatar(url), size);
  }

  /** Keeps the first picture of each user for the whole run. */
  async renderAvatar(sprite: Sprite, userId: number | string, url?: string): Promise<void> {
    const known = ModelLocator.avatarMap[userId]?.spriteFrame;
    if (known) return this.showPortrait(sprite, known);
    if (!url) return;
    const remember = (spriteFrame: SpriteFrame | null) => {
      if (spriteFrame)
        ModelLocator.avatarMap[userId] = { spriteFrame, width: spriteFrame.width, height: spriteFrame.height };
      return spriteFrame;
    };
    return this.showPortrait(sprite, this.probeAvatar(url).then(remember));
  }

  /** Shows the picture at the sprite's own size. */
  async avatarImage(owner: Node, sprite: Sprite, url?: string): Promise<void> {
    if (!isValid(owner)) return;
    const side = Math.min(sprite.node.w, sprite.node.h);
    return this.showPortrait(sprite, isOwnAvatar(url) ? this.probeAvatar(url) : null, side);
  }

  async preLoadAvatar(url: string): Promise<boolean> {
    const loaded = (await this.fetchAvatar(url)) !== null;
    if (!loaded) console.log('远程资源预加载失败');
    return loaded;
  }

  /** The picture at an address that answers; null otherwise. */
  async probeAvatar(url: string): Promise<SpriteFrame | null> {
    try {
      await this.checkAvatarUrl(url);
    } catch (error) {
      console.log(`[Crush] checkAvatarUrl error url: ${url}`, error);
      return null;
    }
    console.log(`[Crush] checkAvatarUrl url: ${url}`);
    return this.fetchAvatar(url);
  }

  /** Shows a portrait, or the default one in place of none, unless the sprite is gone or was given another since. */
  async showPortrait(
    sprite: Sprite,
    source: SpriteFrame | null | Promise<SpriteFrame | null>,
    side = AVATAR_SIZE,
  ): Promise<void> {
    const ask = Promise.resolve(source).then((frame) => frame ?? this.getDefaultPortraitAsync());
    this.latestAsk.set(sprite, ask);
    const frame = source && !(source instanceof Promise) ? source : await ask;
    if (isValid(sprite) && this.latestAsk.get(sprite) === ask) showCovering(sprite, frame, side);
  }

  private async fetchAvatar(url: string): Promise<SpriteFrame | null> {
    try {
      const frame = this.avatarMaps.get(url) ?? (await ResManager.Ins.remoteImage(url, 'png'));
      this.avatarMaps.set(url, frame);
      return frame;
    } catch (error) {
      console.log('方案一远程资源加载失败', error);
      return null;
    }
  }
}
