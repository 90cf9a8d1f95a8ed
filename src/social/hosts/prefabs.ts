/*
 * Maps prefab paths to loaders of their view classes and states which parameter each of the
 * screens takes. A loader imports its module when it is called, so the code of a view is not
 * fetched before its prefab is wanted.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';

/**
 * The path is the key and need not resemble the class behind it: HostTask, for one, loads WishBar.
 * The satisfies clause checks the table and still keeps the exact paths in its type.
 */
export default {
  'ui/listings/crush/CrushSpouseView': async () => (await import('./grid/CrushSpouseView')).CrushSpouseView,
  'ui/listings/crush/item/CrusherItem': async () => (await import('./grid/CrusherItem')).CrusherItem,
  'ui/listings/crush/CrushPeoplePage': async () =>
    (await import('./people/CrushPeoplePageReflex')).CrushPeoplePageReflex,
  'ui/listings/crush/item/CrushPeopleItem': async () =>
    (await import('./people/CrushPeopleItemReflex')).CrushPeopleItemReflex,
  'ui/listings/crush/CrushRoom': async () => (await import('./page/CrushRoom')).CrushRoom,
  'ui/listings/crush/CrushMatching': async () => (await import('./waiting/CrushMatching')).CrushMatching,
  'ui/listings/crush/HostTask': async () => (await import('./wish/WishBar')).WishBar,
  'ui/listings/friends/CrushMessageList': async () => (await import('./messages/CrushMessageList')).CrushMessageList,
  'ui/listings/friends/items/CrushMessageListItem': async () =>
    (await import('./messages/CrushMessageListItem')).CrushMessageListItem,
  'ui/listings/poster/PosterCrush': async () => (await import('./poster/PosterCrush')).PosterCrush,
} satisfies PrefabTable;

/**
 * The room and the waiting screen cannot do without the host they show; undefined marks a screen
 * that takes no parameter.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.CrushSpouseView]: undefined;
    [UIID.CrushRoom]: CrushAnchor;
    [UIID.CrushMatching]: CrushAnchor;
    [UIID.CrushMessageList]: undefined;
    [UIID.PosterCrush]: undefined;
  }
}
