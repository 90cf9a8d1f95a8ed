import { type Node, OPAQUE, tween } from '@/engine';

const FADE_SECONDS = 0.5;
const HOLD_SECONDS = 2;

/** A banner's life: its panel fades in, stays and fades out, and then the banner is gone. */
export function fadeThrough({ node, panel }: { node: Node; panel: Node }): void {
  tween(panel)
    .to(FADE_SECONDS, { opacity: OPAQUE })
    .delay(HOLD_SECONDS)
    .to(FADE_SECONDS, { opacity: 0 })
    .call(() => node.destroy())
    .start();
}
