import { Component } from '../Component';
import { POINTER_TYPES, type Touch } from '../events';

/** Keeps touches inside its node's box from whatever lies under it, and from its ancestors. */
export class BlockInput extends Component {
  override onEnable(): void {
    for (const type of POINTER_TYPES) this.node.on(type, this.swallow, this);
  }

  override onDisable(): void {
    for (const type of POINTER_TYPES) this.node.off(type, this.swallow, this);
  }

  private swallow(event: Touch): void {
    event.stopPropagation();
  }
}
