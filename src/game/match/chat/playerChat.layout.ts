/*
 * Lays out the nodes of a seat's speech bubble and hands them to `PlayerChatReflex`, which places,
 * fills and times them. The anchor starts inactive, so nothing shows before the first message.
 */
import { type Blueprint, RichText, Skeleton } from '@/engine';
import { COLORS, group, link, type Placement, picture, richText, skeleton, use } from '@/ui/kit';
import { ChatPicture } from './chatArt';
import { PlayerChatReflex } from './PlayerChatReflex';

/** A seat's speech bubble, about the middle of its portrait. Directions run clockwise from the bottom left seat. */
export function playerChat(seatDir = -1, placement: Placement = {}): Blueprint {
  // The links find their nodes by name in the group below, so a node and its link must be renamed
  // together.
  const bubble = use(PlayerChatReflex, {
    seatDir,
    anchor: link('Anchor'),
    chatBg: link('Bubble'),
    arrow: link('Tail'),
    richText: link('Words', RichText),
    emojiSke: link('Emoji', Skeleton),
  });
  return group(
    'PlayerChat',
    { ...placement, with: [bubble] },
    group(
      'Anchor',
      { active: false },
      picture('Bubble', { src: ChatPicture.bubble, fit: 'stretch' }),
      picture('Tail', { src: ChatPicture.bubbleTail, anchor_y: 1 }),
      richText('Words', { color: COLORS.ink, align: 'center' }),
      skeleton('Emoji', { scale: 1.2 }),
    ),
  );
}
