/*
 * Builds the prefabs of the board's effects and of the coin. The halo, bomb and smoke come from
 * one helper, which hands a skeleton its source and an EffectObject the animation to use. The
 * refresh sparkle is made of particles instead.
 */
import { ParticleSystem, Skeleton, Sprite } from '@/engine';
import { EffectObject } from '@/ui/effects/EffectObject';
import { EffectPsObject } from '@/ui/effects/EffectPsObject';
import { COLORS, kitPicture, prefab, skeleton, use } from '@/ui/kit';
import { BoardSpine } from './boardArt';

const effect = (name: string, source: string, aniName: string, loop = false) =>
  prefab(name, { with: [use(Skeleton, { source }), use(EffectObject, { aniName, loop })] });

/**
 * The only one of the three that asks for a loop, so its animation has no end to wait for.
 */
export const effectHalo = effect('EffectHalo', BoardSpine.halo, 'light_b', true);
export const effectBomb = effect('EffectBomb', BoardSpine.bomb, 'animation');
export const effectSmoke = effect('EffectSmoke', BoardSpine.smoke, 'animation');

const sparkles = use(ParticleSystem, {
  picture: kitPicture('sparkle'),
  burst: 14,
  duration: 0,
  life: [0.4, 0.7],
  speed: [90, 220],
  spin: [-200, 200],
  startScale: 0.7,
  endScale: 0.2,
  colors: [COLORS.gold, COLORS.white],
});

export const effectPsRefresh = prefab('EffectPsRefresh', { with: [sparkles, use(EffectPsObject)] });
/**
 * Its skeleton is a child, with no EffectObject to name an animation.
 */
export const effectCompound = prefab('EffectCompound', {}, skeleton('effect'));
export const goldCoin = prefab('GoldCoin', { w: 48, h: 48, with: [use(Sprite, { picture: kitPicture('coin') })] });
