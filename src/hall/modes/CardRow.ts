import { isValid, type Node, OPAQUE, type PageView, screen, stopTweens, tween } from '@/engine';
import type { ModeChoice } from '@/ui/match/entrances';
import { ResManager } from '@/ui/res/ResManager';
import type { EntranceCardParams } from './SchemaPage.layout';
import { SchemaPageReflex } from './SchemaPageReflex';

const ASIDE_SCALE = 0.925;
const ARROW_FADE_SECONDS = 0.3;

/** Mode selection's row of entrance cards, with its two arrows. */
export class CardRow {
  /** In list order, cheapest first, whichever way the row runs. */
  readonly cards: SchemaPageReflex[] = [];
  rightToLeft = false;

  constructor(
    private readonly pageView: PageView,
    private readonly content: Node,
    private readonly arrows: { left: Node; right: Node },
  ) {}

  /** The current page, counted from the left. */
  get position(): number {
    return this.mirrored(this.pageView.currentPage);
  }

  /** Refills the cards that are there, so that a switch stays on the same tier. False when the screen is gone. */
  async fill(ids: readonly number[], { type, mode }: ModeChoice): Promise<boolean> {
    await ResManager.Ins.loadReflex(SchemaPageReflex);
    if (!isValid(this.content)) return false;
    for (const surplus of this.cards.splice(ids.length)) surplus.node.destroy();
    for (const [index, pid] of ids.entries()) {
      const params = { pid, index, type, mode };
      const card = this.cards[index];
      if (card) card.refill(params);
      else this.add(params);
    }
    this.pageView.keepInRange();
    this.arrows.left.opacity = 0;
    this.arrows.right.opacity = 0;
    this.fadeArrows();
    this.stopAnimations();
    this.cards[this.pageView.currentPage]?.hop();
    return true;
  }

  /** Brings an entrance's card to the middle and gives it; an entrance without a card changes nothing. */
  show(pid: number | undefined): SchemaPageReflex | undefined {
    const index = this.cards.findIndex((card) => card.params.pid === pid);
    if (index >= 0) this.pageView.currentPage = index;
    this.stopAnimations();
    return this.cards[index];
  }

  turn(step: -1 | 1): void {
    this.pageView.scrollToPage(this.mirrored(this.position + step));
  }

  fadeArrows(): void {
    const fade = (arrow: Node, atEnd: boolean) => {
      stopTweens(arrow);
      tween(arrow)
        .to(ARROW_FADE_SECONDS, { opacity: atEnd ? 0 : OPAQUE })
        .start();
    };
    fade(this.arrows.left, this.position === 0);
    fade(this.arrows.right, this.position === this.cards.length - 1);
  }

  /** The card in the middle is drawn at full size, and shrinks as it leaves. */
  scaleCards(): void {
    const middle = screen.size.width / 2;
    for (const { node } of this.cards) {
      const distance = Math.abs(node.worldPosition.x - middle);
      node.scale = distance > node.w / 2 ? ASIDE_SCALE : 1 - ((1 - ASIDE_SCALE) * distance) / middle;
    }
  }

  private add(params: EntranceCardParams): void {
    const card = this.content.addReflexSync(SchemaPageReflex, params);
    if (card) this.cards.push(card);
  }

  private stopAnimations(): void {
    for (const card of this.cards) card.stopAnimation();
  }

  /** Turns a list index into a position from the left, and back. */
  private mirrored(place: number): number {
    return this.rightToLeft ? this.cards.length - 1 - place : place;
  }
}
