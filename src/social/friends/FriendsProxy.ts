import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import type { Id } from '@/net/api/common';
import type { RecommendedUser } from '@/net/api/friends';
import { Routing } from '@/net/api/Routing';
import { ask, askQuietly, withText } from '@/net/http/ask';
import { ProtoUtil } from '@/net/ProtoUtil';
import { type AccountKeeper, noteAccount } from '@/net/proxies/forgetAccount';
import { InviteeVO } from './InviteeVO';

const { apis } = Routing;

/** Recommended players in batches, the free gold between friends, and the subscription to their presence. */
export class FriendsProxy extends BaseProxy implements AccountKeeper {
  private readonly showNum = 10;
  /** What is left of the last reply. */
  private recommendFriends: RecommendedUser[] = [];
  private recommendShowing: InviteeVO[] = [];
  private readonly followers = new Set<object>();

  /** The players were picked for one account, and their marks tell whom it has asked. */
  forgetAccount(): void {
    this.recommendFriends = [];
    this.recommendShowing = [];
  }

  /** The batch on show, with its marks; asks only when there is none. */
  async recommends(): Promise<InviteeVO[]> {
    return this.recommendShowing.length > 0 ? this.recommendShowing : this.freshBatch();
  }

  /** The next batch. The one that empties the queue fetches ahead for the call after it. */
  async updateRecommends(): Promise<InviteeVO[]> {
    const batch = this.takeBatch();
    if (batch.length === 0) return this.freshBatch();
    if (this.recommendFriends.length === 0) this.refill().catch(console.warn);
    return batch;
  }

  /** The next batch, or when forced the first of a new list. */
  async moreFriend(force = false): Promise<InviteeVO[]> {
    const batch = force ? [] : this.takeBatch();
    return batch.length > 0 ? batch : this.freshBatch();
  }

  getAvailableFreeCoin() {
    return ask(apis.getAvailableFreeCoin, {});
  }

  receiveFreeCoin() {
    return ask(apis.receiveFreeCoin, {});
  }

  sendFreeCoin(friendUserId: Id) {
    return ask(apis.sendFreeCoin, { friendUserId });
  }

  /** Has the server tell of the friends' presence for as long as any view wants that. After a reconnection, each asks again. */
  followPresence(follower: object, on: boolean): void {
    if (on) this.followers.add(follower);
    else this.followers.delete(follower);
    if (on || this.followers.size === 0) this.SendFriendStatusSubscribe(Number(ModelLocator.userId), on ? 1 : 0);
  }

  /** 1 starts and 0 stops. The server counts no subscribers, and a new socket starts unsubscribed. */
  SendFriendStatusSubscribe(userId: number, subscribeStatus: 0 | 1): void {
    void ProtoUtil.send(MsgId.FriendStatusSubscribe, { userId, subscribeStatus });
  }

  private takeBatch(): InviteeVO[] {
    this.recommendShowing = this.recommendFriends.splice(0, this.showNum).map((user) => new InviteeVO(user));
    return this.recommendShowing;
  }

  /** An empty reply leaves the batch on show as it is. */
  private async freshBatch(): Promise<InviteeVO[]> {
    await this.refill();
    return this.recommendFriends.length > 0 ? this.takeBatch() : this.recommendShowing;
  }

  private async refill(): Promise<void> {
    const isSameAccount = noteAccount();
    const players = await askQuietly(apis.RecommendFriendsList, {}, withText);
    if (isSameAccount()) this.recommendFriends = [...(players ?? [])];
  }
}
