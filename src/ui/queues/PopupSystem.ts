import { Component, director, guard, isValid, Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatus } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import type { ParamsOf } from '@/model/screenParams';
import { UIID } from '@/model/UIID';
import { isPlaying, restsInHall } from '../hall/rest';
import { DelegateComponent } from '../layers/DelegateComponent';
import type { OpenArgs } from '../layers/LayerManager';
import type { ScreenCallbacks } from '../layers/types';

export interface PopupUIParam {
  uiId: UIID;
  uiArgs: unknown;
  callbacks?: ScreenCallbacks;
  /** What it must not interrupt, beside a reward that was claimed outside the queue. */
  notWhile?: () => boolean;
}

const isOnTheWay = () => !restsInHall();

const mustWait = ({ notWhile }: PopupUIParam) =>
  notWhile !== undefined && (notWhile() || veltro.gui.has(UIID.RewardPopUp));

const mayShow = (request: PopupUIParam) => !veltro.gui.has(request.uiId) && !mustWait(request);

const log = (text: string) => console.log(`[PopupSystem] ${text}`);

/**
 * Shows pop-ups one at a time, holds them back while a guide runs, and tells when the last has closed.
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
  private curPopup: PopupUIParam | null = null;
  /** What waits is held back by a screen that other code has opened, and that has to go first. */
  private listenVeltroUI = false;
  /** The frame between one pop-up's removal and the next one's turn. */
  private inGap = false;

  open<Id extends UIID>(uiId: Id, ...[uiArgs, callbacks]: OpenArgs<Id>): void {
    this.take({ uiId, uiArgs, callbacks });
  }

  /** For what follows from play, but must not cover a match, its room or its result. */
  openBetweenMatches<Id extends UIID>(uiId: Id, ...[uiArgs, callbacks]: OpenArgs<Id>): void {
    this.take({ uiId, uiArgs, callbacks, notWhile: isPlaying });
  }

  /** For what the hall brings up by itself: it waits until the player rests there, with no game in mind. */
  openInHall<Id extends UIID>(uiId: Id, ...[uiArgs, callbacks]: OpenArgs<Id>): void {
    this.take({ uiId, uiArgs, callbacks, notWhile: isOnTheWay });
  }

  /** What a request that still waits was made with, so that more can be added to it. */
  argsOfWaiting<Id extends UIID>(uiId: Id, fits = (_args: ParamsOf<Id>) => true): ParamsOf<Id> | undefined {
    const waiting = this.popupAry.flatMap((request) => (request.uiId === uiId ? [request.uiArgs as ParamsOf<Id>] : []));
    return waiting.find(fits);
  }

  /** Whether such a pop-up would come up at once. */
  isFreeInHall(uiId: UIID): boolean {
    return !this.isBusy && mayShow({ uiId, uiArgs: null, notWhile: isOnTheWay });
  }

  /** Nothing more is to come before the hall is free for it. */
  private get isDone(): boolean {
    return this.popupAry.every(mustWait);
  }

  private get isBusy(): boolean {
    return Apps.gameStatusProxy.isGuiding || this.curPopup !== null || this.inGap;
  }

  private take(request: PopupUIParam): void {
    if (this.isBusy) {
      this.popupAry.push(request);
    } else if (!mayShow(request)) {
      this.popupAry.push(request);
      this.listenVeltroUI = true;
    } else {
      this.show(request);
    }
    log(`open ${UIID[request.uiId]}, aryNum: ${this.popupAry.length}`);
  }

  /** Drops what waits; the pop-up on screen stays. */
  clearPopup(): void {
    log(`clearPopup aryNum: ${this.popupAry.length}`);
    this.popupAry = [];
  }

  /** `clearPopup` for a match or a sign-out, which the player did not choose over the pop-ups. Their openers hear of it. */
  abandonPopups(): void {
    const dropped = this.popupAry;
    this.clearPopup();
    for (const { callbacks } of dropped) guard(() => callbacks?.onAbandoned?.());
  }

  IsOpeningPopup(): boolean {
    return this.curPopup !== null;
  }

  checkPopup(): void {
    log('checkPopup');
    this.checkNextPopup();
  }

  checkNextPopup(): void {
    if (this.isValid && !Apps.gameStatusProxy.isGuiding && !this.inGap) this.showNext();
  }

  override update(): void {
    if (this.listenVeltroUI) this.checkNextPopup();
    if (this.curPopup?.notWhile?.()) this.callOffUnseen(this.curPopup);
  }

  /** What is still loading when the player turns to a game takes its place in the queue again. */
  private callOffUnseen(request: PopupUIParam): void {
    if (veltro.gui.get(request.uiId)?.getComponent(DelegateComponent)?.isInSight) return;
    this.curPopup = null;
    this.popupAry.unshift(request);
    this.listenVeltroUI = true;
    veltro.gui.remove(request.uiId);
  }

  /** Shows the oldest request that may be shown. */
  private showNext(): void {
    if (this.curPopup) return;
    const next = this.popupAry.find(mayShow);
    this.listenVeltroUI = !next && this.popupAry.length > 0;
    if (!next) return;
    this.popupAry = this.popupAry.filter((request) => request !== next);
    this.show(next);
  }

  private show(request: PopupUIParam): void {
    this.curPopup = request;
    veltro.gui.request(request.uiId, request.uiArgs, this.uiCallbacks(request));
  }

  private uiCallbacks(request: PopupUIParam): ScreenCallbacks {
    const { callbacks = {} } = request;
    const thenAdvance = (callback: () => void) => {
      // It has been called off, and waits again.
      if (this.curPopup !== request) return;
      guard(callback);
      this.curUIOnRemoved();
    };
    return {
      unasked: true,
      ...callbacks,
      onAdded: (node, params) => {
        callbacks.onAdded?.(node, params);
        log(`curUIOnAdded ${node.name}`);
      },
      onRemoved: (node, params) => thenAdvance(() => callbacks.onRemoved?.(node, params)),
      onAbandoned: () => thenAdvance(() => callbacks.onAbandoned?.()),
    };
  }

  private curUIOnRemoved(): void {
    this.curPopup = null;
    if (this.isDone) {
      this.listenVeltroUI = this.popupAry.length > 0;
      this.announceEnd();
      return;
    }
    this.inGap = true;
    this.scheduleOnce(() => {
      this.inGap = false;
      this.showNext();
      if (this.isDone && !this.curPopup) this.announceEnd();
    });
  }

  private announceEnd(): void {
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
    popups?: Pick<PopupSystem, 'open'>;
    tips?: { getPopCommonEffect(): ScreenCallbacks };
  }
}
