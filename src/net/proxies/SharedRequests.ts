import { say } from '@/framework/language/say';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import type { RequestOf } from '../api/Api';
import type { ClientReport } from '../api/account';
import type { Id } from '../api/common';
import type { Region } from '../api/friends';
import { Routing } from '../api/Routing';
import { AdClass, type TaskGroup } from '../api/rewards';
import type { RoomSearch } from '../api/rooms';
import { ask, askQuietly, bare, stamped, toldIfRefused, toldIfUnanswered, withCode, withText } from '../http/ask';
import { tellFailure } from '../tellFailure';
import { whileSignedIn } from './forgetAccount';

const { apis } = Routing;

/** For the two requests that do not settle on failure, since their callers act on success only. */
function onSuccessOnly<T>(request: Promise<T>): Promise<T> {
  return new Promise((resolve) => request.then(resolve, () => {}));
}

/**
 * The operations of `HttpProxy` that keep nothing. Each resolves with the reply's `data`; unless it names another failure,
 * it rejects with the server's message. Whoever asks unbidden gives `askQuietly` to those that take it.
 */
export class SharedRequests extends BaseProxy {
  // The account

  readonly capital = () => askQuietly(apis.capital, {}, withText);
  readonly fcmTokenReport = (fcmToken: string) => askQuietly(apis.fcmTokenReport, { fcmToken }, withText);
  readonly clientReport = (type: ClientReport, device = '') => askQuietly(apis.client, stamped({ device, type }));
  readonly getUpdateInfo = () => askQuietly(apis.versionComparision, undefined);

  // Rooms and matches

  /** Does not settle on failure. */
  readonly roomInfo = (roomId: Id) => onSuccessOnly(ask(apis.RoomInfo, stamped({ roomId }), bare));
  /** Like `roomInfo`, but it rejects: with the code of a refusal, or with nothing when no server answered. */
  readonly lookUpRoom = (roomId: Id) => whileSignedIn(ask(apis.RoomInfo, stamped({ roomId }), withCode));
  readonly roomSeat = (roomId: Id, joinType = 0) =>
    whileSignedIn(ask(apis.SeatJoin, stamped({ roomId, joinType }), withCode));
  readonly invitePlay = (invitedUserId: Id) =>
    whileSignedIn(ask(apis.invitePlay, stamped({ invitedUserId }), withCode));

  /** The player hears of a bad line only from a search of their own. */
  vipRoomSearch(filter: RoomSearch) {
    if (filter.manualOperation) return ask(apis.VIPRoomSearch, filter, bare);
    return askQuietly(apis.VIPRoomSearch, filter, toldIfRefused(bare));
  }

  readonly listRecUserInfo = () => ask(apis.listRecUserInfo, stamped(), withText);
  /** Every device in a room asks for the removal of the unready, so a refusal is not worth a word. */
  readonly kickOut = (kickUserId: Id, roomId: Id) =>
    askQuietly(apis.kickOut, { kickUserId, roomId }, toldIfUnanswered(withText));
  readonly batchQueryRooms = (roomIdList: Id[]) =>
    askQuietly(apis.batchQueryRooms, stamped({ roomIdList }), toldIfRefused(withCode));

  batchQueryRoomsV2(roomIdList: Id[], tournamentRoomIdList: Id[]) {
    const lists = stamped({ roomIdList, tournamentRoomIdList });
    return askQuietly(apis.batchQueryRoomsV2, lists, toldIfRefused(withCode));
  }

  async handleRematch(action: number, roomId: Id, playNo: string, entranceId: Id): Promise<true> {
    await ask(apis.handleRematch, stamped({ action, roomId, playNo, entranceId }), () => false);
    return true;
  }

  readonly computeLevel = (currentExp: number) => askQuietly(apis.computeLevel, { currentExp });

  // Hosts

  readonly queryAnchorList = (pageNum: number, pageSize: number) =>
    ask(apis.queryAnchorList, { pageNum, pageSize }, bare);
  readonly getCrushAnchor = (crushAnchorId: Id) => askQuietly(apis.getCrushAnchor, { crushAnchorId }, bare);

  getCrushVoice(crushAnchorId: Id) {
    // Told here, since a trade without an answer rejects only once the balances have been read again.
    return askQuietly(apis.getCrushVoice, { crushAnchorId }, (reply) =>
      tellFailure(reply?.message ?? say('translate_554')),
    );
  }

