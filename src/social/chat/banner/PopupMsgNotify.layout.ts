import type { PopupMessage } from '@/model/records/popupMessages';
import { column, fullScreen, group } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

/** Nothing here takes a touch, so the screen beneath stays in use. A banner brings its own width and height. */
const layout = fullScreen(
  'PopupMsgNotify',
  column(
    'panel',
    { w: 720, gap: 0, anchor_y: 1, pin: { top: 12 } },
    group('fringeMc', { w: 720, h: 0 }),
    column('container', { w: 720, gap: 8 }),
  ),
);

export class RelatedPopupMsgNotify extends bindingOf(layout)<PopupMessage> {}
