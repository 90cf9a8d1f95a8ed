import type { PlayerSummary, UserInfoCard } from '@/net/api/friends';
import type { Account } from '../core/Accounts';
import { id, integer, list } from '../core/checks';
import { progressOf } from '../core/levels';
import type { Server } from '../core/Server';
import { presence } from './friends/presence';

/** The blocks of a profile card. */
export enum Region {
  Base = 1,
  Rank,
  Stats,
  Collection,
  Gifts,
  Likes,
}

export interface Relation {
  friendShipStatus: number;
  personSignatureList?: string[];
}

const NOT_FRIENDS = 1;

/** How players appear to each other. Other features add their regions of the card. */
export function profiles(server: Server) {
  const { api, accounts, wallet } = server;
  const { statusOf } = server.use(presence);
  const careerOf = accounts.state('career', () => ({ playNum: 0, winNum: 0, winGold: 0, defeatNum: 0 }));
  const regions = new Map<Region, (viewed: Account, viewer: Account) => UserInfoCard>();

  function summaryOf(account: Account): PlayerSummary {
    const { userId, nickname, avatar, equipment } = account;
    const onlineStatus = statusOf(account);
    return { userId, nickname, avatar, presetAvatar: equipment.avatar, frameId: equipment.frame, onlineStatus };
  }

  const offer = {
    careerOf,
    regions,
    summaryOf,
    /** The friends feature knows better. */
    relationOf: (_viewed: Account, _viewer: Account): Relation => ({ friendShipStatus: NOT_FRIENDS }),
  };

  regions.set(Region.Base, (viewed, viewer) => ({
    userBaseInfo: {
      ...summaryOf(viewed),
      ...offer.relationOf(viewed, viewer),
      vipType: wallet.vipTypeOf(viewed),
      gender: viewed.gender,
      countryCode: viewed.country,
      level: progressOf(viewed.exp).level,
    },
  }));

  regions.set(Region.Stats, (viewed) => {
    const career = careerOf(viewed);
    const winRate = career.playNum ? Math.round((100 * career.winNum) / career.playNum) : 0;
    return { userStatsInfo: { ...career, coin: viewed.coin, winRate } };
  });

  api.route(
    '/user/profile/getUserInfoCard',
    { viewedUserId: id, loadingRegions: list(integer) },
    ({ account, body }) => {
      const viewed = accounts.get(body.viewedUserId);
      const blocks = body.loadingRegions.map((region) => regions.get(region)?.(viewed, account));
      return blocks.reduce<UserInfoCard>((card, block) => Object.assign(card, block), {});
    },
  );

  api.route('/user/profile/detail', { userId: id }, ({ account, body }) => {
    const viewed = accounts.get(body.userId);
    const { friendShipStatus } = offer.relationOf(viewed, account);
    return { ...summaryOf(viewed), userExtraInfo: { friendShipStatus, vipType: wallet.vipTypeOf(viewed) } };
  });

  api.route('/friend/listByUserIds', { userIds: list(integer) }, ({ body }) => ({
    userInfos: body.userIds
      .flatMap((userId) => accounts.find(userId) ?? [])
      .map((account) => ({
        ...summaryOf(account),
        vipType: wallet.vipTypeOf(account),
        rank: account.rank.rankCode,
      })),
  }));

  return offer;
}