  readonly queryAnchorNum = () => ask(apis.queryAnchorNum, {}, bare);
  readonly inviteAnchor = (anchorId: Id) => ask(apis.inviteAnchor, { anchorId }, bare);

  // Friends and profiles

  async addFriend(userId: Id): Promise<void> {
    await ask(apis.AddFriend, { userId });
  }

  readonly userInfo = () => askQuietly(apis.UserInfo, stamped());
  readonly userDetail = (userId: Id) => askQuietly(apis.PlayerInfo, stamped({ userId }));
  readonly getUserInfoCard = (viewedUserId: Id, loadingRegions: Region[]) =>
    askQuietly(apis.getUserInfoCard, stamped({ viewedUserId, loadingRegions }));
  readonly likeUser = (targetUserId: Id) => ask(apis.likeUser, stamped({ targetUserId }));

  /** Changes the fields of the profile that are given. */
  Renew(
    nickname?: string,
    gender?: number,
    countryCode?: string,
    personSignatureList?: string[],
    signature?: string,
    avatar?: string,
    userId?: Id,
  ) {
    const change = { nickname, gender, countryCode, personSignatureList, signature, avatar, userId };
    return ask(apis.Renew, stamped(change));
  }

  readonly listByUsersId = (userIds: Id[]) => askQuietly(apis.listByUsersId, stamped({ userIds }));

  // The hall

  readonly realTimeInfo = () => askQuietly(apis.realTimeInfo, stamped());
  readonly randomMarquee = () => askQuietly(apis.randomMarquee, stamped());
  readonly receiveOfficialCoin = () => ask(apis.receiveOfficialCoin, {}, withText);
  readonly finishGuideReport = () => ask(apis.finishGuideReport, {}, withText);

  // Rewards and tasks

  readonly getSignInfo = (by = ask) => by(apis.getSignInfo, stamped());
  readonly dailySignIn = () => ask(apis.dailySignIn, stamped());
  /** Does not settle on failure. */
  readonly signInNew = (code: Id, watchAd?: boolean) => onSuccessOnly(ask(apis.ActivitySign, { code, watchAd }));
  readonly receiveAlms = (watchAd?: boolean) => ask(apis.receiveAlms, { watchAd }, withText);
  readonly goldRushAlmsRec = () => ask(apis.goldRushAlmsRec, undefined);
  readonly queryGrAlmsRecTimes = () => askQuietly(apis.queryGrAlmsRecTimes, undefined);
  readonly getRealtimeTaskInfo = (by = askQuietly) => by(apis.getRealtimeTaskInfo, stamped());
  readonly finishOnlineRealtime = () => ask(apis.finishOnlineRealtime, stamped());
  readonly taskQueryRecord = (taskGroup: TaskGroup, by = ask) => by(apis.taskQueryRecord, stamped({ taskGroup }));

  /** Claims the reward for a watched advertisement. */
  taskAdNotify(
    adClass: AdClass,
    taskCode: Id = '',
    userChestId?: number,
    drawId?: number,
    propId?: Id,
    playNo?: string,
  ) {
    return whileSignedIn(ask(apis.taskAdNotify, { drawId, propId, adClass, taskCode, userChestId, playNo }));
  }

  readonly taskAdNotifyForFragment = (propId: Id) =>
    whileSignedIn(ask(apis.taskAdNotify, { adClass: AdClass.Fragment, propId }));
  readonly taskListAdTask = () => ask(apis.taskListAdTask, {});

  // The shop

  readonly listSpecialPacks = () => ask(apis.listSpecialPacks, stamped());

  listSpecialPacksV2(selectBattlePassPacks: boolean, selectLevelPacks: boolean, selectRankPacks: boolean, by = ask) {
    const selection = { selectBattlePassPacks, selectLevelPacks, selectRankPacks };
    return by(apis.listSpecialPacksV2, stamped(selection));
  }

  readonly queryLuckyBag = (drawTypeList: number[]) => ask(apis.queryLuckyBag, stamped({ drawTypeList }));
  readonly exchangeLuckyBag = (drawId: number, userId: Id) => ask(apis.exchangeLuckyBag, stamped({ drawId, userId }));
  readonly buyFragment = (order: RequestOf<typeof apis.buyFragment>) => ask(apis.buyFragment, order);
}
