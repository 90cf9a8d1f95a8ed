/*
 * Builds what one player sees of another: the card, the shorter detail and the entries of a list.
 * The card is put together from regions, each a function in a shared map, to which other features
 * add their own. summaryOf supplies the fields common to all three replies. The returned offer is
 * also how another feature can replace the rule for how two players are related.
 */
import { Friendship, type PlayerSummary, Region, type UserInfoCard } from '@/net/api/friends';
import { type Account, hostMarksOf } from '../core/Accounts';
import { id, integer, list } from '../core/checks';
import { progressOf } from '../core/levels';
import type { HttpRequest } from '../core/Router';
import type { Server } from '../core/Server';
import { presence } from './friends/presence';
import { giftRecordUrl } from './profile/giftRecordPage';
import { careerBefore } from './profile/pasts';

type Headers = HttpRequest['headers'];

export interface Relation {
  friendShipStatus: Friendship;
}

/** Neither a stranger nor a friend, so one's own card offers neither to add nor to remove. */
const ONESELF: Relation = { friendShipStatus: Friendship.Oneself };

/**
 * A whole of zero gives 0 instead of NaN, so a newcomer without matches has a rate. 2 of 3 gives
 * 67.
 */
export const percent = (part: number, whole: number) => (whole ? Math.round((100 * part) / whole) : 0);

/** Who invites, as an invitation to a room or a tournament tells it. */
export const inviterOf = ({ userId, nickname, avatar, equipment }: Account) => ({
  inviterUserId: userId,
  inviterNickname: nickname,
  inviterAvatar: avatar,
  inviterPresetAvatar: equipment.avatar,
  inviterFrameId: equipment.frame,
});

/** How players appear to each other. Other features add their regions of the card. */
export function profiles(server: Server) {
  const { api, accounts, wallet } = server;
  const { statusOf } = server.use(presence);
  // The factory takes the account, so a robot's career starts with its invented past and a
  // person's at zero.
  const careerOf = accounts.state('career', careerBefore);
  const labelsOf = accounts.state('labels', () => ({ personSignatureList: [] as string[] }));
  const regions = new Map<Region, (viewed: Account, viewer: Account, headers: Headers) => UserInfoCard>();

  function summaryOf(account: Account): PlayerSummary {
    const { userId, nickname, avatar, equipment } = account;
    const onlineStatus = statusOf(account);
    return { userId, nickname, avatar, presetAvatar: equipment.avatar, frameId: equipment.frame, onlineStatus };
  }

  // This object is shared and may be changed: a feature that assigns its own relationOf here
  // replaces the default below.
  const offer = {
    careerOf,
    labelsOf,
    regions,
    summaryOf,
    /** The friends feature knows better. */
    relationOf: (_viewed: Account, _viewer: Account): Relation => ({ friendShipStatus: Friendship.None }),
  };

  // Reads offer.relationOf at each call, so a replacement made after this setup still counts.
  // One's own card is settled first and never reaches it.
  const relationOf = (viewed: Account, viewer: Account) =>
    viewed === viewer ? ONESELF : offer.relationOf(viewed, viewer);

  // The gift record link appears only when a host views her own card; others get undefined in its
  // place.
  regions.set(Region.Base, (viewed, viewer, headers) => ({
    userBaseInfo: {
      ...summaryOf(viewed),
      ...relationOf(viewed, viewer),
      ...labelsOf(viewed),
      ...hostMarksOf(viewed),
      anchorGiftRecordUrl: viewed.host && viewed === viewer ? giftRecordUrl(headers) : undefined,
      promoter: viewed.promoter ? 1 : 0,
      vipType: wallet.vipTypeOf(viewed),
      gender: viewed.gender,
      countryCode: viewed.country,
      level: progressOf(viewed.exp).level,
    },
  }));

  // The coins are the account's present balance, put beside the career's stored figures.
  regions.set(Region.Stats, (viewed) => {
    const career = careerOf(viewed);
    const winRate = percent(career.winNum, career.playNum);
    return { userStatsInfo: { ...career, coin: viewed.coin, winRate } };
  });

  api.route(
    '/user/profile/getUserInfoCard',
    { viewedUserId: id, loadingRegions: list(integer) },
    ({ account, body, headers }) => {
      const viewed = accounts.get(body.viewedUserId);
      // A region that nobody has registered gives undefined, which Object.assign skips, so asking
      // for it is harmless and the other blocks still arrive.
      const blocks = body.loadingRegions.map((region) => regions.get(region)?.(viewed, account, headers));
      // Merging starts from a new object, so no block is altered. If two blocks held the same
      // top-level key, the later one asked for would win.
      return blocks.reduce<UserInfoCard>((card, block) => Object.assign(card, block), {});
    },
  );

  // Here the relation sits inside userExtraInfo, whereas the card has it beside the base fields.
  api.route('/user/profile/detail', { userId: id }, ({ account, body }) => {
    const viewed = accounts.get(body.userId);
    const { friendShipStatus } = relationOf(viewed, account);
    const userExtraInfo = { friendShipStatus, vipType: wallet.vipTypeOf(viewed) };
    return { ...summaryOf(viewed), ...hostMarksOf(viewed), userExtraInfo };
  });

  api.route('/friend/listByUserIds', { userIds: list(integer) }, ({ body }) => ({
    userInfos: accounts.among(body.userIds).map((account) => ({
      ...summaryOf(account),
      ...hostMarksOf(account),
      vipType: wallet.vipTypeOf(account),
      rank: account.rank.rankCode,
    })),
  }));

  return offer;
}
