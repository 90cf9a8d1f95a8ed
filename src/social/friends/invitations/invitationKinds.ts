import { FriendInviteType } from '@/model/EnumLocator';
import type { BuddyVO } from '@/model/records/BuddyVO';
import { entranceOf } from '@/model/tables/TableQueriesShowings';

const { FRIEND, GAME, FRIEND_ASK, GAME_ASK, GAME_RACE_ASK } = FriendInviteType;

export type Subject = 'friendship' | 'room' | 'tournament';

export interface InvitationKind {
  subject: Subject;
  /** The language key of the word on a prompt's button. A row of a list has none. */
  arts?: string;
}

const KINDS: Record<FriendInviteType, InvitationKind> = {
  [FRIEND]: { subject: 'friendship' },
  [GAME]: { subject: 'room' },
  [FRIEND_ASK]: { subject: 'friendship', arts: 'btn_agree' },
  [GAME_ASK]: { subject: 'room', arts: 'btn_play' },
  [GAME_RACE_ASK]: { subject: 'tournament', arts: 'btn_play' },
};

export const kindOf = ({ type }: BuddyVO): InvitationKind | undefined => KINDS[type];

/** False for a kind, or a room's entrance, that this version of the game does not know. */
export function canBeAccepted(vo: BuddyVO): boolean {
  const subject = kindOf(vo)?.subject;
  return subject === 'room' ? entranceOf(vo.data.entranceId).data !== undefined : subject !== undefined;
}

/** Each kind of record names the same things differently. */
export function inviterOf({ data }: BuddyVO) {
  return {
    userId: data.fromUserId ?? data.inviterUserId,
    nickname: data.nickname ?? data.inviterNickname ?? '',
    avatar: data.avatar ?? data.inviterAvatar,
    locally: data.presetAvatar ?? data.fromPresetAvatar ?? data.inviterPresetAvatar,
    frame: data.frameId ?? data.fromFrameId ?? data.inviterFrameId,
  };
}
