import { guard } from '@/engine/report';

/** Something that other features may want to hear of. A listener's exception costs that listener alone. */
export class Signal<Args extends unknown[]> {
  private readonly listeners: ((...args: Args) => void)[] = [];

  on(listener: (...args: Args) => void): void {
    this.listeners.push(listener);
  }

  emit(...args: Args): void {
    for (const listener of this.listeners) guard(() => listener(...args));
  }
}
