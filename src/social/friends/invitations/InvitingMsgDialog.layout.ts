import type { BuddyVO } from '@/model/records/BuddyVO';
import { column, FULL_SCREEN, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { CARD_WIDTH } from './BuddyListItem.layout';

/** The cards leave the top row of the screen beneath in reach, and nothing beside them takes a touch. */
const layout = prefab(
  'InvitingMsgDialog',
  FULL_SCREEN,
  column('popMc', { w: CARD_WIDTH, gap: 20, anchor_y: 1, pin: { top: 112 } }),
);

export class RelatedInvitingMsgDialog extends bindingOf(layout)<BuddyVO> {}
