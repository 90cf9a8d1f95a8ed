/*
 * Gallery scenes that show the board's animations as still pictures. `effects` lays out plain
 * skeletons and the beginner's tip, while `goldRush` goes through CompoundEffect for each of its
 * kinds. Both move an animation to 45% of its length and stop its clock, so that the picture comes
 * out the same each time.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { assets, Skeleton, SkeletonData } from '@/engine';
import { group, skeleton } from '@/ui/kit';
import { BoardSpine, decorationSpine } from './boardArt';
import { CompoundEffect, EffectCompound } from './CompoundEffect';
import { LudoBoardTipReflex } from './LudoBoardTipReflex';

const PIECE = 'piece/piece-105010';
const DIE = 'dice/dice-103005';

/**
 * Fills rows from the left, centred on x 0, downwards from y 620. Index 5 in 4 columns of 176
 * gives x -88 and y 356.
 */
const placeOf = (index: number, columns: number, side: number) => ({
  x: ((index % columns) - (columns - 1) / 2) * side,
  y: 620 - (Math.floor(index / columns) + 0.5) * side,
});

async function holdStill(stage: Stage, src: string, animation: string, index: number): Promise<void> {
  // Loaded beforehand so that the duration is known as soon as the skeleton is shown.
  await assets.load(src, SkeletonData);
  const player = stage
    .show(skeleton('Still', { src, animation, ...placeOf(index, 4, 176) }))
    .getOrAddComponent(Skeleton);
  player.update(player.durationOf() * 0.45);
  player.timeScale = 0;
}

export default {
  async effects(stage) {
    const stills = [
      ...['jump_r', 'light_g', 'kill_y', 'fuhuo_b'].map((name) => [PIECE, name] as const),
      ...['default', 'loop', '05'].map((name) => [DIE, name] as const),
      ...[
        'dice-super/dice-super-103005',
        BoardSpine.safeShield,
        BoardSpine.bomb,
        BoardSpine.smoke,
        BoardSpine.diceLight,
      ].map((src) => [src, 'animation'] as const),
      [BoardSpine.obstacle, 'trigger'],
      [BoardSpine.straightTeleport, 'red'],
      [BoardSpine.turnTeleport, 'green'],
      [BoardSpine.floorLight, 'diguang'],
      ...(['sp-cat', 'sp-camel', 'sp-turntable'] as const).map((name) => [decorationSpine(name), 'running'] as const),
      ['prop/sp-prop-103014', 'animation'],
      [BoardSpine.halo, 'light_b'],
      [BoardSpine.enterFinal, 'animation'],
    ] as const;
    await Promise.all(stills.map(([src, animation], index) => holdStill(stage, src, animation, index)));
    const tip = stage.node.addReflexSync(LudoBoardTipReflex);
    tip?.show({ x: 600, y: 60 });
    // Cancels the hiding that `show` has just scheduled, or the tip would vanish after two
    // seconds.
    tip?.unscheduleAllCallbacks();
  },

  async goldRush(stage) {
    // A numeric enum also lists its names among its values, and the filter drops them.
    const kinds = Object.values(EffectCompound).filter((kind) => typeof kind === 'number');
    for (const [index, kind] of kinds.entries()) {
      const effect = new CompoundEffect(kind, stage.show(group('Host', placeOf(index, 3, 236))));
      await effect.dataSke();
      // Settles once the node exists, which can be before its animation starts, hence the wait
      // further down.
      await effect.inc();
      effect.setManificationRate(8);
      const player = effect.container?.getComponentInChildren(Skeleton);
      if (!player) throw new Error(`${EffectCompound[kind]} did not appear`);
      // Time stands still until playback begins, so the jump starts from the first frame. It must
      // run again for `update` to advance the pose.
      player.timeScale = 0;
      await stage.until(() => player.playing);
      player.timeScale = 1;
      player.update(player.durationOf() * 0.45);
      player.timeScale = 0;
    }
  },
} satisfies Stories;
