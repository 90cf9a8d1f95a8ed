/*
 * Lays out one seat of a room as a 108 by 128 prefab: a dim disc with a faint user glyph, an
 * avatar group over it and the nickname below.
 */
import type { RoomPlayer } from '@/net/api/rooms';
import { COLORS, glyph, group, kitPicture, label, picture, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

const layout = prefab(
  'HeadView',
  { w: 108, h: 128 },
  picture(
    'Socket',
    { src: kitPicture('disc'), size: 88, y: 14, color: COLORS.well, alpha: 0.5 },
    glyph('Nobody', 'user', { size: 44, alpha: 0.25 }),
  ),
  group('avatarMc', { y: 14 }),
  label('nickTxt', { y: -52, w: 106, size: 20 }),
);

export class RelatedHeadView extends bindingOf(layout)<RoomPlayer | undefined> {}
