import { say } from '@/framework/language/say';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import type { RequestOf } from '../api/Api';
import type { ClientReport } from '../api/account';
import type { Id } from '../api/common';
import type { Region } from '../api/friends';
import { Routing } from '../api/Routing';
import { AdClass, type TaskGroup } from '../api/rewards';
import type { RoomSearch } from '../api/rooms';
import {
  ask,
  askQuietly,
  bare,
  stamped,
  toldIfRefused,
  toldIfUnanswered,
  withCode,
  withMessage,
  withText,
} from '../http/ask';
import { tellFailure } from '../tellFailure';
import { whileSignedIn } from './forgetAccount';

const { apis } = Routing;

/** For the two requests that do not settle on failure, since their callers act on success only. */
function onSuccessOnly<T>(request: Promise<T>): Promise<T> {
  return new Promise((resolve) => request.then(resolve, () => {}));
}

/**
 * The operations of `HttpProxy` that keep nothing. Whoever asks unbidden gives `askQuietly` to those that take it. Each resolves with the reply's `data`; unless it names another
 * failure, it rejects with the server's message.
 */
export class SharedRequests extends BaseProxy {
  // The account

  capital() {
    return askQuietly(apis.capital, {}, withText);
  }

  fcmTokenReport(fcmToken: string) {
    return askQuietly(apis.fcmTokenReport, { fcmToken }, withText);
  }

  clientReport(type: ClientReport, device = '') {
    return askQuietly(apis.client, stamped({ device, type }));
  }

  getUpdateInfo() {
    return askQuietly(apis.versionComparision, undefined);
  }

  // Rooms and matches

  /** Does not settle on failure. */
  roomInfo(roomId: Id) {
    return onSuccessOnly(ask(apis.RoomInfo, stamped({ roomId }), bare));
  }

  /** Like `roomInfo`, but it rejects: with the code of a refusal, or with nothing when no server answered. */
  lookUpRoom(roomId: Id) {
    return whileSignedIn(ask(apis.RoomInfo, stamped({ roomId }), withCode));
  }

  roomSeat(roomId: Id, joinType = 0) {
    return whileSignedIn(ask(apis.SeatJoin, stamped({ roomId, joinType }), withCode));
  }

  invitePlay(invitedUserId: Id) {
    return whileSignedIn(ask(apis.invitePlay, stamped({ invitedUserId }), withCode));
  }

  /** The player hears of a bad line only from a search of their own. */
  vipRoomSearch(filter: RoomSearch) {
    if (filter.manualOperation) return ask(apis.VIPRoomSearch, filter, bare);
    return askQuietly(apis.VIPRoomSearch, filter, toldIfRefused(bare));
  }

  listRecUserInfo() {
    return ask(apis.listRecUserInfo, stamped(), withText);
  }

  /** Every device in a room asks for the removal of the unready, so a refusal is not worth a word. */
  kickOut(kickUserId: Id, roomId: Id) {
    return askQuietly(apis.kickOut, { kickUserId, roomId }, toldIfUnanswered(withText));
  }

  batchQueryRooms(roomIdList: Id[]) {
    return askQuietly(apis.batchQueryRooms, stamped({ roomIdList }), toldIfRefused(withCode));
  }

  batchQueryRoomsV2(roomIdList: Id[], tournamentRoomIdList: Id[]) {
    const lists = stamped({ roomIdList, tournamentRoomIdList });
    return askQuietly(apis.batchQueryRoomsV2, lists, toldIfRefused(withCode));
  }

  async handleRematch(action: number, roomId: Id, playNo: string, entranceId: Id): Promise<true> {
    await ask(apis.handleRematch, stamped({ action, roomId, playNo, entranceId }), () => false);
    return true;
  }

  computeLevel(currentExp: number) {
    return askQuietly(apis.computeLevel, { currentExp });
  }

  // Hosts

  queryAnchorList(pageNum: number, pageSize: number) {
    return ask(apis.queryAnchorList, { pageNum, pageSize }, bare);
  }

  getCrushAnchor(crushAnchorId: Id) {
    return askQuietly(apis.getCrushAnchor, { crushAnchorId }, bare);
  }

  getCrushVoice(crushAnchorId: Id) {
    // Told here, since a trade without an answer rejects only once the balances have been read again.
    return askQuietly(apis.getCrushVoice, { crushAnchorId }, (reply) =>
      tellFailure(reply?.message ?? say('translate_554')),
    );
  }

