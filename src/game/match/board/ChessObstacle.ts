import { type Node, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { componentAt } from '../../board/nodeAt';

/** What bars a camp's home stretch until it has captured. */
export class ChessObstacle {
  /** False from the moment that it begins to fall. */
  standing = false;
  private readonly skeleton: Skeleton;

  constructor(readonly node: Node) {
    this.skeleton = componentAt(node, 'Skin', Skeleton);
  }

  display(visible: boolean): void {
    this.standing = visible;
    this.node.active = visible;
  }

  playIdle(): void {
    this.display(true);
    void this.skeleton.play('idle', true);
  }

  async playStart(): Promise<void> {
    veltro.audio.playEffect('audios/obstacle-appear');
    this.display(true);
    if (await this.skeleton.play('start')) this.playIdle();
  }

  async playRuin(): Promise<void> {
    if (!this.standing) return;
    this.standing = false;
    veltro.audio.playEffect('audios/obstacle-disappear');
    if (!(await this.skeleton.play('trigger'))) return;
    this.skeleton.clear();
    this.display(false);
  }
}
