/** Two layouts that no view has taken up. */
import { dialog, fullScreen, scrollArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

/**
 * The names closeBtn and scrollView become fields of the bound class; the start view's test
 * expects both nodes directly inside the dialog's panel.
 */
const gameInviteDialog = dialog(
  'GameInviteDialog',
  { veil: 'layer', h: 860, title: 'room_friend_invite', close: 'closeBtn' },
  scrollArea('scrollView', { w: 576, h: 720, y: -28, content: 'content' }),
);

export class RelatedLonRoomView extends bindingOf(fullScreen('LonRoomView')) {}
export class RelatedGameInviteDialog extends bindingOf(gameInviteDialog) {}
