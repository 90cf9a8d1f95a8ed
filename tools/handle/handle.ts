import { Asset, Button, clock, director, hitTest, input, Node, onFault, ScrollView, screen, Texture } from '@/engine';
import { Bundle } from '@/engine/assets/Bundle';
import { pendingLoads, tracked } from '@/engine/assets/pendingLoads';
import { BrowserHost } from '@/engine/browser/startInBrowser';
import { Emitter } from '@/engine/Emitter';
import { Mediator } from '@/framework/mvc/Mediator';
import { settingIsOn } from '@/framework/settings';
import { veltro } from '@/framework/veltro';
import { dice } from '@/game/offline/server/dice';
import { ModelLocator } from '@/model/ModelLocator';
import { ALL_SCREENS, UIID } from '@/model/UIID';
import { transports } from '@/net/transports';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { centreOf, findVisible, shows, textDefects, textsOf } from './inspect';
import { LatestSights } from './LatestSights';

export type ScreenName = keyof typeof UIID;

/** A node as a test sees it. Its centre and size are in the page's pixels. */
export interface Sighting {
  x: number;
  y: number;
  width: number;
  height: number;
  text: string;
  /** False while a tap on its centre would meet something else or only stop its list, or comes too soon to count. */
  reachable: boolean;
  /** False for a button that ignores taps for now. */
  enabled: boolean;
  /** The frame in which it was seen so. */
  frame: number;
}

/** A node that moves less than this many pixels in so many frames is at rest. */
const RESTING = 3;
const RESTING_FRAMES = 4;

const isGliding = (node: Node | null): boolean =>
  node !== null && (node.getComponent(ScrollView)?.isAutoScrolling || isGliding(node.parent));

/** A tap on the node is meant for the `taker`, such as the board on which a piece stands beneath another. */
function sightingOf(node: Node, taker = node): Sighting {
  const frame = BrowserHost.current?.frame.getBoundingClientRect() ?? { left: 0, bottom: 0 };
  const { width, height } = node.worldBounds;
  const centre = centreOf(node);
  const hit = document.querySelector('#splash:not(.gone)') ? null : hitTest(centre);
  const isHit = hit !== null && (hit.isWithin(taker) || taker.isWithin(hit));
  return {
    x: frame.left + centre.x * screen.zoom,
    y: frame.bottom - centre.y * screen.zoom,
    width: width * screen.zoom,
    height: height * screen.zoom,
    text: textsOf(node).join(' '),
    reachable: isHit && input.mayTap(hit, centre) && !isGliding(node.parent),
    enabled: node.getComponent(Button)?.interactable ?? true,
    frame: director.frameCount,
  };
}

function find(path: string, taker = path): Sighting | null {
  const node = findVisible(path);
  return node && sightingOf(node, taker === path ? node : (findVisible(taker) ?? node));
}

/** Resolves once a node is visible, at rest and uncovered. */
async function reach(path: string, taker?: string): Promise<Sighting> {
  for (let first: Sighting | null = null; ; await new Promise(requestAnimationFrame)) {
    const now = find(path, taker);
    if (!now?.reachable) first = null;
    else if (!first || Math.hypot(now.x - first.x, now.y - first.y) >= RESTING) first = now;
    else if (now.frame - first.frame >= RESTING_FRAMES) return now;
  }
}

/** Reaches a node that is to be tapped, and lets nothing move or go before the finger has come and left. */
async function aim(path: string, taker?: string): Promise<Sighting> {
  const target = await reach(path, taker);
  director.pause();
  window.addEventListener('pointerup', () => director.resume(), { capture: true, once: true });
  return target;
}

/** `window.ludo`: what journeys, benchmarks and a curious developer may ask of the running game. */
export function createHandle() {
  const faults: string[] = [];
  onFault((kind, detail) => faults.push(`${kind}: ${detail instanceof Error ? detail.stack : detail}`));

  const sights = settingIsOn('REMEMBERS_SIGHTS') ? new LatestSights() : undefined;

  const { http } = transports;
  transports.http = (call) => tracked(http(call));

  return {
    veltro,
    clock,
    director,
    input,
    screen,
    model: ModelLocator,
    offlineDice: dice,
    /** For the benchmarks, which count their instances in the heap or step in on them. */
    classes: { Asset, Bundle, Node, Emitter, Mediator, Texture },
    /** Every exception and missing asset so far. */
    faults,
    textDefects,
    get host() {
      return BrowserHost.current;
    },
    /** Whether the player sees a screen, or has seen it since their last tap or key. */
    shows: (name: ScreenName) => shows(UIID[name]) || (sights?.screens.has(UIID[name]) ?? false),
    /** The screens that are up or wait in the wings, not those still loading. */
    screens: () =>
      ALL_SCREENS.filter((id) => veltro.gui?.get(id)?.activeInHierarchy).map((id) => UIID[id] as ScreenName),
    open: (name: ScreenName, params?: unknown) => void Reflect.apply(veltro.gui.open, veltro.gui, [UIID[name], params]),
    close: (name: ScreenName) => veltro.gui.remove(UIID[name]),
    /** What an open screen was opened with. */
    paramsOf: (name: ScreenName) => veltro.gui.get(UIID[name])?.getComponent(BaseReflection)?.params,
    node: findVisible,
    find,
    reach,
    aim,
    texts: () => textsOf(director.scene),
    /** Whether these words are anywhere on the screen, or were. */
    reads: (words: string) =>
      textsOf(director.scene).join('\n').includes(words) ||
      (sights?.had(director.scene.name, (text) => text.includes(words)) ?? false),
    /** Whether a node is visible, or was since the player's last tap or key, and reads so if words are given. */
    has(path: string, words?: string | RegExp): boolean {
      const isMeant = (text: string) => (words instanceof RegExp ? words.test(text) : text === (words ?? text));
      const now = find(path);
      return (now !== null && isMeant(now.text)) || (sights?.had(path, isMeant) ?? false);
    },
    /** Whether files or answers of the server are on their way. */
    isLoading: () => pendingLoads() !== undefined,
    /** Runs frames, timers and the date this many times faster. */
    setSpeed(speed: number) {
      if (BrowserHost.current) BrowserHost.current.speed = speed;
    },
  };
}

declare global {
  var ludo: ReturnType<typeof createHandle>;
}
