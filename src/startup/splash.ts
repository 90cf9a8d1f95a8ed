/** The page's own picture, which stands in front of the game until that has something worth showing. */
import { assets, clock, director, Graphic, input, type Node, SpriteFrame } from '@/engine';
import type { BrowserHost } from '@/engine/browser/startInBrowser';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { hallPicture } from '@/ui/hall/hallArt';
import { kitPicture } from '@/ui/kit/pictures';
import { BaseReflection } from '@/ui/view/BaseReflection';

type Host = Pick<BrowserHost, 'drawing' | 'warmUp'>;

/**
 * A start that is over this soon goes from the splash straight to its first screen. The loading screen would only
 * flash by, and on a slow phone drawing it takes longer than the loading does.
 */
const QUICK_START_MS = 2500;
/** A picture from each sheet that the hall's first frame shows. */
const SHEETS = [kitPicture('panel'), hallPicture('menu-home')];

const hasPicture = (root: Node) => root.getComponentsInChildren(Graphic).some(({ node }) => node.activeInHierarchy);

/** Also while the hall has yet to build its page: it would be drawn twice, and first without it. */
function isStillLoading(): boolean {
  const top = veltro.gui?.screens.findLast(({ node }) => node);
  return top?.id === UIID.Loading || top?.node?.getComponent(BaseReflection)?.isFilling === true;
}

/** Gives the graphics card each sheet as it comes, while other files and the server are still awaited. */
function warmerOf(host: Host): () => void {
  const cold = new Set(SHEETS);
  return () => {
    for (const address of cold) {
      const texture = assets.get(address, SpriteFrame)?.texture;
      if (!texture) continue;
      cold.delete(address);
      return host.warmUp(texture);
    }
  };
}

/** Nothing is drawn under the splash; the graphics card is only readied for the hall. */
export function liftSplashWhenDue(splash: Element, host: Host, root: Node): void {
  const warmUp = warmerOf(host);
  const lift = () => {
    director.off('after-update', check);
    host.drawing = true;
    input.forgetPast();
    splash.addEventListener('transitionend', () => splash.remove());
    splash.classList.add('gone');
  };
  const check = () => {
    const mayBeQuick = clock.uptime() < QUICK_START_MS;
    if (hasPicture(root) && !(mayBeQuick && isStillLoading())) lift();
    else warmUp();
  };
  host.drawing = false;
  director.on('after-update', check);
}
