/** The bindings of an earlier chat view. They have no behaviour, and no screen opens them. */
import { fullScreen, glyph, group, picture, plate, prefab, slab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { chatPicture } from '../chatArt';

/**
 * One size for both bubbles, so a change here reaches the partner's row and the player's row
 * alike.
 */
const BUBBLE = { w: 386, h: 72, fit: 'stretch' } as const;

export class RelatedChatItemTextOther extends bindingOf(
  prefab('ChatItemTextOther', {}, picture('chat_other', { ...BUBBLE, src: chatPicture('bubble-other') })),
) {}

/**
 * A `scale_x` of -1 mirrors the picture left to right, and it would mirror anything nested inside
 * it too.
 */
export class RelatedChatItemTextSelf extends bindingOf(
  prefab('ChatItemTextSelf', {}, picture('chat_self', { ...BUBBLE, src: chatPicture('bubble-own'), scale_x: -1 })),
) {}

/**
 * The rows' parent is `content`, inside `view`; of the two glyphs, the half-transparent one shows
 * first.
 */
export class RelatedChatNew extends bindingOf(
  fullScreen(
    'ChatNew',
    group('ScrollView', { pin: 'fill' }, plate('view', { pin: 'fill' }, group('content'))),
    slab(
      'top_bg',
      { w: 720, pin: { top: 0 } },
      group('Toggle4', { x: 270 }, glyph('img_1', 'chat', { alpha: 0.5 }), glyph('img_2', 'chat', { active: false })),
    ),
  ),
) {}
