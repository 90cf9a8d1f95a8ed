import { centred, each, shadow, under } from '../lib';
import { CHESTS, closedChest } from './chests';

/** The server names a chest by its grade, or by an id this much higher. */
const CHEST_IDS = 2000;

const icons = CHESTS.flatMap((chest) => {
  const icon = centred(140, shadow(3, closedChest(chest, 0.62)));
  return [chest.grade, CHEST_IDS + chest.grade].map((id) => [`icon-prop-chest-${id}`, icon] as const);
});

export default under(
  'ui/gui/common/texture/props',
  each(icons, (entry) => entry),
);
