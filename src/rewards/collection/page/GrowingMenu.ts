/*
 * Animates a row of buttons when one is chosen: `choose` notes the old and the new button and
 * restarts the clock, and `update` then resizes and lights both for half a second. Each step ends
 * in `updateMenu`, because a changed width moves the whole row.
 */
import { Component, type Node } from '@/engine';

export const RESTING = { w: 122, h: 71 };
export const CHOSEN = { w: 180, h: 104 };
const GAP = 10;
const RESTING_FACE = 0.6;
const CHANGE_SECONDS = 0.5;
const OPAQUE = 255;

/** How far a button's highlight has come, from 0 to 1. */
function light(button: Node, share: number): void {
  const highlight = button.child('Highlight');
  const face = highlight?.child('Face');
  if (highlight) highlight.opacity = OPAQUE * share;
  if (face) face.scale = RESTING_FACE + (1 - RESTING_FACE) * share;
}

function approach(button: Node, { w, h }: typeof RESTING, share: number): void {
  // Covers a share of what is still left, so the size lands exactly on the target when the share
  // reaches 1.
  button.setSize(button.w + (w - button.w) * share, button.h + (h - button.h) * share);
}

/** A row of buttons on one base line, of which the chosen one grows while the one before it shrinks. */
export class GrowingMenu extends Component {
  mirrored = false;
  current: Node | null = null;

  private previous: Node | null = null;
  private elapsed = CHANGE_SECONDS;

  choose(button: Node): void {
    // `update` moves just two buttons, so one that is still shrinking is put to rest before it is
    // forgotten.
    if (this.previous) {
      approach(this.previous, RESTING, 1);
      light(this.previous, 0);
    }
    this.previous = this.current;
    this.current = button;
    this.elapsed = 0;
    light(button, 0);
  }

  override update(dt: number): void {
    const { current, previous } = this;
    if (!current || this.elapsed >= CHANGE_SECONDS) return;
    this.elapsed = Math.min(this.elapsed + dt, CHANGE_SECONDS);
    const share = this.elapsed / CHANGE_SECONDS;
    approach(current, CHOSEN, share);
    light(current, share);
    if (previous) {
      approach(previous, RESTING, share);
      light(previous, 1 - share);
    }
    this.updateMenu();
  }

  updateMenu(): void {
    const buttons = this.mirrored ? this.node.children.toReversed() : this.node.children;
    let left = -buttons.reduce((width, { w }) => width + w + GAP, -GAP) / 2;
    for (const button of buttons) {
      // A chosen button of height 104 gets y = 16.5, which keeps its lower edge level with the
      // resting ones.
      button.setPosition(left + button.w / 2, (button.h - RESTING.h) / 2);
      left += button.w + GAP;
    }
  }
}
