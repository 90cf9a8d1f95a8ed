/*
 * Lays out a banner of 688 by 136 with an avatar holder, a heart, two lines of text, a view button
 * and a closing cross. The node names, such as nickTxt and viewBtn, are the members that
 * FriendAddSucReflex reads through the class at the end, so a name changed here must change there
 * too.
 */
import { BlockInput } from '@/engine';
import type { FriendAddedPopup } from '@/model/records/popupMessages';
import { button, COLORS, glyph, group, label, notice, picture, prefab, tapArea, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { friendsPicture } from '../friendsArt';

const SIZE = { w: 688, h: 136 };
const WORDS = { x: -40, w: 330, align: 'left' } as const;

/**
 * The panel starts at opacity 0, so it stays invisible until its opacity is raised; the reflex
 * starts fadeThrough as its last step.
 */
const layout = prefab(
  'FriendAddSuc',
  SIZE,
  notice(
    'panel',
    { ...SIZE, opacity: 0, turns: 'children', with: [use(BlockInput)] },
    group('avaMc', { x: -274, scale: 0.86 }),
    picture('Heart', { src: friendsPicture('heart'), x: -234, y: -36, size: 44, motion: 'pulse' }),
    label('nickTxt', { ...WORDS, y: 22, size: 30, color: COLORS.gold }),
    label('tipsTxt', { ...WORDS, y: -22, size: 25, text: 'friend_added' }),
    button('viewBtn', { x: 202, w: 132, h: 68, text: 'translate_174', caption: 'viewTxt' }),
    tapArea('closeBtn', { x: 306, w: 60, h: 72 }, glyph('Cross', 'close', { size: 34, color: COLORS.mist })),
  ),
);

export class RelatedFriendAddSuc extends bindingOf(layout)<Partial<FriendAddedPopup>> {}
