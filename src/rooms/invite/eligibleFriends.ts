/** Which friends the invitation dialog offers. */
import { latinDigits } from '@/engine/text/latinDigits';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { OnlineStatus } from '@/model/records/players';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { FriendRecord } from '@/net/api/friends';
import { InviteeVO } from '@/social/friends/InviteeVO';
import type { RoomInviteParams } from '../prefabs';

/**
 * Decides by the kind of table the player is at. A VIP room takes members, or everyone while
 * `FreeVIP` is set; a private room takes everyone; any other kind takes nobody. A record without
 * `vipType` counts as no member.
 */
function mayJoinTheRoom({ vipType = 0 }: FriendRecord): boolean {
  const { gameType } = entranceOf(ModelLocator.entranceId);
  if (gameType === GameMatchingType.VIP) return ModelLocator.FreeVIP || vipType > 0;
  return gameType === GameMatchingType.Privacy;
}

/** The records are fresh, so only the friend who was invited with the room keeps a mark. */
export function eligibleFriends(
  friends: readonly FriendRecord[],
  { isRaceGame, invited }: RoomInviteParams,
): InviteeVO[] {
  // A tournament skips the check of the room, but its friends must be in the hall as well.
  return friends
    .filter((friend) => friend.onlineStatus === OnlineStatus.InHall && (isRaceGame || mayJoinTheRoom(friend)))
    .map((friend) => Object.assign(new InviteeVO(friend), { invited: String(friend.userId) === invited }));
}

/**
 * Digits are converted for the id only, while names are compared without regard to case. An empty
 * text matches everyone, since every string includes it.
 */
export function matchesSearch({ data: { userId, nickname } }: InviteeVO, text: string): boolean {
  return String(userId).includes(latinDigits(text)) || nickname.toLowerCase().includes(text.toLowerCase());
}
