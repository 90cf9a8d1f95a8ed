/*
 * Links the invitation card's prefab path to its class, imported when first asked for, and types
 * its opening parameter as a `BuddyVO`.
 */
import type { PrefabTable } from '@/engine';
import type { BuddyVO } from '@/model/records/BuddyVO';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/friends/InvitingMsgDialog': async () => (await import('./InvitingMsgDialog')).InvitingMsgDialog,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.InvitingMessageDialog]: BuddyVO;
  }
}
