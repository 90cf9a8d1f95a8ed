import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import type { DefaultInitConfig, UpdateInfo } from '@/net/api/account';
import type { ActivityConfig } from '@/net/api/hall';
import type { Account } from '../core/Accounts';
import { integer, text } from '../core/checks';
import type { Server } from '../core/Server';

const BLITZ = { gameType: GameMatchingType.Ordinary, gameMode: GameMatchingMode.QUICK };
const CLASSIC = { gameType: GameMatchingType.Ordinary, gameMode: GameMatchingMode.CLASSIC };
const MAGIC = { gameType: GameMatchingType.Ordinary, gameMode: GameMatchingMode.MAGIC };
const RANK = { gameType: GameMatchingType.Rank, gameMode: GameMatchingMode.QUICK };
const WITH_A_HOST = { gameType: GameMatchingType.Crush, gameMode: GameMatchingMode.MAGIC };

const DEFAULT_CONFIG = {
  gameMode: GameMatchingMode.QUICK,
  entranceNum: 2,
  goldRushUnlockLevel: 5,
  goldRushOpenEntrance: 0,
  livelyMarqueePullInterval: 600,
  newPlayerEntranceIdList: ['10001', '10001', '11001'],
  // The client shows two of a list at random, and a newcomer's way to the ladder must not be left to chance.
  recommendGamePlayMap: {
    afterNovice: [CLASSIC, RANK],
    forcedExit: [BLITZ, MAGIC, RANK],
    general: [BLITZ, CLASSIC, MAGIC, RANK, WITH_A_HOST],
  },
  crushCfgInfo: {
    crushViewOpen: true,
    crushLevelLimit: 1,
    inviteDiamond: '20',
    inviteDiamondDiscount: '0',
    voiceCoin: '100',
  },
} satisfies DefaultInitConfig;

/** What the client asks as it starts. Other features add their share of the two configurations here. */
export function startup({ api, now }: Server) {
  const config: DefaultInitConfig = structuredClone(DEFAULT_CONFIG);
  const version: UpdateInfo = { forceUpdate: false, needUpdate: false };
  const activities: ((account: Account) => ActivityConfig)[] = [];

  api.openRoute('/support/bizCfg/getTime', {}, now);
  api.openRoute('/support/bizCfg/versionComparison', {}, () => version);
  api.route('/support/bizCfg/getDefaultInitConfig', {}, () => config);
  api.route('/index/config', {}, ({ account }) => Object.assign({}, ...activities.map((part) => part(account))));

  // The stand-in keeps no device statistics, sends no push notifications and runs no newcomer calendar.
  api.openRoute('/index/client', { type: integer }, () => null);
  api.route('/user/profile/fcmTokenReport', { fcmToken: text }, () => null);
  api.route('/newUser/listSignInfoNew', {}, () => []);

  return { config, version, activities };
}
