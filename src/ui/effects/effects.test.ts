/*
 * Mounts the effect components on a test stage, advances time with run and checks what is left in
 * the scene or set on the material. The timings are chosen around the 2.4 s glint animation, so a
 * changed duration or speed rule makes them fail. EffectManager and EffectSingleCase are shared
 * instances, and what a test sets on them outlasts it.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  BlurDebugMode,
  EFFECTS,
  link,
  Material,
  node,
  prefab,
  registerPrefabs,
  Skeleton,
  Sprite,
  screen,
  use,
} from '@/engine';
import { mount } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { run, startUi } from '../testing/startUi';
import { BlurComponent } from './BlurComponent';
import { BlurMaterialController } from './BlurMaterialController';
import { EffectManager } from './EffectManager';
import { EffectObject } from './EffectObject';
import { EffectSingleCase } from './EffectSingleCase';

/** Its animation lasts 2.4 s. */
const glint = use(Skeleton, { source: 'ui/gui/reward/spine/glint', animation: 'default' });

beforeEach(() => startUi());

it('takes a finished effect back and shows it again, at the pool’s speed', async () => {
  registerPrefabs({ 'effects/glint': async () => prefab('Glint', { with: [glint] }) });
  const pool = EffectSingleCase.instance;
  const show = () => pool.loadAndShow('effects/glint', veltro.gui.ui, { isPlayFinishedRelease: true });
  const effect = await show();
  // Set while the effect is already showing, so this also covers the speed change reaching nodes
  // in use.
  pool.speed = 2;
  // At double speed 2.4 s take 1.2 s, so the effect is over by 1.3 s; at normal speed it would
  // still be playing.
  await run(1.3);
  expect(effect?.parent).toBeNull();
  expect(await show()).toBe(effect);
  // Only 1 s of the 1.2 s has gone, so the reused node must have restarted and not been handed
  // back yet.
  await run(1);
  expect(effect?.parent).toBe(veltro.gui.ui);
  expect(await pool.loadAndShow('effects/none')).toBeNull();
});

it('lets a one-shot effect leave, and a looping one stay', async () => {
  const effects = [false, true].map((loop) =>
    mount(node('Effect', { with: [glint, use(EffectObject, { aniName: 'default', loop })] })),
  );
  // Just past the 2.4 s of one play, when the one-shot removes itself and the loop is in its
  // second round.
  await run(2.5);
  expect(effects.map(({ parent }) => parent !== null)).toEqual([false, true]);
});

it.each([
  [false, undefined],
  [true, 20],
])('a backdrop with blurring %s dims the screen and blurs by %s', async (enableBlur, reach) => {
  // The flag has to precede init, which returns without making a camera while it is off, and init
  // has to precede mount, because the backdrop asks for its texture in onLoad.
  EffectManager.Ins.enableBlur = enableBlur;
  EffectManager.Ins.init(veltro.gui.camera);
  const sprite = link('Backdrop', Sprite);
  const blur = use(BlurComponent, { targetSprite: sprite, maskSprite: sprite, maskAlpha: 99, enableBlur });
  const backdrop = mount(node('Backdrop', { with: [use(Sprite), blur] }));
  await run();
  expect([backdrop.size, backdrop.opacity, backdrop.uiSprite?.material?.blurReach]).toEqual([screen.size, 99, reach]);
});

it('forces the blur radius only while the debug mode says so', async () => {
  const settings = {
    targetNode: link('Photo'),
    materialTemplate: new Material(EFFECTS.blur),
    blurRadius: 8,
    debugModeValue: BlurDebugMode.Forced,
  };
  const photo = mount(node('Photo', { with: [use(Sprite), use(BlurMaterialController, settings)] }));
  // Lets the scheduled initialisation run; until then the sprite does not have the controller's
  // material.
  await run(0.1);
  expect(photo.uiSprite?.material?.blurReach).toBe(15);
  expect(photo.uiSprite?.material?.tint).toBeDefined();
  photo.getComponent(BlurMaterialController)?.setDebugMode(BlurDebugMode.Normal);
  // No run is needed here, since setDebugMode refreshes the material at once and the stored radius
  // of 8 takes over from the forced 15.
  expect(photo.uiSprite?.material).toMatchObject({ blurReach: 8, tint: undefined });
});
