/** The page's own picture, which stands in front of the game until that has something worth showing. */
import { assets, clock, director, Graphic, input, type Node, Prefab, SpriteFrame, type Texture } from '@/engine';
import type { BrowserHost } from '@/engine/browser/startInBrowser';
import { veltro } from '@/framework/veltro';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { PAGE_ADDRESSES } from '@/ui/hall/hallPages';

/**
 * A start that is over this soon goes from the splash straight to its first screen. The loading screen would only
 * flash by, and on a slow phone drawing it takes longer than the loading does.
 */
const QUICK_START_MS = 2500;

const hasPicture = (root: Node) => root.getComponentsInChildren(Graphic).some(({ node }) => node.activeInHierarchy);
const onlyLoads = () => veltro.gui?.shown.at(-1) === UIID.Loading;

/** Nothing until the page has loaded. */
function texturesOfTheHome(): Texture[] | undefined {
  const addresses = assets.get(PAGE_ADDRESSES[HallPageType.Home], Prefab)?.assetAddresses;
  return addresses && [...new Set(addresses.flatMap((address) => assets.get(address, SpriteFrame)?.texture ?? []))];
}

/** Gives the graphics card a texture a frame, since other files and the server are still awaited. */
function warmerOf(host: BrowserHost): () => void {
  let textures: Texture[] | undefined;
  return () => {
    textures ??= texturesOfTheHome();
    const next = textures?.shift();
    if (next) host.warmUp(next);
  };
}

/** Nothing is drawn under the splash; the graphics card is only readied for the hall. */
export function liftSplashWhenDue(splash: Element, host: BrowserHost, root: Node): void {
  const warmUp = warmerOf(host);
  const lift = () => {
    director.off('after-update', check);
    host.drawing = true;
    input.forgetPast();
    splash.addEventListener('transitionend', () => splash.remove());
    splash.classList.add('gone');
  };
  const check = () => {
    if (onlyLoads() && clock.uptime() < QUICK_START_MS) warmUp();
    else if (hasPicture(root)) lift();
  };
  host.drawing = false;
  director.on('after-update', check);
}
