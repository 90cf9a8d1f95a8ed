/*
 * Sets up two dice and, as a group of its own that starts inactive, the ground and the bowl. Each
 * die is a pair of nodes: a target whose `ThrowAnimation` holds the clips for its side, and a die
 * node whose `Dice` is linked to that target.
 */
import { group, link, picture, prefab, use } from '@/ui/kit';
import { FullScreen } from '@/ui/layers/FullScreen';
import { Dice } from './Dice';
import { DieModel } from './DieModel';
import { ThrowAnimation } from './ThrowAnimation';
import { throwClips } from './throwClips';

/** The target comes first, so that it has moved by the time the die follows it. */
const die = (number: 1 | 2, side: -1 | 1) => [
  group(`Target${number}`, { with: [use(ThrowAnimation, { clips: throwClips(side) })] }),
  group(`Dice${number}`, {
    active: false,
    with: [use(DieModel), use(Dice, { targetNode: link(`Target${number}`), home: [side * 0.9, 0.5, side * -0.2] })],
  }),
];

/**
 * Side -1 gives die 1 its home at [-0.9, 0.5, 0.2], and side 1 gives die 2 [0.9, 0.5, -0.2]. The
 * height of 0.5 is half an edge, so a level cube stands on the ground.
 */
export const diceScene = prefab(
  'diceGame',
  {},
  group(
    'Scenery',
    { active: false, with: [use(FullScreen)] },
    picture('Ground', { src: 'ui/gui/diceGame/scene/ground', fit: 'cover', pin: 'glass' }),
    picture('Bowl', { src: 'ui/gui/diceGame/scene/bowl' }),
  ),
  ...die(1, -1),
  ...die(2, 1),
);
