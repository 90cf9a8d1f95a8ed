import { Component, director, guard, isValid, Node, Prefab } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatus } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import type { ParamsOf } from '@/model/screenParams';
import { UIID } from '@/model/UIID';
import { hasTime, isAtRest, isPlaying, restsInHall } from '../hall/rest';
import { isInSight } from '../layers/DelegateComponent';
import type { OpenArgs } from '../layers/LayerManager';
import type { Apart, ScreenCallbacks, ViewParams } from '../layers/types';

export interface PopupUIParam {
  uiId: UIID;
  uiArgs: unknown;
  callbacks?: ScreenCallbacks;
  /** Gives its arguments when its turn comes, or nothing if it is no longer due. */
  read?: () => Promise<unknown>;
  /** Whether it may come now. With this it waits for its turn, also while another place lies over its own. */
  when?: () => boolean;
  standsOn?: ViewParams;
}

const isFreeOfMatches = () => !isPlaying();

const mustWait = ({ when }: PopupUIParam) => when !== undefined && !when();

const apartOf = ({ uiId }: PopupUIParam): Apart | undefined => veltro.gui.configs[uiId]?.apart;
const isOwed = (request: PopupUIParam) => apartOf(request) === 'owed';
const isBanner = (request: PopupUIParam) => apartOf(request) === 'banner';

/** The player will not come back to where it was asked for. */
const isPastIt = ({ standsOn, when }: PopupUIParam) =>
  standsOn !== undefined && (!standsOn.valid || (!when && standsOn !== veltro.gui.place));

/** It follows the pop-up on screen, and a pause between them would invite the player to begin something else. */
function fetchAhead({ uiId }: PopupUIParam): void {
  const { prefab, bundle = veltro.res.defaultBundleName } = veltro.gui.configs[uiId] ?? {};
  if (prefab) veltro.res.load(bundle, prefab, Prefab);
}

const log = (text: string) => console.log(`[PopupSystem] ${text}`);

/**
 * Shows pop-ups one at a time, holds them back while a guide runs, and tells when the last has closed. Banners have a turn
 * of their own, and so has what the player is owed: it comes above another pop-up, but never over play.
 * They count as `unasked` unless their opener says otherwise.
 */
export class PopupSystem extends Component {
  private static instance?: PopupSystem;

  static get Ins(): PopupSystem {
    if (!isValid(PopupSystem.instance)) {
      const node = new Node('PopupSystem');
      director.scene.addChild(node);
      const system = node.addComponent(PopupSystem);
      PopupSystem.instance = system;
      log('init');
      Apps.gameStatusProxy.addStatusEvent(GameStatus.Gaming, () => system.checkPopup());
    }
    return PopupSystem.instance;
  }

  /** Runs once, when the queue next runs empty. */
  callbackPopupOpenEnd: (() => void) | null = null;

  private popupAry: PopupUIParam[] = [];
  private onScreen: PopupUIParam[] = [];
  /** The end of what was last on screen has not been told. */
  private endIsDue = false;

  open<Id extends UIID>(uiId: Id, ...[uiArgs, callbacks]: OpenArgs<Id>): void {
    const { place, apart } = veltro.gui.configs[uiId] ?? {};
    const standsOn = place || apart ? undefined : veltro.gui.place;
    this.take({ uiId, uiArgs, callbacks, standsOn, when: apart === 'owed' ? isAtRest : undefined });
  }

  /** For what the player is owed and has asked for. */
  owe<Id extends UIID>(uiId: Id, uiArgs: ParamsOf<Id>, when = hasTime): void {
    this.take({ uiId, uiArgs, callbacks: { unasked: false }, when });
  }

  /** For what follows from play, but must not cover a match, its room or its result. */
  openBetweenMatches<Id extends UIID>(uiId: Id, ...[uiArgs, callbacks]: OpenArgs<Id>): void {
    this.take({ uiId, uiArgs, callbacks, when: isFreeOfMatches, standsOn: veltro.gui.screenOf(UIID.Hall) });
  }

  /** For what the hall brings up by itself: it waits until the player rests there, with no game in mind. */
  openInHall<Id extends UIID>(uiId: Id, ...[uiArgs, callbacks]: OpenArgs<Id>): void {
    this.take({ uiId, uiArgs, callbacks, when: restsInHall, standsOn: veltro.gui.screenOf(UIID.Hall) });
  }

  /** Likewise, for what may be done or out of date by the time it shows. */
  offerInHall<Id extends UIID>(
    uiId: Id,
    read: () => Promise<ParamsOf<Id> | undefined>,
    callbacks?: ScreenCallbacks,
  ): void {
    const standsOn = veltro.gui.screenOf(UIID.Hall);
    this.take({ uiId, uiArgs: undefined, read, callbacks, when: restsInHall, standsOn });
  }

  /** What a request that still waits was made with, so that more can be added to it. */
  argsOfWaiting<Id extends UIID>(uiId: Id, fits = (_args: ParamsOf<Id>) => true): ParamsOf<Id> | undefined {
    const waiting = this.popupAry.flatMap((request) => (request.uiId === uiId ? [request.uiArgs as ParamsOf<Id>] : []));
    return waiting.find(fits);
  }

  /** Whether such a pop-up would come up at once. */
  isFreeInHall(uiId: UIID): boolean {
    return this.mayShow({ uiId, uiArgs: null, when: restsInHall });
  }

