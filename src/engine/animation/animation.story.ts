/*
 * Lays out one gallery scene of skeletons and particles: a row of chests, a row of portraits with
 * skeletal figures on them, a row of emoji and a fountain of coins. The whole node tree is built
 * once, when the module loads, and the story only puts it on the stage.
 */
import type { Stories } from '@tools/gallery/story';
import { node, use } from '../blueprint';
import { Sprite } from '../graphics/Sprite';
import { ParticleSystem } from './ParticleSystem';
import { Skeleton } from './Skeleton';

const TEXTURES = 'ui/gui/common/texture';

/**
 * The caller's settings are spread last, so the chests replace the default animation name while
 * the portraits and emoji keep it.
 */
const figure = (x: number, y: number, settings: Partial<Skeleton>) =>
  node('figure', { x, y, with: [use(Skeleton, { animation: 'animation', ...settings })] });

/**
 * Indexes 0, 1 and 2 give x of -230, 0 and 230, and skins "2", "4" and "6".
 */
const chests = ['idle', 'To be opened', 'open'].map((animation, index) =>
  figure(index * 230 - 230, 400, { source: 'ui/gui/rankMatch/spine/chest', skin: String(2 * index + 2), animation }),
);

const framedPortraits = [102006, 102011, 102019, 102020].flatMap((frame, index) => {
  const x = index * 170 - 255;
  const face = use(Sprite, { picture: `${TEXTURES}/avatars/${106016 + index}`, round: true });
  return [
    node('face', { x, y: 130, w: 100, h: 100, with: [face] }),
    figure(x, 130, { source: `prop/sp-prop-${frame}` }),
  ];
});

const emoji = ['happy', 'cry', 'halo', 'flower-addict'].map((name, index) =>
  figure(index * 170 - 255, -70, { source: `ui/gui/emoji/texture/spine/emj-${name}` }),
);

const fountain = use(ParticleSystem, {
  picture: `${TEXTURES}/icon/icon-gold-0`,
  rate: 24,
  direction: [55, 125],
  speed: [450, 700],
  gravity: -900,
  startScale: 0.5,
  endScale: 0.3,
});

const inMotion = node(
  'InMotion',
  {},
  ...chests,
  ...framedPortraits,
  ...emoji,
  node('coins', { y: -520, with: [fountain] }),
);

export default { skeletonsAndParticles: (stage) => stage.show(inMotion) } satisfies Stories;
