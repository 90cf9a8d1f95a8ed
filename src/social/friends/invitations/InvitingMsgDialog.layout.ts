import type { BuddyVO } from '@/model/records/BuddyVO';
import { column, fullScreen, group } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { CARD_WIDTH } from './BuddyListItem.layout';

/** The cards hang below the place of the top banner, which may come with them. Nothing beside them takes a touch. */
const layout = fullScreen(
  'InvitingMsgDialog',
  column(
    'Stack',
    { w: CARD_WIDTH, gap: 0, anchor_y: 1, pin: { top: 160 } },
    group('fringeMc', { w: CARD_WIDTH, h: 0 }),
    column('popMc', { w: CARD_WIDTH, gap: 20 }),
  ),
);

export class RelatedInvitingMsgDialog extends bindingOf(layout)<BuddyVO> {}
