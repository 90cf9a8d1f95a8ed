/*
 * Chooses the next announcement, puts the strip into the current page and fetches new lists on a
 * timer. Pages hand themselves in through checkShowLamp; announcements arrive through updateLamp
 * and updateLampAry. All of these lead to showLamp, which does nothing while one is playing or the
 * page is inactive. When the strip reports its end, the announcement is removed from the list it
 * came from and, after a cooldown, showLamp chooses again.
 */
import { Component, instantiate, isValid, type Node, Prefab } from '@/engine';
import { LanguageEvent } from '@/framework/language/languages';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import type { Marquee } from '@/net/api/hall';
import type { HorseRaceLamp } from './HorseRaceLamp';

export type Announcement = Partial<Marquee>;

const STRIP = 'ui/gui/horseRaceLamp/prefab/HorseRaceLamp';
const USUAL_SPEED = 150;
const USUAL_COOLDOWN = 3;

/**
 * The highest source comes first, and a missing one counts as 0. Equal ones keep their order,
 * since sorting is stable.
 */
const byPriority = (a: Announcement, b: Announcement) => (b.source ?? 0) - (a.source ?? 0);

/** Plays the server's announcements one at a time: pushed ones once and first, polled ones round and round. */
export class HorseRaceLampManager extends Component {
  readonly checkFirstFreeTime = 5;

  lampParent: Node | null = null;
  /** Pushed, and waiting. */
  contentAry: Announcement[] = [];
  /** The last polled list, and the copy of it that is used up as it plays. */
  contentAryNormalData: Announcement[] = [];
  contentAryNormal: Announcement[] = [];
  haveNewDataPush = false;
  lamp: HorseRaceLamp | null = null;
  lampPlaying = false;
  lampIsDisable = false;
  requestingData = false;
  checkFirstFreeTimer = 0;
  checkFreeTimer = 0;
  moveSpeed = USUAL_SPEED;
  finishCd = USUAL_COOLDOWN;

  /**
   * Remembers the list as well, because by the end of the run contentList may return a different
   * one.
   */
  private onAir: { announcement: Announcement; list: Announcement[] } | null = null;
  private loadingStrip = false;

  /** Reading it is also what starts the polling, and what refills the working copy. */
  get contentList(): Announcement[] {
    // Returns the live array, not a copy: showLamp sorts it in place and a finished announcement
    // is spliced out of it.
    if (this.contentAry.length > 0) return this.contentAry;
    if (this.contentAryNormalData.length === 0) this.checkFirstFreeTimer = this.checkFirstFreeTime;
    if (this.contentAryNormal.length === 0) this.contentAryNormal = [...this.contentAryNormalData];
    return this.contentAryNormal;
  }

  override onLoad(): void {
    veltro.message.on(LanguageEvent.CHANGE, this.translate, this);
  }

  override onDestroy(): void {
    veltro.message.off(LanguageEvent.CHANGE, this.translate, this);
  }

  override update(dt: number): void {
    for (const timer of ['checkFirstFreeTimer', 'checkFreeTimer'] as const) {
      if (this[timer] <= 0) continue;
      this[timer] -= dt;
      if (this[timer] > 0) continue;
      // Set before the reply is known, so a failed poll does not stop the next one. An interval of
      // 0 leaves the timer at rest.
      this.checkFreeTimer = ModelLocator.defaultInitCfg.livelyMarqueePullInterval;
      void this.poll();
    }
  }

  checkShowLamp(parent: Node | null | undefined): void {
    if (!isValid(parent)) return;
    if (parent !== this.lampParent) {
      // A run cut short with its old page counts as played. A strip that was still running keeps
      // its announcement at the head of the list, and it starts again in the new parent.
      if (this.lampIsDisable) this.horseRaceLampFinishedFast();
      this.lampIsDisable = false;
      // Otherwise the end of an earlier page would make the manager let go of the present one.
      this.lampParent?.off('destroyed', this.letGo, this);
      this.lampParent = parent;
      this.lampPlaying = false;
      parent.on('destroyed', this.letGo, this);
    }
    if (this.contentList.length > 0) this.showLamp();
  }

