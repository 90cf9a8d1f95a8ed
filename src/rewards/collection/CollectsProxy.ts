import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Apps } from '@/model/Apps';
import type { CollectType } from '@/model/EnumLocator';
import { Notices } from '@/model/Notices';
import type { HonorListData } from '@/net/api/backpack';
import type { Id } from '@/net/api/common';
import { Routing } from '@/net/api/Routing';
import { ask, askQuietly, isAsking, stamped } from '@/net/http/ask';
import type { AccountKeeper } from '@/net/proxies/forgetAccount';
import { wearOnDevice, wornOnDevice } from './wornItems';

const { apis } = Routing;
const NO_VERSION = '0';
/** What a list request rejects with, whether it failed or there is nothing newer. */
const NOTHING_NEWER = '';

export enum GiftRecordType {
  Received = 1,
  Sent = 2,
}

/** The changes of one class that the server has yet to answer. */
interface Fitting {
  confirmed: number;
  /** How many were asked for up to the confirmed one, and in all. */
  place: number;
  asked: number;
  open: number;
}

function markWorn(list: HonorListData | undefined, propId: number): void {
  for (const entry of list?.userHonor ?? []) entry.isWear = entry.propId === propId;
}

/** The player's collectibles by class, `Apps.collectsProxy`: what is owned and worn, and the fragments held. */
export class CollectsProxy extends BaseProxy implements AccountKeeper {
  /** The screens draw from these very records. A sign-out replaces the whole object. */
  maps: Partial<Record<CollectType, HonorListData>> = {};

  private fittings = new Map<CollectType, Fitting>();

  forgetAccount(): void {
    this.maps = {};
    this.fittings = new Map();
  }

  /** The held record, or with `refresh` a newer one. Rejects when there is none newer, unless `acceptSame`. */
  async honorList(propClass: CollectType, refresh = false, acceptSame = false): Promise<HonorListData> {
    // Taken now, so that a reply which arrives after a sign-out misses the next account's cache.
    const { maps } = this;
    const held = maps[propClass];
    if (held && !refresh) return held;
    const version = held?.version ?? NO_VERSION;
    const list = await askQuietly(apis.HonorList, { propClass, version }).catch(() => undefined);
    if (!list) throw NOTHING_NEWER;
    if (held && String(list.version) === String(held.version)) {
      if (acceptSame) return held;
      throw NOTHING_NEWER;
    }
    // It may have been written before the server heard of the item that is being put on.
    if (maps === this.maps && this.fittings.has(propClass)) markWorn(list, wornOnDevice(propClass));
    maps[propClass] = list;
    return list;
  }

  /**
   * Puts an item on at once and tells the server. Matches use the server's choice, so when it refuses, the item that
   * it last accepted comes back. Resolves with whether it agreed.
   */
  async wear(propClass: CollectType, propId: number): Promise<boolean> {
    const { maps, fittings } = this;
    const fitting = fittings.get(propClass) ?? { confirmed: this.wornIn(propClass), place: 0, asked: 0, open: 0 };
    fittings.set(propClass, fitting);
    const place = ++fitting.asked;
    fitting.open++;
    this.showWorn(propClass, propId);

    const accepted = (await this.honorEquip(propId)) ?? (await this.wornOnServer(propClass)) === propId;
    if (accepted && place > fitting.place) Object.assign(fitting, { confirmed: propId, place });
    if (--fitting.open > 0) return accepted;
    fittings.delete(propClass);
    if (maps === this.maps && wornOnDevice(propClass) !== fitting.confirmed)
      this.showWorn(propClass, fitting.confirmed);
    return accepted;
  }

  /**
   * Tells the server only; screens call `wear`. For an avatar, 0 means the account's own photo. Gives whether the server
   * agreed, or nothing when it did not answer.
   */
  honorEquip(propId: Id): Promise<boolean | undefined> {
    return ask(apis.HonorEquip, stamped({ propId })).then(
      () => true,
      (words) => (words === undefined ? undefined : false),
    );
  }

  /** `propId` is the item's id, not its fragment's. */
  honorSendFragment = (propId: Id, receiveUserId: Id) =>
    ask(apis.HonorSendFragment, { propId, receiveUserId: Number(receiveUserId) });
  isSendingFragment = (propId: Id, receiveUserId: Id) =>
    isAsking(apis.HonorSendFragment, { propId, receiveUserId: Number(receiveUserId) });
  /** One page of gift records: the first, or the one after the row `latestId`. */
  honorPropRecord = (type: GiftRecordType, limit: number, latestId?: number) =>
    ask(apis.HonorPropRecord, { type, latestId: latestId || undefined, limit });
  /** Unlocks an item from its fragments. Resolves with its class's new record. */
  HonorSynthesis = (propId: Id) => ask(apis.HonorSynthesis, { propId });
  getProp = (propId: Id, userId: Id) => ask(apis.getProp, { propId, userId });

  private async wornOnServer(propClass: CollectType): Promise<number | undefined> {
    const list = await askQuietly(apis.HonorList, { propClass, version: NO_VERSION }).catch(() => undefined);
    return list?.userHonor.find(({ isWear }) => isWear)?.propId;
  }

  private wornIn(propClass: CollectType): number {
    return this.maps[propClass]?.userHonor.find(({ isWear }) => isWear)?.propId ?? wornOnDevice(propClass);
  }

  private showWorn(propClass: CollectType, propId: number): void {
    markWorn(this.maps[propClass], propId);
    wearOnDevice(propClass, propId);
    Apps.facade.sendNotification(Notices.Collect.APP_Collect_WornChanged, { propClass, propId });
  }
}
