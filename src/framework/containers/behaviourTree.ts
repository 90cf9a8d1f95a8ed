/** A node of a behaviour tree. It runs on the tree's shared record and tells its parent how that went. */
export abstract class BTreeNode<Blackboard = unknown> {
  parent: BTreeNode<Blackboard> | null = null;

  abstract run(blackboard: Blackboard): void;

  success(): void {
    this.parent?.success();
  }

  fail(): void {
    this.parent?.fail();
  }
}

/** A leaf that does nothing until a subclass gives it work. */
export class Task<Blackboard = unknown> extends BTreeNode<Blackboard> {
  run(_blackboard: Blackboard): void {}
}
