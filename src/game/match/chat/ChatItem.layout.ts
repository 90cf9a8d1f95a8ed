/*
 * Builds the row for one chat message: the avatar with its nickname, and a bubble that grows in
 * height with its text. The row is laid out for a message from someone else, with avatar and tail
 * at the left, and the view moves them for the player's own. It starts transparent so that the
 * view can fade it in.
 */
import { Layout, Sprite } from '@/engine';
import { COLORS, column, group, kitPicture, label, picture, prefab, tapArea, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ChatPicture } from './chatArt';
import type { ChatRecord } from './messages';

export const ROW_WIDTH = 660;
export const BUBBLE_PADDING = 16;
const BUBBLE_WIDTH = 380;

/**
 * The report button is centred at 190 + 44 = 234, so its left edge at 210 stands 20 clear of the
 * bubble.
 */
const layout = prefab(
  'ChatItem',
  { w: ROW_WIDTH, opacity: 0, with: [use(Layout, { type: 'vertical', resize: 'container' })] },
  // These two rows have no height: what they hold hangs beside the bubble.
  group(
    'Avatar',
    { w: ROW_WIDTH },
    group(
      'avatarCont',
      { w: 76, y: -50, pin: { left: 33 } },
      group('avatarMc', { scale: 0.7 }),
      label('nickTxt', { y: -56, w: 132, size: 20, color: COLORS.softInk }),
    ),
  ),
  group('fillingMc', { h: 20 }),
  column(
    'chatCont',
    { w: BUBBLE_WIDTH, gap: 0, padding: BUBBLE_PADDING, with: [use(Sprite, { picture: kitPicture('plate-24') })] },
    group(
      'Arrow',
      { w: BUBBLE_WIDTH },
      picture('arrowMc', { src: ChatPicture.rowTail, w: 30, h: 28, y: -18, pin: { left: -26 } }),
      tapArea('warnBtn', { src: ChatPicture.report, w: 48, h: 48, x: BUBBLE_WIDTH / 2 + 44, y: -18 }),
    ),
    label('chatTxt', { w: BUBBLE_WIDTH - 44, overflow: 'grow', align: 'left', color: COLORS.ink }),
  ),
  group('buttonMc', { h: 1 }),
);

export class RelatedChatItem extends bindingOf(layout)<ChatRecord> {}
