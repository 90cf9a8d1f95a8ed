/*
 * Moves one announcement across the strip and tells the manager when it has left. The manager
 * calls init once, then show for each announcement; update shifts the words at the manager's
 * current speed. showStart is true while a run is under way, and it separates a finished run from
 * one that was cut short.
 */
import { Component, DESIGN_SIZE, type Node, RichText, typeface } from '@/engine';
import { asSentence } from '@/engine/text/direction';
import { announcementMarkup } from './announcementMarkup';
import { layout } from './HorseRaceLamp.layout';
import type { HorseRaceLampManager } from './HorseRaceLampManager';

const LEAD_IN = 10;
const RUN_OUT = 30;

/** The strip across which one announcement scrolls. */
export class HorseRaceLamp extends Component {
  static readonly layout = layout;

  contentUITrans: Node | null = null;
  richTxt: RichText | null = null;
  designScreenWidth = 720;
  mng: HorseRaceLampManager | null = null;
  showStart = false;

  init(manager: HorseRaceLampManager): void {
    this.mng = manager;
    this.designScreenWidth = DESIGN_SIZE.width;
    this.contentUITrans = this.node.child('Panel');
    this.richTxt = this.node.getComponentInChildren(RichText);
  }

  show(content: string): void {
    if (!this.richTxt) return;
    this.node.active = true;
    // Starts just outside the middle-based strip: 10 + 720 / 2 = 370 to the right, or -370 when
    // the words run from right to left.
    this.richTxt.node.x = this.way * (LEAD_IN + Math.floor(this.designScreenWidth / 2));
    this.richTxt.string = asSentence(announcementMarkup(content), typeface.rightToLeft);
    this.showStart = true;
  }

  /** -1 where the words run from right to left: they come in from the left, first word first. */
  private get way(): 1 | -1 {
    // An anchor of 0 means that the words extend to the right of their position, so they travel
    // left.
    return this.richTxt?.node.anchor_x ? -1 : 1;
  }

  hide(): void {
    // Cleared before the node is switched off, or onDisable would take this for an interrupted
    // run.
    this.showStart = false;
    this.node.active = false;
  }

  override update(dt: number): void {
    const { mng, contentUITrans: panel } = this;
    const words = this.richTxt?.node;
    if (!this.showStart || !mng || !panel || !words) return;
    words.x -= this.way * mng.moveSpeed * dt;
    // Multiplying by the way lets one test serve both directions. In a panel 604 wide, words 200
    // wide are done below -302 - 200 - 30 = -532.
    if (this.way * words.x >= -Math.floor(panel.w / 2) - words.w - RUN_OUT) return;
    this.showStart = false;
    mng.horseRaceLampFinished();
  }

  /**
   * Reports a strip that was switched off in mid-run, for example with its page. The manager then
   * drops that announcement when it is given another parent.
   */
  override onDisable(): void {
    if (this.showStart) this.mng?.horseRaceLampDisable();
  }
}
