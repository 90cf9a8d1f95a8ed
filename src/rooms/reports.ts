/** The analytics events that several of the rooms' screens send alike. */
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { NativeUtils } from '@/platform/NativeUtils';

/** Something done inside a room, under the name of the room's kind. Elsewhere nothing is sent. */
export function reportInRoom(action: 'seat_invite' | 'friend_search' | 'friend_invite' | 'copy_code'): void {
  const { gameType } = ModelLocator;
  if (gameType === GameMatchingType.VIP) NativeUtils.General.analytics({ vip_room: action }, `vip_${action}`);
  if (gameType === GameMatchingType.Privacy) NativeUtils.General.analytics({ privacy: action }, `privacy_${action}`);
}

/** A button of the VIP lobby, or of one of its dialogs. */
export function reportVipButton(group: string, button: string): void {
  NativeUtils.General.analytics({ vip_page_btn: button }, group);
}
