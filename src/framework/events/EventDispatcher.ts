import { MessageEventData } from './MessageEventData';

/** An object's own handle on the event bus: whatever it listens to ends when it is destroyed. */
export class EventDispatcher extends MessageEventData {
  destroy(): void {
    this.clear();
  }
}
