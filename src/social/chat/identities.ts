/** The profiles that the chat does not ask the server for. */

import { LanguageData } from '@/framework/language/LanguageData';
import { ModelLocator } from '@/model/ModelLocator';
import { DEFAULT_PORTRAIT } from '@/model/tables/itemIds';
import type { ChatUserInfo } from '@/net/api/chat';

const DEFAULT_FRAME = 102000;

/**
 * The portrait and frame stay as the constants hold them here; blankIdentity turns both into
 * strings, so the two forms are not interchangeable where a type is checked.
 */
export function shortBlankIdentity(): ChatUserInfo {
  const looks = { avatar: '', presetAvatar: DEFAULT_PORTRAIT, frameId: DEFAULT_FRAME };
  return { userId: '', nickname: '', ...looks, vipType: 0, onlineStatus: 1, rank: 6 };
}

/**
 * The later spread wins: the frame 102000 of the short form becomes '102000' here, while its name,
 * rank and status are carried over unchanged.
 */
export function blankIdentity(): ChatUserInfo {
  const looks = { presetAvatar: String(DEFAULT_PORTRAIT), frameId: String(DEFAULT_FRAME) };
  return { ...shortBlankIdentity(), ...looks, accountType: '', gender: 0, level: 0, isAnchor: 0, isCrush: 0 };
}

export function officialIdentity(): ChatUserInfo {
  return { ...blankIdentity(), nickname: LanguageData.getLangByID('translate_130') };
}

/**
 * The id is made a number, and a frameId that is missing or not numeric becomes 0 rather than NaN.
 * The user's extraInfo and its playerRank must be loaded by then, as both are read without a
 * check.
 */
export function ownIdentity() {
  const { userId, avatar, locally, nickname, extraInfo } = ModelLocator.user;
  return {
    userId: Number(userId),
    avatar,
    presetAvatar: locally,
    frameId: Number(extraInfo.frameId) || 0,
    nickname,
    vipType: extraInfo.vipType,
    rank: extraInfo.playerRank.rankCode,
  };
}
