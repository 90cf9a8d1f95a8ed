/*
 * Takes the skeleton from a mounted node, then shows it and plays its `action` with the sound
 * named after that node; without a skeleton `play` does nothing.
 */
import { isValid, type Node, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';

/** Plays a board's fireworks. */
export class LudoCelebrate {
  private skeleton: Skeleton | null = null;

  get isValid(): boolean {
    return this.skeleton !== null;
  }

  mount(node: Node | null): void {
    if (isValid(node)) this.skeleton = node.getComponent(Skeleton);
  }

  play(): void {
    if (!this.skeleton) return;
    this.skeleton.node.active = true;
    void this.skeleton.play('action');
    veltro.audio.playEffect(`audios/${this.skeleton.node.name}`);
  }
}
