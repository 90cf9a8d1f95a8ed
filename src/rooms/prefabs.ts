import type { PrefabTable } from '@/engine';
import type { GameMatchingType } from '@/model/EnumLocator';
import type { UIID } from '@/model/UIID';
import type { InvitationParams } from '@/social/friends/inviting/sendInvitation';

export interface CreateRoomParams {
  /** A friend whom the room screen is to invite. */
  invite?: string;
}

export interface RoomInviteParams extends InvitationParams {
  /** A friend who was invited as the room was made. */
  invited?: string;
}

export interface RoomViewParams {
  /** Also the code that players pass on. */
  roomId: string;
  /** While it is empty, the seats wait for the room information. */
  entranceId: string;
  /** Makes the player ready unasked, unless it is false or 0. */
  autoReady?: boolean | number;
  /** A player to invite once the entry is accepted. */
  invite?: string;
  /** The room was made to play with `invite`, so its owner is not asked whom to invite. */
  fromPlayMsg?: '1';
}

export interface KickParams {
  roomId: string;
  gameType: GameMatchingType;
  playerUserId: string;
  playerNickName: string;
}

export default {
  'ui/listings/privacy/PrivacyCreate': async () => (await import('./entry/PrivacyCreate')).PrivacyCreate,
  'ui/listings/privacy/PrivacyJoin': async () => (await import('./entry/PrivacyJoin')).PrivacyJoin,
  'ui/listings/room/RoomCreate': async () => (await import('./entry/RoomCreate')).RoomCreate,
  'ui/listings/room/RoomJoin': async () => (await import('./entry/RoomJoin')).RoomJoin,
  'ui/listings/room/RoomInvite': async () => (await import('./invite/RoomInvite')).RoomInvite,
  'ui/listings/room/VIPView': async () => (await import('./lobby/VIPView')).VIPView,
  'ui/listings/room/VIPViewListItem': async () => (await import('./lobby/VIPViewListItem')).VIPViewListItem,
  'ui/listings/room/RoomView': async () => (await import('./room/RoomView')).RoomView,
  'ui/listings/room/KickPopUp': async () => (await import('./seat/KickPopUp')).KickPopUp,
  'ui/listings/room/StartView': async () => (await import('./start/StartView.layout')).RelatedStartView.layout,
  'ui/listings/room/LonRoomView': async () => (await import('./start/spareViews.layout')).RelatedLonRoomView.layout,
  'ui/listings/room/GameInviteDialog': async () =>
    (await import('./start/spareViews.layout')).RelatedGameInviteDialog.layout,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.PrivacyCreateDialog]: CreateRoomParams | undefined;
    [UIID.CreateRoom]: CreateRoomParams | undefined;
    [UIID.RoomInviteDialog]: RoomInviteParams | undefined;
    [UIID.RoomView]: RoomViewParams;
    [UIID.KickPopUp]: KickParams;
  }
}
