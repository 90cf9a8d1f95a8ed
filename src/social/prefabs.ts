/*
 * Ties prefab paths to the code that drives them, and screens to the parameters they take. Each
 * entry is a function that imports its module when called, and the imports above the table are
 * types only, so loading the table loads none of the views. When HostTaskView asks for
 * 'ui/listings/crush/HostTask', for example, the entry of that path yields WishBar. The second
 * half exists for the compiler alone.
 */
import type { PrefabTable } from '@/engine';
import type { FriendInviteType } from '@/model/EnumLocator';
import type { BuddyVO } from '@/model/records/BuddyVO';
import type { PopupMessage } from '@/model/records/popupMessages';
import type { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';
import type { ChatRoomPopUpParams } from './chat/openConversation';
import type { PlayerInfoParams } from './friends/card/PlayerInfo.layout';
import type { GiftEffectParams } from './friends/gifts/EffectPopUp.layout';
import type { GiftFlightParams } from './friends/gifts/GiftPlaying.layout';
import type { GiftPopUpParams } from './friends/gifts/giftParams';
import type { PlayerInfoEditParams } from './friends/profile/PlayerInfoEdit.layout';
import type { ReportParams } from './friends/report/ReportDialog.layout';

/**
 * The key must be the exact path that callers load, and the compiler rejects a path listed twice.
 * `satisfies` checks the entries against PrefabTable without widening the type of the export, so
 * the single paths stay known. Most entries give a class; ChatRoom gives its layout instead. Two
 * entries may name one module, as the list and the item of CrushMessageList do: it is evaluated
 * once and kept. Write new entries with `import()` inside the function, since a plain import at
 * the top would load the view together with the table.
 */
export default {
  'ui/listings/popupMsg/PopupMsgNotify': async () => (await import('./chat/banner/PopupMsgNotify')).PopupMsgNotify,
  'ui/listings/popupMsg/PopupMsgChat': async () =>
    (await import('./chat/banner/PopupMsgChatReflex')).PopupMsgChatReflex,
  'ui/listings/friends/MessageList': async () => (await import('./chat/messages/MessageListReflex')).MessageListReflex,
  'ui/listings/friends/items/MessageListItem2': async () =>
    (await import('./chat/messages/MessageListItem2')).MessageListItem2,
  'ui/gui/chat/prefab/ChatRoom': async () => (await import('./chat/room/ChatRoom.layout')).layout,
  'ui/listings/chat/ChatRoomPopUp': async () => (await import('./chat/room/ChatRoomPopUp')).ChatRoomPopUp,
  'ui/gui/friends/prefab/FriendAddSuc': async () =>
    (await import('./friends/banner/FriendAddSucReflex')).FriendAddSucReflex,
  'ui/listings/friends/FriendInviteDialog': async () =>
    (await import('./friends/buddies/FriendInviteDialog')).FriendInviteDialog,
  'ui/listings/info/PlayerInfo': async () => (await import('./friends/card/PlayerInfo')).PlayerInfo,
  'ui/listings/facebookGuide/FacebookGuide': async () =>
    (await import('./friends/facebook/FacebookGuide')).FacebookGuide,
  'ui/listings/gift/GiftPopUp': async () => (await import('./friends/gifts/GiftPopUp')).GiftPopUp,
  'ui/listings/common/EffectPopUp': async () => (await import('./friends/gifts/EffectPopUp')).EffectPopUp,
  'ui/listings/hall/GiftPlaying': async () => (await import('./friends/gifts/GiftPlayingReflex')).GiftPlayingReflex,
  'ui/listings/friends/InvitingMsgDialog': async () =>
    (await import('./friends/invitations/InvitingMsgDialog')).InvitingMsgDialog,
  'ui/listings/h5FriendInvite/H5FriendInvite': async () =>
    (await import('./friends/inviting/H5FriendInvite')).H5FriendInvite,
  'ui/listings/friends/FriendMoreDialog': async () =>
    (await import('./friends/more/FriendMoreDialog')).FriendMoreDialog,
  'ui/listings/hall/pages/FriendsPage': async () =>
    (await import('./friends/page/FriendsPageReflex')).FriendsPageReflex,
  'ui/listings/info/PlayerInfoEdit': async () => (await import('./friends/profile/PlayerInfoEdit')).PlayerInfoEdit,
  'ui/listings/info/SelectGender': async () => (await import('./friends/profile/SelectGender')).SelectGender,
  'ui/listings/hall/CountrySelect': async () => (await import('./friends/profile/CountrySelect')).CountrySelect,
  'ui/listings/common/ReportDialog': async () => (await import('./friends/report/ReportDialog')).ReportDialog,
  'ui/listings/crush/CrushSpouseView': async () => (await import('./hosts/grid/CrushSpouseView')).CrushSpouseView,
  'ui/listings/crush/item/CrusherItem': async () => (await import('./hosts/grid/CrusherItem')).CrusherItem,
  'ui/listings/crush/CrushPeoplePage': async () =>
    (await import('./hosts/people/CrushPeoplePageReflex')).CrushPeoplePageReflex,
  'ui/listings/crush/item/CrushPeopleItem': async () =>
    (await import('./hosts/people/CrushPeopleItemReflex')).CrushPeopleItemReflex,
  'ui/listings/crush/CrushRoom': async () => (await import('./hosts/page/CrushRoom')).CrushRoom,
  'ui/listings/crush/CrushMatching': async () => (await import('./hosts/waiting/CrushMatching')).CrushMatching,
  'ui/listings/crush/HostTask': async () => (await import('./hosts/wish/WishBar')).WishBar,
  'ui/listings/friends/CrushMessageList': async () =>
    (await import('./hosts/messages/CrushMessageList')).CrushMessageList,
  'ui/listings/friends/items/CrushMessageListItem': async () =>
    (await import('./hosts/messages/CrushMessageList')).CrushMessageListItem,
  'ui/listings/poster/PosterCrush': async () => (await import('./hosts/poster/PosterCrush')).PosterCrush,
} satisfies PrefabTable;

/**
 * Merges into the shared interface, keyed by screen, so that each screen's parameters are typed
 * next to the views that read them. The keys need UIID only as a type, which is why `import type`
 * is enough.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.PopupMsgNotify]: PopupMessage;
    [UIID.ChatRoomPopUp]: ChatRoomPopUpParams;
    /**
     * Narrowed to two members of the enum; another value does not compile.
     */
    [UIID.DialogFriendInvite]: FriendInviteType.FRIEND | FriendInviteType.GAME;
    [UIID.PlayerInfoNew]: PlayerInfoParams;
    [UIID.GiftPopUp]: GiftPopUpParams;
    [UIID.EffectPopUp]: GiftEffectParams;
    [UIID.GiftPlaying]: GiftFlightParams;
    /**
     * The same record that the notice APP_FRIENDS_INVITING_MESSAGE_IN carries, so it can be passed
     * on unchanged.
     */
    [UIID.InvitingMessageDialog]: BuddyVO;
    [UIID.PlayerInfoEdit]: PlayerInfoEditParams;
    /**
     * Wrapped in an object here, whereas the event GenderRe carries the bare number.
     */
    [UIID.SelectGender]: { gender: number };
    /**
     * Nothing or an empty object: `never` refuses every property that has a value.
     */
    [UIID.CountrySelect]: Record<string, never> | undefined;
    /**
     * May be undefined, so whatever reads it has to cope with a report that names nothing.
     */
    [UIID.ReportDialog]: ReportParams | undefined;
    /**
     * The room and the matching screen take the same type, so one anchor can be handed from one to
     * the other.
     */
    [UIID.CrushRoom]: CrushAnchor;
    [UIID.CrushMatching]: CrushAnchor;
  }
}
