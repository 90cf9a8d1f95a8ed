import { Component, type Label } from '@/engine';

/** Counts dots after a label's text, to show that something is under way. */
export class DotsTextAni extends Component {
  txt: Label | null = null;
  dotTotalCount = 3;
  /** Seconds for each step. */
  dotInterval = 0.5;

  private dotCount = 1;
  private dotTimer = 0;
  private startAni = false;
  private content = '';

  /** The label keeps its text until the first step. */
  startDotAnimation(text = ''): void {
    this.content = text;
    this.dotCount = 1;
    this.dotTimer = 0;
    this.startAni = true;
  }

  stopDotAnimation(): void {
    this.startAni = false;
  }

  override update(dt: number): void {
    if (!this.startAni || !this.txt) return;
    this.dotTimer += dt;
    if (this.dotTimer < this.dotInterval) return;
    this.dotTimer = 0;
    this.dotCount = (this.dotCount % this.dotTotalCount) + 1;
    this.txt.string = this.content + '.'.repeat(this.dotCount);
  }
}