  /** Drops what waits, but for what the player is owed; the pop-up on screen stays. */
  clearPopup(): void {
    log(`clearPopup aryNum: ${this.popupAry.length}`);
    this.popupAry = this.popupAry.filter(isOwed);
  }

  /** For a sign-out. What is on screen goes for good, and the openers of what waits hear of it. */
  abandonPopups(): void {
    const shown = this.onScreen;
    this.onScreen = [];
    this.callbackPopupOpenEnd = null;
    this.drop(() => true);
    for (const { uiId } of shown) veltro.gui.remove(uiId);
  }

  /** The player has begun something: what the hall brings up waits again, unless it is there already. */
  makeWay(): void {
    for (const { uiId, when } of [...this.onScreen]) {
      const screen = veltro.gui.screenOf(uiId);
      if (when === restsInHall && screen && !isInSight(screen)) veltro.gui.withdraw(uiId);
    }
  }

  IsOpeningPopup(): boolean {
    return this.onScreen.some((request) => !isBanner(request));
  }

  checkPopup(): void {
    log('checkPopup');
    this.checkNextPopup();
  }

  /** Shows whatever may be shown by now. */
  checkNextPopup(): void {
    this.drop(isPastIt);
    for (let next = this.next; next; next = this.next) {
      this.popupAry.splice(this.popupAry.indexOf(next), 1);
      this.show(next);
    }
    this.tellEnd();
  }

  override update(): void {
    if (this.popupAry.length > 0 || this.endIsDue) this.checkNextPopup();
  }

  private get next(): PopupUIParam | undefined {
    return this.popupAry.find((request) => this.mayShow(request));
  }

  private take(request: PopupUIParam): void {
    this.popupAry.push(request);
    log(`open ${UIID[request.uiId]}, aryNum: ${this.popupAry.length}`);
    // With nothing open, the next place is about to.
    if (veltro.gui.screens.length > 0 || !isOwed(request)) this.checkNextPopup();
    if (this.popupAry.includes(request) && this.IsOpeningPopup()) fetchAhead(request);
  }

  private mayShow(request: PopupUIParam): boolean {
    if (Apps.gameStatusProxy.isGuiding || veltro.gui.has(request.uiId) || mustWait(request)) return false;
    if (isBanner(request)) return !this.onScreen.some(isBanner);
    return isOwed(request) ? !this.onScreen.some(isOwed) : !this.IsOpeningPopup();
  }

  private drop(due: (request: PopupUIParam) => boolean): void {
    const dropped = this.popupAry.filter(due);
    this.popupAry = this.popupAry.filter((request) => !dropped.includes(request));
    for (const { callbacks } of dropped) guard(() => callbacks?.onAbandoned?.());
  }

  private async read(request: PopupUIParam, reading: Promise<unknown>): Promise<void> {
    this.onScreen.push(request);
    const uiArgs = await reading.catch(() => undefined);
    // Not after a sign-out.
    if (!this.leaveScreen(request)) return;
    if (!uiArgs) guard(() => request.callbacks?.onAbandoned?.());
    else if (this.mayShow(request)) this.show({ ...request, uiArgs, read: undefined });
    else this.popupAry.unshift(request);
  }

  private show(request: PopupUIParam): void {
    const { uiId, uiArgs, callbacks = {}, read } = request;
    if (read) return void this.read(request, read());
    // Others stand on a place, which holds none of them up.
    const isPlace = veltro.gui.configs[uiId]?.place !== undefined;
    if (!isPlace) this.onScreen.push(request);
    veltro.gui.request(uiId, uiArgs, { unasked: true, ...(isPlace ? callbacks : this.uiCallbacks(request)) });
  }

  private uiCallbacks(request: PopupUIParam): ScreenCallbacks {
    const { callbacks = {} } = request;
    const thenAdvance = (callback: () => void) => {
      // It has been taken away, and waits again.
      if (!this.onScreen.includes(request)) return;
      guard(callback);
      this.curUIOnRemoved(request);
    };
    return {
      ...callbacks,
      onRemoved: (node, params) => thenAdvance(() => callbacks.onRemoved?.(node, params)),
      onAbandoned: () => thenAdvance(() => callbacks.onAbandoned?.()),
      onWithdrawn: (wasInSight) => {
        if (request.when && !wasInSight && this.leaveScreen(request)) this.popupAry.unshift(request);
      },
    };
  }

  private leaveScreen(request: PopupUIParam): boolean {
    const index = this.onScreen.indexOf(request);
    if (index >= 0) this.onScreen.splice(index, 1);
    return index >= 0;
  }

  private curUIOnRemoved(request: PopupUIParam): void {
    this.leaveScreen(request);
    this.endIsDue ||= !isBanner(request);
    this.tellEnd();
  }

  private tellEnd(): void {
    if (!this.endIsDue || this.IsOpeningPopup() || !this.popupAry.every(mustWait)) return;
    this.endIsDue = false;
    const callback = this.callbackPopupOpenEnd;
    this.callbackPopupOpenEnd = null;
    if (callback) {
      log('callbackPopupOpenEnd');
      guard(callback);
    }
    veltro.message.dispatchEvent(GameEvent.PopupSystemFinished);
  }
}

declare module '@/net/netPorts' {
  interface NetPorts {
    popups?: Pick<PopupSystem, 'open' | 'argsOfWaiting'>;
    tips?: { getPopCommonEffect(): ScreenCallbacks };
  }
}
