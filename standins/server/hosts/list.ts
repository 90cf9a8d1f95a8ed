/*
 * Answers three requests about hosts: a page of the grid, one host's record, and the address of a
 * greeting paid for in coins. The grid and the single record share one conversion, so a host looks
 * the same in both. Level, likes and status are worked out anew for each request.
 */
import type { CrushAnchor } from '@/net/api/chat';
import type { Account } from '../core/Accounts';
import { id, positive } from '../core/checks';
import { progressOf } from '../core/levels';
import { Failure, refuse } from '../core/Refusal';
import { gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { presence } from '../features/friends/presence';
import { likes } from '../features/profile/likes';
import { startup } from '../features/startup';
import { hosts } from './cast';

const [LARGEST_PAGE, LAST_PAGE] = [50, 1000];

/** The hosts as their grid shows them, and their paid greetings. */
export function hostList(server: Server): void {
  const { api, accounts, wallet } = server;
  const cast = server.use(hosts);
  const { statusOf } = server.use(presence);
  const { likesOf } = server.use(likes);
  const { config } = server.use(startup);

  // An unknown id and a player who is no host get the same refusal.
  function hostOf(userId: string): Account {
    const account = accounts.find(userId);
    return account?.host ? account : refuse('There is no such player.', Failure.NotFound);
  }

  function recordOf(host: Account): CrushAnchor {
    const { userId, nickname, gender, avatar, equipment, country } = host;
    const standing = { level: progressOf(host.exp).level, likeNum: likesOf(host).count, onlineStatus: statusOf(host) };
    // A preset of 0 becomes an empty string, which leaves the portrait to `avatar`.
    const presetAvatar = String(equipment.avatar || '');
    return { userId, nickname, gender, avatar, presetAvatar, countryCode: country, ...standing };
  }

  api.route('/crush/queryAnchorList', { pageNum: positive, pageSize: positive }, ({ body: { pageNum, pageSize } }) => {
    if (pageSize > LARGEST_PAGE || pageNum > LAST_PAGE) refuse('There is no such page.', Failure.BadRequest);
    // Pages count from 1: page 2 of 15 takes indexes 15 to 29, and a page past the end is empty.
    const page = cast.all().slice((pageNum - 1) * pageSize, pageNum * pageSize);
    return { crushAnchorList: page.map(recordOf) };
  });

  api.route('/crush/getCrushAnchor', { crushAnchorId: id }, ({ body }) => recordOf(hostOf(body.crushAnchorId)));

  api.route('/crush/getCrushVoice', { crushAnchorId: id }, ({ account, body }) => {
    // Found before the coins are spent, so a wrong id costs nothing.
    const host = hostOf(body.crushAnchorId);
    wallet.spend(account, gold(Number(config.crushCfgInfo?.voiceCoin ?? 0)));
    return { voiceUrl: cast.voiceUrlOf(host) };
  });
}
