import { Component, Node, type Touch } from '@/engine';

export const DragEvent = { DRAG_START: 'drag_start', DRAG_MOVE: 'drag_move', DRAG_END: 'drag_end' } as const;

declare module '@/engine/events' {
  interface NodeEvents {
    drag_start: [event: Touch];
    drag_move: [event: Touch];
    drag_end: [event: Touch];
  }
}

declare module '@/engine/Node' {
  interface Node {
    /** While true, the node follows a finger. */
    draggable: boolean;
    /** True between a touch's start and the point where it counts as a drag. */
    dragTesting: boolean;
    /** Makes the touch in progress a drag at once; `startDrag` only while the node is in the scene. */
    dragBegin(): void;
    startDrag(): void;
    /** Both end a drag without an event. */
    dragEnd(): void;
    stopDrag(): void;
    removeDragEvent(): void;
  }
}

/** A touch becomes a drag once it has gone this far along an axis. */
const THRESHOLD = 10;

/** The drag state of one node, added when the node first needs it. */
class Drag extends Component {
  draggable = false;
  dragging = false;
  testing = false;

  listen(on: boolean): void {
    this.node.offOwner(this);
    if (!on) return;
    this.node.on('touch-start', this.onBegin, this);
    this.node.on('touch-move', this.onMove, this);
    this.node.on('touch-end', this.onEnd, this);
    this.node.on('touch-cancel', this.onEnd, this);
  }

  private onBegin(): void {
    this.testing = this.draggable;
  }

  private onMove(event: Touch): void {
    const { location, startLocation, delta } = event;
    const travel = Math.max(Math.abs(location.x - startLocation.x), Math.abs(location.y - startLocation.y));
    if (!this.dragging && this.testing && travel >= THRESHOLD) {
      this.dragging = true;
      this.testing = false;
      this.node.emit(DragEvent.DRAG_START, event);
    }
    if (!this.dragging) return;
    this.node.setPosition(this.node.x + delta.x, this.node.y + delta.y);
    this.node.emit(DragEvent.DRAG_MOVE, event);
  }

  private onEnd(event: Touch): void {
    if (!this.dragging) return;
    this.dragging = false;
    this.node.emit(DragEvent.DRAG_END, event);
  }
}

Object.defineProperties(Node.prototype, {
  draggable: {
    configurable: true,
    get(this: Node) {
      return this.getComponent(Drag)?.draggable ?? false;
    },
    set(this: Node, draggable: boolean) {
      const drag = this.getOrAddComponent(Drag);
      drag.draggable = draggable;
      drag.listen(draggable);
    },
  },
  dragTesting: {
    configurable: true,
    get(this: Node) {
      return this.getComponent(Drag)?.testing ?? false;
    },
    set(this: Node, testing: boolean) {
      this.getOrAddComponent(Drag).testing = testing;
    },
  },
});

Node.prototype.startDrag = function () {
  if (this.activeInHierarchy) this.dragBegin();
};

Node.prototype.dragBegin = function () {
  Object.assign(this.getOrAddComponent(Drag), { dragging: true, testing: true }).listen(true);
};

Node.prototype.dragEnd = function () {
  const drag = this.getComponent(Drag);
  if (drag?.dragging) Object.assign(drag, { dragging: false, testing: false });
};

Node.prototype.stopDrag = Node.prototype.dragEnd;

Node.prototype.removeDragEvent = function () {
  this.getComponent(Drag)?.listen(false);
};
