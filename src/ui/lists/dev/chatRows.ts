/** The rows of the chat demo: three ways to a bubble that fits its text. */
import { Component, clamp, escapeMarkup, intersects, Layout, type Node, OPAQUE, RichText } from '@/engine';
import { itemOf } from '../virtual-list/itemOf';
import { BUBBLE_PADDING, bubbleLayout, MIN_ROW_HEIGHT } from './chatRows.layout';

const SETTLE_SECONDS = 0.1;

const byMeasure = (unwrapped: number) => clamp(unwrapped, 100, 400);
const byLength = ({ length }: string) => (length < 7 ? 80 : length < 20 ? 0 : 400);

/** Writes a text into a tree of `bubbleLayout`, wraps it, and answers with the height that the bubble takes. */
function fillBubble(root: Node, text: string, wrapWidth: (unwrapped: number) => number): number {
  const [spacer, shown, unwrapped] = root.getComponentsInChildren(RichText);
  const [outer, inner] = root.getComponentsInChildren(Layout);
  if (!spacer || !shown || !unwrapped || !outer || !inner) return 0;
  for (const copy of [spacer, shown, unwrapped]) copy.string = escapeMarkup(text);
  for (const copy of [spacer, shown]) copy.maxWidth = wrapWidth(unwrapped.node.w);
  inner.node.h = spacer.node.h + 2 * BUBBLE_PADDING;
  outer.updateLayout();
  return outer.node.h;
}

/** A list row that is as high as its measured text. */
export class ChatTestItem extends itemOf(bubbleLayout) {
  override adaptiveSize = true;

  /** Not selectable, so it takes no notice of its button. */
  override onLoad(): void {}

  setText(text: string): void {
    this.node.h = Math.max(fillBubble(this.node, text, byMeasure), MIN_ROW_HEIGHT);
  }
}

/** A list row that guesses its width from the number of characters. */
export class ChatTestItem2 extends itemOf(bubbleLayout) {
  setText(text: string): void {
    this.node.h = Math.max(
      fillBubble(this.node, text, () => byLength(text)),
      MIN_ROW_HEIGHT,
    );
  }
}

/** A bubble that rows borrow. */
export class ChatTestItem3Child extends Component {
  static readonly layout = bubbleLayout;

  setText(text: string): void {
    this.node.h = fillBubble(this.node, text, byMeasure);
  }
}

export interface BubbleLender {
  getItemChild(): Node;
  putItemChild(bubble: Node): void;
}

/** A row of a plain scroll view, which holds a bubble only while it is inside the view. */
export class ChatTestItem3 extends Component {
  declare totalLayout: Layout;

  private text = '';
  private lender: BubbleLender | null = null;
  private bubble: Node | null = null;
  private watching = false;

  setText(text: string, lender: BubbleLender): void {
    this.text = text;
    this.lender = lender;
    this.borrow();
    this.scheduleOnce(() => {
      this.node.opacity = OPAQUE;
      this.watching = true;
    }, SETTLE_SECONDS);
  }

  /** Late, so that a row has its bubble in the very frame that scrolls it in. */
  override lateUpdate(): void {
    if (!this.watching) return;
    const view = this.node.parent?.parent;
    const inside = !view || intersects(this.node.worldBounds, view.worldBounds);
    if (inside && !this.bubble) this.borrow();
    if (!inside && this.bubble) this.giveBack(this.bubble);
  }

  private borrow(): void {
    this.bubble = this.lender?.getItemChild() ?? null;
    if (!this.bubble) return;
    Object.assign(this.bubble, { active: true, x: 0, y: 0, parent: this.node });
    this.bubble.getComponent(ChatTestItem3Child)?.setText(this.text);
    this.totalLayout.enabled = true;
  }

  /** With its layout off, the empty row keeps its height. */
  private giveBack(bubble: Node): void {
    this.totalLayout.enabled = false;
    this.lender?.putItemChild(bubble);
    this.bubble = null;
  }
}
