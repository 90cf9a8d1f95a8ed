/*
 * Copies two server replies into the shared ModelLocator, field by field, so that a partial reply
 * still leaves usable values. The configuration falls back to a freshly built default, the skins
 * to what the player already wears and then to a fixed id. The skins also go to storage.
 */
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { DefaultInitConfig } from '@/model/records/modelRecords';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { PIECE_SKINS_END } from '@/model/tables/itemIds';
import type { DefaultInitConfig as DefaultConfigReply } from '../api/account';
import type { Equipment } from '../api/backpack';
import { netPorts } from '../netPorts';

const DEFAULT_SKINS = {
  diceEquip: 103000,
  chessboardEquip: Exceptionals.DEFAULT_BOARD_EQUIP,
  chessEquip: 105000,
} as const;
export const SKIN_SLOTS = ['diceEquip', 'chessboardEquip', 'chessEquip'] as const;

/** Takes over the server's defaults. Whatever the reply lacks keeps the client's own default. */
export function applyDefaultConfig(reply: DefaultConfigReply): void {
  const config = ModelLocator.defaultInitCfg;
  // A fresh instance, so a field that a later reply lacks returns to the client's default and not
  // to what an earlier reply had set.
  const own = new DefaultInitConfig();
  config.inited = true;
  config.goldRushEntranceCfgMap = reply.goldRushEntranceCfgMap ?? own.goldRushEntranceCfgMap;
  config.goldRushOpenEntrance = reply.goldRushOpenEntrance ?? own.goldRushOpenEntrance;
  config.newPlayerEntranceIdList = reply.newPlayerEntranceIdList ?? own.newPlayerEntranceIdList;
  for (const key of ['goldRushUnlockLevel', 'gameMode', 'entranceNum', 'livelyMarqueePullInterval'] as const) {
    // Only null and undefined fall back here, so a game mode of '0' becomes 0 and stays.
    config[key] = Number(reply[key] ?? own[key]);
  }
  Object.assign(config.obtainChatRoomConfig, reply.obtainChatRoomConfig);
  Object.assign(config.obtainPublicChatConfig, reply.obtainPublicChatConfig);
  Object.assign(config.crushCfgInfo, reply.crushCfgInfo);
}

/** Puts on the skins that the server names, and remembers them for offline play. */
export function applyEquipment(reply: Equipment): void {
  const { user } = ModelLocator;
  // Here 0 and NaN fall through as well: a reply of 0 while 103005 is worn keeps 103005.
  for (const slot of SKIN_SLOTS) user[slot] = Number(reply[slot]) || user[slot] || DEFAULT_SKINS[slot];
  // Runs after the fallbacks, so a worn piece id outside the range is replaced too, before the
  // loop below stores it.
  if (user.chessEquip < DEFAULT_SKINS.chessEquip || user.chessEquip >= PIECE_SKINS_END) {
    netPorts.phone?.analytics('error-chess-equip', { userId: ModelLocator.userId, equip: user.chessEquip });
    user.chessEquip = DEFAULT_SKINS.chessEquip;
  }
  ModelLocator.matchingInfo.chessboardEquip = reply.chessboardEquip;
  for (const slot of SKIN_SLOTS) veltro.storage.set(slot, user[slot]);
}
