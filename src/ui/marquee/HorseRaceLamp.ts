import { Component, DESIGN_SIZE, type Node, RichText } from '@/engine';
import { veltro } from '@/framework/veltro';
import { flip, mirror } from '../kit';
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
    this.faceTheLanguage(this.richTxt.node);
    this.richTxt.node.x = LEAD_IN + Math.floor(this.designScreenWidth / 2);
    this.richTxt.string = announcementMarkup(content);
    this.showStart = true;
  }

  /** Arabic and Urdu come in from the left, first word first: the panel is flipped, and its words are flipped back. */
  private faceTheLanguage(words: Node): void {
    const language = veltro.language.current;
    mirror(language, ...this.node.walk());
    flip(language, words, ...(this.contentUITrans ? [this.contentUITrans] : []));
  }

  hide(): void {
    this.showStart = false;
    this.node.active = false;
  }

  override update(dt: number): void {
    const { mng, contentUITrans: panel } = this;
    const words = this.richTxt?.node;
    if (!this.showStart || !mng || !panel || !words) return;
    words.x -= mng.moveSpeed * dt;
    if (words.x >= -Math.floor(panel.w / 2) - words.w - RUN_OUT) return;
    this.showStart = false;
    mng.horseRaceLampFinished();
  }

  override onDisable(): void {
    if (this.showStart) this.mng?.horseRaceLampDisable();
  }
}
