import { ModelLocator } from '@/model/ModelLocator';

interface Question {
  userId: string;
  /** How much had been heard from the server when it was asked. */
  news: number;
  answer: Promise<unknown>;
}

/**
 * The questions that wait for the server, so that one which is repeated meanwhile is asked once and answered to all.
 * The answer must not come from before what the later asker knows: of a read, one that was asked since the last news.
 */
export class Questions {
  private readonly open = new Map<string, Question>();
  private news = 0;
  /** How many purchases and claims the server has answered. */
  trades = 0;

  /** Something has changed on the server, so that a read which is under way may come too early to show it. */
  noteNews(): void {
    this.news++;
  }

  get isWaiting(): boolean {
    return this.open.size > 0;
  }

  has(key: string): boolean {
    return this.open.has(key);
  }

  ask<T>(key: string, isRead: boolean, send: () => Promise<T>): Promise<T> {
    const { userId } = ModelLocator;
    const first = this.open.get(key);
    if (first) {
      const isCurrent = first.userId === userId && !(isRead && first.news !== this.news);
      const answer = first.answer as Promise<T>;
      // The client would drop the twin of a request in flight, so a newer one has to wait for it.
      return isCurrent ? answer : answer.then(() => this.ask(key, isRead, send));
    }
    const answer = send().finally(() => this.open.delete(key));
    this.open.set(key, { userId, news: this.news, answer });
    return answer;
  }
}
