import { clock } from '@/engine/clock';
import { veltro } from '@/framework/veltro';
import { StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { PromptRed } from '@/model/redDots/PromptRed';
import type { FriendStatusNotifyResp } from '@/model/wire/ludo';
import type { ReplyOf } from '../api/Api';
import type { RecommendGamePlayMap } from '../api/account';
import type { PropRecord } from '../api/backpack';
import type { Id } from '../api/common';
import type { FriendsListReply, GiftConfigItem, GiftOrder } from '../api/friends';
import { type ActivityConfig, HomeWindowType } from '../api/hall';
import { Routing } from '../api/Routing';
import type { LevelRewardConfig, TaskRecord } from '../api/rewards';
import type { VipDetail } from '../api/shop';
import { TOURNAMENT_TICKET } from '../api/tournament';
import { ask, askQuietly, bare, stamped, withText } from '../http/ask';
import { netPorts } from '../netPorts';
import { type AccountKeeper, noteAccount, whileSignedIn } from './forgetAccount';
import { applyDefaultConfig, applyEquipment } from './modelUpdates';
import { SharedRequests } from './SharedRequests';

const { apis } = Routing;
const NEWCOMER_TASK_SORTS = [1, 2, 3];

/**
 * The shared front of the JSON API, `Apps.httpProxy`. Here are the operations that keep an answer or write the model.
 * A cached operation asks the server only when forced or when it holds nothing, and a failure leaves its cache alone.
 */
export class HttpProxy extends SharedRequests implements AccountKeeper {
  activity?: ActivityConfig;
  signs?: ReplyOf<typeof apis.ActivitySignList>;
  gifts?: GiftConfigItem[];
  /** The gifts' names are in the language in which they were asked for. */
  private giftLanguage = '';
  /** Owned items by id. Starts filled, so only the forced request after a login asks for them. */
  props?: Record<string, PropRecord> = {};
  vip?: VipDetail;
  /** The end of the membership, as far as it is known, on the server's clock. */
  vipEnds = Number.POSITIVE_INFINITY;
  friends?: FriendsListReply;
  /** What has been pushed of the friends' presence since their list was last asked for. */
  private presence = new Map<number, FriendStatusNotifyResp>();
  levelRewardCfg?: LevelRewardConfig;
  recommendGamePlayMap?: RecommendGamePlayMap;
  /** One task for each of a newcomer's matches, in order. */
  newPlayerTaskRecords: TaskRecord[] = [];
  /** The stamp of the newest balances that a gift's reply carried. */
  timestamp = 0;

  private _serverTimeDelta = 0;

  /** The server's clock, in whole seconds. */
  get serverTime(): number {
    return Math.floor(clock.now() / 1000) + this._serverTimeDelta;
  }

  /** Empties the caches that belong to one account and that the next login would not refresh. */
  forgetAccount(): void {
    this.friends = undefined;
    this.vip = undefined;
    this.vipEnds = Number.POSITIVE_INFINITY;
  }

  async activityQuery(force = false) {
    return force || !this.activity ? this.activityQueryForce() : this.activity;
  }

  async activityQueryForce() {
    const isSameAccount = noteAccount();
    const { shopFreeTime } = ModelLocator;
    const activity = await askQuietly(apis.ActivityQuery, stamped(), withText);
    if (!isSameAccount()) return activity;
    this.activity = activity;
    // What was pushed meanwhile is newer.
    if (shopFreeTime === ModelLocator.shopFreeTime) this.shopFreeTime(activity);
    return activity;
  }

  /** Takes over the shop's offer for a bankrupt player. */
  shopFreeTime({ bankruptcyInfo }: ActivityConfig = {}): void {
    if (!bankruptcyInfo) return;
    ModelLocator.shopFreeTime = Number(bankruptcyInfo.bankruptcyBenefitsStartSec) || 0;
    this.sendNotification(Notices.Hall.APP_HALL_SHOP_FREETIP);
  }

  async signList(force = false) {
    if (force || !this.signs) this.signs = await askQuietly(apis.ActivitySignList, stamped(), withText);
    return this.signs;
  }

  async giftList(force = false, by = askQuietly) {
    const { curlanguage } = ModelLocator;
    if (force || !this.gifts || this.giftLanguage !== curlanguage) {
      this.gifts = (await by(apis.GiftConfig, stamped(), withText))?.giftConfigs;
      this.giftLanguage = curlanguage;
    }
    return this.gifts;
  }

  async propsList(force = false) {
    if (!force && this.props) return this.props;
    const isSameAccount = noteAccount();
    const props = (await askQuietly(apis.PropList, stamped(), withText))?.props;
    if (!isSameAccount()) return props;
    this.props = props;
    Monetary.Ins.raceOpenTicket = props?.[TOURNAMENT_TICKET]?.propNum ?? 0;
    return props;
  }

  async friendsList(force = false, by = askQuietly) {
    if (!force && this.friends) return this.friends;
    const isSameAccount = noteAccount();
    const presence = new Map<number, FriendStatusNotifyResp>();
    this.presence = presence;
    const friends = await by(apis.FriendsList, stamped(), withText);
    if (!isSameAccount()) return friends;
    this.friends = friends;
    for (const news of [...presence.values()]) this.updateFriendsList(news);
    return friends;
  }

  async levelRewardConfig(force = false) {
    if (force || !this.levelRewardCfg) this.levelRewardCfg = await ask(apis.levelRewardConfig, {});
    return this.levelRewardCfg;
  }

  async vipInfo(force = false, by = askQuietly) {
    if (!force && this.vip) return this.vip;
    const isSameAccount = noteAccount();
    const vip = await by(apis.VIPDetail, {}, withText);
    if (!isSameAccount()) return vip;
    if (vip) {
      ModelLocator.user.extraInfo.vipType = vip.vipType;
      this.vipEnds = vip.leftSeconds ? this.serverTime + vip.leftSeconds : Number.POSITIVE_INFINITY;
      this.sendNotification(Notices.Home.APP_HOME_VIPBUYSUC);
    }
    this.vip = vip;
    return vip;
  }

  async getDefaultInitConfig(): Promise<void> {
    if (ModelLocator.defaultInitCfg.inited) return;
    const config = await askQuietly(apis.getDefaultInitConfig, undefined);
    if (!config) return;
    this.recommendGamePlayMap = config.recommendGamePlayMap;
    applyDefaultConfig(config);
  }

  /** Every match request waits for this. */
  async userEquip(by = askQuietly) {
    const isSameAccount = noteAccount();
    const equipment = await by(apis.userEquip, undefined);
    if (equipment && isSameAccount()) applyEquipment(equipment);
    return equipment;
  }

  async reqServerTime() {
    const serverNow = await askQuietly(apis.ServerTime, undefined);
    if (serverNow !== undefined) this._serverTimeDelta = Math.floor((serverNow - clock.now()) / 1000);
    return serverNow;
  }

  async sendGift(order: GiftOrder) {
    const isSameAccount = noteAccount();
    const takeBalances = Monetary.Ins.awaitBalances();
    const balances = await ask(apis.GiftSend, order);
    // Replies to quick taps can overtake each other.
    if (balances && isSameAccount() && Number(balances.timestamp) > this.timestamp) {
      this.timestamp = Number(balances.timestamp);
      takeBalances({ coin: Number(balances.coin), diamond: Number(balances.diamond) });
    }
    return balances;
  }

  async queryNewBieTask() {
    const records = await ask(apis.queryNewBieTask, stamped());
    this.keepNewcomerTasks(records);
    return records;
  }

  async showHomeWindow() {
    const windows = await ask(apis.showHomeWindow, stamped());
    this.keepNewcomerTasks(windows?.find(({ showType }) => showType === HomeWindowType.Tasks)?.taskRecords);
    return windows;
  }

  async taskReceiveReward(taskId: Id) {
    const claim = await whileSignedIn(ask(apis.taskReceiveReward, stamped({ taskId })));
    const dot = PromptRed.Ins.RedPoint.dailyTaskRedPoint;
    if (dot.remainTimes > 0) {
      dot.remainTimes--;
      if (dot.remainTimes <= 0) dot.remain = false;
    }
    return claim;
  }

  /** Loads the profiles of the stored conversations' partners. Never rejects: after a failure the store asks again. */
  async chatUsersDataInit(): Promise<unknown> {
    const { chat } = netPorts;
    chat?.checkChatUsersDataInit();
    if (!chat?.chatUsersData.length) return 0;
    try {
      const reply = await this.listByUsersId([...chat.chatUsersData]);
      if (reply) chat.chatUsersDataInitUpdate(reply.userInfos ?? []);
      return reply;
    } catch (message) {
      chat.wishUserInfo();
      return message;
    }
  }

  /** Applies a friend's new presence to the cached list. False when the list does not hold that friend. */
  updateFriendsList(news: FriendStatusNotifyResp): boolean {
    const { userId = 0, status = 0 } = news;
    this.presence.set(userId, news);
    const friends = this.friends?.friends ?? [];
    const friend = friends.find((other) => Number(other.userId) === userId);
    if (!friend) return false;
    friend.onlineStatus = status;
    friends.sort((a, b) => a.onlineStatus - b.onlineStatus);
    return true;
  }

  dispatchOrder(dispatchId: Id | undefined, accept: boolean): void {
    const answer = { action: accept ? 1 : 0, dispatchId, userId: ModelLocator.userId };
    recordOrder(ask(apis.DispatchOrder, answer, bare));
  }

  acceptMatch(dispatchId?: Id, entranceId?: Id, fromUserId?: Id): void {
    recordOrder(ask(apis.acceptMatch, { dispatchId, entranceId, fromUserId }, bare));
  }

  private keepNewcomerTasks(records: TaskRecord[] = []): void {
    if (this.newPlayerTaskRecords.length > 0) return;
    this.newPlayerTaskRecords = records
      .filter(({ sort }) => NEWCOMER_TASK_SORTS.includes(sort))
      .sort((a, b) => a.sort - b.sort);
  }
}

function recordOrder(answered: Promise<unknown>): void {
  answered.then(
    () => veltro.storage.set(StorageKey.MatchRecord, JSON.stringify({ orders: true })),
    () => console.warn('The server refused the answer to a match order'),
  );
}
