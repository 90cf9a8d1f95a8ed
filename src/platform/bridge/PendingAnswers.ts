import { clock } from '@/engine/clock';

const RANDOM_PART = 10_000;

/** Callbacks that wait for the host, each under an id that travels with the call and comes back with the answer. */
export class PendingAnswers<Answer extends unknown[]> {
  private readonly callbacks = new Map<string, (...answer: Answer) => void>();

  add(callback?: (...answer: Answer) => void): string {
    const id = `cb_${clock.now()}_${Math.floor(clock.random() * RANDOM_PART)}`;
    if (callback) this.callbacks.set(id, callback);
    return id;
  }

  answer(id: string, ...answer: Answer): void {
    const callback = this.callbacks.get(id);
    this.callbacks.delete(id);
    callback?.(...answer);
  }

  clear(): void {
    this.callbacks.clear();
  }
}