  queryAnchorNum() {
    return ask(apis.queryAnchorNum, {}, bare);
  }

  inviteAnchor(anchorId: Id) {
    return ask(apis.inviteAnchor, { anchorId }, bare);
  }

  // Friends and profiles

  async addFriend(userId: Id): Promise<void> {
    await ask(apis.AddFriend, { userId });
  }

  userInfo() {
    return askQuietly(apis.UserInfo, stamped());
  }

  userDetail(userId: Id) {
    return askQuietly(apis.PlayerInfo, stamped({ userId }));
  }

  getUserInfoCard(viewedUserId: Id, loadingRegions: Region[]) {
    return askQuietly(apis.getUserInfoCard, stamped({ viewedUserId, loadingRegions }));
  }

  likeUser(targetUserId: Id) {
    return ask(apis.likeUser, stamped({ targetUserId }), withMessage);
  }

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
    return ask(apis.Renew, stamped(change), withMessage);
  }

  listByUsersId(userIds: Id[]) {
    return askQuietly(apis.listByUsersId, stamped({ userIds }));
  }

  // The hall

  realTimeInfo() {
    return askQuietly(apis.realTimeInfo, stamped());
  }

  randomMarquee() {
    return askQuietly(apis.randomMarquee, stamped());
  }

  receiveOfficialCoin() {
    return ask(apis.receiveOfficialCoin, {}, withText);
  }

  finishGuideReport() {
    return ask(apis.finishGuideReport, {}, withText);
  }

  // Rewards and tasks

  getSignInfo(by = ask) {
    return by(apis.getSignInfo, stamped());
  }

  dailySignIn() {
    return ask(apis.dailySignIn, stamped());
  }

  /** Does not settle on failure. */
  signInNew(code: Id, watchAd?: boolean) {
    return onSuccessOnly(ask(apis.ActivitySign, { code, watchAd }));
  }

  receiveAlms(watchAd?: boolean) {
    return ask(apis.receiveAlms, { watchAd }, withText);
  }

  goldRushAlmsRec() {
    return ask(apis.goldRushAlmsRec, undefined);
  }

  queryGrAlmsRecTimes() {
    return askQuietly(apis.queryGrAlmsRecTimes, undefined);
  }

  getRealtimeTaskInfo() {
    return askQuietly(apis.getRealtimeTaskInfo, stamped());
  }

  finishOnlineRealtime() {
    return ask(apis.finishOnlineRealtime, stamped());
  }

  taskQueryRecord(taskGroup: TaskGroup, by = ask) {
    return by(apis.taskQueryRecord, stamped({ taskGroup }), withMessage);
  }

  /** Claims the reward for a watched advertisement. */
  taskAdNotify(
    adClass: AdClass,
    taskCode: Id = '',
    userChestId?: number,
    drawId?: number,
    propId?: Id,
    playNo?: string,
  ) {
    return whileSignedIn(
      ask(apis.taskAdNotify, { drawId, propId, adClass, taskCode, userChestId, playNo }, withMessage),
    );
  }

  taskAdNotifyForFragment(propId: Id) {
    return whileSignedIn(ask(apis.taskAdNotify, { adClass: AdClass.Fragment, propId }, withMessage));
  }

  taskListAdTask() {
    return ask(apis.taskListAdTask, {}, withMessage);
  }

  // The shop

  listSpecialPacks() {
    return ask(apis.listSpecialPacks, stamped(), withMessage);
  }

  listSpecialPacksV2(selectBattlePassPacks: boolean, selectLevelPacks: boolean, selectRankPacks: boolean, by = ask) {
    const selection = { selectBattlePassPacks, selectLevelPacks, selectRankPacks };
    return by(apis.listSpecialPacksV2, stamped(selection), withMessage);
  }

  queryLuckyBag(drawTypeList: number[]) {
    return askQuietly(apis.queryLuckyBag, stamped({ drawTypeList }));
  }

  exchangeLuckyBag(drawId: number, userId: Id) {
    return ask(apis.exchangeLuckyBag, stamped({ drawId, userId }));
  }

  buyFragment(order: RequestOf<typeof apis.buyFragment>) {
    return ask(apis.buyFragment, order);
  }
}
