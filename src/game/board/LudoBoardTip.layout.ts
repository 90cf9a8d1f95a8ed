/*
 * Lays out a stretched bubble with two lines of translated text and a tail below its middle, and
 * derives a binding class from that layout for views to extend.
 */
import { COLORS, label, picture, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardPicture } from './boardArt';

const layout = prefab(
  'LudoBoardTip',
  {},
  picture(
    'panel',
    { src: BoardPicture.bubble, fit: 'stretch', w: 200, h: 92 },
    label('tipTxt1', { text: 'translate_128', size: 26, y: 19, color: COLORS.gold }),
    label('tipTxt2', { text: 'translate_129', size: 24, y: -12 }),
    picture('Tail', { src: BoardPicture.bubbleTail, y: -48 }),
  ),
);

export class RelatedLudoBoardTip extends bindingOf(layout) {}
