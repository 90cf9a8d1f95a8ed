import { Component } from '../Component';
import { Sprite } from '../graphics/Sprite';
import { clamp } from '../math';
import type { Node } from '../Node';
import { withSettings } from '../settings';

const SETTINGS = {
  bar: null as Node | null,
  /** "filled" leaves the bar's size alone and cuts its sprite, by that sprite's own kind of fill. */
  mode: 'horizontal' as 'horizontal' | 'vertical' | 'filled',
  /** 0 takes the length that the bar has at first. */
  totalLength: 0,
  /** Grows from the right or from the top. */
  reverse: false,
  /** Shown within 0 to 1. */
  progress: 0,
};
const AXES = {
  horizontal: { place: 'x', length: 'w', anchor: 'anchor_x' },
  vertical: { place: 'y', length: 'h', anchor: 'anchor_y' },
} as const;

/** Shows a fraction by the length of a bar, which is drawn at its full length in the layout. */
export class ProgressBar extends withSettings(Component, SETTINGS) {
  override onLoad(): void {
    this.show();
  }

  override onSetting(): void {
    if (this.stage.loaded) this.show();
  }

  private show(): void {
    const { bar, mode } = this;
    const share = clamp(this.progress || 0, 0, 1);
    if (!bar) return;
    if (mode === 'filled') this.fill(bar.getComponent(Sprite), share);
    else this.stretch(bar, mode, share);
  }

  private stretch(bar: Node, axis: keyof typeof AXES, share: number): void {
    const { place, length, anchor } = AXES[axis];
    this.totalLength ||= bar[length];
    const origin = this.reverse ? 1 : 0;
    bar[place] += (origin - bar[anchor]) * this.totalLength;
    bar[anchor] = origin;
    bar[length] = this.totalLength * share;
    // The round ends of an empty bar would still show.
    if (bar.graphic) bar.graphic.enabled = share > 0;
  }

  private fill(sprite: Sprite | null, share: number): void {
    if (!sprite) return;
    if (sprite.fill === 'none') sprite.fill = 'horizontal';
    if (sprite.fill !== 'radial') sprite.fillStart = this.reverse ? 1 : 0;
    sprite.fillRange = this.reverse ? -share : share;
  }
}
