import { clock } from '@/engine/clock';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import type { Reward } from '@/model/wire/ludo';
import { ApiCode } from '@/net/api/Api';
import type { Id } from '@/net/api/common';
import { Routing } from '@/net/api/Routing';
import { type ChestConfig, ChestStatus, OpenMethod, type UserChest, type UserRankRecord } from '@/net/api/ranked';
import { ask, askQuietly, stamped } from '@/net/http/ask';
import { matchRequestOf } from '@/net/matchRequest';
import { type AccountKeeper, noteAccount } from '@/net/proxies/forgetAccount';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { endSearch } from './search/rankedSearch';

/** The player's chests in one word, for the home page's bubble. */
export enum ChestSummary {
  Unknown = -1,
  NoList = 0,
  NoChest = 1,
  Locked = 2,
  Unlocking = 3,
  Ready = 4,
}

const { apis } = Routing;
const SUMMARY_LIFETIME_MS = 5000;

/** The first chest that has been started decides, so a ready one can hide behind an unlocking one. */
function summaryOf(lists: (UserChest[] | null)[] | undefined): ChestSummary {
  if (!lists) return ChestSummary.NoList;
  const chests = lists.flatMap((list) => list ?? []);
  const started = chests.find(({ status }) => status === ChestStatus.Unlocking || status === ChestStatus.Ready);
  if (started) return started.status === ChestStatus.Ready ? ChestSummary.Ready : ChestSummary.Unlocking;
  return chests.length > 0 ? ChestSummary.Locked : ChestSummary.NoChest;
}

const rankedSearch = (id: Id) =>
  matchRequestOf({ id, gameType: GameMatchingType.Rank, gameMode: GameMatchingMode.QUICK });

/** Ranked play: the search, the player's standing, the season's rewards and the chests. The server decides them all. */
export class RankMatchProxy extends BaseProxy implements AccountKeeper {
  rankUserRankData?: UserRankRecord;
  /** By dan. */
  seasonRewardConfig?: Record<number, Reward[]>;
  /** By `chestId`, which is also the order of the grades. */
  chestConfig?: Record<number, ChestConfig>;
  chestState = ChestSummary.Unknown;
  chestStateGetTime = 0;

  forgetAccount(): void {
    this.rankUserRankData = undefined;
    this.chestState = ChestSummary.Unknown;
    endSearch();
  }

  /** Only starts the search; its result comes on the socket. */
  reqMatching(entranceId: Id) {
    const equipment = Apps.httpProxy.userEquip().catch(() => {
      FirebaseAnalysis.analytics('newPlayer_userEquip_error');
      throw undefined;
    });
    return Apps.seatKeeper.search(rankedSearch(entranceId), equipment, endSearch);
  }

  /** A success without `data` is a silent refusal: the match has been found. */
  async reqMatchingCancel(entranceId: Id) {
    const answer = await Apps.seatKeeper.cancelSearch(rankedSearch(entranceId));
    if (answer?.code !== ApiCode.Success || !answer.data) throw answer?.message;
    FirebaseAnalysis.analytics(FirebaseEventNames.CANCEL_MATCH);
    return answer.data;
  }

  async rankUserRank(force = false) {
    if (this.rankUserRankData && !force) return this.rankUserRankData;
    const isSameAccount = noteAccount();
    const standing = await ask(apis.rankUserRank, stamped());
    if (isSameAccount()) this.rankUserRankData = standing;
    return standing;
  }

  /** Always asks; the kept rewards stand in for a reply without any. */
  async reqSeasonRewardConfig(reqId?: Id) {
    const rewards = (await ask(apis.seasonRewardConfig, { reqId }))?.settleRewardMap ?? {};
    if (Object.keys(rewards).length > 0) this.seasonRewardConfig = rewards;
    return this.seasonRewardConfig;
  }

  async listChestConfig() {
    if (this.chestConfig) return this.chestConfig;
    const kinds = await ask(apis.listChestConfig, stamped());
    if (kinds?.length) this.chestConfig = Object.fromEntries(kinds.map((kind) => [kind.chestId, kind]));
    return this.chestConfig;
  }

  listUserChests = () => ask(apis.listUserChests, stamped());
  /** Shows nothing on failure. */
  async getChestStatusByUserChests(): Promise<ChestSummary> {
    const now = clock.now();
    const isFresh = this.chestState !== ChestSummary.Unknown && now - this.chestStateGetTime <= SUMMARY_LIFETIME_MS;
    if (isFresh) return this.chestState;
    const isSameAccount = noteAccount();
    const summary = summaryOf(await askQuietly(apis.listUserChests, stamped()));
    if (!isSameAccount()) return summary;
    this.chestState = summary;
    this.chestStateGetTime = now;
    return summary;
  }

  unlockChest = (userChestId: Id) => ask(apis.unlockChest, { userChestId });
  forceFinishTask = (userChestId: Id) => ask(apis.forceFinishTask, { userChestId });
  openChest = (userChestId: Id, openMethod = OpenMethod.Usual) => ask(apis.openChest, { userChestId, openMethod });
}
