import { Component, Skeleton } from '@/engine';

/** Plays one animation of its node's skeleton and, unless it loops, then leaves the scene. */
export class EffectObject extends Component {
  aniName = '';
  loop = false;

  override start(): void {
    const skeleton = this.getComponent(Skeleton);
    if (!skeleton) return;
    if (!this.loop) skeleton.onComplete = () => this.node.removeFromParent();
    void skeleton.play(this.aniName, this.loop);
  }
}
