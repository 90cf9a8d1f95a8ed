/** The page's own picture, which stands in front of the game until that has something worth showing. */
import { assets, clock, director, Graphic, type Node, Prefab, SpriteFrame, type Texture } from '@/engine';
import type { BrowserHost } from '@/engine/browser/startInBrowser';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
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

function texturesOfTheHome(): Texture[] {
  const addresses = assets.get(PAGE_ADDRESSES[HallPageType.Home], Prefab)?.assetAddresses ?? [];
  return [...new Set(addresses.flatMap((address) => assets.get(address, SpriteFrame)?.texture ?? []))];
}

/** A login waits for the server twice, first for the player and then for their data. Each wait is time for a texture. */
function warmerOf(host: BrowserHost): () => void {
  let waitsUsed = 0;
  return () => {
    const { gameLoaded, loginReqFinish } = Apps.loginProxy;
    if (waitsUsed >= Number(gameLoaded) + Number(loginReqFinish)) return;
    const texture = texturesOfTheHome()[waitsUsed++];
    if (texture) host.warmUp(texture);
  };
}

/** Nothing is drawn under the splash; the graphics card is only readied for the hall. */
export function liftSplashWhenDue(splash: Element, host: BrowserHost, root: Node): void {
  const warmUp = warmerOf(host);
  const lift = () => {
    director.off('after-update', check);
    host.drawing = true;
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