  updateLamp(announcement: Announcement): void {
    this.contentAry.push(announcement);
    this.haveNewDataPush = true;
    this.showLamp();
  }

  updateLampAry(announcements: readonly Announcement[]): void {
    // The working copy is left alone, so what remains of the old round plays before the new list
    // comes in.
    this.contentAryNormalData = announcements.toSorted(byPriority);
    this.haveNewDataPush = true;
    this.showLamp();
  }

  horseRaceLampFinished(): void {
    this.horseRaceLampFinishedFast();
    // finishCd was set by the announcement that has just ended, so the pause is its own.
    this.scheduleOnce(this.showLamp, this.finishCd);
  }

  horseRaceLampDisable(): void {
    this.lampIsDisable = true;
  }

  private horseRaceLampFinishedFast(): void {
    const { announcement, list = [] } = this.onAir ?? {};
    // Takes out this one object, not others with equal text. A polled one returns when the emptied
    // working copy is refilled.
    if (announcement && list.includes(announcement)) list.splice(list.indexOf(announcement), 1);
    this.onAir = null;
    this.lampPlaying = false;
    this.lampIsDisable = false;
    if (isValid(this.lamp)) this.lamp.hide();
  }

  /** The manager lives for the whole run, and through these two it would keep a closed screen in memory. */
  private letGo(): void {
    this.lampParent = null;
    if (!isValid(this.lamp)) this.lamp = null;
  }

  /** The server words its announcements in the player's language. */
  private translate(): void {
    if (this.contentAryNormalData.length === 0) return;
    // What is left of the round is in the old language and must not play on.
    this.contentAryNormal = [];
    this.horseRaceLampFinishedFast();
    void this.poll();
  }

  private async poll(): Promise<void> {
    // The two timers and a language change can all ask for a poll; one request at a time is
    // enough.
    if (this.requestingData) return;
    this.requestingData = true;
    const reply = await Apps.httpProxy.randomMarquee().catch(() => undefined);
    this.requestingData = false;
    // A failed or empty reply changes nothing, and the last list goes on playing.
    if (Array.isArray(reply?.content) && reply.content.length > 0) this.updateLampAry(reply.content);
  }

  private showLamp(): void {
    const parent = this.lampParent;
    // A run cannot outlive its page, so the flag must not block the next parent.
    if (!isValid(parent)) this.lampPlaying = false;
    if (!parent?.activeInHierarchy || this.lampPlaying) return;
    const list = this.contentList;
    if (list.length === 0) return;
    // Pushed announcements are appended as they come, so they are put in order here, just before
    // one is chosen.
    if (this.haveNewDataPush) list.sort(byPriority);
    this.haveNewDataPush = false;
    if (isValid(this.lamp)) this.play(list, this.lamp, parent);
    else void this.createLamp();
  }

  private async createLamp(): Promise<void> {
    // showLamp may ask again while the strip is loading, and a second strip must not be made.
    if (this.loadingStrip) return;
    this.loadingStrip = true;
    const prefab = await veltro.res.loadAsync('res', STRIP, Prefab);
    this.loadingStrip = false;
    if (!prefab || !this.isValid) return;
    // Fetched by name, since the class is imported as a type and does not exist here at run time.
    this.lamp = instantiate(prefab).getComponent('HorseRaceLamp') as HorseRaceLamp;
    this.lamp.init(this);
    // Chooses afresh, because the page and the lists may have changed during loading.
    this.showLamp();
  }

  private play(list: Announcement[], lamp: HorseRaceLamp, parent: Node): void {
    const [announcement] = list;
    if (!announcement) return;
    const speed = Number(announcement.playbackSpeed);
    // A speed that is missing, zero or not a number becomes 150; a negative one too, as it would
    // carry the words away from their end.
    this.moveSpeed = speed > 0 ? speed : USUAL_SPEED;
    // A missing cooldown counts as 0, so the next announcement follows without a pause.
    this.finishCd = Number(announcement.cooldownTime) || 0;
    this.onAir = { announcement, list };
    lamp.node.parent = parent;
    lamp.node.setPosition(0, 0);
    lamp.show(String(announcement.content ?? ''));
    this.lampPlaying = true;
  }
}
