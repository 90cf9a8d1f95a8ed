import { centred, each, shadow, soft, under } from '../lib';
import { CHESTS, closedChest } from './chests';

/** The server names a chest by its grade, or by an id this much higher. */
const CHEST_IDS = 2000;

const addressesOf = (grade: number) => [
  `common/texture/props/icon-prop-chest-${grade}`,
  `common/texture/props/icon-prop-chest-${CHEST_IDS + grade}`,
  `rankMatch/texture/chest/rm-chest-${grade}`,
];

/** No screen shows it at more than 112 units, for which fewer pixels do. */
const icons = CHESTS.flatMap((chest) => {
  const icon = soft(centred(140, shadow(3, closedChest(chest, 0.62))), 1.2);
  return addressesOf(chest.grade).map((address) => [address, icon] as const);
});

export default under(
  'ui/gui',
  each(icons, (entry) => entry),
);
