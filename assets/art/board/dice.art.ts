/*
 * Turns every row of DICE_SKINS into a rolling die and a six effect, and adds an animated icon for
 * the few listed ids. The basic die goes to folders of its own.
 */
import { type ArtTable, each } from '../lib';
import { DICE_SKINS, diceIconSkeleton, diceSkeleton, sixSkeleton } from './diceSkins';

/**
 * Ids are strings here because Object.entries returns string keys; a number would never match
 * them.
 */
const BASIC = '103000';
const WITH_LIVING_ICONS = ['103014', '103015'];
const skins = Object.entries(DICE_SKINS);

export default {
  ...each(skins, ([id, skin]) => [
    `${id === BASIC ? 'ui/gui/common/spine/props' : 'dice'}/dice-${id}`,
    diceSkeleton(skin),
  ]),
  ...each(skins, ([id, skin]) => [
    `${id === BASIC ? 'ui/gui/common/spine/effect' : 'dice-super'}/dice-super-${id}`,
    sixSkeleton(skin),
  ]),
  ...each(
    skins.filter(([id]) => WITH_LIVING_ICONS.includes(id)),
    ([id, skin]) => [`prop/sp-prop-${id}`, diceIconSkeleton(skin)],
  ),
} satisfies ArtTable;
