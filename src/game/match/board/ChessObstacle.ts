import { type Node, Skeleton } from '@/engine';
import { raiseObstacle, toppleObstacle } from '../../board/motions';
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

  playStart(): void {
    this.display(true);
    void raiseObstacle(this.skeleton);
  }

  async playRuin(): Promise<void> {
    if (!this.standing) return;
    this.standing = false;
    if (!(await toppleObstacle(this.skeleton))) return;
    this.skeleton.clear();
    this.display(false);
  }
}
