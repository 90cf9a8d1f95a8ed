/*
 * Lays out the add-friend dialog: the id field on top, the list of recommended players below it, a
 * hint for an empty batch, and the footer button that asks for another.
 */
import { button, dialog, emptyState, footerY } from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import { popUpOf } from '@/ui/view/bindingOf';
import { DIALOG_ROW } from '../rows/playerRow.layout';
import { FriendMoreItem } from './FriendMoreItem';
import { idField } from './idField.layout';

/**
 * Used for both the dialog and `footerY`, so the button follows when the height changes.
 */
const HEIGHT = 1000;

const layout = dialog(
  'FriendMoreDialog',
  {
    veil: 'layer',
    h: HEIGHT,
    title: 'friend_more',
    caption: 'titleTxt',
    tone: 'blue',
    close: 'closeBtn',
    footer: true,
  },
  idField('friendIdBg', DIALOG_ROW.w + 20, { y: 380 }),
  virtualList('scrollView', { w: DIALOG_ROW.w, h: 660, y: -2, gap: 0, item: FriendMoreItem }),
  emptyState('nobody', { text: 'friend_nobody_new', caption: 'tipsTxt', active: false }),
  button('anotherBtn', { tone: 'orange', caption: 'anotherTxt', w: 360, y: footerY(HEIGHT), greyWhenDisabled: true }),
);

export class RelatedFriendMoreDialog extends popUpOf(layout) {}
