import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { veltro } from '@/framework/veltro';
import type { FriendApplyRecord } from '@/model/records/players';
import type { RedMark } from '@/model/redDots/marks';
import { PromptRed } from '@/model/redDots/PromptRed';
import { collectionOf } from '@/model/redDots/records';
import { Routing } from '../api/Routing';
import { askQuietly, stamped, withText } from '../http/ask';
import { noteAccount } from './forgetAccount';

const { RedPoint, RedPointAck, FriendsApply } = Routing.apis;

/**
 * The server's side of the red dots. An acknowledgement clears its mark whatever the reply;
 * if the server missed it, the next `redPoint` brings the mark back.
 */
export class RedProxy extends BaseProxy {
  static readonly NAME = 'RedProxy';

  redPoint(): void {
    const isSameAccount = noteAccount();
    // After a sign-out, the marks would pass to the next account.
    askQuietly(RedPoint, undefined).then((marks) => isSameAccount() && PromptRed.Ins.joggle(marks), console.warn);
  }

  /** Acknowledges a module whose count the caller has cleared itself. */
  redAppear(module: string): void {
    veltro.http.post(RedPointAck, () => {}, { module });
  }

  redPointAck(entry: RedMark): void {
    const clear = () => Object.assign(entry, { remain: false, remainTimes: 0 });
    veltro.http.post(RedPointAck, clear, { module: entry.module });
  }

  /** `itemClass` is a `CollectType`. */
  redPointAckProp(itemId: number | string, itemClass: number): void {
    const mark = { module: String(itemId), collectionType: collectionOf(itemClass)?.wireName };
    veltro.http.post(RedPointAck, () => PromptRed.Ins.appearPropRed(itemId, itemClass), mark);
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
}

declare module '@/model/Apps' {
  interface Proxies {
    redProxy: RedProxy;
  }
}
