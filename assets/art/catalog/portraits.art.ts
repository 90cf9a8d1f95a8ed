/*
 * Draws the face of each player and host and files it under the texture paths of avatars and prop
 * icons. A portrait's id is its place in PLAYERS plus a fixed base, and that id looks up the
 * quality that decides how the face is drawn. The finished picture is then reused for the avatar,
 * the numbered copy and the round icon.
 */
import props from '../../config/game/PropsList.json';
import { alone, circle, clip, each, place, shadow, soft, svg, under, vertical } from '../lib';
import { HOSTS, likeness, PLAYERS } from './people';

const FIRST_PORTRAIT = 106000;
const SIZE = 128;
const RAREST = 3;
/** The default portrait and the free ones also go by their number. */
const BY_NUMBER = 7;

/**
 * JSON keys are strings, so they become numbers here; otherwise the lookup by numeric id would
 * find nothing.
 */
const qualities = new Map(Object.entries(props).map(([id, { quality }]) => [Number(id), quality]));

/**
 * The order of PLAYERS fixes the ids: the third person gets 106002. An id missing from the list
 * counts as not rarest.
 */
const portraits = PLAYERS.map((person, index) => {
  const id = FIRST_PORTRAIT + index;
  return { id, picture: svg(SIZE, SIZE, likeness(person, SIZE, qualities.get(id) === RAREST)) };
});

export default under('ui/gui/common/texture', {
  // Most faces that one meets are free ones.
  ...each(portraits, ({ id, picture }, index) => [
    `avatars/${id}`,
    { ...picture, sheet: index < BY_NUMBER ? 'free' : 'earned' },
  ]),
  ...each(portraits.slice(0, BY_NUMBER), ({ picture }, index) => [`avatar-${index}`, { ...picture, sheet: 'free' }]),
  ...each(HOSTS, (person, index) => [
    `avatarCrush/crush-${index + 1}`,
    alone(soft(svg(240, 240, likeness(person, 240)), 1.25)),
  ]),
  ...each(portraits, ({ id, picture }) => [
    `props/icon-prop-${id}`,
    alone(
      svg(
        140,
        140,
        shadow(3, circle(70, 68, 63, vertical('#fff', '#D9CFF5'))),
        clip(circle(70, 68, 58, '#fff'), place(picture, 70, 68, 116)),
      ),
    ),
  ]),
});
