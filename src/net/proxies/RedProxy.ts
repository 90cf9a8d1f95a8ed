import { BaseProxy } from '@/framework/mvc/BaseProxy';
import type { FriendApplyRecord } from '@/model/records/players';
import type { RedMark, RedPoints } from '@/model/redDots/marks';
import { PromptRed } from '@/model/redDots/PromptRed';
import { collectionOf } from '@/model/redDots/records';
import type { RequestOf } from '../api/Api';
import { Routing } from '../api/Routing';
import { askQuietly, send, stamped, withText } from '../http/ask';
import { noteAccount } from './forgetAccount';

const { RedPoint, RedPointAck, FriendsApply } = Routing.apis;

/**
 * The server's side of the red dots. An acknowledgement clears its mark whatever the reply;
 * if the server missed it, the next `redPoint` brings the mark back.
 */
export class RedProxy extends BaseProxy {
  private acknowledged = 0;

  redPoint(): void {
    const isSameAccount = noteAccount();
    const { acknowledged } = this;
    const onAnswer = (marks?: RedPoints) => {
      // After a sign-out, the marks would pass to the next account.
      if (!isSameAccount()) return;
      // One that was cleared meanwhile would come back.
      if (acknowledged === this.acknowledged) PromptRed.Ins.joggle(marks);
      else this.redPoint();
    };
    askQuietly(RedPoint, undefined).then(onAnswer, console.warn);
  }

  /** Acknowledges a module whose count the caller has cleared itself. */
  redAppear(module: string): void {
    void this.acknowledge({ module });
  }

  redPointAck(entry: RedMark): void {
    void this.acknowledge({ module: entry.module }).then(() => Object.assign(entry, { remain: false, remainTimes: 0 }));
  }

  /** `itemClass` is a `CollectType`. */
  redPointAckProp(itemId: number | string, itemClass: number): void {
    const mark = { module: String(itemId), collectionType: collectionOf(itemClass)?.wireName };
    void this.acknowledge(mark).then(() => PromptRed.Ins.appearPropRed(itemId, itemClass));
  }

  /** The open friend requests; from the server only when forced or not yet read. */
  async applyFriendsList(force = false): Promise<FriendApplyRecord[]> {
    const held = PromptRed.Ins.applyFriends;
    if (held && !force) return held;
    const isSameAccount = noteAccount();
    const requests = (await askQuietly(FriendsApply, stamped(), withText)) ?? [];
    if (isSameAccount()) PromptRed.Ins.applyFriends = requests;
    return requests;
  }

  private async acknowledge(mark: RequestOf<typeof RedPointAck>): Promise<void> {
    // Not by `ask`: it changes nothing but the marks, and every read on the way would be repeated.
    await send(RedPointAck, mark);
    this.acknowledged++;
  }
}
