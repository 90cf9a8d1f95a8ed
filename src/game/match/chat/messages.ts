/** The three kinds of message that players exchange at a table. */

import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { GameRoomChatReq } from '@/model/wire/ludo';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { isHost, reportNewcomer } from '../entrance';

export type ChatRecord = GameRoomChatReq;

/**
 * These numbers travel as `messageType`, so changing one breaks the exchange with other clients.
 */
export enum ChatKind {
  Text = 1,
  /** A language key, which each receiver translates. */
  Phrase = 2,
  /**
   * The content is an id from `EMOJI_IDS`; a receiver ignores any other.
   */
  Emoji = 3,
}

/** An id becomes part of an asset's address, so no other is ever accepted. */
export const EMOJI_IDS: readonly string[] = [
  'emj-angry',
  'emj-halo',
  'emj-proud',
  'emj-flower-addict',
  'emj-surprised',
  'emj-happy',
  'emj-cry',
  'emj-like',
  'emj-fist',
];

/**
 * Malformed UTF-8 turns into replacement characters and does not throw.
 */
export const contentOf = ({ payLoad }: ChatRecord): string => new TextDecoder().decode(payLoad);

/**
 * The sender's details are read from the model at the moment of the call, so a record should be
 * made just before it is sent.
 */
export function ownMessage(messageType: ChatKind, content: string): ChatRecord {
  const { roomId, battleId, user } = ModelLocator;
  return {
    roomId,
    battleId,
    fromUserId: user.userId,
    fromUserAvatar: user.avatar,
    fromUserName: user.nickname,
    fromFrameId: user.frame,
    fromPresetAvatar: user.locally,
    messageType,
    payLoad: new TextEncoder().encode(content),
  };
}

export function reportChatUse(kind: ChatKind): void {
  // Only a guest at a host's table counts here; the host's own messages do not.
  const withHost = entranceOf(ModelLocator.entranceId).gameType === GameMatchingType.Crush && !isHost();
  // An emoji is left out of this event, but can still count in the two below.
  if (kind !== ChatKind.Emoji) FirebaseAnalysis.analytics('social_use_chat');
  if (withHost) FirebaseAnalysis.analytics(FirebaseEventNames.crush_use_chat);
  reportNewcomer(FirebaseEventNames.newPlayer_use_chat);
}
