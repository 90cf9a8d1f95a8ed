/** Two layouts that no view has taken up. */
import { dialogPanel, FULL_SCREEN, prefab, scrollArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

const gameInviteDialog = prefab(
  'GameInviteDialog',
  FULL_SCREEN,
  dialogPanel(
    'panel',
    { h: 860, title: 'room_seat_invite', close: 'closeBtn' },
    scrollArea('scrollView', { w: 576, h: 720, y: -28, content: 'content' }),
  ),
);

export class RelatedLonRoomView extends bindingOf(prefab('LonRoomView', FULL_SCREEN)) {}
export class RelatedGameInviteDialog extends bindingOf(gameInviteDialog) {}
